// The scene at the end of a pinyin lesson: the trophy rises, the stars light up and coins fly.
#include "navigation/loading/PackageSceneHelper.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/cups/CupDal.h"
#include "pinyin/cups/LessonReward.h"
#include "pinyin/downloads/PinyinBackground.h"
#include "pinyin/guides/GuideUI.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "progress/rewards/GoldCollectAnimation.h"

namespace sprout {

// Runs the trophy scene in stages. Awake closes the lesson's controls, then Start reads the lesson
// and its stars, fills the pictures and books the reward. Update waits until the trophy animation
// is almost over, shows the stars and starts Celebrate, which plays the voice clips one after the
// other and ends with the flying coins. The later stages only show what Start has stored in
// `levelId`, `star` and `reward`, so leaving the scene early doesn't change what was booked.
class CupBehaviour : public Component {
 public:
  void OnClose() { ApplicationUtilSpell::GoMainScene(true); }
  void OnShare();
  void OnClickGuide();
  Object* AddGuide(std::string guideName, Object* parent);

  void Awake() override;
  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  Task Celebrate();
  Task playAudioEffect(std::string path);
  void ThrowCoins();

  Ref<Image> jb1, zi1;
  Ref<Text> textIntro, textGold;
  Ref<Animator> animator;
  Ref<Armature> armatureStar;
  Ref<Armature> testArmature;  // an animated trophy; null in the scenes that have none
  Ref<AudioSource> audioEffects;
  Ref<Object> btnShare, guide;

  int levelId = 1, star = 0;
  LessonReward reward;
  bool isShowStar = false;
};

void CupBehaviour::Awake() {
  // Nothing is replaced if the trophy is missing or inactive, or if it has no such slot.
  if (ArmatureSlot* slot =
          testArmature && testArmature->object->IsActive() ? testArmature->Slot("wosdy") : nullptr)
    slot->Replace(Load<Picture>("Sprites/CupNew/100002"));
  GameManagerSpell::Provide().HideBtnBack();  // hides the back button and the lesson's button bar
  SpellMergeManager::getInstance().mLearnStatus = SpellMergeManager::LessonFinished;
}

void CupBehaviour::Start() {
  // The limits keep the picture numbers and the saved progress on a real lesson: a LevelId of 0
  // becomes 1.
  levelId = std::clamp(LevelManager::getInstance().LevelId, 1, ProgressService::LessonCount);
  star = std::clamp(LevelManager::Star, 0, 3);
  // Lesson 7 shows the pictures 100007 and 200007.
  jb1->SetPicture(Load<Picture>(fmt::format("Sprites/CupNew/{}", 100000 + levelId)));
  zi1->SetPicture(Load<Picture>(fmt::format("Sprites/CupNew/{}", 200000 + levelId)));
  textIntro->text = CupDal::GetCupIntro(levelId);

  // Has to come before the coin text and Celebrate, which read `reward`.
  reward = LessonReward::Give(levelId, star);
  textGold->text = fmt::format("+{}", reward.gold);
  // With false, the call neither checks nor uses up the single run that is reserved for the main
  // scene.
  if (levelId > 3) GameManagerSpell::Provide().GetDownloadLevelBehaviour()->BackgroundDownloadRes(false);

  armatureStar->object->SetActive(false);
  // Animation "1" is followed by the one for the number of stars: two stars play "1", then "3".
  // The follow-up is named "2" to "4", so its own end doesn't start another.
  armatureStar->complete.Add([this](const std::string& name) {
    if (name == "1") armatureStar->Play(std::to_string(star + 1));
  });
}

void CupBehaviour::Update() {
  // Called in each frame; `isShowStar` lets the steps below run only once.
  if (isShowStar || animator->StateName() != "jb1" || animator->Share() < 0.99f) return;
  isShowStar = true;
  armatureStar->object->SetActive(star > 0);
  if (star > 0) armatureStar->Play("1");
  // Without an active share button, neither the voice clips nor the coins follow.
  if (btnShare->IsActive()) StartTask(Celebrate());
}

// Waits for each clip before the next, so they don't overlap. A first completion with two stars
// plays the lesson's clip, then cup_star2, then throws the coins. Without a star there are no
// coins.
Task CupBehaviour::Celebrate() {
  if (reward.firstCompleteLevel) co_await playAudioEffect(fmt::format("Audios/cup/cup_level_{}", levelId));
  if (star < 1) co_return;
  co_await playAudioEffect(fmt::format("Audios/cup/cup_star{}", star));
  ThrowCoins();
}

Task CupBehaviour::playAudioEffect(std::string path) {
  // Turns the callback at the end of the clip into something that the task can wait for.
  Awaited<bool> isOver;
  audioEffects->PlayThen(Load<Clip>(path), [isOver] { isOver(true); });
  co_await isOver;
}

// The animation always shows three coins; the text tells how many the child has earned.
void CupBehaviour::ThrowCoins() {
  // The scene may be gone when the animation ends, so the callback checks `self` before it touches
  // the text.
  GoldCollectAnimation::Collect({.coins = 3}, [self = Ref(this)] {
    if (self) self->textGold->object->Parent()->SetActive(self->reward.gold > 0);
  });
  Object* collector = FindObject("GoldCollecter");
  Destroy(collector->FindBelow("count"));
  auto* coins = collector->Get<GoldCollectAnimation>();
  // Takes the place of the child's tap, so that the coins fly by themselves.
  coins->OnClick();
  // Hides the large coin, which is only needed where the child collects coins by a tap.
  coins->coin->object->SetActive(false);
}

void CupBehaviour::OnShare() { AndroidHelper::LoadSceneSpell("ShareScene", false); }

void CupBehaviour::OnClickGuide() {
  // The guide is optional; without one, the tap just opens the share scene.
  if (guide) Destroy(guide);
  OnShare();
}

Object* CupBehaviour::AddGuide(std::string guideName, Object* parent) {
  guide = GuideUI::AddGuide(guideName, parent);
  return guide;
}

DESCRIBE(CupBehaviour, Field(jb1), Field(zi1), Field(textIntro), Field(textGold), Field(animator),
         Field(armatureStar), Field(testArmature), Field(audioEffects), Field(btnShare), Method(OnClose),
         Method(OnShare), Method(OnClickGuide), Method(AddGuide));

}  // namespace sprout
