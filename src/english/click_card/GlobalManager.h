#pragma once
// The card course of an English lesson. The child taps each card, which turns over and says its word. This
// component loads the lesson's cards and opens the follow-talk game at the end.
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
  int id = 1;                          // the lesson's number; 1 if no lesson is running
  std::string path = "Json/DBConfig";  // the built-in file for lessons that have no file of their own
  int step = 0;                        // how many cards have been played

  std::string GetTexture() const { return entry.texture_path; }
  std::string GetArmature() const { return entry.armature_name; }
  std::string GetArmatureData() const { return entry.armature_path; }
  std::vector<std::string> GetAudioClip() const;
  int CardCount() const { return static_cast<int>(entry.level_info.size()); }
  bool IsGuided() const { return id == 1 && HasSeenCourse.Get() == 0; }

  void GameSetToScene();  // opens the next part of the lesson, only once
  void Awake() override;

 private:
  Config::InfoBase entry;
  bool isOver = false;
};

// Plays the words of the cards.
class ClipManager : public ScenePart<ClipManager> {
 public:
  Ref<AudioSource> player;
  Asset<Clip> effect_audio;

  void PlayEffectAudio() { player->Play(effect_audio); }
  Task PlayAudio(int id);  // plays a sound effect, then the word
  void Start() override;

 private:
  std::vector<Asset<Clip>> clips;
};

}  // namespace sprout::ClickCard
