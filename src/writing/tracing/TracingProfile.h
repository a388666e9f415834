#pragma once
// Letter tracing has one design for pinyin and English. TracingProfile holds the differences; TracingLinks
// holds what a tracing scene needs from its sub-app.
#include <functional>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/sound/Clip.h"

namespace sprout {

// Set by the sub-apps. If a function is empty, its scenes stay open at their end.
struct TracingLinks {
  std::function<void()> ChangeScene;  // opens the scene after this one; used by pinyin
  // Whether the running lesson's package has the new design; used by pinyin.
  std::function<bool()> IsNewWriteVersion;
  // Opens a scene; used by English.
  std::function<void(const std::string& sceneName, bool immediately)> LoadScene;

  static TracingLinks& Get();
};

// A sound of the game: either a built-in clip or a slot in the scene's WriteGame.AudioList.
struct TracingSound {
  const char* path = nullptr;
  int slot = -1;

  Asset<Clip> Get() const;
  void Play() const;
};

struct TracingProfile {
  TracingSound strokeDone, finale, pickup, landing;
  const char* entryClip = nullptr;  // a sound that plays first in scenes with an EnterClipManager
  bool hasVersions = false;         // the lesson's package decides whether scenes use the new design
  // the scene's WriteGame.GoalMark names the next scene; otherwise the sub-app chooses it
  bool hasGoal = false;
  bool markerHasCamera = false;  // the marker is hidden by turning off its camera, not by scaling it to zero
  bool pickupsStartHidden = false;  // hides the pickups at the start, even if the scene shows them

  bool IsNewWriteVersion() const;

  static const TracingProfile Pinyin, English;
  // the profile of the scene's controller; Pinyin without a controller
  static const TracingProfile& Present();
};

// The scale at which older scenes are shown in the new version.
constexpr Vec3 NewWriteVersionScale{0.6666667f, 0.6666667f, 0.6666667f};
constexpr Vec3 FullScale{1, 1, 1};
constexpr Vec3 TracingSoundPoint{0, 0, -10};

inline float ScaleDistance(Vec3 a, Vec3 b) { return std::hypot(a.x - b.x, a.y - b.y, a.z - b.z); }

}  // namespace sprout
