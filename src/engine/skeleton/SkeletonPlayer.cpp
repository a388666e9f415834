/*
 * Plays the animations of one armature and, through nested players, those of the armatures that
 * its slots display. Play sets the starting frame; each Advance then moves the frame on, poses the
 * armature through Show and reports what happened in between as moments. Those moments hold
 * pointers to names in the skeleton data, so the data must outlive them. Moments of nested
 * armatures are dropped, but their pose changes count in the result.
 */
#include "engine/skeleton/SkeletonPlayer.h"

namespace sprout {

using Kind = SkeletonMoment::Kind;

SkeletonPlayer::SkeletonPlayer(const SkeletonData& data, const ArmatureData& armature)
    : data(data), armature(armature), pose(armature) {
  for (size_t slot = 0; slot < armature.slots.size(); slot++) {
    auto& displays = armature.slots[slot].displays;
    for (size_t i = 0; i < displays.size(); i++) {
      if (displays[i].kind != DisplayData::Kind::Armature) continue;
      // A display whose armature isn't found gets no player, so its slot has no inner armature to
      // show.
      if (auto* inner = data.Find(displays[i].source))
        parts.push_back(
            {static_cast<int>(slot), static_cast<int>(i), std::make_unique<SkeletonPlayer>(data, *inner)});
    }
  }
  Show();
}

void SkeletonPlayer::Play(const AnimationData& wanted, int count, float progress) {
  animation = &wanted;
  times = count < 0 ? wanted.playTimes : count;
  frame = std::clamp(progress, 0.f, 1.f) * wanted.duration;
  playing = fresh = true;
  next = nullptr;
  // Makes Show treat the visible inner armatures as newly shown, which restarts their default
  // animations.
  for (auto& part : parts) part.shown = false;
  Show();
}

void SkeletonPlayer::PlayDefault() {
  if (auto* first = armature.FindAnimation(armature.defaultAnimation)) Play(*first);
}

float SkeletonPlayer::Progress() const {
  if (!animation) return 0;
  double passes = frame / animation->duration;
  return static_cast<float>(times > 0 && passes >= times ? 1 : passes - std::floor(passes));
}

bool SkeletonPlayer::Advance(float seconds, std::vector<SkeletonMoment>& moments) {
  bool changed = false;
  if (playing) {
    double from = frame, end = times > 0 ? double(times) * animation->duration : INFINITY;
    frame = std::min(frame + std::max(seconds, 0.f) * armature.frameRate, end);
    playing = frame < end;
    // The pose comes before the cues because Fire only reaches inner armatures that are already
    // marked as shown.
    changed = Show();
    EmitCues(from, frame, std::exchange(fresh, false), moments);
    if (!playing) moments.push_back({Kind::Complete, &animation->name});
    // Play makes the animation fresh, so its Start is reported by the next Advance.
    if (next) {
      Play(*next);
      changed = true;
    }
  }
  // Collects the events of the armatures inside slots, only to ignore them.
  static std::vector<SkeletonMoment> inside;
  for (auto& part : parts) {
    if (part.shown) changed |= part.player->Advance(seconds, inside);
    inside.clear();
  }
  return changed;
}

bool SkeletonPlayer::Show() {
  bool changed;
  if (animation) {
    double passes = std::floor(frame / animation->duration);
    bool ended = times > 0 && passes >= times;
    // A finished animation stays on its last frame instead of wrapping: with a duration of 10
    // played twice, frame 20 gives 10, not 0.
    float within = ended ? animation->duration : static_cast<float>(frame - passes * animation->duration);
    changed = pose.Set(animation, within, times == 0 || passes + 1 < times);
  } else {
    changed = pose.Set(nullptr);
  }
  for (auto& part : parts) {
    bool shows = pose.slots()[part.slot].display == part.display;
    if (shows && !part.shown) part.player->PlayDefault();
    part.shown = shows;
  }
  return changed;
}

// Fires the animation's events between two times in order, even if it was played several times in between.
void SkeletonPlayer::EmitCues(double from, double to, bool begins, std::vector<SkeletonMoment>& moments) {
  if (begins) moments.push_back({Kind::Start, &animation->name});
  constexpr int MostPasses = 100;  // after a long pause, only the events of so many passes are fired
  double duration = animation->duration, pass = std::floor(from / duration);
  for (int i = 0; i < MostPasses; i++, pass++) {
    for (auto& cue : animation->cues) {
      double at = pass * duration + cue.time;
      // `from` is excluded and `to` included, so a cue on the border of two steps fires once; only
      // a beginning pass includes its first instant.
      if ((at > from || (at == from && begins)) && at <= to) Fire(cue, moments);
    }
    double end = (pass + 1) * duration;
    if (end > to) break;
    moments.push_back({Kind::LoopComplete, &animation->name});
    // If the animation is played again, its events at time 0 are fired, too.
    begins = times == 0 || pass + 1 < times;
    from = end;
    if (!begins) break;
  }
}

void SkeletonPlayer::Fire(const AnimationData::Cue& cue, std::vector<SkeletonMoment>& moments) {
  if (cue.kind == AnimationData::Cue::Kind::Event) {
    moments.push_back({Kind::Event, &cue.name});
  } else if (cue.slot < 0) {
    // Only noted here, since EmitCues is still looping over the current animation's cues. A later
    // cue in the same step replaces it.
    next = armature.FindAnimation(cue.name);
  } else {
    for (auto& part : parts)
      if (part.slot == cue.slot && part.shown)
        if (auto* wanted = part.player->armature.FindAnimation(cue.name)) part.player->Play(*wanted);
  }
}

const SkeletonPlayer* SkeletonPlayer::Inner(int slot) const {
  for (auto& part : parts)
    if (part.slot == slot && part.shown) return part.player.get();
  return nullptr;
}

}  // namespace sprout
