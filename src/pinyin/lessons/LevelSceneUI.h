#pragma once
// The panel of one pinyin lesson. Here the child starts the lesson, plays one of its games again, or opens
// its activities. The panel downloads the missing packages and then starts the lesson.
#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

class LevelQueuePinYin;
struct LevelInfoPinYin;
struct LocalLevelResInfo;

class LevelSceneUI : public Component {
 public:
  // Creates the panel, which fills the whole screen. The caller must then call SetBinding with the lesson's
  // number.
  static LevelSceneUI* Open(Object* parent, bool isPad);

  Ref<AudioSource> audioSource;  // the panel's voice

  void SetBinding(int levelId);
  // Shows or hides the panel; a hidden panel can still start its lesson.
  void setActive(bool visible) { object->SetActive(visible); }

  void onClickBegin();
  void onClickScene1() { ClickScene(1); }
  void onClickScene2() { ClickScene(2); }
  void onClickScene3() { ClickScene(3); }
  void OnClickSpell();
  void OnClickWrite();
  void OnClickRead();
  void onClickClose();

  void BeginStudy() { Prepare({}); }
  void EnterScene(std::string sceneName) { Prepare(std::move(sceneName)); }
  void StopQueueNotify();

  void OnDestroy() override { StopQueueNotify(); }

 private:
  DESCRIBED;
  void Show(const LevelInfoPinYin& lesson);
  void ClickScene(int number);
  bool CheckPermissions();
  bool MayPractise();
  void Refuse(std::string_view sound);
  void FetchAgain(void (*refresh)(Refreshed, Refetch), std::string caption, Action then);
  std::shared_ptr<LocalLevelResInfo> GamePackage(Action tryAgain);

  // downloads what the scene `sceneName` needs, or what the whole lesson needs if `sceneName` is empty
  void Prepare(std::string sceneName);
  void NewQueue();
  void StartQueue();
  void OnQueueComplete();
  void ReturnHere() const;

  Ref<Text> textTitle, textScene1, textScene2, textScene3;
  Ref<Image> btnThumb1, btnThumb2, btnThumb3, imgLesson;
  Ref<Object> btnBegin, btnSpell, btnWrite, btnRead;

  int curLevelId = 0;
  bool completeGame = false, preLessonComplete = false;
  bool playingNoCanAudio = false;
  bool stopBgDownload = false;  // true if this panel has stopped the background downloads
  // True if the panel has already reloaded the list of lessons or the list of packages; it does so only once.
  bool isRequestLevelInfo = false, isRequestResInfo = false;
  Timer afterSceneName;
  std::shared_ptr<LevelQueuePinYin> levelQueue;
};

}  // namespace sprout
