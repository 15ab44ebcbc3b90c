#include "features/daily/vitality/VitalityPanel.h"

#include "features/city/City.h"
#include "features/reward/GetReward.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/tables/City.h"
#include "game/ui/Message.h"
#include "game/window/GotoWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Daily.h"

using StringTool::changeTxt;

namespace {
constexpr int fullBar = 215;

std::string refusal(const VitalityTaskVo& task) {
  if (GameManager::playerVo->level < task.openLevel) return changeTxt("您的等级未达到{0}，尚未开启该功能。", task.openLevel);
  if (task.window != TaskWindowType::CHAT) return {};
  if (CityFacade::dataManager.getBuildVo(BuildId::ALLIANCE).level < 1) return "主公，请您建造联盟建筑后再进行操作";
  return GameManager::alliance ? "" : "主公，请您加入联盟后再进行操作";
}
}  // namespace

VitalityBox::VitalityBox(const VitalityBoxVo& box, int points) {
  const bool locked = points < box.numNeed;
  const char* picture = locked ? "vitality/box_ungetable" : box.isGet ? "vitality/box_geted" : "vitality/box_getable";
  add(UITools::createImage("vitality/arrow", {.x = -9, .y = -8}));
  add(UITools::createTxt(std::to_string(box.numNeed), {.x = -40, .y = -32, .w = 80, .h = 26},
                         Style::body.middle().in(ColorUtils::GOLD)));
  BitmapButton& face = add(UITools::createBitmapButton(picture, {.x = -side / 2, .y = -32 - side}, {.showEffect = false}));
  face.setName("box_" + std::to_string(box.id));
  face.onClick = [box] {
    const auto claim = [id = static_cast<uint32_t>(box.id)](BitmapButton* button) {
      VitalityFacade::box.send({.rewardId = id}, button);
    };
    WindowManager::openWindow(
        WindowName::GETREWARD_VIEW,
        GetReward{box.reward, changeTxt("活跃度达到{0}可领取", box.numNeed), {&VitalityFacade::dataManager, claim}});
  };
  if (locked || box.isGet) return;
  breath_ = Tween::sequence({Tween::to(face, 1, {.scale = 0.84f}), Tween::to(face, 0.8, {.scale = 0.94f})}).repeat();
}

VitalityRender::VitalityRender() {
  ui_.done.setTouchable(false);
  ui_.go.onClick = [this] { goThere(); };
  ui_.get.onClick = [this] {
    ClientTools::claim(VitalityFacade::food, {.eventId = static_cast<uint32_t>(data<VitalityTaskVo>().id)}, &ui_.get,
                       VitalityFacade::foodGift());
  };
  ui_.time.onEnd = [this] { showFood(data<VitalityTaskVo>()); };
}

void VitalityRender::update() {
  const auto& task = data<VitalityTaskVo>();
  const bool food = task.isFood();
  ui_.get.setName("food_" + std::to_string(task.id));
  VitalityFacade::food.mark(ui_.get, {.eventId = static_cast<uint32_t>(task.id)});
  ui_.task.setHtml(Html::markup(task.task));
  ui_.progress.setText(food ? "" : changeTxt("{0}/{1}", task.current, task.total));
  ui_.points.setText(food ? "" : std::to_string(task.vitality));
  ui_.go.setVisible(!food);
  ui_.done.setVisible(food && task.isGet);
  ui_.get.setVisible(false);
  food ? showFood(task) : ui_.time.show({});
}

// Red until it opens, then green until it is gone.
void VitalityRender::showFood(const VitalityTaskVo& food) {
  const VitalityTaskVo::Food state = food.food();
  const bool early = state == VitalityTaskVo::Early, open = state == VitalityTaskVo::Open;
  ui_.get.setVisible(early || open);
  ui_.get.setFilter(early ? FilterTools::grayFilter() : Filter());
  ui_.time.setColour(early ? ColorUtils::RED : ColorUtils::GREEN);
  ui_.time.show(early ? food.opens() : open ? food.foodTime : ServerTime());
}

void VitalityRender::goThere() const {
  const auto& task = data<VitalityTaskVo>();
  if (const std::string why = refusal(task); !why.empty()) return Message::show(why);
  GotoWindow::openWindow(task.window, WindowName::VITALITY_PANEL);
}

VitalityPanel::VitalityPanel() : BaseWindow({.close = true}) {
  setTitleImage("vitality/title_vitality");
  ui_.process.setMaxNum(fullBar);
  hearWhileShown(VitalityMsg::VITALITY_INFO_LOADED, {this, &VitalityPanel::update});
  hearWhileShown(GetRewardMsg::CLOSE_GETREWARD, {this, &VitalityPanel::update});
}

void VitalityPanel::open() {
  if (!VitalityFacade::dataManager.VitalityInfo) App::socket.send(P12100());
  update();
}

void VitalityPanel::update() {
  if (!VitalityFacade::dataManager.VitalityInfo) return;
  const VitalityVo& info = *VitalityFacade::dataManager.VitalityInfo;
  ui_.process.setValue(info.vitalityNum);
  ui_.points.setNumber(info.vitalityNum);
  boxes_.removeAll();
  for (const VitalityBoxVo& box : info.boxArr) {
    const float share = static_cast<float>(box.numNeed) / fullBar;
    boxes_.add(make<VitalityBox>(box, info.vitalityNum))
        .moveTo(VitalityPanelUi::bar + share * VitalityPanelUi::barWidth, VitalityPanelUi::barTop);
  }
  ui_.tasks.setDataSource(info.taskArr);
}
