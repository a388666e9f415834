/*
 * Fills the list of levels for the chosen group and opens a level in the game when its row is
 * tapped. Stored results, if there are any, are shown first, and the server's results follow when
 * they arrive. Both go through TakeResults, which selects the group of the next level, and then
 * through OnToggle and ShowGroup to Bind, which joins a level's characters with its result.
 * nextLevel must be set before the rows are bound, because it decides which of them are locked. A
 * tapped row hands its level to the game in TrainItemData.
 */
#include "literacy_games/training/ChineseTraining.h"

#include "engine/scene/Scenes.h"
#include "literacy_games/training/TrainingService.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "ui/AudioHelper.h"

namespace sprout {

using namespace TrainingRules;

// ---- A row of the list of levels ----

void TrainItem::Init(int startCount, int itemIndex, Characters characters, bool islearn, bool star) {
  constexpr Color Wrong{215 / 255.f, 79 / 255.f, 71 / 255.f, 1}, Played{0, 0, 0, 1},
      Unplayed{74 / 255.f, 149 / 255.f, 203 / 255.f, 1};
  datas = std::move(characters);
  // The levels of the earlier groups are added to the number in this group: with startCount 200
  // and itemIndex 3 this is level 23, which has characters 221-230.
  curLevel = itemIndex + startCount / WordsPerLevel;
  starCount = !islearn ? NeverPlayed : star ? WithStar : WithoutStar;
  index->text = std::to_string(curLevel);
  const int last = curLevel * WordsPerLevel;
  classIndex->text = fmt::format("{}-{}", last - WordsPerLevel + 1, last);
  bgs[0]->SetActive(islearn);
  bgs[1]->SetActive(!islearn);
  bgs[2]->SetActive(starCount == WithStar);
  bgs[3]->SetActive(starCount == WithoutStar);
  for (size_t i = 0; i < std::min(words.size(), datas.size()); ++i) {
    words[i]->text = datas[i].word;
    words[i]->color = !islearn ? Unplayed : datas[i].train == TrainWrong ? Wrong : Played;
  }
}

void TrainItem::SetClickAble(bool able) {
  canClick = able;
  lockImg->SetActive(!able);
}

void TrainItem::OnClick() {
  if (!canClick || Scenes::IsBusy()) return;
  // The game reads these values when it starts, so they must be written before the scene is
  // loaded.
  TrainItemData::level = curLevel;
  TrainItemData::datas = datas;
  TrainItemData::star = starCount;
  Scenes::Load("ChineseTrainingGame");
}

// ---- The list of levels ----

void ChineseTraining::Start() {
  const std::vector<TrainData> known = TrainingService::getInstance().Results();
  TrainItemData::starredLevels.clear();
  // Without stored results, all levels stay locked until the server has sent them.
  if (known.empty()) ShowGroup(0);
  else TakeResults(known);
  for (int group = 0; group < std::ssize(toggles); ++group)
    toggles[group]->changed.Add([this, group](bool isOn) { OnToggle(group, isOn); });

  loading->SetActive(true);
  AudioHelper::PlayAudio(audioDub, "ChineseTraining/training_title");
  After(2.5, [this] { loading->SetActive(false); }, this);

  TrainingService::SyncWithCloud([self = Ref(this)] {
    if (self) self->TakeResults(TrainingService::getInstance().Results());
  });
}

// While nextLevel is 0, even an empty list of results gets past the comparison below. NextLevel
// then gives 1, which unlocks the first level.
void ChineseTraining::TakeResults(std::vector<TrainData> results) {
  // If the results haven't changed, the list isn't rebuilt and keeps its scroll position.
  if (nextLevel && results == userTrainData) return;
  userTrainData = std::move(results);
  TrainItemData::starredLevels = StarredLevels(userTrainData);
  const int group = GroupOf(NextLevel(userTrainData));
  toggles[group]->SetSilently(true);
  // Called directly, because Start takes the stored results before it adds the listeners to the
  // toggles.
  OnToggle(group, true);
}

void ChineseTraining::OnToggle(int group, bool isOn) {
  starCountTxt->text = std::to_string(TrainItemData::starredLevels.size());
  nextLevel = NextLevel(userTrainData);
  if (isOn) ShowGroup(group);
}

void ChineseTraining::ShowGroup(int group) {
  const int first = Groups[group].firstLevel;
  // Only levels with all ten characters in the dictionary count: with 255 characters, a group that
  // starts at level 21 gets at most 5 rows.
  const int known = ChineseDictionaryService::getInstance().CountDatas() / WordsPerLevel;
  const int rows = std::clamp(known - first + 1, 0, Groups[group].levels);
  vertical->Fill(rows, 1,
                 [this, first](Object* cell, int row) { Bind(*cell->Get<TrainItem>(), first, row); });
  if (nextLevel >= first && nextLevel < first + rows) vertical->ScrollTo(float(nextLevel - first) / rows);
}

void ChineseTraining::Bind(TrainItem& item, int firstLevel, int row) {
  const int level = firstLevel + row;
  Characters datas =
      ChineseDictionaryService::getInstance().GetChineseListData((level - 1) * WordsPerLevel, WordsPerLevel);
  const TrainData* result = ResultOf(userTrainData, level);
  if (result && result->words)
    for (const TrainWord& word : *result->words)
      for (ChineseDictionaryInfo& data : datas)
        if (data.wordId == word.wordId) data.train = word.status;
  // Levels below nextLevel are open even if they have no result, since NextLevel looks only at the
  // highest level played.
  item.SetClickAble(level <= nextLevel);
  item.SetTishi(level == nextLevel);
  item.Init((firstLevel - 1) * WordsPerLevel, row + 1, std::move(datas), result != nullptr,
            result && result->star == WithStar);
}

void ChineseTraining::OnClickBack() { PackageSceneHelper::LoadMainScene(); }

DESCRIBE(TrainItem, Field(index), Field(classIndex), Field(words), Field(bgs), Field(tishi), Field(lockImg),
         Field(curLevel), Field(starCount), Field(canClick), Method(OnClick));
DESCRIBE(ChineseTraining, Field(audioDub), Field(vertical), Field(toggles), Field(starCountTxt),
         Field(loading), Method(OnClickBack));

}  // namespace sprout
