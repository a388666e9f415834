#pragma once
// Shows the learner's history of the syllable training: how often each level was played, and every result
// of one level.
#include "engine/core/Object.h"
#include "engine/core/Resource.h"
#include "pinyin/training/TrainingResults.h"

namespace sprout {

class Image;
class Picture;
class PooledList;

Asset<Picture> TrainTitlePicture(int levelId);

class SpellTrainingRecored : public Component {
 public:
  void OnClickRecordBtn();
  void ClickLevelRecordData(int index);
  void DestroyDataItemContent();
  void Awake() override;

 private:
  DESCRIBED;
  void ShowHistory(TrainRecordModel history);
  void RefreshTrainRecordDataUI();
  void BindingTrainRecordDataItem(std::vector<TrainingRecordDataItem> records);

  Ref<Object> content;
  Ref<PooledList> itemList;
  Ref<Object> MainMenus, Menus, viewTrainRecoredDataItem, recordBtn, selectLessonBg;
  Ref<Image> titleRecordImage;
  std::vector<TrainingRecordData> trainingRecordDataList;
};

}  // namespace sprout
