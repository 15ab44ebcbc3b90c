/*
 * Declares the rows of the three mailbox lists, built on a common card with heading and time, and
 * on a scrolling letter for the two kinds that carry text. Most parts are created by member
 * initialisers, so they come into being in the order of declaration, after those of the base
 * class. Each row refills its parts in update(), and the references to them stay bound for the
 * life of the row.
 */
#pragma once
#include "features/mail/Mail.h"
#include "game/card/StarRow.h"
#include "game/list/ReportUnits.h"
#include "game/list/RewardRow.h"
#include "game/ui/Countdown.h"

// What all rows of the mailbox lie on.
class MailItem : public ListRender {
 protected:
  explicit MailItem(Point size);
  GameText& addText(float x, float y, float w, const LabelStyle& style);
  Scale9Image& card_;
  GameText& head_;
  Age& time_;
};

// A letter, as long as it likes: it scrolls, and stays where it was read to whatever else comes.
class MailLetterItem : public MailItem {  // data: MailVo
 protected:
  MailLetterItem(Point size, float top, float high);
  void showWords(const Html& words);
  ScrollView& letter_;
  // Needs letter_ to be declared first, since it is added to the content of that scroll view. Only
  // the width is fixed; the text grows downwards.
  GameText& words_ = letter_.content().add(UITools::createAutoTxt("", {.w = 690, .h = 30}, Style::body, Grow::Down));
};

// Somebody has attacked the city.
class MailBattleLogItem : public MailItem {  // data: U10546List
 public:
  // Static, so that the constructor can hand it to the base class before the row itself exists.
  static constexpr Point size{916, 226};
  MailBattleLogItem();
  void update() override;

 private:
  void revenge();
  GameText& clan_ = addText(24, 50, 300, Style::body);
  GameText& honor_ = addText(372, 50, 90, Style::body.brush());
  GameText& fight_ = addText(510, 50, 130, Style::body.brush());
  ReportUnits& units_ = add(make<ReportUnits>(640.f));
  GameText& story_ = addText(24, 198, 640, Style::note);
  Image& result_ = add(UITools::createImage("mail/battleLog/icon_Win", {.x = 682, .y = 8}));
  StarRow& stars_ = add(UITools::createStars("mail/battleLog/icon_Star", "mail/battleLog/bg_Star", {772, 62}, {.pitch = 38}));
  // Left unset here; the constructor must fill all three before update() writes through them.
  GameText* losses_[3];
  BitmapButton& report_ = add(UITools::createBitmapButton("mail/btn_report", {.x = 682, .y = 162}));
  BitmapButton& revenge_ = add(UITools::createBitmapButton("mail/btn_revenge", {.x = 796, .y = 162}));
};

// A mail from the system, with its goods and the button to claim them. These parts are hidden when
// the mail holds nothing, and the letter then grows into their place. Reads a MailVo.
class MailSystemItem : public MailLetterItem {
 public:
  static constexpr Point size{916, 234};
  MailSystemItem();
  void update() override;

 private:
  void claim();
  GameText& attached_ = add(UITools::createTxt("附件:", {.x = 24, .y = 150, .w = 56, .h = 30}, Style::body));
  // Begins at x 80, just where the caption before it ends (24 + 56).
  RewardRow& gains_ = add(UITools::createRewards({.x = 80, .y = 124, .w = 670}, {.side = 80, .middle = false}));
  BitmapButton& get_ = add(UITools::createBitmapButton("mail/btn_get", {.x = 766, .y = 60}));
  BitmapButton& delete_ = add(UITools::createBitmapButton("mail/btn_del", {.x = 766, .y = 128}));
};

// A letter from another player, with his clan and honor, which can be answered or removed. It has
// no attachments, so its letter keeps one height. Reads a MailVo.
class MailPlayerItem : public MailLetterItem {
 public:
  static constexpr Point size{916, 180};
  MailPlayerItem();
  void update() override;

 private:
  GameText& clan_ = addText(330, 12, 230, Style::body);
  GameText& honor_ = addText(610, 12, 110, Style::body.brush());
  BitmapButton& reply_ = add(UITools::createBitmapButton("mail/btn_reply", {.x = 766, .y = 42}));
  BitmapButton& delete_ = add(UITools::createBitmapButton("mail/btn_del", {.x = 766, .y = 108}));
};
