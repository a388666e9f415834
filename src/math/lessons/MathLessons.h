#pragma once
// Runs a mathematics level: its scenes from "scene_1" on, with the lesson's film after the first one, under a
// common toolbar.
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
  // hides the toolbar while the child has to take a rest
  void HideLevelToolNoStatus() { SetLevelToolShown(false); }
  void CloseLevelTool();
  bool IsShowToolPanel() const override;
  void ShowTips(TipsEdge edge, float place) override;
  void PlayTips(AudioSource* source, std::string audioPath, Asset<Clip> clip, Action actionPlayEnd) override;

  static int GetTotalScene() { return SceneCount(LevelSceneHelper::LevelId); }
  static int SceneCount(int level) { return level == 2 || level == 4 ? 5 : 4; }
  static int SceneNumber(std::string_view sceneName);  // 3 for "scene_3"; 0 for other names
  static int Stars(bool hasSkipped, int wrongAnswers);

 private:
  void DismissMascot();

  std::set<std::string> doneScenes;  // scenes whose tasks were all done since the level was opened
  Ref<MathLevelTool> levelToolScriptMath;
  Ref<MathLevelTips> levelTips;
};

}  // namespace sprout
