/*
 * Offers other sub-apps and enters the chosen one after a spoken introduction. Awake hides the
 * offers that don't fit the present sub-app, Start plays the prompt, and OnClickBtn plays the
 * voice whose callback enters the sub-app.
 */
#include "sharing/family/MoreAppDialog.h"

#include "engine/scene/Template.h"
#include "navigation/SubAppEntry.h"
#include "ui/AudioHelper.h"

namespace sprout {

void MoreAppDialog::ShowIfOffered() {
  if (ApplicationUtil::IsShowMoreAppDialog()) Create("Prefabs/Common/MoreAppDialog");
}

void MoreAppDialog::Awake() {
  const AppType present = LevelSceneHelper::appType;
  // The literacy offer is also hidden in the knowledge courses. There, as in the literacy sub-app
  // itself, pinyin, English and maths remain.
  ObjAppChinese->SetActive(present != AppType::Chinese && present != AppType::Knowledge);
  ObjAppSpell->SetActive(present != AppType::Spell);
  ObjAppEnglish->SetActive(present != AppType::English);
  ObjAppMath->SetActive(present != AppType::Math);
  ObjAppSong->SetActive(false);
  ObjAppKnowledge->SetActive(false);
}

void MoreAppDialog::Start() { AudioHelper::PlayAudio(audioDub, "Common/more_clickhere"); }

void MoreAppDialog::OnClickBtn(std::string tag) {
  static constexpr struct {
    std::string_view tag, voice;
    AppType app;
  } Offers[] = {{"chinese", "Main/new_chinese", AppType::Chinese},
                {"spell", "Main/new_py", AppType::Spell},
                {"english", "Main/new_abc", AppType::English},
                {"math", "Main/new_sw", AppType::Math}};
  // A tag that isn't in the table does nothing.
  for (const auto& offer : Offers) {
    if (offer.tag != tag) continue;
    AudioHelper::PlayAudio(audioDub, offer.voice, [self = Ref(this), app = offer.app, tag] {
      if (app == AppType::Spell) LogInfo("{}", tag);
      // If the dialog was closed in the meantime, `self` is empty and the sub-app isn't entered.
      if (self) EnterSubApp(app);
    });
  }
}

void MoreAppDialog::ClooseClick() {
  LogInfo("ClooseClick");
  // Cancels an entry that may already be under way before the dialog goes.
  StopEntering();
  Destroy(object);
}

DESCRIBE(MoreAppDialog, Field(ObjAppChinese), Field(ObjAppSpell), Field(ObjAppEnglish), Field(ObjAppMath),
         Field(ObjAppSong), Field(ObjAppKnowledge), Field(audioDub), Method(OnClickBtn), Method(ClooseClick));

}  // namespace sprout
