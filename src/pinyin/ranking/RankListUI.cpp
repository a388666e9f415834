/*
 * Shows the ranking in four tabs with a search field, and lets the learner follow others. Choosing
 * a tab empties the table and loads the new list; the reply fills `rankList`, from which the table
 * view builds its rows. A row's button leads to SetFollowed, which changes the list only after the
 * back end has agreed. Replies can come late, so the callbacks check whether the window still
 * exists.
 */
#include "pinyin/ranking/RankListUI.h"

#include "pinyin/ranking/RankTableCell.h"
#include "pinyin/ui/GameManagerSpell.h"

namespace sprout {
namespace {

// Hides the loading box. Then shows `message`, unless it is empty.
void EndRequest(const std::string& message) {
  GameManagerSpell* ui = GameManagerSpell::Instance();
  if (!ui) return;
  ui->HideLoading();
  if (!message.empty()) ui->ShowMsg(message, {}, TextAnchor::MiddleLeft);
}

}  // namespace

void RankListUI::Start() {
  tableView->bind = [this](Object& cell, int row) { CellForRowInTableView(cell, row); };
  ChooseTab(RankListTypeSpell::Follow);
}

void RankListUI::ChooseTab(RankListTypeSpell type) {
  listType = type;
  // The marks are in the order of RankListTypeSpell, because the type is used as the index.
  Object* const marks[] = {imgMenuFollow, imgMenuNearby, imgMenuCountry, imgMenuSchool};
  for (Object* mark : marks) mark->SetActive(mark == marks[static_cast<int>(type)]);
  // Has to be emptied before LoadList, which would otherwise search the new tab for the old text.
  inputSearch->SetText({});
  // Clears the previous tab's learners at once, because loading the new tab's learners may fail.
  rankList.clear();
  tableView->SetCount(0);
  nobody->SetActive(false);
  LoadList();
}

void RankListUI::LoadList() {
  GameManagerSpell::Provide().ShowLoading("正在获取排行榜数据");
  RankDal::GetRankList(listType, inputSearch->text, [self = Ref(this), type = listType](RankDal::List ranks) {
    EndRequest(ranks ? "" : ranks.ErrMsg);
    // If the learner taps Follow and then Nearby, a late reply for Follow is dropped here, because
    // it would fill the wrong tab. EndRequest comes before this check, so the loading box is
    // hidden in any case.
    if (!self || !ranks || type != self->listType) return;
    self->rankList = std::move(ranks.Data);
    // Learners in the Follow tab count as followed, whatever the reply says about them.
    for (RankListInfo& learner : self->rankList) learner.IsFollow |= type == RankListTypeSpell::Follow;
    self->ShowList();
    self->tableView->View()->SetVertical(1);
  });
}

void RankListUI::ShowList() {
  tableView->SetCount(NumberOfRowsInTableView());
  nobody->SetActive(rankList.empty());
}

void RankListUI::CellForRowInTableView(Object& cell, int row) {
  const RankListInfo& learner = rankList[row];
  cell.SetName(fmt::format("Cell {}", row));
  auto* view = cell.Get<RankTableCell>();
  view->Display(learner, row);
  // Copies the id and the new state, because `learner` refers into `rankList`, which may be
  // replaced before the button is used.
  view->follow = [this, userId = learner.UserId, follows = !learner.IsFollow] {
    SetFollowed(userId, follows);
  };
}

// Follows a learner, or stops following. The row is found by the learner's id afterwards, because the list
// may have changed before the reply comes.
void RankListUI::SetFollowed(const std::string& userId, bool follows) {
  GameManagerSpell::Provide().ShowLoading(follows ? "正在关注" : "正在取消关注");
  auto done = [self = Ref(this), userId, follows](bool isOk, const std::string& message) {
    EndRequest(isOk ? "" : "操作失败,错误:" + message);
    if (!self) return;
    self->needUpdateMainRank |= isOk || follows;
    if (isOk) self->ShowFollowed(userId, follows);
  };
  if (follows) RankDal::AddFollow(userId, done);
  else RankDal::CancelFollow(userId, done);
}

// In the Follow tab, a learner who is no longer followed leaves the list, and `nobody` appears if
// it was the last one. In the other tabs the row stays, and ShowList updates it.
void RankListUI::ShowFollowed(const std::string& userId, bool follows) {
  auto learner = std::ranges::find(rankList, userId, &RankListInfo::UserId);
  if (learner == rankList.end()) return;
  learner->IsFollow = follows;
  if (!follows && listType == RankListTypeSpell::Follow) rankList.erase(learner);
  ShowList();
}

void RankListUI::OnClickClose() {
  // The exchange clears the flag as it reads it, so the callback doesn't run again for the same
  // change.
  if (std::exchange(needUpdateMainRank, false) && UpdateMainRankCallback) UpdateMainRankCallback();
  Destroy(object);
}

DESCRIBE(RankListUI, Field(imgMenuFollow), Field(imgMenuNearby), Field(imgMenuCountry), Field(imgMenuSchool),
         Field(nobody), Field(inputSearch), Field(tableView), Method(OnClickFollow), Method(OnClickNearby),
         Method(OnClickCountry), Method(OnClickSchool), Method(OnClickSearch), Method(OnClickClose));

}  // namespace sprout
