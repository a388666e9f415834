#pragma once
// A link from outside that leads past the home screen of pinyin.
#include <optional>
#include <string>

#include "engine/scene/Scenes.h"
#include "platform/Singleton.h"

namespace sprout {

class SpellChannelHelper : public Singleton<SpellChannelHelper> {
 public:
  SpellChannelHelper();

  void Init();                             // decides whether lesson 1 opens in place of the home
  std::string GetDeeplinkTestSceneName();  // of the list that opens instead, else empty
  bool EnterLesson(int curLevelId);        // false when the lesson is not listed
  void ResetAttr();

  bool IsEnterLessonOne = false;
  bool IsTest = false;           // the device tries links out
  std::string m_DeepLinkAction;  // "spell_write", "spell_read" or "spell_exam"
};

namespace AndroidHelper {
// Where the home screen is asked for, a link may lead to a list, or into lesson 1: then there is no scene to
// wait for.
std::optional<SceneLoad> LoadSceneAsync(std::string_view name);
}  // namespace AndroidHelper

}  // namespace sprout
