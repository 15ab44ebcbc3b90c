/*
 * Lays out the campaign window and declares its control. MatchPanelUi builds the map pages, the
 * arrows, the two set toggles, the star bar and the title with its drop-down list, all sized from
 * the view. MatchPanel wires them up and redraws them from the data manager. The toggles are also
 * joined in a pool, whose index tells which set is wanted.
 */
#pragma once
#include "features/match/MatchChapterPool.h"
#include "features/match/MatchRewardView.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/ToggleButton.h"
#include "game/window/BaseWindow.h"

// A row of the chapters that the player has reached.
inline auto identityOf(const ChapterRow& is) { return std::pair(is.chapterId, is.type); }

class MatchChapterListItem : public ListRender {
 public:
  static constexpr Point size{239, 52};

 protected:
  void update() override;

 private:
  Quad& ground_ = add(make<Quad>(size.x, size.y));
  GameText& number_ = add(UITools::createTxt("", {.x = 12, .y = 13, .w = 84, .h = 28}, Style::body.in(ColorUtils::YELLOW)));
  GameText& name_ = add(UITools::createTxt("", {.x = 100, .y = 13, .w = 100, .h = 28}, Style::body));
};

// It drops down from the title.
struct MatchChapterListView : Sprite {
  // Placed at y 35, the list ends 2 above the lower edge of the view.
  const float h = GameManager::viewRect.h - 37;
  Scale9Image& ground = add(UITools::createScale9Image("match/chapter_list_bg", {.w = 240, .h = h}));
  ScrollScreen& listScroll =
      add(UITools::createList<MatchChapterListItem>({.y = 20, .w = 240, .h = h - 25}, {.stillIfFits = true}));
};

// Members are built in the order of declaration, and much depends on it. The sprite and the sizes
// come first because the other initializers use them. The children stack in the same order: the
// mask lies over the map, and the chapter list and title bar lie over the mask.
struct MatchPanelUi {
  Sprite& at;
  const float w = GameManager::viewRect.w, h = GameManager::viewRect.h;
  Quad& ground = at.add(make<Quad>(w, h, 0x000000));
  MatchChapterPool& pages = at.add(make<MatchChapterPool>(w, h));

  BitmapButton& leftBtn = at.add(UITools::createBitmapButton("match/icon_Switch", {.x = 6, .y = h / 2 - 30}));
  BitmapButton& rightBtn = at.add(UITools::createBitmapButton(mirrored("match/icon_Switch"), {.x = w - 50, .y = h / 2 - 30}));
  ToggleButton& commonToggle = at.add(UITools::createToggle({"match/common_btn", "match/common_select_btn"}, toggleBox(0)));
  ToggleButton& eliteToggle = at.add(UITools::createToggle({"match/elite_btn", "match/elite_selected_btn"}, toggleBox(1)));
  MatchRewardView& rewards = at.add(make<MatchRewardView>());
  Scale9Image& mask = at.add(UITools::createScale9Image("match/match_mask", {.w = w, .h = h}));

  MatchChapterListView& chapters = at.add(make<MatchChapterListView>());
  BitmapButton& chapterBar = at.add(UITools::createBitmapButton("match/chapter_bar"));
  GameText& chapterText =
      chapterBar.add(UITools::createTxt("", {.x = 18, .y = 9, .w = 96, .h = 32}, Style::name.in(ColorUtils::YELLOW)));
  GameText& chapterName = chapterBar.add(UITools::createTxt("", {.x = 120, .y = 9, .w = 136, .h = 32}, Style::name));

  explicit MatchPanelUi(Sprite& at);
  static Ref<Image> mirrored(std::string_view name);
  // The place is 0 for normal and 1 for elite. In a view 1000 wide, the elite toggle starts at
  // 1000 - 412 + 122 = 710 on a low screen and at 2 + 165 = 167 on a higher one. It runs while
  // members are still being built, so it may use nothing but w and h.
  Box toggleBox(float place) const {  // over the bar, or on a low screen where no stage rests beneath
    return h < 600 ? Box{.x = w - 412 + 122 * place, .y = -4, .w = 124, .h = 66}
                   : Box{.x = 2 + 165 * place, .y = h - 160, .w = 165, .h = 88};
  }
};

// The campaign's maps, a chapter a page. The window keeps nothing: it shows what MatchFacade knows.
class MatchPanel : public BaseWindow {
 public:
  MatchPanel();

 protected:
  void open() override;  // data: nothing, or a list with the stage to show
  void close() override;
  void clear() override;

 private:
  // Can be const because it changes the data manager, not the window.
  void setGotoStepId(int stepId) const;
  void updateChapterData();
  void updateChapterList();
  void dropChapters();
  void gotoChapterId(int chapterId);
  // The x is an offset within the chapter, not on the whole strip of maps.
  void showChapter(int chapterId, float x, bool anew);
  void scrollComplete();
  void cheer();
  void changeSet(bool isElite);

  MatchPanelUi ui_{content()};
  // Declared after ui_, whose toggles it takes. Their order gives the index that the constructor
  // and open() rely on: 0 is normal, 1 is elite.
  const Ref<TogglePool> sets_ =
      make<TogglePool>(std::initializer_list<std::reference_wrapper<ToggleButton>>{ui_.commonToggle, ui_.eliteToggle});
};
