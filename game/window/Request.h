#pragma once
#include "game/core/App.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/BitmapButton.h"
#include "game/ui/Message.h"
#include "game/window/LoadingWindow.h"

// What all requests have in common. They live for the whole run, as members of a facade or by themselves.
class AwaitedAnswer : public Object {
 public:
  static constexpr Seconds patience = 10;
  explicit operator bool() const { return waiting_; }  // on its way
  void end();                                          // whoever asked has gone: whatever comes is nobody's any more

 protected:
  bool begin(BitmapButton* button, std::string_view overlay);  // with these words it keeps touches away; empty: there is none
  virtual void lost() = 0;
  virtual const char* excuse() const = 0;  // when none has come in time

 private:
  void gaveUp();
  void freeScreen();

  WeakRef<BitmapButton> button_;
  bool waiting_ = false, covers_ = false;
};

// One request until its answer. Meanwhile its button is grey and another one isn't sent. It is free again with the answer, after
// ten seconds without one, which the player is told, or when the connection ends.
//
//   Request<P11402, U11402> gift{{.done = "成功领取VIP等级特权礼包", .succeeded = [](const U11402&, const P11402& asked) { … }}};
//   gift.send({.lev = 3}, &ui.claim);
template <class Ask, class Answer>
class Request : public AwaitedAnswer {
 public:
  struct Words {
    const char* done = "";                             // the player is told this, else what the server says
    Action<const Answer&, const Ask&> succeeded = {};  // its `ret` is 1, or it has none
    Action<const Answer&, const Ask&> refused = {};
    Action<const Ask&> unanswered = {};  // lost, or the connection has ended
    bool covered = false;                // nothing else can be touched meanwhile
    std::string_view overlay = LoadingWindow::loadingText;
    bool anyButZero = false;  // some succeed with whatever isn't 0
    bool quiet = false;       // what the player sees tells him that it is done
    const char* lost = "服务器没有回应，请稍后再试！";
  };
  explicit Request(Words words = {}) : words_(std::move(words)) {}

  bool send(const Ask& ask, BitmapButton* button = nullptr) {  // false while one is on its way
    if (!begin(button, words_.covered ? words_.overlay : "")) return false;
    if (!std::exchange(listens_, true)) App::socket.addCMD<Answer>({this, &Request::answered});
    asked_ = ask;
    App::socket.send(ask);
    return true;
  }

 private:
  void answered(const Answer& answer) {
    bool done = true;
    if constexpr (requires { answer.ret; }) done = words_.anyButZero ? answer.ret != 0 : answer.ret == 1;
    if constexpr (requires {
                    answer.msg;
                    answer.ret;
                  }) {
      const bool ownWords = done && *words_.done;
      if (!done || !words_.quiet)
        Message::show(ownWords ? std::string_view(words_.done) : std::string_view(answer.msg), static_cast<int>(answer.ret));
    }
    if (!*this) return;  // it comes after all, but nobody waits any more
    end();
    const Ask asked = asked_;
    (done ? words_.succeeded : words_.refused)(answer, asked);
  }
  void lost() override { words_.unanswered(asked_); }
  const char* excuse() const override { return words_.lost; }

  Words words_;
  Ask asked_;
  bool listens_ = false;
};
