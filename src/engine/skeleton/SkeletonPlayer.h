#pragma once
// Plays the animations of an armature and of the armatures inside its slots. It only computes poses, and
// needs neither objects nor pictures.
#include "engine/skeleton/SkeletonPose.h"

namespace sprout {

// An event during playback. `name` is the name of the animation, or of an event within it.
struct SkeletonMoment {
  enum class Kind { Start, Event, LoopComplete, Complete } kind;
  const std::string* name;  // the name is valid as long as the skeleton's data exist
};

class SkeletonPlayer {
 public:
  // The skeleton's data must exist as long as the player.
  SkeletonPlayer(const SkeletonData& data, const ArmatureData& armature);

  // Plays an animation. `times` is the number of passes: −1 as set in the skeleton's file, 0 without end.
  // `progress` is the starting point, from 0 to 1.
  void Play(const AnimationData& animation, int times = -1, float progress = 0);
  void Stop() { playing = false; }  // stops the animation; the armature keeps its current pose
  // Advances the animation by some seconds and adds the events of that time to `moments`. Returns true if the
  // pose has changed.
  bool Advance(float seconds, std::vector<SkeletonMoment>& moments);

  const SkeletonData& data;
  const ArmatureData& armature;
  const SkeletonPose& Pose() const { return pose; }
  // The animation that was played last, even if it has ended.
  const AnimationData* Animation() const { return animation; }
  bool IsPlaying() const { return playing; }
  float Progress() const;  // the progress of the current pass, from 0 to 1
  int Times() const { return times; }
  // The armature inside a slot; null if the slot shows none.
  const SkeletonPlayer* Inner(int slot) const;

 private:
  struct Part {
    int slot, display;
    std::unique_ptr<SkeletonPlayer> player;
    bool shown = false;
  };
  bool Show();
  void EmitCues(double from, double to, bool fresh, std::vector<SkeletonMoment>& moments);
  void Fire(const AnimationData::Cue& cue, std::vector<SkeletonMoment>& moments);
  void PlayDefault();

  SkeletonPose pose;
  std::vector<Part> parts;
  const AnimationData* animation = nullptr;
  const AnimationData* next = nullptr;  // the animation that an event of the current one has started
  int times = 1;
  double frame = 0;  // the number of frames since the start of the first pass
  bool playing = false, fresh = false;
};

}  // namespace sprout
