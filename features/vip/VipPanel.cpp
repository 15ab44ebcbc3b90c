#include "features/vip/VipPanel.h"

#include "game/core/GameEvent.h"
#include "game/effects/ParticleType.h"
#include "game/tables/Vip.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

namespace {
constexpr int packsTab = 1;  // of the mall
const VipDataManager& data() { return VipFacade::dataManager; }

std::vector<std::string> linesOf(const std::string& content) {
  std::vector<std::string> lines;
  for (size_t from = 0; from < content.size();) {
    const size_t end = std::min(content.find('|', from), content.size());
    lines.push_back(content.substr(from, end - from));
    from = end + 1;
  }
  return lines;
}

// As high as its words.
Ref<Sprite> createPrivilege(const std::string& html) {
  auto line = make<Sprite>();
  const GameText& text =
      line->add(UITools::createAutoTxt(Html::markup(html), {.x = 14, .w = 656, .h = 24}, Style::body, Grow::Down));
  line->add(UITools::createImage("common/window/line_1", {.x = 10, .y = text.height() + 8, .w = 660}));
  return line;
}
}  // namespace

void TabButtonItem::update() {
  const auto& tab = data<TabVo>();
  UITools::setTexture(ground_, tab.isShown ? "vip/vipBtn2" : "vip/vipBtn1");
  level_.show(tab.index);
  level_.moveTo(std::floor((ground_.width() - level_.width()) / 2), std::floor((ground_.height() - level_.height()) / 2));
  setGuideId("gv3" + std::to_string(tab.index));
  tan_.setVisible(tab.isGet);
}

VipPanel::VipPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("vip/title");
  for (DisplayObject* sized : std::initializer_list<DisplayObject*>{&ui_.nowLevel, &ui_.nextLevel, &ui_.gold})
    sized->setScale(0.8f);
  ui_.nowLevel.moveTo(282, 84);
  ui_.recharge.setGuideId("gv30");
  ui_.gift.setGuideId("gv10");
  ui_.recharge.onClick = [] { WindowManager::visit(WindowName::STORE_VIEW, packsTab); };
  ui_.gift.onClick = [this] { WindowManager::openWindow(WindowName::VIP_GIFT_PANEL, shown_); };
  ui_.tabs.onTap = [this](const TabVo& tab) { select(tab.index); };
  hearWhileShown(GameEvent::VIP_UPDATE, {this, [this] { updateVip(), select(shown_); }});
  hearWhileShown(VipMsg::VIP_GIFT_UPDATE, {this, [this] { select(shown_); }});
}

void VipPanel::open() {
  const int asked = openData().isNumber() ? openData().to<int>() : data().getVipLev;
  updateVip();
  select(std::clamp(asked, 1, std::max(1, VipFacade::vipMaxLevel())));
  ui_.tabs.scrollToItem(shown_ - 1);
}

void VipPanel::select(int level) {
  shown_ = level;
  updateTab();
  updateTxt();
}

void VipPanel::updateTab() {
  std::vector<TabVo> tabs;
  for (int level = 1; level <= VipFacade::vipMaxLevel(); ++level)
    tabs.push_back({level, data().canClaim(level), level == shown_});
  ui_.tabs.setDataSource(tabs);
}

void VipPanel::updateTxt() {
  ui_.lines.content().removeAll();
  for (const std::string& line : linesOf(vipInfo.row(shown_).content)) ui_.lines.content().add(createPrivilege(line));
  ui_.lines.stack();
  ui_.lines.scrollToPosition(0);
  const bool can = data().canClaim(shown_);
  ui_.gift.setImageTexture(can ? "vip/vipGift" : "vip/vipGift2");
  if (glow_) glow_->dispose();
  glow_.reset();
  if (!can) return;
  glow_ = make<ParticleEffectNew>(ParticleType::VIPGIFT_PEX_20054);
  glow_->moveTo(ui_.gift.x(), ui_.gift.y());
  content().add(glow_);
  glow_->createParticle();
}

void VipPanel::updateVip() {
  const int level = data().getVipLev, most = VipFacade::vipMaxLevel();
  const VipInfoRow& row = vipInfo.row(std::min(level + 1, most));
  const Amount held = data().vipGold;
  ui_.nowLevel.show(level);
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&ui_.gold, &ui_.upTo, &ui_.nextLevel})
    part->setVisible(level < most);
  ui_.bar.set(level >= most ? row.moGold : held, row.moGold);
  if (level >= most) {
    ui_.bar.setLabel("当前VIP已最高级");
    ui_.next.setText("您已达到最高级别VIP");
    return;
  }
  ui_.next.setHtml(StringTool::changeHtml("再充值 <font color='#ffdf8c'>{0}</font>", remaining(row.moGold, held)));
  ui_.nextLevel.show(level + 1);
  ui_.gold.setX(ui_.next.x() + ui_.next.textWidth() + 4);
  ui_.upTo.setX(ui_.gold.x() + ui_.gold.width() + 4);
  ui_.nextLevel.moveTo(ui_.upTo.x() + ui_.upTo.textWidth() + 6, 122);
}

void VipPanel::clear() {
  if (glow_) glow_->dispose();
  glow_.reset();
}
