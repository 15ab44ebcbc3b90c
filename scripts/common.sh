# What ./play, ./check and bench/run share. Each builds in a folder of its own under build/.
root=$(realpath "$(dirname "${BASH_SOURCE[0]}")/..")
mkdir -p "$root/build"

packages=(
  clang-19 lld-19 cmake ninja-build ccache pkg-config
  libsdl2-dev libsdl2-image-dev libsdl2-mixer-dev libgles-dev libegl-dev libgl1-mesa-dri
  libfreetype-dev libfontconfig-dev libcurl4-openssl-dev libssl-dev libsecret-1-dev
  libpugixml-dev nlohmann-json3-dev zlib1g-dev
  libcairo2-dev libvorbis-dev fonts-noto-cjk fonts-lxgw-wenkai fonts-kouzan-mouhitsu  # the sample art and sounds
  fonts-wqy-microhei  # characters that the client's fonts lack
)
packages_to_test=(
  llvm-19 libclang-rt-19-dev  # the sanitizers, and the names in what they say
  libgtest-dev libgmock-dev clang-format-19
  xvfb xdotool  # a window with a mouse, where nobody looks
  libprotobuf-dev protobuf-compiler  # a measure compares with it
)

trap 'exit 130' INT  # Ctrl-C is no failure to tell of

fail() {
  echo "$(basename "$0"): $*" >&2
  exit 1
}

# install_packages [PACKAGE...]: those that everything needs, and these
install_packages() {
  local log=$root/build/install.log missing as_root=
  missing=$(comm -13 <(dpkg-query -Wf '${db:Status-Abbrev}${Package}\n' | sed -n 's/^ii //p' | sort) <(printf '%s\n' "${packages[@]}" "$@" | sort))
  [ "$missing" ] || return 0
  [ "$(id -u)" = 0 ] || as_root=sudo
  [ -z "$as_root" ] || command -v sudo >/dev/null || fail "these packages are missing, and installing them needs root:" $missing
  echo "Installing $(wc -w <<<"$missing") packages and what they need" >&2
  $as_root apt-get update >"$log" 2>&1 || true  # what can't be found after it is named below
  $as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends -o DPkg::Lock::Timeout=300 $missing \
    </dev/null >>"$log" 2>&1 || fail "$(grep -m1 '^E: ' "$log" || echo "the installation failed") ($log)"
}

# A batch whose files don't compile together, though they may alone, is taken apart. False if there is none.
part_clashing() {
  local batches
  grep -qE 'error: (redefinition|.* ambiguous|.* after instantiation)' "$1.log" || return
  batches=$(sed -nE 's,^FAILED: .*/(together/.*\.cpp)\.o.*,\1,p' "$1.log")
  [ "$batches" ] && (cd "$1" && truncate -s 0 $batches)
}

# Keeps what ninja says in the log, and shows on a terminal how far it is.
run_ninja() {
  local line
  ninja "$@" </dev/null 2>&1 | tee -a "$log" | while IFS= read -r line; do
    [[ ! -t 2 || $line != \[* ]] || printf '\r%s \r' "${line%% *}" >&2
  done
  return "${PIPESTATUS[0]}"
}

# build FOLDER [TARGET...]
build() {
  local folder=$root/build/$1 log=$root/build/$1.log sanitize=OFF tests=ON anew=
  [ "$1" != check ] || sanitize=ON
  [ "$1" != play ] || tests=OFF
  echo "Building in $folder" >&2
  grep -qsx "CMAKE_CACHEFILE_DIR:INTERNAL=$folder" "$folder/CMakeCache.txt" || anew=--fresh  # the checkout has moved
  while true; do
    {
      flock 8  # started twice, the second waits
      cmake $anew -G Ninja -S "$root" -B "$folder" -DSANITIZE=$sanitize -DTESTS=$tests </dev/null >"$log" 2>&1 &&
        run_ninja -C "$folder" "${@:2}"
    } 8>"$folder.lock" && return
    part_clashing "$folder" || break
    anew=
  done
  [ "$(df --output=avail "$root/build" | tail -1)" -gt 10000 ] || fail "the disk is full"
  grep -m1 -A3 -E 'error: |ERROR: |CMake Error' "$log" >&2 || tail -3 "$log" >&2
  fail "the build failed; all that it said is in $log"
}

# Draws into memory instead of a window, with Mesa's software driver where there is no graphics card.
off_screen() { export SDL_VIDEODRIVER=offscreen SDL_AUDIODRIVER=dummy; }
