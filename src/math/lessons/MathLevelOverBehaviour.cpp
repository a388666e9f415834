// The screen at the end of a mathematics level. It saves the result, shows the stars if there are more than
// before, and offers to leave, to play again and to share.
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

// What follows after the animation `after`: the next star's animation if at least `stars` were earned,
// otherwise the final pose.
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

  // Saves the level's result and the coins together.
  void Record() {
    auto& progress = MathStudyProgressService::getInstance();
    if (!progress.CompleteGame(levelId)) {
      LevelSceneHelper::LevelId = 0;  // makes the map show the next level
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
  int newStar = 0;  // number of stars; 0 if it isn't higher than before
  int levelId = 0;
  bool isLeaving = false;
};

DESCRIBE(MathLevelOverBehaviour, Field(armatureAnim), Field(audioEffects), Field(audioStar), Field(newStar),
         Method(ClickReturn), Method(ClickRePlay), Method(ClickShare));

}  // namespace sprout
