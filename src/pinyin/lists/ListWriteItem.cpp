// A card in the pinyin sub-app's list of writing activities. A tap downloads the lesson's writing package and
// then opens the activity.
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/downloads/PinyinSteps.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/lists/ActivityCard.h"
#include "pinyin/loading/PinyinLoader.h"
#include "pinyin/ui/GameManagerSpell.h"

namespace sprout {

// Makes its own download queue on each accepted tap. The writing package is what gets downloaded,
// while the game package is only looked up at the end, because EnterWriteScene takes it.
class ListWriteItem : public ActivityCard {
 public:
  ListWriteItem() : ActivityCard(LevelResTypeSpell::Write, "write") {}
  void OnDestroy() override { StopQueueNotify(); }

 private:
  DESCRIBED;
  void Show(const StudyProgressInfoPinYin& lesson) override;
  void Begin() override;
  void OnQueueComplete();
  static void OnQueueQuit(const std::string& message);
  void StopQueueNotify();

  Ref<Image> imgCompleteState;
  Asset<Picture> completeSprite;
  // the download queue; it also stops when the child taps "cancel" on the progress panel
  std::shared_ptr<LevelQueuePinYin> levelQueue;
  bool stopBgDownload = false;
};

void ListWriteItem::Show(const StudyProgressInfoPinYin& lesson) {
  ActivityCard::Show(lesson);
  imgCompleteState->object->SetActive(!isLock);
  // Must follow the base class's Show, which sets the mark from the stored result. A locked card
  // then loses the mark even if a result is stored.
  if (isLock) imgComplete->SetActive(false);
  // Reads the mark as the steps above left it, so only an unlocked, finished card gets this
  // picture.
  if (imgComplete->IsActiveItself()) imgCompleteState->SetPicture(completeSprite);
}

void ListWriteItem::Begin() {
  GameManagerSpell& ui = GameManagerSpell::Provide();
  // ScenesController reads this after the last writing scene and then goes to the home screen
  // instead of on to the lesson's videos.
  LevelManager::getInstance().VisitScene = VisitSceneType::WriteScene;
  auto package = LevelResListServiceSpell::getInstance().GetResInfo(levelId, LevelResTypeSpell::Write);
  if (!package) return ui.ShowMsg("未获取到写一写资源信息");

  // A second tap can come while the first download still runs. Its queue must stop before it is
  // replaced, or both could open the scene.
  StopQueueNotify();
  levelQueue = std::make_shared<LevelQueuePinYin>();
  levelQueue->OnQueueComplete.Add([self = Ref(this)] {
    if (self) self->OnQueueComplete();
  });
  levelQueue->OnQueueQuit.Add(OnQueueQuit);
  // Remembers whether background downloads have to pause, so that OnQueueComplete knows whether to
  // resume them.
  stopBgDownload = levelQueue->AddPackages({package});
  if (stopBgDownload) ui.GetDownloadLevelBehaviour()->StopBgDownload();
  levelQueue->Start();
}

void ListWriteItem::OnQueueComplete() {
  GameManagerSpell& ui = GameManagerSpell::Provide();
  auto game = LevelResListServiceSpell::getInstance().GetResInfo(levelId, LevelResTypeSpell::Game);
  if (!game) return ui.ShowMsg("未获取到场景资源信息");
  ResourcesHelper::DropLesson();
  ApplicationUtilSpell::quitType = ApplicationUtilSpell::WriteList;
  // Passes the card's number, where the lesson panel passes 0.
  LevelManager::getInstance().EnterWriteScene(*game, itemIndex);
  if (std::exchange(stopBgDownload, false)) ui.GetDownloadLevelBehaviour()->BackgroundDownloadRes(false);
}

void ListWriteItem::OnQueueQuit(const std::string& message) {
  if (!message.empty()) GameManagerSpell::Provide().ShowMsg(message, {}, TextAnchor::MiddleLeft);
}

void ListWriteItem::StopQueueNotify() {
  if (levelQueue && levelQueue->IsRuning) levelQueue->Stop();
}

DESCRIBE(ListWriteItem, Base(ActivityCard), Field(imgCompleteState), Field(completeSprite));

}  // namespace sprout
