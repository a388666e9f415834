// The menu of the syllable training. The child chooses a group of levels, then one of its levels. The objects
// to tap are named after the group's index ("0") or the level's number ("Level7").
#include "engine/core/Type.h"
#include "engine/physics/HitShapes.h"
#include "pinyin/training/SpellTrainResultService.h"
#include "pinyin/training/SpellTrainingRecored.h"
#include "pinyin/training/TrainDownloadBehaviour.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/DataConverter.h"
#include "ui/AudioHelper.h"

namespace sprout {

class SpellTraining : public Component {
 public:
  void OnClickMenus(int index);
  void OnClickMenusItem(int levelId) { trainDownloadBehaviour->BeginTrain(levelId); }
  void OnClickBack();

  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  void playAudioEffect() { AudioHelper::PlayAudio(audioSource, "Train/levelSelect"); }
  int GroupOf(int levelId) const;

  // `mMainMenus` holds the buttons of the groups; `mMenus` holds the pages of the groups.
  Ref<Object> mMainMenus, mMenus;
  Ref<TrainDownloadBehaviour> trainDownloadBehaviour;
  Ref<SpellTrainingRecored> viewTrainRecoredData;
  Ref<Object> viewTrainRecoredDataItem, Background;
  Ref<AudioSource> audioSource;
  Ref<Object> currMenus;  // the page of the group that the child has opened
};

DESCRIBE(SpellTraining, Field(mMainMenus), Field(mMenus), Field(trainDownloadBehaviour),
         Field(viewTrainRecoredData), Field(viewTrainRecoredDataItem), Field(Background), Field(audioSource),
         Method(OnClickBack));

void SpellTraining::Start() {
  // Hides the pinyin sub-app's back button, because this screen has its own.
  GameManagerSpell::Provide().HideBtnBack();
  SpellTrainResultService::getInstance().UpLoadTrainResult({}, true);
  if (const int played = std::exchange(TrainLevelManager::LEVELID, 0); played >= 1)
    OnClickMenus(GroupOf(played));
  else After(0.2, [this] { playAudioEffect(); }, this);
}

int SpellTraining::GroupOf(int levelId) const {
  for (Object* page : mMenus->Children())
    if (page->Child(fmt::format("Level{}", levelId))) return page->SiblingIndex();
  return 0;
}

void SpellTraining::OnClickMenus(int index) {
  currMenus = mMenus->Child(index);
  if (!currMenus) return;
  mMainMenus->SetActive(false);
  currMenus->SetActive(true);
  mMenus->SetActive(true);
}

void SpellTraining::Update() {
  if (!Pointer::WentDownOnWorld()) return;
  FlatShape* hit = Shapes::Along(Pointer::World(), {0, -1}, 0.1f);
  if (!hit) return;
  PlaySound("Audios/Effects/click");
  const std::string& name = hit->object->Name();
  if (!name.starts_with("Level")) return OnClickMenus(DataConverter::ToInt(name, -1));
  if (!IsMoving(hit->object)) PunchScale(hit->object, -0.08f, {.time = 0.2f});
  OnClickMenusItem(DataConverter::ToInt(name.substr(5)));
}

void SpellTraining::OnClickBack() {
  Object* records = viewTrainRecoredData->object;
  if (records->IsActiveItself()) {
    Background->SetActive(true);
    records->SetActive(false);
    records->Parent()->Child("BtnTrainRecored")->SetActive(true);
    (currMenus ? mMenus : mMainMenus)->SetActive(true);
  } else if (viewTrainRecoredDataItem->IsActiveItself()) {
    viewTrainRecoredData->DestroyDataItemContent();
    viewTrainRecoredDataItem->SetActive(false);
    records->SetActive(true);
  } else if (currMenus) {
    std::exchange(currMenus, nullptr)->SetActive(false);
    mMainMenus->SetActive(true);
  } else {
    TrainLevelManager::getInstance().GoBackMainScene();
  }
}

}  // namespace sprout
