#pragma once
// Handles deep links that open a pinyin lesson or list instead of the pinyin home screen.
#include <optional>
#include <string>

#include "engine/scene/Scenes.h"
#include "platform/Singleton.h"

namespace sprout {

class SpellChannelHelper : public Singleton<SpellChannelHelper> {
 public:
  SpellChannelHelper();

  void Init();  // finds out whether a deep link opens lesson 1 instead of the pinyin home screen
  // Returns the scene of the list that the deep link opens instead of the pinyin home screen, or an empty
  // text.
  std::string GetDeeplinkTestSceneName();
  // Opens a lesson; returns false if the list of lessons doesn't contain it.
  bool EnterLesson(int curLevelId);
  void ResetAttr();

  bool IsEnterLessonOne = false;
  // True in a test mode of the device: the pinyin sub-app then behaves as if a deep link to lesson 1 had been
  // opened.
  bool IsTest = false;
  std::string m_DeepLinkAction;  // what the deep link opens: "spell_write", "spell_read" or "spell_exam"
};

namespace AndroidHelper {
// Starts to load a scene. If a deep link was opened, the pinyin home screen is replaced by the list or lesson
// that the link names. The result is empty for lesson 1, because the lesson loads its scenes itself.
std::optional<SceneLoad> LoadSceneAsync(std::string_view name);
}  // namespace AndroidHelper

}  // namespace sprout
