#include "features/allianceBattle/map/AllianceBattleProceedPanel.h"

#include "features/alliance/Alliance.h"
#include "features/allianceBattle/AllianceBattle.h"
#include "features/battle/BattleFacade.h"
#include "features/chat/Chat.h"
#include "game/core/GameEvent.h"
#include "game/core/ScreenType.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Point mapSize{1138, 768};
AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }
std::string number(uint64_t value) { return std::to_string(value); }

const char* pictureOf(AllianceBattleProceedDataManager::State state) {
  constexpr const char* pictures[] = {"moving", "queuing", "standing", "fighting"};
  return pictures[static_cast<size_t>(state)];
}

void openOver(const char* window) { WindowManager::openWindow(window); }

// Moves an edge of the map as little as brings the piece into the room.
float fitted(float edge, float start, float length, float from, float room) {
  return std::max(from - start, std::min(edge, from + room - start - length));
}
}  // namespace

AllianceBattleProceedPanelUi::AllianceBattleProceedPanelUi(Sprite& sprite) : at(sprite) {
  constexpr uint32_t colours[] = {0xDAAD09, 0x08B7F6, 0xFF3636};
  for (int i = 0; i < killers; ++i) {
    const LabelStyle style = Style::body.in(i < 3 ? colours[i] : ColorUtils::WHITE);
    kills[i] = &at.add(UITools::createTxt("", {.x = 16, .y = 66 + 23 * static_cast<float>(i), .w = 176, .h = 24}, style));
    kills[i]->setShrink(true);
  }
  unread.moveTo(chat.x() - chat.pivotX() + 64, chat.y() - chat.pivotY() + 6);
  unread.setScale(0.75f), unread.setScaleX(-0.75f);
  portraitBg.moveTo(w - portraitBg.width() - 6, 6);
  UITools::setTexture(portrait,
                      "allianceBattleProceed/portrait_" + number(std::clamp(GameManager::playerVo->playerPortrait, 1, 4)));
  portrait.moveTo(portraitBg.x() + (portraitBg.width() - portrait.width()) / 2, portraitBg.y() + 8);
  side.moveTo(portraitBg.x() - 8, portraitBg.y() + portraitBg.height() - 44);
  state.moveTo(w - 120, portraitBg.y() + portraitBg.height() + 4);
  title.placeAt((w - title.width()) / 2, 4);
  for (DisplayObject* ground : std::initializer_list<DisplayObject*>{&infoBg, &timeBg, &portraitBg, &portrait, &side, &state})
    ground->setTouchable(false);  // what they cover of the map can be tapped
  for (GameText* text : {&attkCount, &defCount, static_cast<GameText*>(&time)}) text->setVerticalAlign(Align::Middle);
}

AllianceBattleProceedPanel::AllianceBattleProceedPanel()
    : BaseWindow({.close = false, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
  buildMap();
  listen();
  ui_.title.onClick = [] { openOver(WindowName::ALLIANCE_BATTLE_CLANCLASH); };
  ui_.chat.onClick = [] { openOver(WindowName::ALLIANCE_BATTLE_CHAT); };
  ui_.donate.onClick = [] { openOver(WindowName::ALLIANCE_STORAGE); };
  ui_.barrack.onClick = [] { openOver(WindowName::ALLIANCE_BARRACK); };
  ui_.introduce.onClick = [] { openOver(WindowName::ALLIANCE_BATTLE_INTRO); };
  ui_.quit.onClick = &AllianceBattleFacade::leave;
}

void AllianceBattleProceedPanel::buildMap() {
  const Rect view{0, 0, GameManager::viewRect.w, GameManager::viewRect.h};
  const float scale = std::max(1.f, ScreenType::scale_1138_768());
  map_.setSize(mapSize.x, mapSize.y);
  map_.setOpaque(true);
  dots_.setTouchable(false);
  scaleLayer_.setScale(scale);
  scaleLayer_.moveTo(std::trunc((view.w - mapSize.x * scale) / 2), std::trunc((view.h - mapSize.y * scale) / 2));
  gestures_ = make<MapDragGestures>(scaleLayer_, mapSize, view);
  gestures_->onMove = [this] {
    follows_ = false;
    Tween::stopAll(scaleLayer_);
    follow();
  };
  menuLayer_.setScale(scale);
  follow();
  for (const AllianceBattleBuildVo& city : war().buildList()) {
    AllianceBattleProceedBuildItem& item = cityLayer_.add(make<AllianceBattleProceedBuildItem>(city.is));
    item.onTap = [this, id = city.is.id] { showBtnView(id); };
    cities_[city.is.id] = &item;
  }
  army_ = &cityLayer_.add(make<AllianceBattleProceedMoveView>(dots_));
  menu_ = &menuLayer_.add(make<AllianceBattleProceedBtnView>());
  menu_->onMarch = [this](const std::vector<int>& way) {
    follows_ = true;
    army_->startMove(way);
  };
  menu_->onLook = [] { openOver(WindowName::ALLIANCE_BATTLE_CLASH); };
}

void AllianceBattleProceedPanel::listen() {
  hearWhileShown(AllianceBattleMsg::UPDATE_BUILD, {this, &AllianceBattleProceedPanel::updateBuild});
  hearWhileShown(AllianceBattleMsg::UPDATE_ONE_BUILD, {this, &AllianceBattleProceedPanel::updateOneBuild});
  hearWhileShown(AllianceBattleMsg::UPDATE_LAYER_UI, {this, &AllianceBattleProceedPanel::updateUi});
  hearWhileShown(AllianceBattleMsg::UPDATE_PANEL, {this, &AllianceBattleProceedPanel::updateUi});
  hearWhileShown(AllianceBattleMsg::CONTINUE_MOVE, {this, &AllianceBattleProceedPanel::continueMove});
  hearWhileShown(AllianceBattleMsg::CLEAR_MOVE_DOT, {this, [this] { army_->clear(), army_->update(); }});
  hearWhileShown(AllianceBattleMsg::SHOW_SYSTEM_MSG, {this, &AllianceBattleProceedPanel::showSystemMsg});
  hearWhileShown(ChatMsg::CHAT_ADD_DATA, {this, &AllianceBattleProceedPanel::updateUi});
  hearWhileShown(CityMsg::EXIT_CITY, {this, &AllianceBattleProceedPanel::showCovered});
  hearWhileShown(GameEvent::CLOSE_ONE_WINDOW, {this, &AllianceBattleProceedPanel::showCovered});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESE, {this, &AllianceBattleProceedPanel::expelled});
}

// Over a clash that he watches nothing opens: the map sends him away when he comes back.
void AllianceBattleProceedPanel::expelled() {
  Message::show("主公，您已离开参战联盟，不能继续作战");
  if (!BattleFacade::dataManager.isBattle && !BattleFacade::dataManager.isBattleScene) AllianceBattleFacade::leave();
}

// Who comes back from a clash that he has watched to its end may find the war over, for all or for himself.
void AllianceBattleProceedPanel::open() {
  if (!AllianceBattleFacade::dataManager.isRunning() || !GameManager::alliance) {
    WindowManager::closeWindow(windowName());
    return WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_PANEL);
  }
  setShown(true);
  updateBuild();
  showArmy();
  updateUi();
  GameSoundManager::getInstance().playBgSound(SoundType::battle_bgm);
}

void AllianceBattleProceedPanel::close() {
  menu_->close();
  army_->clear();
  notice_->removeFromParent();
  GameSoundManager::getInstance().playBgSound();
  BaseWindow::close();
}

void AllianceBattleProceedPanel::updateBuild() {
  const int before = army_->city();
  army_->update();
  if (army_->city() != before && !menu_->isOpen()) showArmy();
  for (const AllianceBattleBuildVo& city : war().buildList()) updateOneBuild(city.is.id);
}

void AllianceBattleProceedPanel::updateOneBuild(int id) {
  const auto item = cities_.find(id);
  const AllianceBattleBuildVo* city = war().getBuildVo(id);
  if (item != cities_.end() && city) item->second->update(*city);
  if (menu_->isOpen() && id == war().targetClickId) menu_->update();
}

void AllianceBattleProceedPanel::updateUi() {
  if (const auto& own = war().myJoinRoleVo) {
    UITools::setTexture(ui_.side,
                        own->realm == WarRealm::ATTACK ? "allianceBattleProceed/head_attk" : "allianceBattleProceed/head_def");
    ui_.own.setText("自身杀敌数：" + number(own->killNum) + "\n自身积分：" + number(own->credits));
  }
  const char* state = pictureOf(war().oneSelfState());
  UITools::setTexture(ui_.state, std::string("allianceBattleProceed/") + state);
  ui_.state.setName(state);
  showKillers();
  ui_.attkCount.setText(number(war().alliancesOf(WarRealm::ATTACK).size()) + "  攻方联盟");
  ui_.defCount.setText("守方联盟  " + number(war().alliancesOf(WarRealm::DEFEND).size()));
  const auto& summary = AllianceBattleFacade::dataManager.u13000;
  if (summary) ui_.time.show(summary->ts);
  ui_.unread.show(AllianceBattleFacade::hasNewChat());
}

void AllianceBattleProceedPanel::showKillers() {
  const auto best = war().topKillers(AllianceBattleProceedPanelUi::killers);
  ui_.infoBg.setHeight(best.empty() ? 62 : 72 + 23 * static_cast<float>(best.size()));
  for (size_t i = 0; i < std::size(ui_.kills); ++i)
    ui_.kills[i]->setText(i < best.size() ? number(i + 1) + "." + best[i]->name + " " + number(best[i]->killNum) : "");
}

// Around the city, as far as that leaves it whole on the map.
void AllianceBattleProceedPanel::showBtnView(int city) {
  constexpr Point size = AllianceBattleProceedBtnView::size, half = AllianceBattleProceedBuildItem::size * 0.5f;
  constexpr float plate = 4;  // so far it juts out on both sides
  war().targetClickId = city;
  const AllianceBattleProceedBuildItem& item = *cities_.at(city);
  menu_->moveTo(std::clamp(item.x() + half.x - 110, plate, mapSize.x - size.x - plate),
                std::clamp(item.y() + half.y - 107, 0.f, mapSize.y - size.y));
  menu_->open();
  glide({menu_->x() - plate, menu_->y(), size.x + 2 * plate, size.y}, {0, 0, ui_.w, ui_.h});
}

// With its city.
void AllianceBattleProceedPanel::showArmy() {
  const auto city = cities_.find(army_->city());
  if (city == cities_.end()) return;
  constexpr Point size = AllianceBattleProceedBuildItem::size;
  showClear(army_->place().unite({city->second->x(), city->second->y(), size.x, size.y}));
}

void AllianceBattleProceedPanel::continueMove() {
  army_->continueMove();
  if (follows_ && !menu_->isOpen()) showClear(army_->leg());
}

void AllianceBattleProceedPanel::showClear(const Rect& piece) {
  const float x = scaleLayer_.x(), scale = scaleLayer_.scaleX();
  glide(piece, ui_.clear(x + piece.x * scale, x + piece.right() * scale));
}

void AllianceBattleProceedPanel::glide(const Rect& piece, const Rect& room) {
  if (piece.empty()) return;
  const Point from{scaleLayer_.x(), scaleLayer_.y()};
  const float scale = scaleLayer_.scaleX();
  scaleLayer_.moveTo(fitted(from.x, piece.x * scale, piece.w * scale, room.x, room.w),
                     fitted(from.y, piece.y * scale, piece.h * scale, room.y, room.h));
  gestures_->hold();
  const Point to{scaleLayer_.x(), scaleLayer_.y()};
  scaleLayer_.moveTo(from.x, from.y);
  Tween::stopAll(scaleLayer_);
  if (to != from) Tween::to(scaleLayer_, 0.25, {.x = to.x, .y = to.y}).onUpdate({this, &AllianceBattleProceedPanel::follow});
}

void AllianceBattleProceedPanel::follow() { menuLayer_.moveTo(scaleLayer_.x(), scaleLayer_.y()); }

void AllianceBattleProceedPanel::touch(Touch& touch) {
  if (touch.phase == Touch::Ended) menu_->tapped(touch.target.get());
  BaseWindow::touch(touch);
}

void AllianceBattleProceedPanel::showCovered() { setShown(WindowManager::targetWindow() == windowName()); }

void AllianceBattleProceedPanel::setShown(bool shown) {
  for (Sprite* layer : {&controls_, &cityLayer_, &menuLayer_}) layer->setVisible(shown);
}

void AllianceBattleProceedPanel::showSystemMsg(const std::string& text) {
  content().add(notice_);
  notice_->setY(104);
  notice_->reset(text);
}
