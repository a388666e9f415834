/*
 * Applies the general play time limit to the pinyin sub-app. Time counts only while both the app
 * type and `isPlaySpell` say that the child is there. PausePlay stores the time played so far and
 * stops the count. For a break, HideControls takes the back button away; ReturnTo then opens the
 * scene to go on with, and shows the button again if that scene should have one.
 */
#include "pinyin/play_time/StudyTimeServiceSpell.h"

#include "pinyin/lessons/LevelBehaviour.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/MsgConst.h"

namespace sprout {
namespace {

constexpr std::string_view UndisturbedPinyin[] = {
    "SpellVideoScene", "SpellLoadingScene",     "LaunchScene",   "CupScene",
    "ShareScene",      "SpellSingleVideoScene", "SplashAdScene", "AndroidStartScene",
    "OpenVideoScene",  "MainLoadingScene",      "GiftScene"};
constexpr std::string_view WithoutBackButton[] = {"SpellMain",      "SpellExamListScene", "ReadListScene",
                                                  "SpellListScene", "WriteListScene",     "ActivityListScene",
                                                  "AppRecommend"};

const PlayTimeProfile Pinyin{.app = AppType::Spell,
                             .keySuffix = "_Spell",
                             .limitChanged = MsgConstSpell::RestTimeLimitChange,
                             .usualLimit = 60,
                             .restScene = "SpellRestScene",
                             .undisturbed = UndisturbedPinyin};

bool IsPinyinInUse() { return LevelSceneHelper::appType == AppType::Spell; }

}  // namespace

StudyTimeServiceSpell::StudyTimeServiceSpell() : DayMarkingPlayTime(Pinyin) {}

bool StudyTimeServiceSpell::IsCounting() const { return IsPinyinInUse() && isPlaySpell; }
// Looks only at the app type and the scene, not at `isPlaySpell` as IsCounting does.
bool StudyTimeServiceSpell::CheckCanRestScene() const { return IsPinyinInUse() && MayInterruptScene(); }

void StudyTimeServiceSpell::BeginPlay() {
  if (IsPinyinInUse()) PlayTimeLimit::BeginPlay();
}

void StudyTimeServiceSpell::PausePlay(bool isPause) {
  // During a break, the total and `beginTime` stay as they are.
  if (inRest) return;
  if (IsCounting()) totalPlayTime = static_cast<int>(Played());
  beginTime.reset();
  if (isPause) SetTotal(totalPlayTime);
}

void StudyTimeServiceSpell::ChangeRestTimeSetting() {
  // The qualified name calls the base class directly. A plain call would reach the override in
  // this class, which calls this function again, without end.
  PlayTimeLimit::UpdateRestSetting();
  SetTotal(0);
  beginTime = Time::Now();
}

void StudyTimeServiceSpell::HideControls() {
  if (auto* manager = GameManagerSpell::Instance()) manager->HideBtnBack();
}

void StudyTimeServiceSpell::ReturnTo(const std::string& scene) {
  if (scene.empty()) return ApplicationUtilSpell::GoMainScene(false);
  // The name of a level's first scene leads to PlayAgain only if a level is set. With a LEVELID of
  // 0, it goes through the checks below like any other name.
  if (TrainLevelManager::LEVELID > 0 && scene == TrainConstants::LEVEL_FIRST_SCENE_NAME)
    return TrainLevelManager::getInstance().PlayAgain();
  if (scene.starts_with("scene") || scene.starts_with("writescene_")) {
    LevelBehaviour::SetSceneLoadAction(scene);  // makes the lesson's buttons appear when the scene has opened
    Scenes::Load(scene);
  } else {
    AndroidHelper::LoadScene(scene);
  }
  auto* manager = GameManagerSpell::Instance();
  auto begins = [&](std::string_view name) { return scene.starts_with(name); };
  // Only the beginning of the name has to match, so "SpellMain" also covers longer names that
  // start with it.
  if (manager && std::ranges::none_of(WithoutBackButton, begins)) manager->ShowBtnBack();
}

}  // namespace sprout
