#pragma once
// The screen with all levels of the literacy sub-app's word training, in three groups, with the learner's
// results.
#include "engine/sound/AudioSource.h"
#include "engine/ui/Toggle.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/training/TrainingRules.h"

namespace sprout {

// A row in the list of levels. It shows the level's number, its ten characters and its star.
class TrainItem : public Component {
 public:
  // `startCount` is the number of characters in all groups before this level's group. `itemIndex` is the
  // level's number in its group, from 1.
  void Init(int startCount, int itemIndex, TrainingRules::Characters datas, bool islearn, bool star);
  void SetClickAble(bool able);
  // Shows or hides the mark on the level that should be played next.
  void SetTishi(bool isActive) { tishi->SetActive(isActive); }
  void OnClick();

 private:
  DESCRIBED;
  Ref<Text> index, classIndex;
  std::vector<Ref<Text>> words;
  // Four backgrounds of the row. They are visible, in this order, if the level was played, if it was never
  // played, if the child has its star, and if it was played without winning the star.
  std::vector<Ref<Object>> bgs;
  Ref<Object> tishi, lockImg;
  TrainingRules::Characters datas;
  int curLevel = 0, starCount = NeverPlayed;
  bool canClick = false;
};

class ChineseTraining : public Component {
 public:
  void OnClickBack();
  void Start() override;

 private:
  DESCRIBED;
  void OnToggle(int group, bool isOn);
  void TakeResults(std::vector<TrainData> results);
  void ShowGroup(int group);
  void Bind(TrainItem& item, int firstLevel, int row);

  Ref<AudioSource> audioDub;
  Ref<CharacterGrid> vertical;
  std::vector<Ref<Toggle>> toggles;
  Ref<Text> starCountTxt;
  Ref<Object> loading;
  std::vector<TrainData> userTrainData;
  // The level that should be played next. 0 locks all levels until the learner's results are known.
  int nextLevel = 0;
};

}  // namespace sprout
