// Part of every program built with the sanitizers.
extern "C" {
const char* __asan_default_options() { return "external_symbolizer_path=/usr/bin/llvm-symbolizer-19:print_suppressions=0"; }
const char* __ubsan_default_options() { return "print_stacktrace=1"; }
const char* __lsan_default_suppressions() { return "leak:libfontconfig.so"; }  // it hides its pointers, so none is found

// Libraries stay loaded to the end. What the graphics driver leaves behind is then still reachable, thus no leak, and every
// leak that is reported is our own.
int dlclose(void*) { return 0; }
}
