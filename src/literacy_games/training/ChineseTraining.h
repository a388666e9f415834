#pragma once
// The list of the word training's levels, in three groups, with what the learner has reached in each.
#include "engine/sound/AudioSource.h"
#include "engine/ui/Toggle.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/training/TrainingRules.h"

namespace sprout {

// One level: its number, its ten characters and its star.
class TrainItem : public Component {
 public:
  // `startCount` characters lie before its group, in which it is row `itemIndex`, from 1.
  void Init(int startCount, int itemIndex, TrainingRules::Characters datas, bool islearn, bool star);
  void SetClickAble(bool able);
  void SetTishi(bool isActive) { tishi->SetActive(isActive); }  // the mark of the next level
  void OnClick();

 private:
  DESCRIBED;
  Ref<Text> index, classIndex;
  std::vector<Ref<Text>> words;
  std::vector<Ref<Object>> bgs;  // played, not played, star, no star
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
  int nextLevel = 0;  // 0: all are locked, since nothing is known yet
};

}  // namespace sprout
