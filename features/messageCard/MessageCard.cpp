/*
 * Asks the server for players' details and shows them on a card. show() notes whose card is
 * wanted, asks for it and for the player's own, and opens the window without waiting. cardCame()
 * sorts each answer by its player into selfVo or targetVo and then sends the message that tells
 * listeners to redraw. MessageCard builds its parts once in the constructor; updateCardVo() fills
 * them from one record, and clear() goes the same way with a placeholder.
 */
#include "features/messageCard/MessageCard.h"

#include <algorithm>

#include "features/messageCard/MessageCardPanel.h"
#include "game/core/GameManager.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Administrative.h"
#include "game/ui/Menu.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

namespace {
constexpr uint32_t fewest = 10;  // battles that make a rate

std::string rate(uint32_t won, uint32_t fought) {
  // The test for too few battles also keeps a zero out of the division. The product is taken in 64
  // bits so that it can't overflow; 7 won of 12 gives 58%, rounded down.
  return fought < fewest ? "暂无" : std::to_string(uint64_t{won} * 100 / fought) + "%";
}

// An answer for somebody asked about earlier is nobody's any more.
void cardCame(const U10020& card) {
  MessageCardDataManager& data = MessageCardFacade::dataManager;
  // Tested first, so the player's own answer goes to selfVo whoever was asked about.
  if (GameManager::isSelf(card.player)) {
    data.selfVo = card;
    App::gameBus.sendMsg(SettingMsg::MYSELF_INFO_LOADED);
  } else if (card.player == data.asked) {
    data.targetVo = card;
    App::gameBus.sendMsg(MessageCardMsg::OTHERS_INFO_LOADED);
  }
}
}  // namespace

void MessageCardFacade::askSelf() { App::socket.send(P10020{.player = GameManager::self()}); }

void MessageCardFacade::show(const PlayerId& player, const std::string& backWindow) {
  // Has to be set before an answer comes, since cardCame() compares with it. Dropping the old card
  // keeps the window from showing the previous player while the new answer is under way.
  dataManager.asked = player;
  dataManager.targetVo.reset();
  App::socket.send(P10020{.player = player});
  askSelf();
  WindowManager::openWindow(WindowName::PLAYER_CARD_PANEL, {}, backWindow);
}

void MessageCardFacade::init() {
  App::socket.addCMD<U10020>(&cardCame);
  for (const char* entry : {"查看信息", "查看玩家"})
    Menu::bind(entry, [](const MenuVo& menu) { MessageCardFacade::show(menu.player, menu.backWindow); });
  WindowManager::bind<MessageCardPanel>(WindowName::PLAYER_CARD_PANEL);
}

// The members are initialised in the order the header declares them, whatever the order here. So
// the portrait is added after both frames and before the texts.
MessageCard::MessageCard(const std::string& folder)
    : glow_(addFrame(folder + "/head_bgBlue")),
      frame_(addFrame(folder + "/head_bg")),
      name_(addText(130, 16, 300, Style::name.in(ColorUtils::YELLOW))),
      server_(addText(130, 52, 190, Style::body)),
      level_(addText(12, 116, 116, Style::body.middle())),
      fight_(addText(176, 92, 120, Style::body.brush())),
      honor_(addText(348, 92, 96, Style::body.brush())),
      heroes_(addText(24, 192, 250, Style::body)),
      racing_(addText(24, 232, 250, Style::body)),
      clan_(addText(24, 272, 270, Style::body)),
      career_(addText(282, 278, 160, Style::body.middle().in(ColorUtils::YELLOW))),
      attack_(addText(24, 350, 400, Style::body)),
      defence_(addText(24, 388, 400, Style::body)),
      vip_(add(UITools::createNumber(folder + "/vip_"))),
      badge_(add(make<RankBadge>(folder))) {
  const Image& vip = add(UITools::createImage(folder + "/vip_mark", {.x = 336, .y = 52}));
  // The number follows directly on the mark, whatever the width of that picture.
  vip_.moveTo(vip.x() + vip.width(), vip.y());
  add(UITools::createImage("common/goods/small_fight", {.x = 134, .y = 88}));
  add(UITools::createImage("common/goods/small_medal", {.x = 306, .y = 88}));
  badge_.setScale(0.8f);
  badge_.moveTo(362, 228);
  clear();
}

Image& MessageCard::addFrame(const std::string& picture) {
  constexpr Point middle{66, 64};  // of the portrait
  Image& frame = add(UITools::createImage(picture));
  // Centred by its own size, so frames of different sizes surround the same point.
  frame.moveTo(middle.x - frame.width() / 2, middle.y - frame.height() / 2);
  return frame;
}

GameText& MessageCard::addText(float x, float y, float w, const LabelStyle& style) {
  return add(UITools::createTxt("", {.x = x, .y = y, .w = w, .h = 32}, style));
}

void MessageCard::clear() {
  updateCardVo({.name = "未知", .portrait = 1, .armyAllNum = 3});
  // Written after updateCardVo(), which has just put in the server number and the office of an
  // empty record.
  server_.setText("所在服：");
  career_.setText("官职:未知");
}

void MessageCard::updateCardVo(const U10020& card) {
  // Keeps the number within the four pictures: 0 becomes 1, and 7 becomes 4.
  UITools::setTexture(portrait_, "common/portrait/icon_head" + std::to_string(std::clamp(card.portrait, 1u, 4u)));
  name_.setText(card.name);
  server_.setText("所在服：" + std::to_string(card.player.srvId) + "服");
  vip_.setNumber(card.vipLev);
  level_.setText("等级：" + std::to_string(card.lev));
  fight_.setText(std::to_string(card.fight));
  honor_.setText(std::to_string(card.honor));
  heroes_.setText("上阵武将：" + std::to_string(card.armyNum) + "/" + std::to_string(card.armyAllNum));
  racing_.setText("逐鹿排名：" + std::to_string(card.racingRank));
  clan_.setText("所属联盟：" + (card.clanName.empty() ? "暂无" : card.clanName));
  // The office and the badge both follow from the honor, so the two change together.
  career_.setText("官职:" + administrative.getCareerByMedal(card.honor).careerName);
  badge_.setHonor(card.honor);
  attack_.setText("进攻胜率：" + rate(card.atkWinCnt, card.atkCnt));
  defence_.setText("防守胜率：" + rate(card.defWinCnt, card.defCnt));
}
