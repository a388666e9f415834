#pragma once
// Runs a mathematics level: its scenes, which are named "scene_1", "scene_2" and so on, with the lesson's
// film after the first scene. One toolbar stays visible during the level.
#include <set>

#include "lessons/LessonFlow.h"
#include "math/lessons/MathLevelTips.h"
#include "math/lessons/MathLevelTool.h"

namespace sprout {

class MathLessons : public LessonFlow {
 public:
  MathLessons() : LessonFlow(LoadingType::TransitionMath) {}

  void LoadFirstScene(std::string name) override;
  void LoadScene(std::string sceneName) override;
  void LoadScene(std::string sceneName, LoadingType) override { LoadScene(std::move(sceneName)); }
  void SceneLoaded(const std::string& moduleName, const std::string& sceneName) override;
  void ActionBack() override;
  void ActionReset() override;
  void ActionPre() override;
  void ActionNext() override;
  bool Silences(const AudioSource& source) const override { return source.object->tag != "GameManager"; }
  void Complete() override;
  void ShowLevelOver() override;
  std::string VideoPath(const std::string& name) const override;
  void VideoDamaged() override;
  bool HasCompleted(int levelId) const override;
  void SetSceneProgress(int totalNum, int finishNum) override;

  void AddLevelTool();
  void SetLevelToolStatus(const std::string& sceneName) override;
  void SetLevelToolShown(bool shown) override;
  // Hides the toolbar while the child has to take a break.
  void HideLevelToolNoStatus() { SetLevelToolShown(false); }
  void CloseLevelTool();
  bool IsShowToolPanel() const override;
  void ShowTips(TipsEdge edge, float place) override;
  void PlayTips(AudioSource* source, std::string audioPath, Asset<Clip> clip, Action actionPlayEnd) override;

  static int GetTotalScene() { return SceneCount(LevelSceneHelper::LevelId); }
  static int SceneCount(int level) { return level == 2 || level == 4 ? 5 : 4; }
  // Returns the number in a scene's name, such as 3 for "scene_3"; 0 for other names.
  static int SceneNumber(std::string_view sceneName);
  static int Stars(bool hasSkipped, int wrongAnswers);

 private:
  void DismissMascot();

  // Names of the scenes whose tasks the child has finished since the level was opened.
  std::set<std::string> doneScenes;
  Ref<MathLevelTool> levelToolScriptMath;
  Ref<MathLevelTips> levelTips;
};

}  // namespace sprout
