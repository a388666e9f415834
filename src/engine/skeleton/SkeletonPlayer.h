#pragma once
// Plays the animations of one armature and of those that its slots show. Knows nothing of objects, pictures
// or frames.
#include "engine/skeleton/SkeletonPose.h"

namespace sprout {

// An event of the playback; `name` is that of the animation or of its event.
struct SkeletonMoment {
  enum class Kind { Start, Event, LoopComplete, Complete } kind;
  const std::string* name;  // lives as long as the skeleton's data
};

class SkeletonPlayer {
 public:
  // The data must outlive it.
  SkeletonPlayer(const SkeletonData& data, const ArmatureData& armature);

  // Times: −1 as often as the data says, 0 without end. Begins at a part of its length.
  void Play(const AnimationData& animation, int times = -1, float progress = 0);
  void Stop() { playing = false; }  // and stays as it is
  // Moves on by so many seconds and adds what happened. Tells whether anything looks different now.
  bool Advance(float seconds, std::vector<SkeletonMoment>& moments);

  const SkeletonData& data;
  const ArmatureData& armature;
  const SkeletonPose& Pose() const { return pose; }
  const AnimationData* Animation() const { return animation; }  // the last one, also when it has ended
  bool IsPlaying() const { return playing; }
  float Progress() const;  // of the present pass, 0 to 1
  int Times() const { return times; }
  // The armature that the slot shows now, if it shows one.
  const SkeletonPlayer* Inner(int slot) const;

 private:
  struct Part {
    int slot, display;
    std::unique_ptr<SkeletonPlayer> player;
    bool shown = false;
  };
  bool Show();
  void Cross(double from, double to, bool fresh, std::vector<SkeletonMoment>& moments);
  void Follow(const AnimationData::Cue& cue, std::vector<SkeletonMoment>& moments);
  void PlayDefault();

  SkeletonPose pose;
  std::vector<Part> parts;
  const AnimationData* animation = nullptr;
  const AnimationData* next = nullptr;  // asked for by the animation itself
  int times = 1;
  double frame = 0;  // since the beginning of the first pass
  bool playing = false, fresh = false;
};

}  // namespace sprout
