#pragma once
// What all parts of the word-shooting game share: the kill counter, the sounds and the word pictures. Each
// manager in the scene has a static reference to itself. docs/english-extras.md describes a game.
#include "engine/core/Object.h"
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout::ZazariZuvi {

inline constexpr int MonsterCount = 10, BossHits = 10;

// How many frames of 1/60 second have passed. The game's speeds are defined per such frame.
inline float FramesPassed() { return Time::Delta() * 60; }
// Plays an animation. A task that awaits the result waits until the animation has ended.
inline Seconds Played(Armature* figure, const std::string& name) {
  return Seconds{figure->Play(name).duration};
}
void Shift(Object* object, float x);

class GlobeManager : public ScenePart<GlobeManager> {
 public:
  // counts down by one for each defeated monster and each hit on the boss
  static inline int enemies_count = 0;
  Ref<AudioSource> player;

  static float offset();  // how much farther away the screen's edge is than on a pad
  void PlayAudio(Asset<Clip> clip) const { player->Play(std::move(clip)); }
  Task PlayOverMusic(std::string path) const;  // plays a sound and lowers the music meanwhile
  void GameOver();
  // the angle to the x axis in degrees, minus 180 if it is above 90
  static float CalculateAngle(float x, float y);

  void Start() override { enemies_count = 0; }

 private:
  bool isOver = false;
};

class ClipManager : public Component {
 public:
  static inline Ref<ClipManager> Interface;
  enum Effect { Click, MonsterStrike, Shot, Boom, Warning, BossStrike };
  std::vector<Asset<Clip>> clips;       // the sound of each word
  std::vector<Asset<Clip>> other_clip;  // the sound effects, in the order of Effect

  Asset<Clip> GetClip(int index) const { return index < std::ssize(clips) ? clips[index] : nullptr; }
  Asset<Clip> GetClick() const { return other_clip.at(Click); }
  Asset<Clip> GetRandomErr() const { return other_clip.at(MonsterStrike); }
  Asset<Clip> GetShot() const { return other_clip.at(Shot); }
  Asset<Clip> GetBoom() const { return other_clip.at(Boom); }
  void Awake() override { Interface = this; }

  // These members serve levels that use their words in order.
  int current = 0;
  Asset<Clip> GetCurrent() const { return GetClip(current); }
  void Miss() { ++current; }
  Asset<Clip> MoveNext() { return GetClip(current++); }
};

class TextureManager : public ScenePart<TextureManager> {
 public:
  std::vector<Asset<Picture>> sprites;  // the picture of each word

  // These members serve levels that repeat missed words, beginning with the first one.
  std::vector<Asset<Picture>> hint;
  int curent = 0;
  bool isLast() const { return curent == std::ssize(hint); }
  void Recovery(int index);
  bool IsEmpty() const { return _index.empty(); }
  int RecoveryLength() const { return int(_index.size()); }
  int PeekRecoveryItem() const { return _index.at(0); }
  int PushRecoveryItem();  // removes the first missed word and returns it

 private:
  std::vector<int> _index;
};

}  // namespace sprout::ZazariZuvi
