#pragma once
// The card of a mathematics level, on the home screen or in the dialog with levels by subject. A tap
// downloads the level's missing packages, shows the progress on the card, and then opens the level.
#include "engine/core/Bus.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "math/packages/MathLevelListInfoService.h"
#include "math/packages/MathQueues.h"
#include "navigation/packages/FetchingCard.h"

namespace sprout {

class MathLevelItem : public Component, FetchingCard {
 public:
  // A message on the message bus with the id of a level. It means that the level was downloaded or changed in
  // another way.
  static constexpr std::string_view Msg_UpdateStatus = "Msg_List_UpdateStatusForClassify";

  // These fields are set by the screen that creates the card.
  int LevelId = 0;
  bool IsClassify = false;
  int StudyLevel = 0;
  bool FreeStudy = false;
  Ref<AudioSource> audioDub;

  void InitInfo(int itemIndex, MathLevelListInfo info);
  void UpdateBtnStatus();
  void ClickItem();

  void Awake() override;
  void Update() override;
  void OnDestroy() override { LeaveFetching(); }

 private:
  DESCRIBED;
  bool CheckPermissions(int levelId);
  void BeginLevel();
  void UpdateStatusForClassify(int levelId);

  void OnUpdateStatus(QueueItemType itemType, BatchItemStatus itemStatus);
  void Progress(std::string_view identify, float progress, int64_t downloadLength, int64_t totalLength);
  void SetDownloading(std::string text);
  void SetLoading(std::string text);
  void HideProgress();

  int CountDownloads(int change) override;
  void ShowReady() override;
  void ShowSlow() override { textProgress->text = SlowNetwork; }
  void ShowFailed() override;
  void Open() override;

  Ref<Text> textTitle, textIndex;
  Ref<Image> imgThumb;
  Ref<Object> bottomFrame;
  Ref<Image> imgBottomFrame, imgStatus;
  Ref<Object> levelProgress;
  Ref<Image> imgProgress;
  Ref<Text> textProgress;
  Ref<Object> levelLoading;
  Ref<Text> textLoading;
  // `veil` dims the card of a locked level.
  Ref<Object> curStudying, veil;
  Asset<Picture> sStudingBg, sStudingStatus, spriteDownload, spriteLock;
  Ref<Object> Star1, Star2, Star3;

  MathLevelListInfo levelInfo;
  Subscription updates;
};

}  // namespace sprout
