/*
 * Sends orders one after another: add queues one, next sends the first when none is out, settle
 * takes it off at its answer, and next goes on with the one behind it. A lost connection or too
 * long a silence empties the queue through giveBack.
 */
#include "game/window/Request.h"

#include <algorithm>

#include "game/core/GameEvent.h"

void AwaitedAnswer::Order::showWaiting(bool waiting) const {
  if (const Ref<BitmapButton> is = button.lock()) is->setWaiting(waiting);
}

bool AwaitedAnswer::add(Order order) {
  if (*this && !overlay_.empty()) return false;
  // Only the last in line is compared: after A and B another B is refused, but A may be ordered
  // again.
  if (!orders_.empty() && orders_.back().frame == order.frame) return false;
  order.showWaiting(true);
  orders_.push_back(std::move(order));
  next();
  return true;
}

bool AwaitedAnswer::isAsked(const std::optional<std::string>& frame) const {
  return std::ranges::find(orders_, frame, &Order::frame) != orders_.end();
}

void AwaitedAnswer::next() {
  // While answered_ is filled, the answer just settled hasn't been handled yet, and the next order
  // has to wait.
  if (isOut_ || answered_ || orders_.empty()) return;
  isOut_ = true;
  if (!overlay_.empty()) LoadingWindow::open(overlay_);
  App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, {this, &AwaitedAnswer::giveBack});
  App::timer.doOnce(Milliseconds(patience), {this, &AwaitedAnswer::giveBack});
  const std::optional<std::string> frame = orders_.front().frame;
  orders_.front().goesOut();
  App::socket.sendFrame(frame);
}

void AwaitedAnswer::settle() {
  if (!isOut_) return;
  Order first = std::move(orders_.front());
  orders_.pop_front();
  stopWaiting();
  first.showWaiting(false);
  answered_ = std::move(first.ask);
}

void AwaitedAnswer::end() {
  answered_.reset();
  drop();
}

void AwaitedAnswer::mark(BitmapButton& button, const std::optional<std::string>& frame) {
  const auto order = std::ranges::find(orders_, frame, &Order::frame);
  if (order != orders_.end() && order->button == &button) return;
  for (Order& other : orders_) {
    // A button stands for one order at most, so it lets go of its former one first.
    if (other.button == &button) other.showWaiting(false), other.button = {};
  }
  if (order == orders_.end()) return;
  order->showWaiting(false);
  order->button = &button;
  order->showWaiting(true);
}

void AwaitedAnswer::stopWaiting() {
  isOut_ = false;
  App::timer.clearTimer({this, &AwaitedAnswer::giveBack});
  if (!overlay_.empty()) LoadingWindow::close();
}

std::deque<AwaitedAnswer::Order> AwaitedAnswer::drop() {
  if (isOut_) stopWaiting();
  for (const Order& order : orders_) order.showWaiting(false);
  return std::exchange(orders_, {});
}

// What waited behind the lost one isn't sent later, behind the player's back.
void AwaitedAnswer::giveBack() {
  // The queue is emptied before lost is called, so an order sent from there isn't swept away with
  // the old ones.
  const std::deque<Order> gone = drop();
  if (!gone.empty()) Message::show(excuse_);
  if (gone.size() > 1) Message::show("排在后面的操作没有执行，请重新操作！");
  for (const Order& order : gone) lost(*order.ask);
}
