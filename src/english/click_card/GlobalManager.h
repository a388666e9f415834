#pragma once
// The card part of an English lesson. The child taps each card; the card turns over and says its word. After
// the last card the speaking exercise opens, in which the child repeats sentences.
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
  int id = 1;  // the number of the English lesson; 1 if no lesson is running
  // The built-in file that describes the cards if the lesson has no such file.
  std::string path = "Json/DBConfig";
  int step = 0;  // how many cards the child has already tapped

  std::string GetTexture() const { return entry.texture_path; }
  std::string GetArmature() const { return entry.armature_name; }
  std::string GetArmatureData() const { return entry.armature_path; }
  std::vector<std::string> GetAudioClip() const;
  int CardCount() const { return static_cast<int>(entry.level_info.size()); }
  bool IsGuided() const { return id == 1 && HasSeenCourse.Get() == 0; }

  void GameSetToScene();  // opens the next part of the lesson; further calls do nothing
  void Awake() override;

 private:
  Config::InfoBase entry;
  bool isOver = false;
};

// Speaks the words of the cards.
class ClipManager : public ScenePart<ClipManager> {
 public:
  Ref<AudioSource> player;
  Asset<Clip> effect_audio;

  void PlayEffectAudio() { player->Play(effect_audio); }
  Task PlayAudio(int id);  // plays a sound effect, and then the word of the card `id`
  void Start() override;

 private:
  std::vector<Asset<Clip>> clips;
};

}  // namespace sprout::ClickCard
