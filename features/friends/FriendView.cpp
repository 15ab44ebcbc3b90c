#include "features/friends/FriendView.h"

#include "features/chat/voice/ChatVoice.h"

FriendView::FriendView()
    : BaseWindow({.close = true}), tab_(content().add(UITools::createTab({{"friend/chat_friend"}, {"friend/label_AddFriend"}}))) {
  setTitleImage("friend/title_friend");
  tab_.onChange = [this](int index) { showTab(index); };
  hearWhileShown(FriendMsg::FRIEND, {this, &FriendView::mark});
}

void FriendView::open() { tab_.setIndex(openData().isNumber() && openData().to<int>() == ADD ? ADD : FRIENDS); }

void FriendView::close() {
  VoiceSystemFacade::playManager.stop();
  BaseWindow::close();
}

void FriendView::showTab(int index) {
  setOpenData(index);  // where he comes back to
  chat_.setVisible(index == FRIENDS), search_.setVisible(index == ADD);
  if (index == FRIENDS) App::socket.send(P11031());
  index == FRIENDS ? (chat_.update(), chat_.scrollToNews()) : search_.update();
  mark();
}

// Whoever asks has been seen once his tab shows.
void FriendView::mark() {
  auto& waiting = FriendFacade::friendNoticeDataManager.noticeDataList;
  if (tab_.index() == ADD) waiting.clear();
  tab_.showTan(ADD, !waiting.empty());
}
