// Part of every program built with the sanitizers.
extern "C" {
const char* __asan_default_options() { return "external_symbolizer_path=/usr/bin/llvm-symbolizer-19:print_suppressions=0"; }
const char* __ubsan_default_options() { return "print_stacktrace=1"; }
// The first hides its pointers, so none is found; of the second SDL leaves a connection behind.
const char* __lsan_default_suppressions() { return "leak:libfontconfig.so\nleak:libdbus-1.so"; }

// Libraries stay loaded to the end. What the graphics driver leaves behind is then still reachable, thus no leak, and every
// leak that is reported is our own.
int dlclose(void*) { return 0; }
}
