/*
 * Shows a dialog in which a parent chooses how the steps of a level may be skipped, and stores the
 * answer for the current sub-app. AskAboutSkipping puts the parental gate in front, creates the
 * dialog and connects its two actions to one callback. The callback gets the choice, or an empty
 * value if the gate or the dialog ends without one. While the dialog is open, the choice is kept
 * only in which of the three marks is active.
 */
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "lessons/modules/Toolbar.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

// For each sub-app, the preferences that store whether the child may skip steps of a level. The pinyin
// sub-app and the knowledge courses don't have this setting.
struct SkipKeys {
  AppType app;
  PreferenceKey<int> isChosen, passTeaching;
};
constexpr SkipKeys All[] = {
    {AppType::Chinese, UserDefaultKey::IsLevelFirstSkip, UserDefaultKey::PassTeaching},
    {AppType::English, UserDefaultKey::IsLevelFirstSkipAbc, EnglishUserDefaultKey::PassTeaching},
    {AppType::Math, UserDefaultKey::IsLevelFirstSkipMath, MathUserDefaultKey::PassTeaching},
};
// The result is null for a sub-app without a row in the table, so callers must test it.
const SkipKeys* Present() {
  for (const SkipKeys& keys : All)
    if (keys.app == LevelSceneHelper::appType) return &keys;
  return nullptr;
}

}  // namespace

void LevelFirstSkipSet::Awake() {
  if (ApplicationUtil::IsDeviceForPad()) object->SetLocalScale({0.5f, 0.5f, 0});
}

void LevelFirstSkipSet::Start() {
  const SkipKeys* keys = Present();
  // A sub-app without a row shows the value of the Chinese key, but ClickDetermine stores nothing
  // for it.
  SelectSkipImg((keys ? keys->passTeaching : UserDefaultKey::PassTeaching).Get());
}

void LevelFirstSkipSet::SelectSkipImg(int type) {
  // The values 0, 1 and 2 each light one mark; another value hides all three.
  IsSkipFirst->SetActive(type == 0);
  UnSkip->SetActive(type == 1);
  IsSkip->SetActive(type == 2);
}

void LevelFirstSkipSet::ClickDetermine() {
  const SkipKeys* keys = Present();
  if (keys) keys->isChosen.Set(1);
  // Reads the choice back from the marks that SelectSkipImg has set: an active IsSkip gives 2, for
  // example. If no mark is active, -1 keeps the stored value.
  int choice = UnSkip->IsActive() ? 1 : IsSkip->IsActive() ? 2 : IsSkipFirst->IsActive() ? 0 : -1;
  if (choice >= 0) {
    if (keys) keys->passTeaching.Set(choice);
    if (ActionDetermine) ActionDetermine(choice);
  }
  Destroy(object);
}

void LevelFirstSkipSet::ClickClose() {
  if (ActionClose) ActionClose();
  Destroy(object);
}

void AskAboutSkipping(std::string dialog, Ref<Object> parent,
                      std::function<void(std::optional<int>)> answered) {
  const auto passed = [dialog = std::move(dialog), parent, answered] {
    // The parent can disappear while the gate is open, so it is tested only now.
    Object* made = parent ? Create(dialog, parent) : nullptr;
    if (!made) return answered({});
    auto* choice = made->GetBelow<LevelFirstSkipSet>();
    choice->ActionDetermine = answered;
    choice->ActionClose = [answered] { answered({}); };
  };
  GameManager::Instance().ShowParentalgate(passed, [answered] { answered({}); });
}

DESCRIBE(LevelFirstSkipSet, Field(UnSkip), Field(IsSkip), Field(IsSkipFirst), Method(SelectSkipImg),
         Method(ClickDetermine), Method(ClickClose));

}  // namespace sprout
