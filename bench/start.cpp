// How soon a player sees something, and the login page: from the start of the process, with warm files, in the best of some runs.
#include <GLES3/gl3.h>
#include <SDL.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <string>

#include "bench/Measure.h"

namespace {
// Times two kinds of child process: this program started again to open a bare window, and the
// launcher, whose log comes back through a pipe. An argument on the command line is what tells the
// child from the parent in main(). The environment is set before the first fork, so that both
// children inherit the same drivers. The first frame is judged in bare windows, the login page and
// the memory against plain limits.
const std::filesystem::path folder = std::filesystem::temp_directory_path() / "bench_start";

// 1e9 stands for "not reached": it loses against any real value in the minimum and breaks the
// limit if no run gets there.
struct Run {
  double firstFrame = 1e9, login = 1e9, megabytes = 1e9;
};

// What the display costs any program: a window with one empty picture.
void openBareWindow() {
  SDL_Init(SDL_INIT_VIDEO);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_Window* window = SDL_CreateWindow("", 0, 0, 1138, 640, SDL_WINDOW_OPENGL);
  const bool opened = SDL_GL_CreateContext(window);
  glClear(GL_COLOR_BUFFER_BIT);
  SDL_GL_SwapWindow(window);
  // Leaves at once, without the cleaning up of a normal exit, and tells the parent whether there
  // was a context.
  _exit(opened ? 0 : 1);
}
double bareWindow() {
  using Clock = std::chrono::steady_clock;
  const auto began = Clock::now();
  const pid_t window = fork();
  // A fresh exec makes the child pay for its own start, as the launcher does. The second "window"
  // is the argument that main() looks for; _exit is reached only if the exec fails.
  if (!window) execl("/proc/self/exe", "window", "window", nullptr), _exit(1);
  int status = 1;
  waitpid(window, &status, 0);
  if (status) throw std::runtime_error("no window");
  return std::chrono::duration<double, std::milli>(Clock::now() - began).count();
}

// The launcher, told of no server, until it has logged the step to the login page.
Run start() {
  using Clock = std::chrono::steady_clock;
  int log[2];
  if (pipe(log)) throw std::runtime_error("no pipe");
  const auto began = Clock::now();
  const pid_t launcher = fork();
  if (!launcher) {
    dup2(log[1], STDERR_FILENO);
    const auto program = Measure::folder() / "launcher";
    execl(program.c_str(), "launcher", "--host", folder.c_str(), "--storage", folder.c_str(), "--log", "-", nullptr);
    _exit(1);
  }
  // With the parent's writing end open, read() would never report the end of the log, and a
  // launcher that died early would hang the loop.
  close(log[1]);
  Run run;
  std::string said;
  // Byte by byte, so that the time is taken as soon as the line is complete. Ends with the login
  // line or with the log.
  for (char c; run.login == 1e9 && read(log[0], &c, 1) == 1;) {
    said += c;
    const double passed = std::chrono::duration<double, std::milli>(Clock::now() - began).count();
    if (said.ends_with("第一帧\n")) run.firstFrame = passed;
    if (said.ends_with("登录\n")) run.login = passed;
  }
  rusage used;
  kill(launcher, SIGTERM);
  wait4(launcher, nullptr, 0, &used);
  close(log[0]);
  if (run.login == 1e9) std::cerr << said;
  // Linux gives the peak in KB: 153,600 become 150 MB. wait4 reports it for this one child.
  run.megabytes = static_cast<double>(used.ru_maxrss) / 1024;
  return run;
}
}  // namespace

int main(int count, char**) {
  if (count > 1) openBareWindow();
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  setenv("GALLIUM_NOOP", "1", 1);
  std::filesystem::create_directories(folder);
  // The unnamed streams close at the end of their statements, so the files are complete before a
  // launcher reads them.
  std::ofstream(folder / "host.xml") << "<xml/>";
  std::ofstream(folder / "settings.xml") << "<xml/>";
  Run best;
  double window = 1e9;
  for (int i = 0; i < 10; ++i) {
    window = std::min(window, bareWindow());
    const Run run = start();
    // Each figure is the least on its own, so the three may come from different runs.
    best = {std::min(best.firstFrame, run.firstFrame), std::min(best.login, run.login), std::min(best.megabytes, run.megabytes)};
  }
  std::filesystem::remove_all(folder);
  std::printf("a bare window takes %.1f ms, the first frame %.1f ms\n", window, best.firstFrame);
  bool good = Measure::atMost("start_first_frame_in_bare_windows", best.firstFrame / window, 2);
  good &= Measure::atMost("start_login_page_ms", best.login, 1000);
  good &= Measure::atMost("start_peak_memory_mb", best.megabytes, 200);
  return good ? 0 : 1;
}
