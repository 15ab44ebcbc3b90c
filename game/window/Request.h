#pragma once
#include <deque>

#include "game/core/App.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/BitmapButton.h"
#include "game/ui/Message.h"
#include "game/window/LoadingWindow.h"

// What all requests have in common. They live for the whole run, as members of a facade or by themselves.
class AwaitedAnswer : public Object {
 public:
  static constexpr Seconds patience = 10;
  explicit operator bool() const { return !orders_.empty(); }  // one is on its way, others may wait behind it
  void end();  // whoever asked has gone: an answer is nobody's any more, and what waits is never sent

 protected:
  struct Order {
    std::unique_ptr<AnyMessage> ask;
    WeakRef<BitmapButton> button;
    Action<> goesOut;
    std::optional<std::string> frame = CommandCollector::encode(*ask);  // two that are the same there are one
    void showWaiting(bool waiting) const;
  };
  AwaitedAnswer(std::string_view overlay, const char* excuse) : overlay_(overlay), excuse_(excuse) {}

  bool add(Order order);
  bool isAsked(const std::optional<std::string>& frame) const;
  void mark(BitmapButton& button, const std::optional<std::string>& frame);
  void settle();  // the answer is there: its button is free before anybody hears of it
  void next();
  std::unique_ptr<AnyMessage> asked() { return std::move(answered_); }  // null: nobody waits for this answer any more
  virtual void lost(const AnyMessage& ask) = 0;

 private:
  void giveBack();
  void stopWaiting();
  std::deque<Order> drop();

  const std::string_view overlay_;  // keeps touches away; empty: there is none
  const char* const excuse_;        // when no answer has come in time
  std::deque<Order> orders_;        // the first is on its way
  std::unique_ptr<AnyMessage> answered_;
  bool isOut_ = false;
};

// One order at a time until its answer. Meanwhile its button is grey. The same order again is a double tap and isn't sent,
// another one waits its turn. After ten seconds without an answer, or when the connection ends, nothing of it waits any longer,
// and the player is told.
//
//   Request<P11402, U11402> gift{{.done = "成功领取VIP等级特权礼包", .succeeded = [](const U11402&, const P11402& asked) { … }}};
//   gift.send({.lev = 3}, &ui.claim);
//
// Some are answered by what they lead to, a battle or a new state, and only refused by a message of their own:
//
//   Request<P12701, U10510, U12701> challenge;
template <class Ask, class Answer, class Refusal = Answer>
class Request : public AwaitedAnswer {
 public:
  struct Words {
    const char* done = "";                             // the player is told this, else what the server says
    Action<const Answer&, const Ask&> succeeded = {};  // its `ret` is 1, or it has none
    Action<const Refusal&, const Ask&> refused = {};
    Action<const Ask&> unanswered = {};  // lost, or never sent, or the connection has ended
    bool covered = false;                // nothing else can be touched meanwhile, nor asked for
    std::string_view overlay = LoadingWindow::loadingText;
    bool anyButZero = false;  // some succeed with whatever isn't 0
    bool quiet = false;       // what the player sees tells him that it is done
    bool alerts = false;      // `refused` tells him why
    const char* lost = "服务器没有回应，请稍后再试！";
  };
  explicit Request(Words words = {})
      : AwaitedAnswer(words.covered ? words.overlay : std::string_view(), words.lost), words_(std::move(words)) {}

  // False if this very order waits already. What depends on it is done as it `goesOut`.
  bool send(const Ask& ask, BitmapButton* button = nullptr, Action<> goesOut = {}) {
    listen();
    auto message = std::make_unique<MessageOf<Ask>>();
    message->message = ask;
    return add({std::move(message), button, std::move(goesOut)});
  }

  // The player is told what the server answers also when nobody has asked: from the first order on, or from now on.
  void listen() {
    if (std::exchange(listens_, true)) return;
    App::socket.addFirst<Answer>({this, &Request::settle});
    App::socket.addCMD<Answer>({this, &Request::answered});
    App::socket.addCMD<Answer>({this, &Request::next});
    if constexpr (ownRefusal) App::socket.addCMD<Refusal>({this, &Request::replied});
  }

  bool waits(const Ask& ask) const { return isAsked(CommandCollector::encode(ask)); }

  // For a row that shows another element now: its button is grey as long as that one's order waits.
  void mark(BitmapButton& button, const Ask& ask) { AwaitedAnswer::mark(button, CommandCollector::encode(ask)); }

 private:
  static constexpr bool ownRefusal = !std::same_as<Answer, Refusal>;

  void answered(const Answer& answer) {
    const bool done = tell(answer);
    const auto ask = asked();
    if (!ask) return;
    if constexpr (!ownRefusal) {
      if (!done) return words_.refused(answer, ask->template as<Ask>());
    }
    words_.succeeded(answer, ask->template as<Ask>());
  }

  // Accepted, it still waits for what it leads to.
  void replied(const Refusal& reply) {
    if (tell(reply)) return;
    settle();
    if (const auto ask = asked()) words_.refused(reply, ask->template as<Ask>());
    next();
  }

  template <class Reply>
  bool tell(const Reply& reply) const {
    if constexpr (requires { reply.ret; }) {
      const bool done = words_.anyButZero ? reply.ret != 0 : reply.ret == 1;
      if constexpr (requires { reply.msg; }) {
        const bool ownWords = done && *words_.done;
        if (done ? !words_.quiet : !words_.alerts)
          ownWords ? Message::show(words_.done, static_cast<int>(reply.ret)) : Message::answer(reply);
      }
      return done;
    }
    return true;
  }
  void lost(const AnyMessage& ask) override { words_.unanswered(ask.as<Ask>()); }

  Words words_;
  bool listens_ = false;
};
