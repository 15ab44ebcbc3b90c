/*
 * Checks text from its characters to its pixels: line breaking, markup, glyphs in the atlas, and
 * typing into inputs. One Screen is shared by the tests built on Text, each of which fills the
 * stage and empties it afterwards. Layout is asked of the fields directly, while drawing is judged
 * by the pixels that Screen::capture() returns. The typing tests push SDL events and have the
 * screen take them, so keys go the same way as a player's. What one test leaves in the shared
 * glyph atlas is still there for the next, so glyph counts are taken as differences.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/core/Random.h"
#include "runtime/display/Shapes.h"
#include "runtime/text/Markup.h"
#include "runtime/text/TextInput.h"
#include "runtime/text/Utf8.h"

namespace {
// Ideographs are an em wide in every font, so these need no certain one, only one with Chinese.
struct Text : testing::Test {
  // The driver must be chosen before the Screen is made. A stage of 200 by 100 on 400 by 200
  // pixels puts two pixels to a unit, which the pixel positions in these tests rely on.
  static void SetUpTestSuite() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1);
    screen = new Screen("test", 400, 200);
    screen->stage().setSize({200, 100});
  }
  static void TearDownTestSuite() { delete screen; }
  void SetUp() override {  // a frame's first picture is always drawn anew, and so would be the text behind it
    // Above the upper edge of the stage, so it is never seen.
    stage().add(make<Image>(make<Texture>(make<TexturePage>(Pixels(8, 8))))).moveTo(0, -40);
  }
  void TearDown() override { stage().removeAll(); }
  Stage& stage() { return screen->stage(); }

  // The lines as they were broken, "/" between them.
  static std::string lines(const TextField& text) {
    std::string joined;
    for (const TextLayout::Line& line : text.layout().lines()) {
      // The first line starts at character 0 and gets no "/". A line break counts as a character
      // of its line but isn't written, so an empty line shows as "//".
      if (line.first) joined += '/';
      for (uint32_t i = line.first; i < line.end; ++i) {
        if (text.layout().chars()[i].code != '\n') Utf8::append(joined, text.layout().chars()[i].code);
      }
    }
    return joined;
  }

  // The smallest box around what is not black, in stage units.
  static Rect ink(const Pixels& picture) {
    Rect box;
    for (int y = 0; y < picture.height; ++y) {
      for (int x = 0; x < picture.width; ++x) {
        const uint8_t* p = &picture.data[(y * picture.width + x) * 4];
        // The three colours together must pass 60 of 765, so faint edges of glyphs don't widen the
        // box. A pixel is half a unit wide, hence the halves.
        if (p[0] + p[1] + p[2] > 60) box = box.unite({x / 2.f, y / 2.f, 0.5f, 0.5f});
      }
    }
    return box;
  }
  static inline Screen* screen = nullptr;
};
}  // namespace

TEST_F(Text, BreaksLinesAsChineseDoes) {
  // At size 10 a line of 50 holds five ideographs. A comma may not begin a line, so in the second
  // case 五 goes down with it although it would have fitted; an opening bracket may not end one.
  // Seven commas leave no better place and break after five.
  const std::pair<const char*, const char*> cases[] = {
      {"一二三四五六", "一二三四五/六"},          {"一二三四五，六", "一二三四/五，六"},
      {"一二三四（五六）", "一二三四/（五六）"},  {"一二三四《五》。六", "一二三四/《五》。六"},
      {"一二三四……五", "一二三/四……五"},          {"一二三\r\n\r四\n", "一二三//四/"},
      {"你好 wonderful好", "你好 /wonderful/好"}, {"一二 Bartholomew", "一二 /Barthol/omew"},
      {"，，，，，，，", "，，，，，/，，"},      {"", ""},
  };
  for (const auto& [text, expected] : cases) {
    TextField field(50, 20, text, {.size = 10});
    std::string broken = lines(field);
    if (std::string_view(expected).find("Barthol") !=
        std::string_view::npos) {  // where a word too long breaks is its font's affair
      EXPECT_THAT(broken, testing::MatchesRegex("一二 /Bart[a-z]*/[a-z]*")) << text;
    } else {
      EXPECT_EQ(broken, expected);
    }
  }
}

TEST_F(Text, StandsInItsBoxAsAskedAndShrinksIntoIt) {
  // Three characters of 20 are 60 wide, so against the right edge they start at 40; one line of 20
  // in a height of 50 starts at 15.
  TextField field(100, 50, "一二三", {.size = 20, .across = Align::End, .down = Align::Middle});
  EXPECT_EQ(field.textBounds(), (Rect{40, 15, 60, 20}));
  EXPECT_EQ(field.charBox(1), (Rect{60, 15, 20, 20}));
  field.setText("一二三四五六");
  // 120 units don't fit into 100, so the sixth character stands alone in the second line, at the
  // right edge.
  EXPECT_EQ(field.lineCount(), 2u);
  EXPECT_EQ(field.charBox(5).x, 80);
  field.setWrap(false);
  EXPECT_EQ(field.lineCount(), 1u);

  // The largest size at which it fits, words stay whole and no line is a single left over character.
  const std::tuple<const char*, const char*, float> shrunk[] = {
      {"一二三四五", "一二三四五", 20},
      {"一二三四五六", "一二三四五六", 16},
      {"一二三四五六七八九十", "一二三四五六七/八九十", 13},
      {"一\n二\n三", "一/二…", 13},
      {"一二三四五六七八九十一二三四五六七八九十", "一二三四五六七/八九十一二三…", 13},
      {"刘备刘备刘备刘备刘备刘备(1234服)", "刘备刘备刘备刘/备刘备刘备…", 13},
  };
  // Six characters fit at 16, being 96 wide, but not at 17 with 102. Ten at 13 go seven to a line,
  // 91 wide, where an eighth would make 104. What doesn't fit at 13 is cut and ends in "…".
  for (const auto& [text, expected, size] : shrunk) {
    TextField fitted(100, 30, text, {.size = 20, .shrink = true});
    EXPECT_EQ(lines(fitted), expected);
    // A tenth of a unit is allowed for rounding.
    EXPECT_TRUE((Rect{0, 0, 100.1f, 30.1f}).contains(fitted.textBounds())) << text;
    if (size > 0) {
      EXPECT_FLOAT_EQ(fitted.charBox(0).h, size) << text;
    }
  }

  TextField grown(60, 5, "一二三四", {.size = 20, .grow = Grow::Down, .leading = 7});
  EXPECT_EQ(grown.width(), 60);
  // Three characters go into a width of 60, so there are two lines of 20. Between them lie 3 and
  // the leading of 7, which makes 50.
  EXPECT_FLOAT_EQ(grown.height(), 20 + 20 + 3 + 7);
  grown.setGrow(Grow::Across);
  // Growing across puts all four into one line of 80, and the height is again the 5 it was made
  // with.
  EXPECT_EQ(grown.width(), 80);
  EXPECT_EQ(grown.height(), 5);
}

TEST_F(Text, ReadsMarkupAndForgivesIt) {
  // A "<" that starts no tag stays as text, and so do unknown entities. Tags left open or closed
  // twice do no harm. A code beyond Unicode becomes U+FFFD, while a number too long to be one
  // stays as written.
  const std::pair<const char*, const char*> cases[] = {
      {"a<br>b<br/>c<BR>", "a\nb\nc\n"},
      {"<font color='#3feb23'>提示：</font>好", "提示：好"},
      {"a < b && c > d <3 <啊", "a < b && c > d <3 <啊"},
      {"&lt;b&gt;&amp;&quot;&apos;&#39;&#x4E2D;&#X6587;&nbsp;&what;&#;&", "<b>&\"''中文\u00A0&what;&#;&"},
      {"</font></b>x<i><p class=\"a>b\">y</p>", "xy"},
      {"<font color='red>x</font>", "x"},
      {"<font", "<font"},
      {"&#x110000;&#99999999999;", "\uFFFD&#99999999999;"},
      {"\xff\xe4\xb8", "\uFFFD\uFFFD\uFFFD"},
      {"\xC0\xAF\xE0\x80\xBC\xF0\x80\x80\xBC\xF7\xBF\xBF\xBF",
       "\uFFFD\uFFFD\uFFFD\uFFFD\uFFFD\uFFFD\uFFFD\uFFFD"},  // "<", unduly long
  };
  TextField field(200, 100);
  for (const auto& [html, shown] : cases) {
    field.setHtml(html);
    EXPECT_EQ(field.shownText(), shown) << html;
  }
  const std::string typed = "<b>&nbsp;'\"</u>";
  // Html() around a string quotes it, so tags and entities typed by a player appear as typed; the
  // <u> outside is still read as a tag.
  field.setHtml("<u>" + Html(typed) + "</u>");
  EXPECT_EQ(field.shownText(), typed);

  // The <b> is never closed, but </font> ends what was opened inside it, so 四 looks like 一 again.
  // 三 has both the size of the font tag and the bold.
  field.setHtml("一<font color=\"#FF0000\" size=40>二<b>三</font>四<a href='event:5'><u>五</u></a>");
  const auto style = [&](size_t i) { return field.layout().styleOf(field.layout().chars()[i]); };
  EXPECT_EQ(style(1).rgb, 0xFF0000u);
  EXPECT_EQ(style(2).size, 40);
  EXPECT_TRUE(style(2).bold);
  EXPECT_EQ(style(3), style(0));
  EXPECT_TRUE(style(4).underline);
  const Rect box = field.charBox(4);
  // Five units into 五 lies on the link; five before it is 四, which has none.
  EXPECT_EQ(field.linkAt({box.x + 5, box.y + 5}), "event:5");
  EXPECT_EQ(field.linkAt({box.x - 5, box.y + 5}), std::nullopt);

  field.setHtml("一<br>二<a href='here'>三</a>四<br>五六");
  std::string links;  // under a finger on each character
  for (size_t i = 0; i < field.layout().chars().size(); ++i)
    links += field.linkAt({field.charBox(i).x + 5, field.charBox(i).y + 5}).value_or("-");
  // Line breaks are characters with a box too, so there are eight places here, and the link is the
  // fourth.
  EXPECT_EQ(links, "---here----");
  EXPECT_EQ(field.linkAt({box.x, 99}), std::nullopt);

  // Quotes, case, spaces and the order of attributes don't matter. A size of 900 is held to 200,
  // and values that can't be read leave the field's own format.
  const std::tuple<const char*, uint32_t, float> fonts[] = {
      {"<font color='0x00FF10' size='30'>", 0x00FF10, 30},
      {"<FONT  SIZE = 30\tCOLOR = \"#00ff10\">", 0x00FF10, 30},
      {"<font face='a b'\ncolor=#00FF10\r\nsize=900>", 0x00FF10, 200},
      {"<font color='red' size='large'>", 0xFFFFFF, 20},
  };
  field.setFormat({.size = 20, .rgb = 0xFFFFFF});
  for (const auto& [tag, rgb, size] : fonts) {
    field.setHtml(Html::markup(std::string(tag) + "一"));
    EXPECT_EQ(std::tuple(style(0).rgb, style(0).size), std::tuple(rgb, size)) << tag;
  }
}

TEST_F(Text, DrawsAnythingThatPlayersAndServersSend) {
  // The fixed seed makes a failure come again with the same texts.
  Random::seed(7);
  // clang-format off
  const char* parts[] = {"<", ">", "/", "font", " color=", "size=", "'", "\"", "#", "&", ";", "<b>", "</b>", "<a href=x>", "</a>",
                         "<u>", "<br>", "&#", "9999999999", "-1", "中文，", "（", "\xF0", "\xED\xA0\x80", "\n", "\t", " ",
                         "<font size='0'>", "<font size='99999'>", "\u202E", "😀", "word"};
  // clang-format on
  TextField& field = stage().add(make<TextField>(100, 50, "", TextFormat{.shrink = true}));
  // There is nothing to compare: a round passes if reading, laying out and drawing come to an end
  // without a crash. Sizes may be zero, and tags and UTF-8 may break off anywhere.
  for (int round = 0; round < 150; ++round) {
    std::string html;
    for (int i = Random::below(60); i > 0; --i) html += parts[Random::below(std::size(parts))];
    field.setHtml(Html::markup(html));
    field.setSize(static_cast<float>(Random::below(120)), static_cast<float>(Random::below(60)));
    field.setEdge({.outline = static_cast<float>(Random::below(3))});
    screen->capture();
  }
  // Ten thousand tags are opened and never closed, so nesting this deep must not use up the stack.
  std::string deep;
  for (int i = 0; i < 20000; ++i) deep += i % 2 ? "<b><font " : "</u>";
  field.setHtml(Html::markup(deep));
  screen->capture();
}

TEST_F(Text, IsSharpWhereItStandsAndComesBackAfterALostContext) {
  Pixels white(8, 8);
  std::ranges::fill(white.data, 255);
  stage().add(make<Image>(make<Texture>(make<TexturePage>(white)))).setAlpha(0);
  TextField& field = stage().add(make<TextField>(80, 20, "■国", TextFormat{.size = 20, .rgb = 0xFF0000}));
  field.moveTo(30, 40);
  const Pixels before = screen->capture();
  EXPECT_TRUE((Rect{30, 40, 40, 20}).contains(ink(before)));
  // Neither image counts: one lies outside the stage and the other has alpha 0.
  EXPECT_EQ(screen->painter().stats().drawCalls, 1);
  // 0.2 units are 0.4 pixels and 0.1 are 0.2, so the glyphs must be drawn on the same pixels as
  // before.
  field.moveTo(30.2f, 40.1f);  // less than half a pixel away
  EXPECT_EQ(screen->capture().data, before.data);
  screen->loseContext();
  // The textures are gone with the context, so the glyphs have to be made again, and must come out
  // the same to the last byte.
  EXPECT_EQ(screen->capture().data, before.data);

  Image& copy = stage().add(make<Image>(screen->picture(field)));
  copy.moveTo(30, 40);
  field.removeFromParent();
  // The picture has the width of the field's box, 80, not that of the two characters in it, 40. So
  // it can stand at the field's own place.
  EXPECT_EQ(copy.width(), 80);
  EXPECT_EQ(screen->capture().data, before.data);
}

TEST_F(Text, SpreadsNewGlyphsOverFramesAndMakesNoneForATween) {
  screen->loseContext();  // an empty atlas
  std::string page;
  for (char32_t code = 0x6000; code < 0x6000 + 300; ++code) Utf8::append(page, code);
  TextField& field = stage().add(make<TextField>(200, 100, page, TextFormat{.size = 7}));
  const size_t before = screen->painter().glyphs().count();
  const auto made = [&] { return screen->painter().glyphs().count() - before; };
  // Draws for as long as a change is pending and counts the frames. A field that still lacks
  // glyphs asks for another one, so the end means that all are there.
  const auto drawToEnd = [&] {
    int frames = 0;
    for (; DisplayObject::takeChange(); ++frames) DisplayObject::markChanged(), screen->draw();
    return frames;
  };
  // More than three frames for 300 new glyphs, so they were not all made in one.
  EXPECT_GT(drawToEnd(), 3);
  EXPECT_EQ(made(), 300u);

  // Each of these characters takes three bytes in UTF-8, so twelve bytes are four of them.
  field.setText(page.substr(0, 12));  // four characters
  // The scale is another one in every frame, up to 1.98, and no glyph is made for those in
  // between. Four are added once the field has come to rest, which gives 304.
  for (int step = 0; step < 50; ++step) field.setScale(1 + step / 50.f), screen->draw();
  EXPECT_EQ(made(), 300u);
  drawToEnd();
  EXPECT_EQ(made(), 304u);
}

// Hours of play: far more characters and sizes than the atlas holds.
TEST_F(Text, NeverShowsAWrongGlyphWhenTheAtlasIsFull) {
  stage().add(make<TextField>(100, 20, "三国群英", TextFormat{.size = 20}));
  TextField& rare = stage().add(make<TextField>(100, 20, "赤壁", TextFormat{.size = 30}));
  rare.moveTo(0, 20);
  const Pixels before = screen->capture();
  // While hidden, these two glyphs go unused through the whole flood, so the atlas may give their
  // room away. The other field stays in sight and must keep its own.
  rare.setVisible(false);
  TextField& flood = stage().add(make<TextField>(200, 60));
  const uint32_t edition = screen->painter().glyphs().edition();
  // Goes on until the edition of the atlas has risen by 40; the limit of 3000 rounds ends the test
  // if it never does.
  for (uint32_t i = 0; screen->painter().glyphs().edition() < edition + 40; ++i) {
    ASSERT_LT(i, 3000u);
    std::string text;
    // Every round takes the next 20 characters and starts over after 400 rounds. With the five
    // sizes from 60 to 92 the glyphs keep being new for longer than that.
    for (uint32_t c = 0; c < 20; ++c) Utf8::append(text, 0x4E00 + (i * 20 + c) % 8000);
    flood.setText(text);
    flood.setFontSize(static_cast<float>(60 + i % 5 * 8));
    screen->capture();
  }
  flood.setVisible(false);
  rare.setVisible(true);
  // A place in the atlas that had been given to another character would show up here as a
  // difference.
  EXPECT_EQ(screen->capture().data, before.data);
}

TEST_F(Text, OneLongTextLeavesRoomForTheOthers) {
  std::string flood;
  // 20000 characters at ten to a line are 2000 lines, 40000 units high or more, of which the stage
  // shows 100.
  for (char32_t code = 0x4E00; code < 0x4E00 + 20000; ++code) Utf8::append(flood, code);
  const size_t before = screen->painter().glyphs().count();
  TextField& board = stage().add(make<TextField>(200, 60, flood, TextFormat{.size = 20, .grow = Grow::Down}));
  // From byte 30000 on, three bytes each: characters 10000 to 10099. The field begins at the lower
  // edge of the stage, so it is not in sight.
  TextField& unseen = stage().add(make<TextField>(200, 60, flood.substr(30000, 300), TextFormat{.size = 20}));
  unseen.moveTo(0, 100);
  screen->capture();
  // Glyphs are made for what is in sight, so neither the rest of the board nor the unseen field
  // may add theirs.
  EXPECT_LT(screen->painter().glyphs().count() - before, 200u);
  // Moves lines from the middle of the text into view, which had no glyphs until now.
  board.moveTo(0, -20000);
  const Pixels middle = screen->capture();
  EXPECT_GT(ink(middle).w, 150) << "what has come into view is drawn";
}

TEST_F(Text, TakesGlyphsFromABitmapFontAndTheRestFromOthers) {
  Pixels pixels(20, 10);  // "1" is green, "2" blue
  // The left ten columns get the second channel and the right ten the third; the fourth, alpha, is
  // full everywhere.
  for (int i = 0; i < 200; ++i) pixels.data[i * 4 + (i % 20 < 10 ? 1 : 2)] = pixels.data[i * 4 + 3] = 255;
  const char* xml = R"(<font><info size="10"/><common base="10"/><chars>
      <char id="49" x="0" y="0" width="10" height="10" xoffset="0" yoffset="0" xadvance="11"/>
      <char id="50" x="10" y="0" width="10" height="10" xoffset="0" yoffset="0" xadvance="11"/></chars></font>)";
  TextField& field = stage().add(make<TextField>(100, 20, "21国"));
  field.setFont("digits");  // before it is known
  // Drawn once with a font that isn't there yet, so binding it later has to lay the field out
  // again.
  screen->capture();
  Fonts::bind("digits", BitmapFont::read(xml, make<Texture>(make<TexturePage>(pixels))));
  // The bitmap font has size 10 and the text 20, so an advance of 11 becomes 22. Two digits and an
  // ideograph of 20 make 64.
  EXPECT_EQ(field.charBox(1).x, 22);
  EXPECT_EQ(field.textWidth(), 64);
  const Pixels shot = screen->capture();
  // Row 20 is 10 units down. Column 20 is 10 units across, inside the blue "2"; column 60 is 30
  // across, inside the green "1".
  EXPECT_EQ(shot.data[(20 * 400 + 20) * 4 + 2], 255);
  EXPECT_EQ(shot.data[(20 * 400 + 60) * 4 + 1], 255);
  // The ideograph starts at 44, so ink beyond 55 must come from it, out of another font.
  EXPECT_GT(ink(shot).right(), 55);
}

TEST_F(Text, WhatOnlySteersATextTakesNoRoom) {
  for (const char* sign : {"\u0085", "\u00AD", "\u200B", "\u200F", "\u202E", "\u2060", "\uFE0F", "\uFEFF"})
    EXPECT_EQ(TextField(100, 20, "三" + std::string(sign) + "国", {.size = 20}).textWidth(), 40) << sign;
}

TEST_F(Text, SaysOnceThatNoFontHasACharacter) {
  testing::internal::CaptureStderr();
  // Asking for the width forces the layout, and with it the search for a font. Two fields have the
  // same character, yet the output holds one warning for it.
  for (const char* text : {"\U0010FFFD", "a\U0010FFFD"}) TextField(50, 20, text).textWidth();
  Fonts::bind("broken", "no/such/file.ttf");
  EXPECT_EQ(testing::internal::GetCapturedStderr(),
            "warning: no font has the character U+10FFFD\nwarning: no outline font in no/such/file.ttf\n");
}

TEST(TextEditor, TypesWhatIsAllowedWhereTheCaretIs) {
  // Ranges are written with a hyphen, and what follows ^ is left out, so "a-z^c" takes a to z
  // without c. A backslash makes ^ and - ordinary characters. An empty pattern takes all but line
  // breaks and tabs here.
  const std::tuple<const char32_t*, const char32_t*, const char32_t*> cases[] = {
      {U"0-9", U"a1b2", U"12"},      {U"^<>", U"<a>", U"a"},    {U"a-z^c", U"abcd", U"abd"},
      {U"\\^\\-x", U"^-xy", U"^-x"}, {U"", U"中\n\t1", U"中1"},
  };
  for (const auto& [pattern, typed, expected] : cases) {
    TextEditor editor;
    editor.setAllowed(pattern);
    editor.type(typed);
    EXPECT_EQ(editor.text(), expected) << Utf8::encode(pattern);
  }
  TextEditor editor;
  editor.type(std::u32string(1 << 20, U'书'));
  // Without a limit of its own an editor keeps 1000 characters, however many come at once.
  EXPECT_EQ(editor.text().size(), 1000u);
  editor.selectAll();
  editor.setMost(5);
  // The new text replaces the selection, and what goes beyond the fifth character is dropped.
  editor.type(U"一二三四五六");
  EXPECT_EQ(editor.text(), U"一二三四五");
  // The second argument says whether the selection is stretched: from 1 to 3 it covers the second
  // and third characters.
  editor.moveTo(1, false), editor.moveTo(3, true);
  EXPECT_EQ(editor.selected(), U"二三");
  // Two of the five go and three are typed, so there is room for 甲乙 but not for 丙.
  editor.type(U"甲乙丙");
  EXPECT_EQ(editor.text(), U"一甲乙四五");
  // The caret stands after 乙, so the first call takes 乙 and the second 四.
  editor.erase(-1), editor.erase(1);
  EXPECT_EQ(editor.text(), U"一甲五");
  editor.moveTo(0, false);
  // At the start nothing lies before the caret, and false says that nothing changed.
  EXPECT_FALSE(editor.erase(-1));
  editor.setAllowed(U"0-9"), editor.selectAll();
  EXPECT_FALSE(editor.type(U"x"));
  EXPECT_EQ(editor.text(), U"一甲五") << "what isn't allowed takes no place";
}

namespace {
// Works an input as a player would, through SDL events and fingers on the stage, and keeps what
// its inputs report in one string. A report is its name and the input's y, so "change30" comes
// from the input at 30.
struct Typing : Text {
  static void press(SDL_Keycode key, Uint16 mod = KMOD_NONE) {
    SDL_Event event{.type = SDL_KEYDOWN};
    event.key.keysym = {.sym = key, .mod = mod};
    SDL_PushEvent(&event);
    // The event is taken at once, so its effect can be checked on the next line.
    screen->takeEvents();
  }
  static void type(const char* text, Uint32 kind = SDL_TEXTINPUT) {
    SDL_Event event{.type = kind};
    // A text event holds 32 bytes with the closing zero, so a longer text would be cut. Typed and
    // composed text lie in different members of the union.
    SDL_strlcpy(kind == SDL_TEXTINPUT ? event.text.text : event.edit.text, text, 32);
    SDL_PushEvent(&event);
    screen->takeEvents();
  }
  void tap(float x, float y) {
    stage().finger(0, Touch::Began, {x, y});
    stage().finger(0, Touch::Ended, {x, y});
  }
  TextInput& input(float y, bool multiline = false) {
    TextInput& made = stage().add(make<TextInput>(100, multiline ? 60 : 20, "", TextFormat{.size = 20}, multiline));
    made.moveTo(0, y);
    const std::pair<const char*, Action<>*> events[] = {
        {"change", &made.onChange}, {"enter", &made.onEnter}, {"focusIn", &made.onFocus}, {"focusOut", &made.onBlur}};
    // The lambda copies name and y, since both are gone by the time it is called.
    for (const auto& [name, event] : events)
      *event = [this, name, y] { heard += name + std::to_string(static_cast<int>(y)) + " "; };
    return made;
  }
  std::string heard;
};
}  // namespace

TEST_F(Typing, GoesToTheOneThatWasTapped) {
  TextInput &first = input(0), &second = input(30);
  // No input has the focus yet, so this x goes nowhere, like the one after the tap beside both
  // inputs.
  type("x");
  tap(10, 10);
  type("一二三");
  tap(22, 10);  // before the second character
  type("中");
  press(SDLK_RETURN);
  tap(10, 40);
  type("乙");
  tap(150, 80);
  type("x");
  EXPECT_EQ(first.text(), "一中二三");
  EXPECT_EQ(second.text(), "乙");
  // The old input loses the focus before the new one gets it. Return is reported as enter and
  // changes nothing.
  EXPECT_EQ(heard, "focusIn0 change0 change0 enter0 focusOut0 focusIn30 change30 focusOut30 ");
  second.focus();
  // An input that leaves the stage gives up the focus and ends SDL's text input, whether it is
  // removed itself or with all the others.
  second.removeFromParent();
  EXPECT_FALSE(SDL_IsTextInputActive());
  first.focus();
  stage().removeAll();
  EXPECT_FALSE(SDL_IsTextInputActive());
}

TEST_F(Typing, TabLeadsToTheNextInputThatAFingerCouldReach) {
  TextInput &first = input(0), &covered = input(30), &next = input(55), &last = input(80);
  // Covers the second input completely, so a finger couldn't reach it and Tab passes it over.
  stage().add(make<Quad>(100, 20)).moveTo(0, 30);
  first.setText("old"), next.setText("old");
  first.focus();
  press(SDLK_TAB);
  type("new");
  EXPECT_EQ(next.text(), "new") << "what stood there was selected";
  // Pushed while the next input has the focus but taken after the last one got it: the text goes
  // to the input focused when the event is taken.
  SDL_Event typed{.text = {.type = SDL_TEXTINPUT, .text = "fast"}};
  SDL_PushEvent(&typed);
  last.focus();
  screen->takeEvents();
  EXPECT_EQ(last.text(), "fast") << "before the focus was there";
  // From the last input Tab leads to the first, and with Shift back again.
  press(SDLK_TAB);
  EXPECT_TRUE(first.focused());
  press(SDLK_TAB, KMOD_LSHIFT);
  EXPECT_TRUE(last.focused());
  EXPECT_EQ(covered.text(), "");
}

TEST_F(Typing, EditsMasksComposesAndScrolls) {
  TextInput& field = input(0);
  field.setPrompt("请输入");
  EXPECT_EQ(field.shownText(), "请输入");
  field.focus();
  // What is being composed is shown in place of the prompt, but isn't part of the text until it is
  // typed.
  type("ni hao", SDL_TEXTEDITING);
  EXPECT_EQ(field.shownText(), "ni hao");
  EXPECT_EQ(field.text(), "");
  press(SDLK_BACKSPACE);  // the IME's own
  type("你好");
  // Select all, cut, and paste twice: the text is there double, wherever the caret stood before.
  press(SDLK_LEFT);
  press(SDLK_a, KMOD_LCTRL);
  press(SDLK_x, KMOD_LCTRL);
  press(SDLK_v, KMOD_LCTRL);
  press(SDLK_v, KMOD_LCTRL);
  EXPECT_EQ(field.text(), "你好你好");
  field.setMasked(true);
  EXPECT_EQ(field.shownText(), "●●●●");
  SDL_SetClipboardText("another's");
  // With a masked field neither copy nor cut touches the clipboard, and cut doesn't remove the
  // text either.
  for (const SDL_Keycode key : {SDLK_a, SDLK_c, SDLK_x}) press(key, KMOD_LCTRL);
  EXPECT_EQ(field.text(), "你好你好");
  char* copied = SDL_GetClipboardText();
  EXPECT_STREQ(copied, "another's") << "a password stays where it is";
  SDL_free(copied);
  press(SDLK_END);
  type("密", SDL_TEXTEDITING);
  EXPECT_EQ(field.shownText(), "●●●●●") << "nor is shown what it may become";
  // A masked field drops the ideograph and keeps the blank and the letter.
  type("密 a");
  EXPECT_EQ(field.text(), "你好你好 a") << "an IME writes no passwords";
  field.setMasked(false);

  // Ten characters, eight of them 20 wide, don't fit into 100, so the field scrolls to keep the
  // caret in view.
  type("一二三四");
  EXPECT_GT(ink(screen->capture()).right(), 90);  // the end is seen
  press(SDLK_HOME);
  // Home has to scroll back, so that the square typed there appears at the left edge.
  type("■");
  EXPECT_LT(ink(screen->capture()).x, 5);

  TextInput& page = input(30, true);
  page.focus();
  page.setText("一二\n三四五六七八");
  // Five characters fit in a line, so 八 stands alone in the third. The caret goes up to the first
  // line, to its start, and down before 三, which Delete removes. End and Return then add the line
  // break.
  press(SDLK_UP), press(SDLK_UP), press(SDLK_HOME), press(SDLK_DOWN), press(SDLK_DELETE), press(SDLK_END), press(SDLK_RETURN);
  EXPECT_EQ(page.text(), "一二\n四五六七八\n");
}

TEST_F(Typing, EachKeyDoesWhatItDoesInEveryTextField) {
  const std::string line = "一二三四", page = "一二三\n四\n五六", full = "一二三四五六七八九十";
  // In the results "|" is the caret and brackets hold the selection. Ten characters break after
  // the fifth, and the place between 五 and 六 counts as the start of the second line. So Up from
  // the end, at the right edge, arrives before 五.
  const std::tuple<std::string, const char*, const char*> cases[] = {
      {line, "", "一二三四|"},
      {line, "Left, Left, Right", "一二三|四"},
      {line, "Right, Home, Left", "|一二三四"},
      {line, "Home, End", "一二三四|"},
      {line, "Left, Shift+Left, Shift+Left", "一[二三]四"},
      {line, "Left, Shift+Left, Shift+Left, Shift+Right", "一二[三]四"},
      {line, "Left, Shift+Left, Shift+Left, Left", "一|二三四"},
      {line, "Left, Shift+Left, Shift+Left, Right", "一二三|四"},
      {line, "Left, Shift+Home", "[一二三]四"},
      {line, "Home, Right, Shift+End", "一[二三四]"},
      {line, "Left, Backspace", "一二|四"},
      {line, "Left, Delete", "一二三|"},
      {line, "Shift+Left, Shift+Left, Backspace", "一二|"},
      {line, "Home, Shift+Right, Delete", "|二三四"},
      {line, "Ctrl+A", "[一二三四]"},
      {line, "Shift+Left, Ctrl+C, Home, Ctrl+V", "四|一二三四"},
      {line, "Shift+Left, Ctrl+X", "一二三|"},
      {line, "Shift+Left, Ctrl+X, Home, Ctrl+V", "四|一二三"},
      {line, "Left, Ctrl+X, Ctrl+C, Ctrl+V", "一二三旧|四"},
      {line, "Shift+Left, Ctrl+V", "一二三旧|"},
      {line, "Left, Return, Up, Down", "一二三|四"},
      {page, "Up", "一二三\n四|\n五六"},
      {page, "Up, Up, Up", "一|二三\n四\n五六"},
      {page, "Home, Up, Up, End, Right, Down, Down", "一二三\n四\n|五六"},
      {page, "Up, Up, End", "一二三|\n四\n五六"},
      {page, "Left, Shift+Up", "一二三\n四[\n五]六"},
      {full, "Up", "一二三四|五六七八九十"},
      {full, "Up, Up, End, Down", "一二三四五六七八九|十"},
      {page, "Home, Backspace, Return, Keypad Enter", "一二三\n四\n\n|五六"},
  };
  for (const auto& [text, keys, expected] : cases) {
    // Cases with `line` use an input of one line, where Return, Up and Down change nothing; the
    // others use one of several lines.
    TextInput& field = input(0, text != line);
    field.focus();
    field.setText(text);
    // Known contents for each case: a cut or copy without a selection must leave them, as the
    // pasted 旧 shows.
    SDL_SetClipboardText("旧");
    std::istringstream words(keys);
    // Splits at the commas and skips blanks before a name, so "Keypad Enter" stays in one piece.
    for (std::string key; std::getline(words >> std::ws, key, ',');) {
      const size_t plus = key.find('+');
      // A plus sign without Shift before it means Ctrl, the one other modifier in these cases.
      const Uint16 mod = plus == key.npos ? KMOD_NONE : key.starts_with("Shift") ? KMOD_LSHIFT : KMOD_LCTRL;
      press(SDL_GetKeyFromName(key.substr(plus + 1).c_str()), mod);
    }
    // Emptied first, so that the copy gives the selection, or nothing if there is none.
    SDL_SetClipboardText("");
    press(SDLK_c, KMOD_LCTRL);
    char* chosen = SDL_GetClipboardText();
    // The mark takes the place of the selection or stands at the caret. For a selected 二三 the text
    // becomes 一|四, and the copied part in brackets then replaces the mark.
    type("|");
    std::string shown = field.text();
    if (*chosen) shown.replace(shown.find('|'), 1, "[" + std::string(chosen) + "]");
    SDL_free(chosen);
    EXPECT_EQ(shown, expected) << text << ": " << keys;
    // Each case makes an input at the same place, so the old one has to go.
    field.removeFromParent();
  }
}

TEST_F(Typing, AFingerChoosesAndWhatIsWrittenTakesThePlaceOfThat) {
  TextInput& field = input(0);
  field.setText("一二三四");
  // 22 is nearest to the edge at 20 and 58 to the one at 60, so the drag selects the second and
  // third characters.
  stage().finger(0, Touch::Began, {22, 10});
  stage().finger(0, Touch::Moved, {58, 10});
  stage().finger(0, Touch::Ended, {58, 10});
  const Pixels shot = screen->capture();
  std::string marked;  // above each character, beside the caret
  // Looks at row 2, one unit down, and five units into each character, where no glyph is in the
  // way. A blue above 100 is the selection's colour.
  for (int i = 0; i < 4; ++i) marked += shot.data[(2 * shot.width + 40 * i + 10) * 4 + 2] > 100 ? "x" : "-";
  EXPECT_EQ(marked, "-xx-");
  type("ni", SDL_TEXTEDITING);
  // What is composed already takes the place of the selection, before anything is typed.
  EXPECT_EQ(field.shownText(), "一ni四");
  type("你");
  EXPECT_EQ(field.text(), "一你四");
  press(SDLK_ESCAPE);
  EXPECT_FALSE(field.focused());
  // The first change comes from setText(), before the focus. The composed and the typed text give
  // one each, and Escape ends the focus.
  EXPECT_EQ(heard, "change0 focusIn0 change0 change0 focusOut0 ");
}

TEST_F(Typing, TheCaretIsSeenAfterEveryEdit) {
  Clock::hold();
  // If the caret is in view, the picture changes as it blinks. It is compared after 0.35 and 0.70
  // s, so that one look may fall into the same phase. A caret that was scrolled out of sight
  // changes nothing, and the result is false.
  const auto blinks = [] {
    const std::vector<uint8_t> before = screen->capture().data;
    Loop::pass(0.35);
    if (screen->capture().data != before) return true;
    Loop::pass(0.35);
    return screen->capture().data != before;
  };
  // Typing, keys, and changes made by the program, such as width, size and alignment, since each
  // of them can move the caret out of the visible part.
  const std::pair<const char*, std::function<void(TextInput&)>> edits[] = {
      {"a word", [](TextInput&) { type("三国ab"); }},
      {"blanks", [](TextInput&) { type("     "); }},
      {"composed", [](TextInput&) { type("san guo yan yi", SDL_TEXTEDITING); }},
      {"chosen", [](TextInput&) { type("三国演义"); }},
      {"erased", [](TextInput&) { press(SDLK_BACKSPACE), press(SDLK_BACKSPACE), press(SDLK_DELETE); }},
      {"a line", [](TextInput&) { press(SDLK_RETURN); }},
      {"to the start", [](TextInput&) { press(SDLK_HOME); }},
      {"to the end", [](TextInput&) { press(SDLK_END); }},
      {"up", [](TextInput&) { press(SDLK_UP); }},
      {"all gone", [](TextInput&) { press(SDLK_a, KMOD_LCTRL), press(SDLK_DELETE); }},
      {"another text", [](TextInput& input) { input.setText("桃园结义"); }},
      {"narrower", [](TextInput& input) { input.setWidth(60); }},
      {"wider", [](TextInput& input) { input.setWidth(100); }},
      {"larger", [](TextInput& input) { input.setFormat({.size = 24, .across = Align::Middle}); }},
      {"smaller", [](TextInput& input) { input.setFormat({.size = 15, .across = Align::End}); }}};
  // The standard fixes what this generator yields for a seed, so the same edits come in the same
  // order everywhere.
  std::mt19937 dice(1);
  for (const bool multiline : {false, true}) {
    stage().removeAll();
    // removeAll() also took the picture that SetUp() had placed, so it is put there again.
    Text::SetUp();
    TextInput& field = input(0, multiline);
    field.focus();
    std::string done;
    for (int step = 0; step < 150; ++step) {
      const auto& [what, edit] = edits[dice() % std::size(edits)];
      edit(field);
      // Keeps the latest edits for the message. Beyond 60 characters it drops the oldest, cutting
      // behind a comma so that no name is left in half.
      done = done.substr(done.size() > 60 ? done.find(", ", 10) + 2 : 0) + what + ", ";
      // Stops at the first failure, since the edits after it would start from a field that is
      // already wrong.
      ASSERT_TRUE(blinks()) << done << (multiline ? "in several lines" : "in one line");
    }
  }
}
