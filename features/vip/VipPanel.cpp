#include "features/vip/VipPanel.h"

#include "game/core/GameEvent.h"
#include "game/effects/ParticleType.h"
#include "game/tables/Vip.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
constexpr int packsTab = 1;  // of the mall
const VipDataManager& data() { return VipFacade::vipDataManager; }

std::vector<std::string> linesOf(const std::string& content) {
  std::vector<std::string> lines;
  for (size_t from = 0; from < content.size();) {
    const size_t end = std::min(content.find('|', from), content.size());
    lines.push_back(content.substr(from, end - from));
    from = end + 1;
  }
  return lines;
}
}  // namespace

void TabButtonItem::update() {
  const auto& tab = data<TabVo>();
  UITools::setTexture(ground_, tab.isShown ? "vip/vipBtn2" : "vip/vipBtn1");
  name_.setText("VIP " + std::to_string(tab.index));
  tan_.setVisible(tab.isGet);
}

VipPanel::VipPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("vip/title");
  ui_.recharge.setGuideId("gv30");
  ui_.gift.setGuideId("gv10");
  ui_.recharge.onClick = [] { WindowManager::openWindow(WindowName::STORE_VIEW, packsTab, WindowName::VIP_VIEW); };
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
  ui_.heading.setText("VIP " + std::to_string(shown_) + " 特权");
  ui_.lines.setDataSource(linesOf(vipInfo.row(shown_).content));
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
  ui_.now.setText("当前: VIP " + std::to_string(level));
  ui_.bar.set(level >= most ? row.moGold : held, row.moGold);
  if (level >= most) {
    ui_.bar.setLabel("当前VIP已最高级");
    ui_.next.setText("您已达到最高级别VIP");
    return;
  }
  ui_.next.setHtml("再充值 <font color='#ffdf8c'>" + std::to_string(remaining(row.moGold, held)) + "</font> 钻石升级到 VIP " +
                   std::to_string(level + 1));
}

void VipPanel::clear() {
  if (glow_) glow_->dispose();
  glow_.reset();
}
