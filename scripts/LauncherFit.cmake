# Writes what a main module must name to be loaded by this launcher: the digest of all that the two share.
file(GLOB_RECURSE headers ${ROOT}/runtime/*.h ${ROOT}/game/platform/*.h)
set(shared "${SANITIZE}")
foreach(header ${headers})
  file(SHA256 ${header} digest)
  string(APPEND shared ${digest})
endforeach()
string(SHA256 shared "${shared}")
file(CONFIGURE OUTPUT ${OUT} CONTENT "#define LAUNCHER_FIT \"fits launcher ${shared}\"\n")
