#include "pinyin/login/SpellChannelHelper.h"

#include "pinyin/SpellMergeManager.h"
#include "pinyin/lessons/LevelResListServiceSpell.h"
#include "platform/AndroidHelper.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/DataConverter.h"
#include "platform/DeepLink.h"
#include "platform/SubAppBehaviour.h"

namespace sprout {
namespace {

constexpr const char* LessonOneAction = "spell_lesson1";

bool Ask(std::string_view method) {
  return DataConverter::ToBool(SpellMergeManager::getInstance().Call(method));
}

bool HasLessonOne() {
  using enum LevelResTypeSpell;
  constexpr std::pair<LevelResTypeSpell, const char*> Folders[] = {{Game, "Level1/resource_android"},
                                                                   {Game, "Level1/dll"},
                                                                   {Video, "Level1"},
                                                                   {Write, "Level1/resource_android"}};
  return std::ranges::all_of(Folders, [](auto& folder) {
    const std::string path = LevelResListServiceSpell::GetLevelResPath(folder.first) + folder.second + "/";
    return std::ranges::any_of(ListFolder(path), [&](auto& name) { return FileExists(path + name); });
  });
}

}  // namespace

SpellChannelHelper::SpellChannelHelper() : IsTest(Ask("isTestDeeplink")) {}

void SpellChannelHelper::Init() {
  const bool isAlone = AndroidHelper::IsSpellApp();
  AndroidDebug::AndroidLog(fmt::format("KdvPageAction={},channel={},IsSpellApp={},IsTest={}",
                                       ApplicationUtil::KdvPageAction, ApplicationUtilSpell::GetChannelId(),
                                       isAlone, IsTest));
  if (IsTest) {
    ApplicationUtil::KdvPageAction = LessonOneAction;
    if (!isAlone) IsEnterLessonOne = Ask("checkEnterLessonOne");
  } else {
    SpellMergeManager::getInstance().SpellInit();
    const bool isPartner = ApplicationUtilSpell::GetChannelId() == FindChannel("pinyin", "CorbalentZX").id;
    if (DeepLink::Wants(LessonOneAction) && !isAlone && isPartner) IsEnterLessonOne = HasLessonOne();
  }
  AndroidDebug::AndroidLog(fmt::format("IsEnterLessonOne={}", IsEnterLessonOne));
}

std::string SpellChannelHelper::GetDeeplinkTestSceneName() {
  if (m_DeepLinkAction.empty()) return {};
  ApplicationUtil::KdvPageAction = m_DeepLinkAction;
  for (auto& [action, scene] : {std::pair{"spell_write", "WriteListScene"},
                                {"spell_read", "ReadListScene"},
                                {"spell_exam", "ExamListScene"}})
    if (m_DeepLinkAction == action) return scene;
  return {};
}

bool SpellChannelHelper::EnterLesson(int curLevelId) {
  const bool isEntered = BehaviourOf(AppType::Spell).EnterLesson(curLevelId);
  ResetAttr();
  return isEntered;
}

void SpellChannelHelper::ResetAttr() {
  IsEnterLessonOne = false;
  DeepLink::Forget();
}

std::optional<SceneLoad> AndroidHelper::LoadSceneAsync(std::string_view name) {
  SpellChannelHelper& link = SpellChannelHelper::getInstance();
  const std::string list = link.GetDeeplinkTestSceneName();
  AndroidDebug::AndroidLog(fmt::format("IsEnterLessonOne={},testDeepLinkSceneName={}",
                                       link.IsEnterLessonOne ? "True" : "False", list));
  if (name.find(AppConstSpell::MainScene) == name.npos) return Scenes::Load(FindScene(name));
  if (link.IsEnterLessonOne && link.EnterLesson(1)) return {};
  if (!list.empty()) link.m_DeepLinkAction.clear();
  return Scenes::Load(FindScene(list.empty() ? name : list));
}

}  // namespace sprout
