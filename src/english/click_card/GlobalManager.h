#pragma once
// The card course of an English lesson: each card turns over and says its word once. This part knows the
// lesson, and leads on to follow-talk.
#include "engine/core/ScenePart.h"
#include "engine/sound/AudioSource.h"
#include "english/click_card/Config.h"
#include "platform/PreferenceKey.h"

namespace sprout::ClickCard {

inline constexpr PreferenceKey<int> HasSeenCourse{{"click_course"}};

class GlobalManager : public ScenePart<GlobalManager> {
 public:
  static constexpr std::string_view data_path = "Animations/ClickCard/";  // not an asset
  static constexpr std::string_view wav_path = "ClickCardAudios/";
  int id = 1;                          // unless a lesson is running
  std::string path = "Json/DBConfig";  // for a lesson without a file of its own
  int step = 0;                        // cards that have spoken

  std::string GetTexture() const { return entry.texture_path; }
  std::string GetArmature() const { return entry.armature_name; }
  std::string GetArmatureData() const { return entry.armature_path; }
  std::vector<std::string> GetAudioClip() const;
  int CardCount() const { return static_cast<int>(entry.level_info.size()); }
  bool IsGuided() const { return id == 1 && HasSeenCourse.Get() == 0; }

  void GameSetToScene();  // once
  void Awake() override;

 private:
  Config::InfoBase entry;
  bool isOver = false;
};

// The cards' voices.
class ClipManager : public ScenePart<ClipManager> {
 public:
  Ref<AudioSource> player;
  Asset<Clip> effect_audio;

  void PlayEffectAudio() { player->Play(effect_audio); }
  Task PlayAudio(int id);  // the effect, then the word
  void Start() override;

 private:
  std::vector<Asset<Clip>> clips;
};

}  // namespace sprout::ClickCard
