#pragma once
// A link from outside that leads past the home screen of pinyin.
#include <string>

#include "platform/Singleton.h"

namespace sprout {

class SpellChannelHelper : public Singleton<SpellChannelHelper> {
 public:
  bool IsEnterLessonOne = false;  // lesson 1 opens instead
  std::string m_DeepLinkAction;   // "spell_write", "spell_read" or "spell_exam": a list opens instead
  std::string GetDeeplinkTestSceneName();  // of that list, else empty

  bool EnterLesson(int curLevelId);  // false when there is nobody who could
  void ResetAttr();
};

}  // namespace sprout
