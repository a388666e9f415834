#pragma once
// The parts that only English tracing has. Its lines, pickups and marker are those of pinyin tracing, which
// scenes may also name "WriteGame." + their name.
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "ui/AudioManager.h"
#include "writing/tracing/GameController.h"

namespace sprout::WriteGame {

class GameController final : public sprout::GameController {
 public:
  const TracingProfile& Profile() const override { return TracingProfile::English; }
};

// Says the letter at every stroke, unless the scene has set `m_HadLetterAudioPlay`.
class AudioController final : public sprout::AudioController {
 public:
  void PlayerLetterAudio() override;
};

// The scene's sounds: 1 the finale, 2 a pickup, 3 a finished stroke.
class AudioList : public ScenePart<AudioList> {
 public:
  std::vector<Asset<Clip>> list{nullptr};
};

// The finger that shows the path "guide" until the marker has been grabbed once on this device.
class Guide : public Component {
 public:
  static inline Ref<Guide> ProxyFace;
  Asset<Clip> clip;
  float speed = 1;

  void ShowFinger();
  void Dispose();
  void Awake() override { ProxyFace = this; }
  void Start() override;

 private:
  Task Show(Ref<Component> marker);
};

// Where the letter leads.
class GoalMark : public ScenePart<GoalMark> {
 public:
  std::string scene_Name;

  void SetOver();  // the marker goes back to where the scene had it
  void ChangeScene();
  void Awake() override;

 private:
  Vec3 player_pos;
};

// Plays the numbered animations of its object's armature; 0 times is without end.
class AnimationManager : public Component {
 public:
  int idle = 1, over = 2, move = 2;

  void PlayIdle(int time) { Play(idle, time); }
  void PlayOver(int time) { Play(over, time); }
  void PlayMove(int time) { Play(move, time); }
  void Start() override { PlayIdle(0); }

 private:
  void Play(int number, int time);
};

// Gives all lines below an object one colour.
class ColorSetting : public Component {
 public:
  Color color;
  Ref<Object> parent;
  void Start() override;
};

// Gives all sprites below an object one picture.
class SpriteReplace : public Component {
 public:
  Asset<Picture> source_sprite;
  Ref<Object> parent;
  void Start() override;
};

}  // namespace sprout::WriteGame
