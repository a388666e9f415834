/*
 * Finds the list scene for a link's action and enters pinyin lessons, clearing the lesson flag and
 * the shared KdvPageAction after a successful entry.
 */
#include "platform/SpellChannelHelper.h"

#include "platform/ApplicationUtil.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {

std::string SpellChannelHelper::GetDeeplinkTestSceneName() {
  if (m_DeepLinkAction.empty()) return {};
  // Set before the search, so it also holds an action without a scene.
  ApplicationUtil::KdvPageAction = m_DeepLinkAction;
  for (auto& [action, scene] : {std::pair{"spell_write", "WriteListScene"},
                                {"spell_read", "ReadListScene"},
                                {"spell_exam", "ExamListScene"}})
    if (m_DeepLinkAction == action) return scene;
  return {};
}

bool SpellChannelHelper::EnterLesson(int curLevelId) {
  if (!BehaviourOf(AppType::Spell).EnterLesson(curLevelId)) return false;
  // A failed entry returns earlier and keeps both values.
  ResetAttr();
  return true;
}

void SpellChannelHelper::ResetAttr() {
  IsEnterLessonOne = false;
  ApplicationUtil::KdvPageAction.clear();
}

}  // namespace sprout
