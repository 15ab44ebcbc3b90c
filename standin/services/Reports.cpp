/*
 * Stores what clients report on three pages in lists of the realm's state, and prints them with
 * one command. The pages share keep(), which bounds the lists and gives the empty reply.
 */
#include <nlohmann/json.hpp>

#include "runtime/data/Json.h"
#include "standin/Features.h"
#include "standin/features/Typed.h"

namespace standin {
namespace {
using nlohmann::json;

// What clients have told of themselves, in the order in which it came.
struct Reports {
  static constexpr const char* part = "reports";
  json steps = json::array(), errors = json::array(), feedback = json::array();
};

WebReply keep(json& list, json report) {
  constexpr size_t most = 1000;
  // The oldest goes first to make room: report 1001 drops report 1.
  if (list.size() == most) list.erase(list.begin());
  list.push_back(std::move(report));
  return {};
}
}  // namespace

void features::reports() {
  page("/api/count.php",
       [](Realm& realm, const WebRequest& request) { return keep(realm.state<Reports>().steps, request.value("stype")); });
  page("/api/game.php", [](Realm& realm, const WebRequest& request) {
    const std::string data = request.value("data");
    const json report = readOutsideJson(data);
    // Text that is no JSON is kept as a plain string instead of being lost.
    return keep(realm.state<Reports>().errors, report.is_discarded() ? json(data) : report);
  });
  page("/api/fb.php", [](Realm& realm, const WebRequest& request) {
    if (isTooLong(request.value("msg"), longestComplaint)) return WebReply{.status = 413};
    return keep(realm.state<Reports>().feedback, request.values);
  });
  command("reports", "the steps, errors and feedback that clients have sent", [](Realm& realm, std::istream&) {
    const Reports& all = realm.state<Reports>();
    const json list{{"steps", all.steps}, {"errors", all.errors}, {"feedback", all.feedback}};
    // Clients may send bytes that are no UTF-8. By default dump() throws at them; here they are
    // replaced.
    return list.dump(-1, ' ', false, json::error_handler_t::replace);
  });
}
}  // namespace standin
