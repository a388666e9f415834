#pragma once
// Leads through a mathematics level: scenes from "scene_1" on, with the lesson's film after the first. The
// mathematics application derives from it, says where its files are, and brings the toolbar.
#include "lessons/LessonFlow.h"
#include "lessons/modules/ModuleFiles.h"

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

  static int SceneCount(int level) { return level == 2 || level == 4 ? 5 : 4; }
  static int SceneNumber(std::string_view sceneName);  // "scene_3" is 3; 0 for other names
  static int Stars(bool hasSkipped, int wrongAnswers);

 protected:
  virtual ModuleFiles FilesOf(const std::string& sceneName) const = 0;  // of the running level
  virtual void FetchNextLevel() {}
  virtual void ShowTool(const std::string& sceneName) = 0;  // the toolbar, as it is in that scene
  virtual void CloseTool() = 0;
};

}  // namespace sprout
