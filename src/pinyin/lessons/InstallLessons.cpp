/*
 * Connects the film players and the tracing screens to the lesson code. LessonFilms answers their
 * questions from LevelManager and passes coins and skipped films on to SpellMergeManager. Nothing
 * about the lesson is stored here: each call asks for the present one, so installing once is
 * enough for all lessons.
 */
#include "pinyin/lessons/InstallLessons.h"

#include "pinyin/SpellMergeManager.h"
#include "pinyin/lessons/LevelBehaviour.h"
#include "pinyin/lessons/LevelManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "pinyin/lessons/ScenesController.h"
#include "pinyin/video/PinyinFilms.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout::pinyin {
namespace {

LevelResListServiceSpell& Packages() { return LevelResListServiceSpell::getInstance(); }

class LessonFilms : public PinyinFilms {
  int LevelId() const override { return LevelManager::getInstance().LevelId; }
  std::vector<std::string> GetVideoList() const override {
    return LevelManager::getInstance().GetVideoList();
  }
  std::string GetVideoPath(const std::string& name) const override {
    return Packages().GetVideoPath(LevelId(), name);
  }
  // The loader can prepare the next scene while the film is still running.
  void AttachLoader(Object& player) override { player.Add<LevelBehaviour>(); }
  void ChangeSceneForVideoScene(Object& player) override {
    // If the player has no loader yet, it gets one now.
    player.GetOrAdd<LevelBehaviour>()->ChangeSceneForVideoScene();
  }
  void AddGoldCoin(int coins) override { SpellMergeManager::getInstance().AddGoldCoin(coins); }
  void AddSkipVideo(const std::string& name) override { SpellMergeManager::getInstance().AddSkipVideo(name); }
};

}  // namespace

void InstallLessons() {
  // Static, because PinyinFilms receives only a pointer and uses the object after this function
  // has returned.
  static LessonFilms films;
  PinyinFilms::Use(&films);
  TracingLinks::Get().ChangeScene = [] { ScenesController::GetInstance().ChangeScene(); };
  TracingLinks::Get().IsNewWriteVersion = [] { return LevelManager::getInstance().IsNewWriteVersion(); };
}

}  // namespace sprout::pinyin
