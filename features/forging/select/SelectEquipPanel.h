#pragma once
#include "features/forging/ForgingBaseItem.h"
#include "features/forging/ResourceBar.h"
#include "features/forging/select/SelectEquip.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GameTab.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

class SelectEquipItem : public ForgingBaseItem {
 public:
  SelectEquipItem() : ForgingBaseItem("selectEquip", "selectBtn") {}

 private:
  void chosen(const ForgingEquipVo& entry) override;
};

struct SelectEquipPanelUi {
  Sprite& at;
  ScrollScreen& equips = at.add(createCardRow<SelectEquipItem>());
  ResourceBar& bar = at.add(make<ResourceBar>(std::vector{GoodsType::COIN, GoodsType::FOOD}));
};

// The player chooses one of his pieces for the window that he comes from. Its data is a SelectEquipVo.
class SelectEquipPanel : public BaseWindow {
 public:
  SelectEquipPanel();
  const char* kind() const override { return "SelectEquipPanel"; }

 protected:
  void open() override;

 private:
  void showTab(int index);
  SelectEquipPanelUi ui_{content()};
};
