#pragma once
// Shared by all parts of a word-shooting level: the kill counter, the sounds and the word pictures. Each
// manager of the scene is found by its static handle. docs/english-extras.md tells how a play runs.
#include "engine/core/Object.h"
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout::ZazariZuvi {

inline constexpr int MonsterCount = 10, BossHits = 10;

// Speeds were chosen for each frame of 60 a second; this many of those have passed.
inline float FramesPassed() { return Time::Delta() * 60; }
// For tasks: plays an animation, and waits for its length.
inline Seconds Played(Armature* figure, const std::string& name) {
  return Seconds{figure->Play(name).duration};
}
void Shift(Object* object, float x);

class GlobeManager : public ScenePart<GlobeManager> {
 public:
  static inline int enemies_count = 0;  // one less for each monster and for each hit on the boss
  Ref<AudioSource> player;

  static float offset();  // how far the screen's edge lies beyond that of a pad
  void PlayAudio(Asset<Clip> clip) const { player->Play(std::move(clip)); }
  Task PlayOverMusic(std::string path) const;  // which is quieter meanwhile
  void GameOver();
  static float CalculateAngle(float x, float y);  // degrees from the x axis, less 180 above 90

  void Start() override { enemies_count = 0; }

 private:
  bool isOver = false;
};

class ClipManager : public Component {
 public:
  static inline Ref<ClipManager> Interface;
  enum Effect { Click, MonsterStrike, Shot, Boom, Warning, BossStrike };
  std::vector<Asset<Clip>> clips;       // by word
  std::vector<Asset<Clip>> other_clip;  // by effect

  Asset<Clip> GetClip(int index) const { return index < std::ssize(clips) ? clips[index] : nullptr; }
  Asset<Clip> GetClick() const { return other_clip.at(Click); }
  Asset<Clip> GetRandomErr() const { return other_clip.at(MonsterStrike); }
  Asset<Clip> GetShot() const { return other_clip.at(Shot); }
  Asset<Clip> GetBoom() const { return other_clip.at(Boom); }
  void Awake() override { Interface = this; }

  // For levels that take their words in order.
  int current = 0;
  Asset<Clip> GetCurrent() const { return GetClip(current); }
  void Miss() { ++current; }
  Asset<Clip> MoveNext() { return GetClip(current++); }
};

class TextureManager : public ScenePart<TextureManager> {
 public:
  std::vector<Asset<Picture>> sprites;  // by word

  // For levels that bring missed words back, the first one first.
  std::vector<Asset<Picture>> hint;
  int curent = 0;
  bool isLast() const { return curent == std::ssize(hint); }
  void Recovery(int index);
  bool IsEmpty() const { return _index.empty(); }
  int RecoveryLength() const { return int(_index.size()); }
  int PeekRecoveryItem() const { return _index.at(0); }
  int PushRecoveryItem();  // takes it out

 private:
  std::vector<int> _index;
};

}  // namespace sprout::ZazariZuvi
