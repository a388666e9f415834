#include "settings/RestScreens.h"

#include "pinyin/ui/GameManagerSpell.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"

namespace sprout {

static void EndRest(AppType app) { PlayTimeOf(app).ResetPlayTime(); }

void RestBehaviour::Start() {
  After(1, [this] { AudioHelper::PlayAudio(audioDub, "Rest/rest_tips"); }, this);
}

void RestBehaviour::OnClickCancel() {
  if (audioDub) audioDub->Stop();
  GameManager::Instance().ShowParentalgate([] { EndRest(LevelSceneHelper::appType); });
}

void RestPinYinBehaviour::OnClickCancel() {
  if (auto* manager = GameManagerSpell::Instance())
    manager->ShowParentalgate([] { EndRest(AppType::Spell); });
}

void RestPinYinBehaviour::OnDestroy() {
  if (auto* manager = GameManagerSpell::Instance()) manager->HideParentalgate();
}

DESCRIBE(RestBehaviour, Field(audioDub), Method(OnClickCancel));
DESCRIBE(RestPinYinBehaviour, Base(RestBehaviour));

}  // namespace sprout
