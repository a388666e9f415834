#pragma once
// Components that only the English sub-app's letter tracing has. It shares all others with the pinyin
// sub-app. In the English scene files, the names of all these components begin with "WriteGame.".
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "ui/AudioManager.h"
#include "writing/tracing/GameController.h"

namespace sprout::WriteGame {

class GameController final : public sprout::GameController {
 public:
  const TracingProfile& Profile() const override { return TracingProfile::English; }
};

// Speaks the letter when a stroke begins, unless the scene has set `m_HadLetterAudioPlay`.
class AudioController final : public sprout::AudioController {
 public:
  void PlayerLetterAudio() override;
};

// The sounds of a tracing scene in the English sub-app. Index 1 is for the finished letter, 2 for a collected
// pickup, 3 for a finished stroke.
class AudioList : public ScenePart<AudioList> {
 public:
  std::vector<Asset<Clip>> list{nullptr};
};

// A finger that shows how to trace the first stroke, along the path "guide". It no longer appears once a
// child has dragged the animal along a stroke on this device.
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

// Holds the name of the scene that opens when the letter is finished.
class GoalMark : public ScenePart<GoalMark> {
 public:
  std::string scene_Name;

  // Returns the animal that the child drags to its position in the scene file.
  void SetOver();
  void ChangeScene();
  void Awake() override;

 private:
  Vec3 player_pos;
};

// Plays the animations of the armature on its object. Their names are numbers; a `time` of 0 repeats an
// animation forever.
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

// Gives all lines below the object `parent` the same colour.
class ColorSetting : public Component {
 public:
  Color color;
  Ref<Object> parent;
  void Start() override;
};

// Gives all sprites below the object `parent` the same picture.
class SpriteReplace : public Component {
 public:
  Asset<Picture> source_sprite;
  Ref<Object> parent;
  void Start() override;
};

}  // namespace sprout::WriteGame
