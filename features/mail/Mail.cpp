/*
 * Keeps the player's mails and battle reports and ties them to the server. What arrives on the
 * socket is merged by id into two maps, and each merge is announced with PANEL_UPDATE, on which an
 * open mailbox fetches fresh sorted copies. Writing, removing and claiming are static requests
 * with their own messages for success or refusal. init() has to run before the game starts, since
 * the first lists are asked for on GAME_START.
 */
#include "features/mail/Mail.h"

#include <algorithm>

#include "features/hud/MainFacade.h"
#include "features/mail/MailSendView.h"
#include "features/mail/MailView.h"
#include "game/core/GameEvent.h"
#include "game/ui/GetAssetsManager.h"
#include "game/ui/Menu.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

namespace {
constexpr uint32_t defences = 2;

MailDataManager& data() { return MailFacade::dataManager; }

// The window is looked up when the reply comes, as it may be gone by then.
void sent(const U10910&, const P10910& letter) {
  Message::show("发送成功", 1);
  if (auto* writes = WindowManager::view<MailSendView>(WindowName::MAILSEND_VIEW)) writes->arrived(letter);
}

template <class List>
void mailsCame(const List& list) {
  // Cleared before setMailData(), whose PANEL_UPDATE can lead an open mailbox to tellRead(); that
  // sends nothing while the flag is still true.
  if (list.newCnt) data().isRead = false;
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::MAILICON, static_cast<int>(list.newCnt));
  data().setMailData(list.mailList);
}

template <class Map, class Keep>
auto newestFirst(const Map& all, Keep keep) {
  std::vector<typename Map::mapped_type> list;
  for (const auto& [id, entry] : all) {
    if (keep(entry)) list.push_back(entry);
  }
  // The id settles equal times: (ts 100, id 7) comes before (100, 5), and both before (90, 9).
  std::ranges::sort(list, std::greater(), [](const auto& entry) { return std::pair(entry.ts, entry.id); });
  return list;
}
}  // namespace

std::vector<MailVo> MailDataManager::mails(uint32_t type) const {
  return newestFirst(mails_, [type](const MailVo& mail) { return mail.type == type; });
}
std::vector<U10546List> MailDataManager::battleLogList() const {
  return newestFirst(logs_, [](const U10546List&) { return true; });
}

void MailDataManager::setMailData(const std::vector<MailVo>& list) {
  // Merges: a known id is overwritten, and mails that the list doesn't name stay.
  for (const MailVo& mail : list) mails_[mail.id] = mail;
  App::gameBus.sendMsg(MailMsg::PANEL_UPDATE);
}

void MailDataManager::setBattleLogData(const U10546& reports) {
  if (reports.type != defences) return;
  for (const U10546List& report : reports.list) logs_[report.id] = report;
  App::gameBus.sendMsg(MailMsg::PANEL_UPDATE);
}

void MailDataManager::deleteMail(uint32_t id) {
  // An unknown id erases nothing and so causes no redraw.
  if (mails_.erase(id)) App::gameBus.sendMsg(MailMsg::PANEL_UPDATE);
}

Request<P10910, U10910> MailFacade::write{{.succeeded = sent, .refused = [] { Message::show("发送失败"); }}};
Request<P10911, U10911> MailFacade::remove{{.refused = [] { Message::show("删除失败"); }}};
// The callback gets no letter, so it shows what the sending row has put into claimed.
Request<P10913, U10913> MailFacade::claim{
    {.succeeded = [] { GetAssetsManager::showGetAssetsEffect(data().claimed); }, .anyButZero = true}};

void MailFacade::tellRead() {
  // The exchange sets the flag and yields its old value, so repeated calls send one message until
  // new mails clear it again.
  if (!std::exchange(data().isRead, true)) App::socket.send(P10912());
}

void MailFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P10546{.type = defences}), App::socket.send(P10900()); });
  App::socket.addCMD<U10900>(&mailsCame<U10900>);
  App::socket.addCMD<U10901>(&mailsCame<U10901>);
  App::socket.addCMD<U10911>([](const U10911& reply) {  // also too late
    if (reply.ret == 1) data().deleteMail(reply.id);
  });
  App::socket.addCMD<U10912>([] {});
  App::socket.addCMD<U10546>({&dataManager, &MailDataManager::setBattleLogData});
  Menu::bind("发送邮件",
             [](const MenuVo& menu) { WindowManager::openWindow(WindowName::MAILSEND_VIEW, SendMailVo{menu.player}); });
  WindowManager::bind<MailView>(WindowName::MAIL_VIEW);
  WindowManager::bind<MailSendView>(WindowName::MAILSEND_VIEW);
}
