#pragma once
// The list of all levels of the word training, in three groups, with the learner's results.
#include "engine/sound/AudioSource.h"
#include "engine/ui/Toggle.h"
#include "literacy_games/dictionary/CharacterGrid.h"
#include "literacy_games/training/TrainingRules.h"

namespace sprout {

// A row of the list: a level's number, ten characters and star.
class TrainItem : public Component {
 public:
  // `startCount` is the number of characters before the group, `itemIndex` the level's row in the group, from
  // 1.
  void Init(int startCount, int itemIndex, TrainingRules::Characters datas, bool islearn, bool star);
  void SetClickAble(bool able);
  // shows whether this is the next level to play
  void SetTishi(bool isActive) { tishi->SetActive(isActive); }
  void OnClick();

 private:
  DESCRIBED;
  Ref<Text> index, classIndex;
  std::vector<Ref<Text>> words;
  std::vector<Ref<Object>> bgs;  // backgrounds: played, not played, with star, without star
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
  int nextLevel = 0;  // 0 locks all levels until the results are known
};

}  // namespace sprout
