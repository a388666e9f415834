/*
 * Speaks a tip shortly after the rest screen opens. The cancel button opens the parental gate,
 * whose callback resets the play time of the resting sub-app.
 */
#include "settings/RestScreens.h"

#include "pinyin/ui/GameManagerSpell.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/PlayTime.h"

namespace sprout {

void RestBehaviour::Start() {
  tip = After(1, [this] { AudioHelper::PlayAudio(audioDub, "Rest/rest_tips"); }, this);
}

void RestBehaviour::OnClickCancel() {
  // The tip may not have started yet; without this, it could begin while the gate is open.
  tip.Cancel();
  if (audioDub) audioDub->Stop();
  AskParents(GameManager::Instance(), LevelSceneHelper::appType);
}

void RestBehaviour::AskParents(GlobalUi& ui, AppType resting) {
  ui.ShowParentalgate([resting] { PlayTimeOf(resting).ResetPlayTime(); });
}

void RestPinYinBehaviour::OnClickCancel() { AskParents(GameManagerSpell::Provide(), AppType::Spell); }

DESCRIBE(RestBehaviour, Field(audioDub), Method(OnClickCancel));
DESCRIBE(RestPinYinBehaviour, Base(RestBehaviour));

}  // namespace sprout
