/*
 * Checks what Http reports, against servers on this machine. A request goes through Http::send(),
 * the Loop is turned until a Page has heard a reply or a failure, and the Page's list is compared
 * with what was expected. Paths choose how the server behaves: whole answers, broken ones, slow
 * ones or none. Some tests hold the Clock and move it themselves, so that patience runs out
 * without real waiting. Proxy and certificate settings are environment variables of the whole
 * process, so the tests that set them unset them at the end.
 */
#include <gmock/gmock.h>
#include <openssl/pem.h>
#include <openssl/ssl.h>
#include <openssl/x509v3.h>
#include <filesystem>

#include "runtime/net/Http.h"
#include "tests/runtime/net/LoopbackServer.h"

namespace {
using testing::ElementsAre;

// Content-Length is taken from the body, so these answers are complete; `more` holds further
// header lines, each with its own line end.
std::string page(const std::string& status, const std::string& body, const std::string& more = "") {
  return "HTTP/1.1 " + status + "\r\nConnection: close\r\nContent-Length: " + std::to_string(body.size()) + "\r\n" + more +
         "\r\n" + body;
}

// Takes the path from between the first space and " HTTP": "GET /hello HTTP/1.1" gives "/hello".
// The table is built for each request because /echo sends that request back.
void serve(int client) {
  const std::string request = LoopbackServer::readHttp(client),
                    path = request.substr(request.find(' ') + 1, request.find(" HTTP") - request.find(' ') - 1);
  const std::map<std::string, std::string> pages{
      {"/hello", page("200 OK", "hello")},
      {"/moved", page("302 Found", "gone", "Location: /hello\r\n")},
      {"/local", page("302 Found", "", "Location: file:///etc/hostname\r\n")},
      {"/missing", page("404 Not Found", "sorry")},
      {"/short", "HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhello"},
      {"/large", page("200 OK", std::string(1000, 'a'))},
      {"/echo", page("200 OK", request)},
  };
  // Round 0 sends the head and the 200 after it send `step` bytes each. For /steady that makes 200
  // * 5000 = 1000000, just the promised length; /trickle stops at 200 bytes.
  const size_t step = path == "/trickle" ? 1 : path == "/steady" ? 5000 : 0;  // bytes now and then
  for (int i = 0; step && i <= 200; ++i) {
    LoopbackServer::write(client, i ? std::string(step, 'a') : "HTTP/1.1 200 OK\r\nContent-Length: 1000000\r\n\r\n");
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  // A path without a page, such as /silent, is held in read() until the client sends something,
  // hangs up or five seconds are over. The two slow paths end up here as well, after their bytes.
  const auto found = pages.find(path);
  found == pages.end() ? void(LoopbackServer::read(client))
                       : LoopbackServer::write(client, found->second);  // others wait in vain
}

// Keeps replies and failures in one list in the order they came, so that a second report for the
// same request would show.
struct Page : Object {
  std::vector<std::string> heard;
  void done(const std::string& reply) { heard.push_back(reply); }
  void failed(const HttpFailure& failure) {
    // The words stand in the order of the values of `kind`, which is used as the index. A status
    // other than zero is added, so a body that broke off after its head reads "io 200".
    heard.push_back(std::array{"io", "refused", "status"}[static_cast<int>(failure.kind)] +
                    (failure.status ? " " + std::to_string(failure.status) : ""));
  }
};

// The server stands before the host because members are initialised in this order and the host
// needs its port.
struct HttpTest : testing::Test {
  LoopbackServer server{serve};
  std::string host = "http://127.0.0.1:" + std::to_string(server.port());
};
}  // namespace

TEST_F(HttpTest, EndsEachRequestInOneReplyOrOneFailure) {
  const std::tuple<std::string, std::string> expected[] = {
      {host + "/hello", "hello"},          {host + "/moved", "hello"},    {host + "/missing", "status 404"},
      {host + "/short", "io 200"},         {host + "/large", "io 200"},   {host + "/local", "refused"},
      {"file:///etc/hostname", "refused"}, {"http://127.0.0.1:1/", "io"}, {"http://no such address", "io"},
  };
  // The requests keep pointers to these pages, so they must stay where they are until all is over;
  // an array never moves its elements.
  std::array<Page, std::size(expected)> pages;
  for (size_t i = 0; i < pages.size(); ++i) {
    // With `most` at 999 the 1000 bytes of /large are one too many. That fails as "io 200", since
    // the head had already come with its status.
    Http::send(
        {.url = std::get<0>(expected[i]), .done = {&pages[i], &Page::done}, .failed = {&pages[i], &Page::failed}, .most = 999});
  }
  for (const Page& page : pages) EXPECT_TRUE(page.heard.empty()) << "reports come in a turn";
  // Waits for the count of listeners to fall below what it was with the requests under way, rather
  // than for a first report.
  const size_t listeners = Loop::arrivals().count();
  EXPECT_TRUE(turnUntil([&] { return Loop::arrivals().count() < listeners; }));
  // The prefix is enough for "io", whose case names no status. For /moved the list holds "hello"
  // alone, so the redirect's own "gone" is not reported.
  for (size_t i = 0; i < pages.size(); ++i)
    EXPECT_THAT(pages[i].heard, ElementsAre(testing::StartsWith(std::get<1>(expected[i])))) << std::get<0>(expected[i]);
}

TEST_F(HttpTest, NoProxyStandsBetweenThisMachineAndItself) {
  // Answers "by proxy" whatever it is asked, so the reply tells which way a request went.
  LoopbackServer proxy([](int client) {
    LoopbackServer::readHttp(client);
    LoopbackServer::write(client, page("200 OK", "by proxy"));
  });
  // Both spellings are set, so that whichever of them is read, it names the proxy.
  const char* names[] = {"http_proxy", "https_proxy", "all_proxy", "HTTP_PROXY", "HTTPS_PROXY", "ALL_PROXY"};
  for (const char* name : names) setenv(name, ("http://127.0.0.1:" + std::to_string(proxy.port())).c_str(), 1);
  const std::string port = host.substr(host.rfind(':'));
  // The fixture's server answers the first two directly. The last host need not exist, since its
  // name is passed on to the proxy.
  for (const auto& [url, reply] :
       {std::pair(host, "hello"), {"http://localhost" + port, "hello"}, {"http://far.example", "by proxy"}}) {
    Page page;
    Http::send({.url = url + "/hello", .done = {&page, &Page::done}, .failed = {&page, &Page::failed}});
    EXPECT_TRUE(turnUntil([&] { return page.heard.size(); }));
    EXPECT_THAT(page.heard, ElementsAre(reply)) << url;
  }
  for (const char* name : names) unsetenv(name);
}

TEST_F(HttpTest, PostsFormsAndBodies) {
  Page form, body;
  // In the form's value the characters with a meaning of their own are escaped, & as %26, = as
  // %3D, % as %25 and + as %2B. A space becomes %20 rather than a plus, and 好 its three UTF-8
  // bytes.
  Http::send({.url = host + "/echo", .form = {{"data", "a&b=c%+ 好"}, {"os", "2"}}, .done = {&form, &Page::done}});
  // The length is given because the first byte is zero, where a plain literal would end.
  Http::send({.url = host + "/echo", .body = std::string("\0\1", 2), .done = {&body, &Page::done}});
  ASSERT_TRUE(turnUntil([&] { return form.heard.size() && body.heard.size(); }));
  EXPECT_THAT(form.heard[0], testing::AllOf(testing::StartsWith("POST /echo"),
                                            testing::HasSubstr("Content-Type: application/x-www-form-urlencoded\r\n"),
                                            testing::EndsWith("\r\n\r\ndata=a%26b%3Dc%25%2B%20%E5%A5%BD&os=2")));
  EXPECT_THAT(body.heard[0], testing::EndsWith(std::string("\r\n\r\n\0\1", 6)));
}

TEST_F(HttpTest, DropsWhatIsCancelledOrNoLongerAwaited) {
  // Its first reply starts a second request from within the report, so a receiver may call
  // Http::send() while it is being told something.
  struct Chain : Page {
    std::string next;
    size_t loaded = 0;
    void follow() { Http::send({.url = next, .done = {this, &Page::done}, .progress = {this, &Chain::progress}}); }
    void progress(size_t size, size_t total) { loaded = size * 100 / total; }
  } chain;
  chain.next = host + "/large";
  Page cancelled;
  Ref<Page> dead = make<Page>();
  // The server takes one connection at a time, so the requests behind this one wait until it is
  // let go or its read gives up.
  Http::send({.url = host + "/silent", .done = {dead.get(), &Page::done}});
  Http::send({.url = host + "/hello", .done = {&cancelled, &Page::done}});
  Http::send({.url = host + "/hello", .done = {&chain, &Chain::follow}});
  // A request is found by its receiver and method together, the same pair that was given as
  // `done`.
  Http::cancel({&cancelled, &Page::done});
  dead.reset();
  // The chain needs two replies one after the other, which leaves time for an unwanted report to
  // turn up before the lists are compared.
  ASSERT_TRUE(turnUntil([&] { return chain.heard.size(); }));
  EXPECT_EQ(chain.loaded, 100);
  EXPECT_THAT(cancelled.heard, ElementsAre());
}

TEST_F(HttpTest, GivesUpOnASilentServer) {
  Clock::hold();
  Page page;
  Http::send({.url = host + "/silent", .done = {&page, &Page::done}, .failed = {&page, &Page::failed}, .patience = 5000});
  const Milliseconds start = Clock::now();
  // Each look moves the held clock by 100 ms, so it takes at least 50 of them to use up a patience
  // of 5000.
  EXPECT_TRUE(turnUntil([&] { return Clock::pass(100), !page.heard.empty(); }));
  EXPECT_THAT(page.heard, ElementsAre("io"));
  EXPECT_GE(Clock::now(), start + 5000);
}

// Each report of progress costs a second on the held clock. A byte at a time must fail within ten
// such seconds though the line is never quiet, while 5000 bytes at a time may go on until the
// whole million has come.
TEST_F(HttpTest, ATrickleIsNoAnswer) {
  Clock::hold();
  const auto second = [] { Clock::pass(1000); };  // with all that comes, so that it is never silent
  const auto load = [&](const char* path) {
    Page page;
    Http::send({.url = host + path,
                .done = {&page, &Page::done},
                .failed = {&page, &Page::failed},
                .progress = second,
                .patience = 5000});
    // The page lives in this function, so it must not return before the request has ended.
    EXPECT_TRUE(turnUntil([&] { return !page.heard.empty(); }));
    return page.heard;
  };
  const Milliseconds start = Clock::now();
  EXPECT_THAT(load("/trickle"), ElementsAre("io 200"));
  EXPECT_LT(Clock::now(), start + 10000);
  EXPECT_THAT(load("/steady"), ElementsAre(testing::SizeIs(1000000))) << "however long it takes";
}

TEST(Https, AsksForACertificateItCanTrust) {
  const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
  const std::unique_ptr<X509, decltype(&X509_free)> certificate(X509_new(), X509_free);
  X509_set_version(certificate.get(), X509_VERSION_3);
  // Valid from a minute ago, so that it already holds when the handshake comes.
  X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -60);
  X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 3600);
  X509_set_pubkey(certificate.get(), key.get());
  X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate.get()), "CN", MBSTRING_UTF8,
                             reinterpret_cast<const uint8_t*>("test"), -1, -1, 0);
  // Subject and issuer are the same, so the certificate signs itself and can serve as its own
  // authority.
  X509_set_issuer_name(certificate.get(), X509_get_subject_name(certificate.get()));
  // The address is the one name it is good for. X509_add_ext() takes a copy, so the extension is
  // freed here.
  X509_EXTENSION* name = X509V3_EXT_conf_nid(nullptr, nullptr, NID_subject_alt_name, "IP:127.0.0.1");
  X509_add_ext(certificate.get(), name, -1);
  X509_EXTENSION_free(name);
  // The signature covers all that was set before, so it has to come last.
  X509_sign(certificate.get(), key.get(), EVP_sha256());

  const std::unique_ptr<SSL_CTX, decltype(&SSL_CTX_free)> context(SSL_CTX_new(TLS_server_method()), SSL_CTX_free);
  SSL_CTX_use_certificate(context.get(), certificate.get());
  SSL_CTX_use_PrivateKey(context.get(), key.get());
  // Declared after the context, so it is destroyed first and its thread has ended before the
  // context goes.
  LoopbackServer server([&](int client) {
    const std::unique_ptr<SSL, decltype(&SSL_free)> line(SSL_new(context.get()), SSL_free);
    SSL_set_fd(line.get(), client);
    char request[4096];
    const std::string reply = page("200 OK", "hello");
    // If the handshake or the read fails, nothing is sent and the connection is closed.
    if (SSL_accept(line.get()) == 1 && SSL_read(line.get(), request, sizeof request) > 0)
      SSL_write(line.get(), reply.data(), reply.size());
  });

  // The process number keeps test runs at the same time from writing the same file.
  const std::string file = std::filesystem::temp_directory_path() / ("authority" + std::to_string(getpid()) + ".pem");
  FILE* pem = std::fopen(file.c_str(), "w");
  PEM_write_X509(pem, certificate.get());
  std::fclose(pem);
  const auto fetch = [&](const std::string& host) {
    Page page;
    Http::send({.url = "https://" + host + ":" + std::to_string(server.port()),
                .done = {&page, &Page::done},
                .failed = {&page, &Page::failed}});
    EXPECT_TRUE(turnUntil([&] { return page.heard.size(); }));
    return page.heard;
  };
  // The first fetch comes before the variable is set, when nothing vouches for the certificate.
  // The same address then works once the file is named, which shows that the setting is looked up
  // after that first fetch.
  EXPECT_THAT(fetch("127.0.0.1"), ElementsAre("refused"));
  setenv("SSL_CERT_FILE", file.c_str(), 1);
  EXPECT_THAT(fetch("127.0.0.1"), ElementsAre("hello"));
  EXPECT_THAT(fetch("localhost"), ElementsAre("refused")) << "trusted, but made out to another name";
  unsetenv("SSL_CERT_FILE");
  std::filesystem::remove(file);
}
