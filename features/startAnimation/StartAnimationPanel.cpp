/*
 * Plays an opening of two painted pages whose words fade in one after another, followed by the
 * logo and then the window for creating a role. A single running step leads from word to word,
 * page to page and to the end; each new step replaces the last, whether it comes by time or by a
 * tap. Skipping and the end of the logo both finish in the same method.
 */
#include "features/startAnimation/StartAnimationPanel.h"

#include "game/effects/ParticleType.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Match.h"

namespace {
constexpr Seconds firstWordTime = 2, wordTime = 1.2, pageFades = 1, pageAppears = 1.5, logoTime = 1;

// At once means the same fade, completed on the spot, so both ways end in full view.
void appear(DisplayObject& object, bool atOnce, Seconds time) {
  Tween fade = Tween::to(object, time, {.alpha = 1});
  if (atOnce) fade.complete();
}
}  // namespace

StartAnimationPanelUi::StartAnimationPanelUi(Sprite& parent)
    : at(parent),
      petals(at.add(make<ParticleEffectNew>(ParticleType::START_20037))),
      skip(at.add(UITools::createBitmapButton("startAnimation/btn_skip", {.x = w - 200, .y = 24}))),
      logo(at.add(UITools::createImage("logo/logo"))) {
  // Where the first word of a page stands and how far apart the words are: the first page has its
  // four at x 107, 187, 267 and 347, the second its three at 157, 257 and 357.
  constexpr struct {
    float x, y, step;
  } places[pages] = {{107, 50, 80}, {157, 130, 100}};
  for (int page = 0; page < pages; ++page) {
    const std::string number = std::to_string(page + 1);
    ground[page] = &pictures.add(UITools::createImage("startAnimation/task_movie" + number, {.w = w, .h = h}));
    for (size_t i = 0; i < words[page]; ++i) {
      const float x = places[page].x + places[page].step * static_cast<float>(i);
      word[page].emplace_back(&pictures.add(UITools::createImage(
          "startAnimation/task_movieWord" + number + "_" + std::to_string(i), {.x = x, .y = places[page].y})));
    }
  }
  // Paintings and words all start unseen; open shows the first painting and the rest fade in when
  // their turn comes.
  for (size_t i = 0; i < pictures.count(); ++i) pictures.child(i).setAlpha(0);
  petals.moveTo(700, h - 50);
  logo.moveTo(std::floor((w - logo.width()) / 2), std::floor((h - logo.height()) / 2));
  logo.setAlpha(0);
}

StartAnimationPanel::StartAnimationPanel() {
  ui_.skip.onClick = [this] { end(); };
}

void StartAnimationPanel::open() {
  GameSoundManager::getInstance().playOpenSound(SoundType::newplayer);
  ui_.petals.createParticle();
  ui_.ground[0]->setAlpha(1);
  showWord(false);
}

void StartAnimationPanel::touch(Touch& touch) {
  BaseWindow::touch(touch);
  // A drag does not count as a tap, and once the logo is due there is no next word to bring.
  if (touch.phase == Touch::Ended && !touch.dragged && !isOver_) next(true);
}

void StartAnimationPanel::next(bool atOnce) {
  // The first page counts from 0 to 3; at 4 the page turns, since 0 + 1 < 2. After the second
  // page's three words 1 + 1 < 2 fails and the logo follows.
  if (++word_ < ui_.word[page_].size()) return showWord(atOnce);
  page_ + 1 < StartAnimationPanelUi::pages ? turnPage(atOnce) : showLogo();
}

void StartAnimationPanel::showWord(bool atOnce) {
  // The first word of each page gets 2 seconds, the others 1.2.
  const Seconds time = word_ ? wordTime : firstWordTime;
  appear(*ui_.word[page_][word_], atOnce, time);
  // Without this the step still waiting after a tap would fire as well and bring a word too soon.
  // The wait for the next word is full length even when this one came at once.
  step_.stop();
  step_ = after(time, {this, &StartAnimationPanel::nextInTime});
}

void StartAnimationPanel::turnPage(bool atOnce) {
  for (const Ref<Image>& word : ui_.word[page_]) word->removeFromParent();
  Tween fade = Tween::to(*ui_.ground[page_], pageFades, {.alpha = 0});
  if (atOnce) fade.complete();
  // The page number rises inside this call: the lines above deal with the old page, those below
  // with the new one.
  appear(*ui_.ground[++page_], atOnce, pageAppears);
  word_ = 0;
  // showWord replaces the step itself, so the wait for the old page to fade is skipped.
  if (atOnce) return showWord(true);
  step_.stop();
  step_ = after(pageFades, {this, [this] { showWord(false); }});
}

void StartAnimationPanel::showLogo() {
  // Stops taps from reaching next, whose words have just left the stage with their pictures.
  isOver_ = true;
  ui_.pictures.removeFromParent();
  ui_.petals.clear();
  step_.stop();
  step_ = Tween::sequence({Tween::to(ui_.logo, logoTime, {.alpha = 1}), Tween::to(ui_.logo, logoTime, {.alpha = 0})})
              .onComplete({this, &StartAnimationPanel::end});
}

void StartAnimationPanel::end() {
  // Both the skip button and the logo's fade lead here; whichever comes after the window has
  // closed does nothing.
  if (!isOpen()) return;
  WindowManager::closeWindow(windowName());
  GameSoundManager::getInstance().playBgSound();
  WindowManager::openWindow(WindowName::CREATION_ROLE_VIEW);
}

void StartAnimationPanel::clear() {
  isOver_ = true;
  // A step left running would go on calling into a closed window.
  step_.stop();
  ui_.petals.dispose();
}

void StartAnimationFacade::init() {
  WindowManager::bind<StartAnimationPanel>(WindowName::START_ANIMATION_PANEL);
  App::gameBus.registerMsg(StartAnimationMsg::START_PLAY_CARTOON,
                           [] { WindowManager::openWindow(WindowName::START_ANIMATION_PANEL); });
}
