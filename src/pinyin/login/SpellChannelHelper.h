#pragma once
// Handles deep links that open a pinyin lesson or list instead of the pinyin home.
#include <optional>
#include <string>

#include "engine/scene/Scenes.h"
#include "platform/Singleton.h"

namespace sprout {

class SpellChannelHelper : public Singleton<SpellChannelHelper> {
 public:
  SpellChannelHelper();

  void Init();                             // decides whether lesson 1 opens instead of the home
  std::string GetDeeplinkTestSceneName();  // the scene of the list that opens instead of the home, or empty
  bool EnterLesson(int curLevelId);        // false if there is no such lesson in the list
  void ResetAttr();

  bool IsEnterLessonOne = false;
  bool IsTest = false;           // the device is testing deep links
  std::string m_DeepLinkAction;  // the deep link's action: "spell_write", "spell_read" or "spell_exam"
};

namespace AndroidHelper {
// Loads a scene. If a deep link is waiting, a list opens instead of the pinyin home, or lesson 1; for
// lesson 1 it returns nothing to wait for.
std::optional<SceneLoad> LoadSceneAsync(std::string_view name);
}  // namespace AndroidHelper

}  // namespace sprout
