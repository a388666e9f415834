#pragma once
// The components that only English tracing has. Its lines, pickups and marker are those of pinyin tracing,
// under the prefix "WriteGame." in scenes.
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "ui/AudioManager.h"
#include "writing/tracing/GameController.h"

namespace sprout::WriteGame {

class GameController final : public sprout::GameController {
 public:
  const TracingProfile& Profile() const override { return TracingProfile::English; }
};

// Speaks the letter at every stroke unless the scene has set `m_HadLetterAudioPlay`.
class AudioController final : public sprout::AudioController {
 public:
  void PlayerLetterAudio() override;
};

// The scene's sounds by slot: 1 finale, 2 pickup, 3 finished stroke.
class AudioList : public ScenePart<AudioList> {
 public:
  std::vector<Asset<Clip>> list{nullptr};
};

// A finger that shows the path "guide" until a child has grabbed the marker once on this device.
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

// Holds the name of the scene that follows the letter.
class GoalMark : public ScenePart<GoalMark> {
 public:
  std::string scene_Name;

  void SetOver();  // returns the marker to its original position in the scene
  void ChangeScene();
  void Awake() override;

 private:
  Vec3 player_pos;
};

// Plays the animations of its object's armature, which are named by numbers. 0 repetitions means forever.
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

// Sets the colour of all lines below `parent`.
class ColorSetting : public Component {
 public:
  Color color;
  Ref<Object> parent;
  void Start() override;
};

// Sets the picture of all sprites below `parent`.
class SpriteReplace : public Component {
 public:
  Asset<Picture> source_sprite;
  Ref<Object> parent;
  void Start() override;
};

}  // namespace sprout::WriteGame
