#pragma once
// What all parts of the word-shooting game share: the counter of defeated monsters, the sounds and the
// pictures of the words. docs/english-extras.md describes the game.
#include "engine/core/Object.h"
#include "engine/core/ScenePart.h"
#include "engine/draw/Picture.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout::ZazariZuvi {

inline constexpr int MonsterCount = 10, BossHits = 10;

// Returns how much time has passed since the last frame, in units of 1/60 second. The speeds in the game are
// given per such unit.
inline float FramesPassed() { return Time::Delta() * 60; }
// Plays an animation. A task can wait for its end with `co_await`.
inline Seconds Played(Armature* figure, const std::string& name) {
  return Seconds{figure->Play(name).duration};
}
void Shift(Object* object, float x);

class GlobeManager : public ScenePart<GlobeManager> {
 public:
  // The number of defeated monsters and of hits on the boss, as a negative number.
  static inline int enemies_count = 0;
  Ref<AudioSource> player;

  // Returns by how much half of the screen's width exceeds that of a 4:3 tablet, in world units.
  static float offset();
  void PlayAudio(Asset<Clip> clip) const { player->Play(std::move(clip)); }
  Task PlayOverMusic(std::string path) const;  // plays a sound, and lowers the music until it has ended
  void GameOver();
  // Returns the angle in degrees between the direction (x, y) and the x axis. If it is above 90 degrees, 180
  // is subtracted.
  static float CalculateAngle(float x, float y);

  void Start() override { enemies_count = 0; }

 private:
  bool isOver = false;
};

class ClipManager : public Component {
 public:
  static inline Ref<ClipManager> Interface;
  enum Effect { Click, MonsterStrike, Shot, Boom, Warning, BossStrike };
  std::vector<Asset<Clip>> clips;       // for each word of the level, its sound
  std::vector<Asset<Clip>> other_clip;  // the sound effects, in the order of the enumeration Effect

  Asset<Clip> GetClip(int index) const { return index < std::ssize(clips) ? clips[index] : nullptr; }
  Asset<Clip> GetClick() const { return other_clip.at(Click); }
  Asset<Clip> GetRandomErr() const { return other_clip.at(MonsterStrike); }
  Asset<Clip> GetShot() const { return other_clip.at(Shot); }
  Asset<Clip> GetBoom() const { return other_clip.at(Boom); }
  void Awake() override { Interface = this; }

  // Members for levels that ask for their words in a fixed order.
  int current = 0;
  Asset<Clip> GetCurrent() const { return GetClip(current); }
  void Miss() { ++current; }
  Asset<Clip> MoveNext() { return GetClip(current++); }
};

class TextureManager : public ScenePart<TextureManager> {
 public:
  std::vector<Asset<Picture>> sprites;  // for each word of the level, its picture

  // Members for levels that repeat the words which the child has missed, in the order in which they were
  // missed.
  std::vector<Asset<Picture>> hint;
  int curent = 0;
  bool isLast() const { return curent == std::ssize(hint); }
  void Recovery(int index);
  bool IsEmpty() const { return _index.empty(); }
  int RecoveryLength() const { return int(_index.size()); }
  int PeekRecoveryItem() const { return _index.at(0); }
  int PushRecoveryItem();  // removes the word that was missed first from the list, and returns it

 private:
  std::vector<int> _index;
};

}  // namespace sprout::ZazariZuvi
