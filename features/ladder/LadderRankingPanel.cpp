#include "features/ladder/LadderRankingPanel.h"

#include "game/core/GameManager.h"
#include "game/tables/Administrative.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr float columnsAt = 540, columnWidth = 120;
constexpr const char* heads[] = {"闯关数", "消耗回合数", "消耗总兵力"};

std::string careerOf(uint32_t honor) {
  const std::string& name = administrative.getCareerByMedal(honor).careerName;
  return name.empty() ? "" : "【" + name + "】";
}
}  // namespace

LadderRankItem::LadderRankItem()
    : PlayerItem(size,
                 {.chosen = "throughRanking/bg_seleted", .name = {.x = 130, .y = 6, .w = 194, .h = 28}, .choosesFirst = true}) {
  for (int i = 0; i < 3; ++i)
    columns_[i] =
        &add(UITools::createTxt("", {.x = columnsAt + columnWidth * static_cast<float>(i), .y = 16, .w = columnWidth, .h = 30},
                                Style::body.middle().brush()));
  for (GameText* text : {columns_[0], columns_[1], columns_[2], &clan_}) text->setVerticalAlign(Align::Middle);
  badge_.setScale(0.8f);
  badge_.moveTo(82, 3);
  columns_[3] = &add(UITools::createTxt("", {.x = 130, .y = 34, .w = 194, .h = 22}, Style::note.in(ColorUtils::YELLOW)));
}

void LadderRankItem::update() {
  const auto& [record, window] = data<LadderRankVo>();
  badge_.setHonor(record.honor);
  const uint32_t figures[] = {record.level, record.round, record.troops};
  for (int i = 0; i < 3; ++i) columns_[i]->setText(std::to_string(figures[i]));
  columns_[3]->setText(careerOf(record.honor));
  clan_.setText(record.clanName.empty() ? "" : "所属联盟：" + record.clanName);
  show({.id = record.player, .name = record.name, .place = static_cast<int>(record.idx), .backWindow = window});
}

LadderRankingPanel::LadderRankingPanel(LadderKind kind)
    : BaseWindow({.close = true, .back = true}), ladder_(LadderFacade::of(kind)) {
  setTitleImage("throughRanking/ranking_title");
  content().add(UITools::createTxt("可领取奖励：", {.x = 26, .y = 74, .w = 130, .h = 30}, Style::body));
  content().add(UITools::createScale9Image("throughRanking/banner_bg", {.x = 22, .y = 122, .w = 914, .h = 34}));
  const auto head = [this](const char* text, float x, float w) {
    content()
        .add(UITools::createTxt(text, {.x = x, .y = 122, .w = w, .h = 34}, Style::body.middle().in(ColorUtils::YELLOW)))
        .setVerticalAlign(Align::Middle);
  };
  head("排名", 28, 80), head("角色信息", 106, 240);
  for (int i = 0; i < 3; ++i) head(heads[i], 22 + columnsAt + columnWidth * static_cast<float>(i), columnWidth);
  content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 22, .y = 570, .w = 914, .h = 48}));
  const char* captions[] = {"我的排名：", "闯关数：", "消耗总回合：", "消耗总兵力："};
  for (int i = 0; i < 4; ++i)
    own_[i] = &content().add(
        UITools::createTxt(captions[i], {.x = 40 + 224 * static_cast<float>(i), .y = 584, .w = 220, .h = 30}, Style::body));
  claim_.onClick = [this] { ladder_.claimRank(&claim_); };
  hearWhileShown(LadderMsg::RANKING, {this, &LadderRankingPanel::update});
  hearWhileShown(LadderMsg::REWARD, {this, &LadderRankingPanel::showReward});
}

void LadderRankingPanel::open() {
  update();
  ladder_.askRanking();
}

void LadderRankingPanel::update() {
  std::vector<LadderRankVo> rows;
  std::string rank = "未上榜";
  for (const U11109RankList& record : ladder_.ranking()) {
    rows.push_back({record, ladder_.is.rankPanel});
    if (GameManager::isSelf(record.player)) rank = std::to_string(record.idx);
  }
  list_.setDataSource(rows);
  const U12200& run = ladder_.run();
  own_[0]->setText("我的排名：" + rank);
  own_[1]->setText("闯关数：" + std::to_string(run.maxLevel));
  own_[2]->setText("消耗总回合：" + std::to_string(run.minRound));
  own_[3]->setText("消耗总兵力：" + std::to_string(run.minTroops));
  showReward();
}

void LadderRankingPanel::showReward() {
  const U11121& reward = ladder_.reward();
  gains_.removeAll();
  float x = 160;
  for (const RewardTuple& gain : reward.gain) {
    Image& icon = gains_.add(
        UITools::createImage(GoodsType::getGoodsIconUrl(static_cast<int>(gain.type), SizeType::MEDIUM), {.x = x, .y = 68}));
    const GameText& amount = gains_.add(
        UITools::createTxt(std::to_string(gain.val1), {.x = x + icon.width() + 6, .y = 74, .w = 110, .h = 30}, Style::body));
    x += icon.width() + amount.textWidth() + 30;
  }
  if (reward.gain.empty())
    gains_.add(UITools::createTxt("暂无奖励", {.x = x, .y = 74, .w = 120, .h = 30}, Style::body.in(ColorUtils::GREY)));
  const bool claimable = reward.idx && !reward.isGet;
  claim_.setFilter(claimable ? Filter() : FilterTools::grayFilter());
  claim_.setTouchable(claimable);
}
