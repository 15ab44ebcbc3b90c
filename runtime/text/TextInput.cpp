/*
 * Holds text that a player edits on the stage. Touches, SDL's events and setText() change editor_,
 * which has the characters, the caret and the selection; show() then rebuilds field_ from editor_,
 * the IME's composed_ and the format, and scrolls to the caret. theFocused says which input hears
 * events and frames: focus() subscribes it, leave() undoes that. Listeners of onBlur may move the
 * focus themselves, so focus() and blur() look at theFocused again after leave().
 */
#include "runtime/text/TextInput.h"

#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/text/Utf8.h"

namespace {
// Half a period in milliseconds: the caret shows for 500, then hides for 500.
constexpr double blink = 500;
constexpr float caretWidth = 2;
constexpr uint32_t selectionColour = 0x3D6FB5;
// Owns nothing, so an input has to clear it before it dies; the next focus() calls leave() through
// it.
TextInput* theFocused = nullptr;

// Depth first in child order, which makes the order of Tab: the inputs of a nested group come
// where that group stands among its siblings.
void collect(const Sprite& group, std::vector<TextInput*>& inputs) {
  for (size_t i = 0; i < group.count(); ++i) {
    if (auto* input = dynamic_cast<TextInput*>(&group.child(i))) inputs.push_back(input);
    if (const auto* inner = dynamic_cast<const Sprite*>(&group.child(i))) collect(*inner, inputs);
  }
}
}  // namespace

TextInput::TextInput(float width, float height, std::string_view text, const TextFormat& format, bool multiline)
    : editor_(multiline), field_(width, height), format_(format) {
  setBox({width, height});
  setText(text);
}

TextInput::~TextInput() {
  if (!focused()) return;
  theFocused = nullptr;
  SDL_StopTextInput();
}

std::string TextInput::text() const { return Utf8::encode(editor_.text()); }

void TextInput::setText(std::string_view text) {
  std::u32string codes = Utf8::decode(text);
  // "\r\n" becomes a plain "\n", the only line end that the layout knows.
  std::erase(codes, U'\r');
  // Compared with what the editor holds afterwards, so onChange stays quiet when the text ends up
  // the same.
  const std::u32string before = editor_.text();
  composed_.clear();
  editor_.setText(codes);
  edited(editor_.text() != before);
}

void TextInput::setPrompt(std::string_view prompt) { prompt_ = prompt, show(); }
void TextInput::setMasked(bool masked) { masked_ = masked, show(); }
void TextInput::setRestrict(std::string_view pattern) { editor_.setAllowed(Utf8::decode(pattern)); }
void TextInput::setFormat(const TextFormat& format) { format_ = format, show(); }

void TextInput::setBox(Point size) {
  size_ = size;
  setClip(area());
  field_.setSize(size.x, size.y);
  show();
}

void TextInput::show() {
  TextFormat format = format_;
  // Set on a copy, over whatever the caller's format says: text too long for the box scrolls here,
  // it neither shrinks nor grows.
  format.wrap = editor_.multiline();
  format.shrink = false;
  format.grow = Grow::No;
  std::u32string shown = editor_.text();
  shown.insert(editor_.caret(), composed_);
  // One dot for each character, so places in field_ still match those in editor_.
  if (masked_) shown.assign(shown.size(), U'●');
  const bool prompts = shown.empty() && !prompt_.empty();
  // Halves each channel, the mask dropping the bit that slid in from its neighbour, then adds
  // 0x40: 0xFFFFFF becomes 0xBFBFBF and 0 becomes 0x404040, so no channel overflows.
  if (prompts) format.rgb = (format.rgb >> 1 & 0x7F7F7F) + 0x404040;  // paler
  field_.setFormat(format);
  field_.setText(prompts ? prompt_ : Utf8::encode(shown));
  scrollToCaret();
  change();
}

void TextInput::scrollToCaret() {
  const Rect text = field_.textBounds(), caret = field_.charBox(shownCaret());
  // The smallest move that brings start to end into view. With room 100 and scroll 0, a caret from
  // 150 to 152 gives 52. The max keeps clamp's upper limit from falling below its lower one.
  const auto follow = [](float scroll, float start, float end, float room) {
    return std::clamp(scroll, end - room, std::max(start, end - room));
  };
  // Takes back scroll that would leave empty room after the text, as when much of it was erased:
  // end 80 in room 100 gives 0. Centred text wider than the box starts below 0, hence the min.
  const auto keepFull = [](float scroll, float start, float end, float room) {
    start = std::min(0.f, start);
    return std::clamp(scroll, start, std::max(start, end - room));
  };
  const float end = std::max(text.right(), caret.x) + caretWidth;  // blanks at a line's end are none of its text
  scroll_.x = keepFull(follow(scroll_.x, caret.x, caret.x + caretWidth, size_.x), text.x, end, size_.x);
  scroll_.y = keepFull(follow(scroll_.y, caret.y, caret.bottom(), size_.y), text.y, text.bottom(), size_.y);
  if (!focused()) return;
  const SDL_Rect place =
      Screen::current()->toWindow(toStage().bounds({caret.x - scroll_.x, caret.y - scroll_.y, caretWidth, caret.h}));
  SDL_SetTextInputRect(&place);  // where the IME shows its candidates
}

void TextInput::edited(bool changed) {
  // Starts the blink anew, so the caret is visible right after each edit or move.
  moved_ = Clock::now();
  show();
  if (changed) onChange();
}

bool TextInput::focused() const { return theFocused == this; }

void TextInput::focus() {
  Screen* screen = Screen::current();
  if (focused() || !onStage() || !screen) return;
  // Listeners run below and may drop the last other reference to this input.
  const Ref<TextInput> self(this);
  if (theFocused) theFocused->leave();
  if (theFocused) return;  // whoever heard of it has decided otherwise
  // The previous input's leave() kept SDL's text input running; if its listeners took this one off
  // the stage, nobody is left to use it.
  if (!onStage()) return SDL_StopTextInput();
  theFocused = this;
  moved_ = Clock::now();
  screen->events().add({this, &TextInput::onEvent});
  stage()->touches().add({this, &TextInput::onTouchAnywhere});
  Loop::frames().add({this, &TextInput::onFrame});
  SDL_StartTextInput();
  change();
  onFocus();
}

void TextInput::blur() {
  if (!focused()) return;
  leave();
  // A listener of onBlur may have focused another input, which still needs it.
  if (!theFocused) SDL_StopTextInput();
}

// SDL_StopTextInput would lose what was already typed for the next one.
void TextInput::leave() {
  // Cleared first, so that a listener's blur() returns at once and its focus() finds nobody to
  // send away.
  theFocused = nullptr;
  SDL_ClearComposition();
  Loop::frames().remove({this, &TextInput::onFrame});
  if (Screen* screen = Screen::current()) {
    screen->events().remove({this, &TextInput::onEvent});
    screen->stage().touches().remove({this, &TextInput::onTouchAnywhere});
  }
  composed_.clear();
  editor_.moveTo(editor_.caret(), false);
  show();
  onBlur();
}

void TextInput::touch(Touch& touch) {
  if (touch.phase == Touch::Began) focus();
  // Asks again, since focus() can decline. While the IME composes, field_ has characters that
  // editor_ lacks, so a place in one would be wrong in the other.
  if (focused() && (touch.phase == Touch::Began || touch.phase == Touch::Moved) && composed_.empty()) {
    editor_.moveTo(field_.layout().caretAt(touch.in(*this) + scroll_), touch.phase == Touch::Moved);
    edited(false);
  }
  DisplayObject::touch(touch);
}

void TextInput::onTouchAnywhere(Touch& touch) {
  if (touch.phase == Touch::Began && !(touch.target == this)) blur();
}

bool TextInput::caretVisible() const { return focused() && std::fmod((Clock::now() - moved_).count, 2 * blink) < blink; }

void TextInput::onFrame() {
  const bool visible = caretVisible();
  // Redraws only when the caret turns on or off, not on every frame.
  if (std::exchange(caretWasVisible_, visible) != visible) change();
}

void TextInput::onEvent(const SDL_Event& event) {
  switch (event.type) {
    case SDL_TEXTINPUT: {
      std::u32string typed = Utf8::decode(event.text.text);
      if (masked_) std::erase_if(typed, [](char32_t code) { return code > '~'; });  // nobody sees what an IME makes of a password
      composed_.clear();
      return edited(editor_.type(typed));
    }
    case SDL_TEXTEDITING:
      composed_ = Utf8::decode(event.edit.text);
      // The first composed characters replace the selection; this alone counts as a change, as
      // composed_ isn't part of the text yet.
      return edited(!composed_.empty() && editor_.from() != editor_.to() && editor_.erase(-1));
    case SDL_KEYDOWN:
      // While composing, keys such as arrows and Backspace belong to the IME.
      if (composed_.empty()) onKey(event.key.keysym);
  }
}

void TextInput::onKey(const SDL_Keysym& key) {
  const bool select = key.mod & KMOD_SHIFT;
  const TextLayout& layout = field_.layout();
  const TextLayout::Line& line = layout.lineOf(editor_.caret());
  const bool first = &line == &layout.lines().front(), last = &line == &layout.lines().back();
  const auto endOf = [&](const TextLayout::Line& of) -> size_t {  // a place later it shows in the next line
    return &of == &layout.lines().back() ? of.end : of.end - 1;
  };
  const float x = layout.caretBox(editor_.caret()).x;
  const auto toLine = [&](const TextLayout::Line& to) {
    editor_.moveTo(std::min(layout.caretAt({x, to.top}), endOf(to)), select);
  };
  bool changed = false;
  switch (key.sym) {
    case SDLK_LEFT: editor_.step(-1, select); break;
    case SDLK_RIGHT: editor_.step(1, select); break;
    case SDLK_UP:
      if (!first) toLine(*(&line - 1));
      break;
    case SDLK_DOWN:
      if (!last) toLine(*(&line + 1));
      break;
    case SDLK_HOME: editor_.moveTo(line.first, select); break;
    case SDLK_END: editor_.moveTo(endOf(line), select); break;
    case SDLK_BACKSPACE: changed = editor_.erase(-1); break;
    case SDLK_DELETE: changed = editor_.erase(1); break;
    case SDLK_TAB: return leaveTo(select ? -1 : 1);
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return blur();
    case SDLK_RETURN:
    case SDLK_KP_ENTER:
      if (!editor_.multiline()) return onEnter();
      changed = editor_.type(U"\n");
      break;
    default:
      // Plain characters come as SDL_TEXTINPUT too, so their key alone does nothing.
      if (!(key.mod & (KMOD_CTRL | KMOD_GUI))) return;
      changed = shortcut(key.sym);
  }
  edited(changed);
}

void TextInput::leaveTo(int step) {
  std::vector<TextInput*> inputs;
  collect(*stage(), inputs);
  // This input stays in the list even when covered, so the search below finds it.
  std::erase_if(inputs, [this](TextInput* input) {  // those that no finger reaches
    const Point middle = input->toStage() * Point{input->size_.x / 2, input->size_.y / 2};
    return input != this && stage()->hit(middle) != input;
  });
  const size_t self = std::ranges::find(inputs, this) - inputs.begin();
  // Adding the size keeps a step back from going below 0: from 0 of 3, (0 + 3 - 1) % 3 is 2.
  // Alone, an input leads to itself.
  const Ref<TextInput> next(inputs[(self + inputs.size() + step) % inputs.size()]);
  next->focus();
  next->editor_.selectAll();
  next->change();
}

bool TextInput::shortcut(SDL_Keycode key) {
  if (key == SDLK_a) editor_.selectAll();
  if (key == SDLK_v) {
    char* pasted = SDL_GetClipboardText();
    const std::u32string text = Utf8::decode(pasted);
    SDL_free(pasted);
    return editor_.type(text);
  }
  // Masked text can be pasted into but not copied or cut.
  if (masked_ || editor_.from() == editor_.to() || (key != SDLK_c && key != SDLK_x)) return false;
  SDL_SetClipboardText(Utf8::encode(editor_.selected()).c_str());
  return key == SDLK_x && editor_.erase(1);
}

void TextInput::draw(Painter& painter, const Pen& pen) const {
  Pen inside = pen;
  // Shifts by the scroll once, so the boxes of field_ serve below as they are. The selection is
  // painted before the glyphs to lie under them, the caret last.
  inside.at = pen.at * Affine{1, 0, 0, 1, -scroll_.x, -scroll_.y};
  const auto eachBox = [&](size_t from, size_t to, auto use) {
    for (size_t i = from; i < to; ++i) use(field_.charBox(i));
  };
  eachBox(editor_.from(), editor_.to(), [&](const Rect& box) { painter.fill(inside, box, selectionColour); });
  field_.paint(painter, inside);
  eachBox(editor_.caret(), shownCaret(),
          [&](const Rect& box) { painter.fill(inside, {box.x, box.bottom(), box.w, 1}, format_.rgb); });
  if (!caretVisible()) return;
  const Rect caret = field_.charBox(shownCaret());
  painter.fill(inside, {caret.x, caret.y, caretWidth, caret.h}, format_.rgb);
}
