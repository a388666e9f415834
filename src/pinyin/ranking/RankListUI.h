#pragma once
// The ranking of pinyin learners. It has four tabs: the learners whom the child follows, those nearby, those
// in the whole country, and those of the same school.
#include <vector>

#include "engine/ui/PooledList.h"
#include "engine/ui/TextInput.h"
#include "pinyin/ranking/RankDal.h"

namespace sprout {

class RankListUI : public Component {
 public:
  void OnClickFollow() { ChooseTab(RankListTypeSpell::Follow); }
  void OnClickNearby() { ChooseTab(RankListTypeSpell::Nearby); }
  void OnClickCountry() { ChooseTab(RankListTypeSpell::Country); }
  void OnClickSchool() { ChooseTab(RankListTypeSpell::School); }
  void OnClickSearch() { LoadList(); }
  void OnClickClose();
  void Start() override;

  // called when the ranking closes, but only if the child has followed or unfollowed somebody
  Action UpdateMainRankCallback;

 private:
  DESCRIBED;
  void ChooseTab(RankListTypeSpell type);
  void LoadList();
  void ShowList();
  int NumberOfRowsInTableView() const { return static_cast<int>(rankList.size()); }
  void CellForRowInTableView(Object& cell, int row);
  void SetFollowed(const std::string& userId, bool follows);
  void ShowFollowed(const std::string& userId, bool follows);

  Ref<Object> imgMenuFollow, imgMenuNearby, imgMenuCountry, imgMenuSchool, nobody;
  Ref<TextInput> inputSearch;
  Ref<PooledList> tableView;

  std::vector<RankListInfo> rankList;
  RankListTypeSpell listType = RankListTypeSpell::Follow;
  bool needUpdateMainRank = false;
};

}  // namespace sprout
