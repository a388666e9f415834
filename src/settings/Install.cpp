/*
 * Connects the settings to two hooks: the sound code asks IsSwitchedOff whether to mute a clip,
 * and the file code calls TellDiskIsFull. Install sets both, so it has to run before they are
 * needed. A clip is muted only if it is a sound effect and the effects of the current sub-app are
 * switched off.
 */
#include "settings/Install.h"

#include "accounts/SubAppProfile.h"
#include "engine/files/Files.h"
#include "engine/sound/Muting.h"
#include "resources/FileUtil.h"
#include "settings/storage/FullDisk.h"

namespace sprout::settings {
namespace {

// Sound effects that lie outside the folder "Effects", among the recorded voices.
constexpr std::string_view OtherEffects[] = {"Main/ui_click",
                                             "Main/click_effect",
                                             "Write/Pickup",
                                             "Write/Down",
                                             "Write/WriteOver",
                                             "Write/GameOver",
                                             "Lesson/lesson_tips1",
                                             "Lesson/lesson_tips2",
                                             "gold/gold_1",
                                             "gold/gold_2",
                                             "gold/gold_3",
                                             "gold/coin_comes",
                                             "gold/coins_1",
                                             "gold/coins_2",
                                             "gold/coins_3",
                                             "gold/coins_4",
                                             "gold/burst",
                                             "Level/module_over_open",
                                             "ChineseTraining/lihua",
                                             "LevelTitle/dengdeng",
                                             "Level/levelover_star"};

bool IsEffect(const Clip& clip) {
  const auto other = std::ranges::find(OtherEffects, clip.name, Paths::Name);
  const std::string path = other == std::end(OtherEffects) ? "Effects/" + clip.name : std::string(*other);
  // The name alone could also belong to a recorded voice, so the clip is compared with the one
  // loaded from the effect's path. For example, "ui_click" is looked up as "Audios/Main/ui_click",
  // and a name that isn't in the list under "Audios/Effects/".
  return TryLoad<Clip>("Audios/" + path).get() == &clip;
}

bool IsSwitchedOff(const Clip& clip) {
  const LearningOption& effects = ProfileOf(LevelSceneHelper::appType).options.effects;
  // IsEffect comes last because it may have to load a clip.
  return effects && !effects.IsOn() && IsEffect(clip);
}

}  // namespace

void Install() {
  isClipMuted = IsSwitchedOff;
  FileUtil::diskIsFull = TellDiskIsFull;
}

}  // namespace sprout::settings
