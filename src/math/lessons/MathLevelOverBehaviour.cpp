// The screen at the end of a mathematics level. It saves the result, shows newly earned stars, and offers to
// leave, to play again and to share.
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "lessons/LevelSceneHelper.h"
#include "math/progress/MathStudyProgressService.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "platform/PathHelper.h"
#include "progress/play_time/PlayTimeLimit.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/GameShare.h"
#include "sharing/Share.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr int Coins = 20;

// A step in the sequence of star animations. When the animation `after` has ended, `next` follows if the
// child has earned at least `stars` stars, otherwise the closing animation `pose`.
struct StarStep {
  std::string_view after;
  int stars;
  const char *next, *pose;
};
constexpr StarStep Steps[] = {
    {"1", 1, "2", "9"}, {"2", 2, "4", "3"}, {"4", 3, "6", "5"}, {"6", 4, "", "7"}, {"8", 4, "", "9"}};

}  // namespace

class MathLevelOverBehaviour : public Component {
 public:
  void Start() override {
    levelId = LevelSceneHelper::LevelId;
    Record();
    armatureAnim->complete.Add([this](const std::string& name) { animationEventHandler(name); });
    AudioHelper::PlayAudio(audioEffects, "Level/levelover_open");
    armatureAnim->Slot("sz")->Replace(
        Load<Picture>(fmt::format("MathSprites/LevelGold/levelgold_{}", Coins)));
    armatureAnim->Play(newStar > 0 ? "1" : "8");
  }

  void ClickReturn() {
    if (!std::exchange(isLeaving, true)) LevelSceneHelper::ActionBack();
  }

  void ClickRePlay() {
    if (std::exchange(isLeaving, true)) return;
    LevelSceneHelper::LevelId = levelId;
    LevelSceneHelper::LoadFirstScene();
  }

  void ClickShare() { StartTask(LoadByWWW(Paths::Join(Folders::BuiltIn(), "Res/Game/MathShare/share.png"))); }

 private:
  DESCRIBED;

  Task LoadByWWW(std::string path) {
    Awaited<Asset<Picture>> loaded;
    AsyncImageBehaviour::Instance()->LoadSprite(path, loaded);
    Asset<Picture> background = co_await loaded;
    if (!background) co_return ShowMsg("分享失败");
    const std::string folder = PathHelper::GetSaveDirectory(AppType::Math) + "GameShare/";
    if (!poster) poster = Create("MathPrefabs/Share/GameShare");
    poster->Child("Canvas")->Get<GameShare>()->SyntheticGameShareImage(background, folder, "GameShare.png");
    object->GetOrAdd<Share>()->ShowShareImageUI(object, folder + "GameShare.png");
  }

  // Saves the level's result and the coins that the child has earned.
  void Record() {
    auto& progress = MathStudyProgressService::getInstance();
    if (!progress.CompleteGame(levelId)) {
      // Forgets this level, so that the home screen scrolls to the next one instead.
      LevelSceneHelper::LevelId = 0;
      MathStudyTimeService::getInstance().SetLastCompleteTime();
    }
    ApplicationUtil::SetGoldNumTemp(ApplicationUtil::GoldTypeMathGame, Coins, levelId);
    const StudyProgressInfo* best = progress.GetProgress(levelId);
    newStar = !best || best->Star < LevelSceneHelper::Star ? LevelSceneHelper::Star : 0;
    progress.UpdateProgressForLevel(levelId, StudyType::Game, 1, newStar);
  }

  void animationEventHandler(const std::string& completed) {
    for (const StarStep& step : Steps) {
      if (step.after != completed) continue;
      if (newStar < step.stars) {
        armatureAnim->Play(step.pose, 0);
      } else {
        armatureAnim->Play(step.next);
        AudioHelper::PlayAudio(audioStar, "Level/levelover_star");
      }
    }
  }

  Ref<Object> poster;
  Ref<Armature> armatureAnim;
  Ref<AudioSource> audioEffects, audioStar;
  // The number of earned stars; 0 if the child already had as many for this level.
  int newStar = 0;
  int levelId = 0;
  bool isLeaving = false;
};

DESCRIBE(MathLevelOverBehaviour, Field(armatureAnim), Field(audioEffects), Field(audioStar), Field(newStar),
         Method(ClickReturn), Method(ClickRePlay), Method(ClickShare));

}  // namespace sprout
