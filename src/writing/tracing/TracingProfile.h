#pragma once
// Letter tracing is one design for pinyin and for English. This is where the two differ, and what a tracing
// scene needs of the sub-app around it.
#include <functional>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/sound/Clip.h"

namespace sprout {

// Filled by the sub-apps. While one is empty, its scenes stay at their end.
struct TracingLinks {
  std::function<void()> ChangeScene;        // pinyin: on from the present write scene
  std::function<bool()> IsNewWriteVersion;  // pinyin: the running lesson's package has the new design
  std::function<void(const std::string& sceneName, bool immediately)> LoadScene;  // English

  static TracingLinks& Get();
};

// A sound of the game: a built-in one, or else a slot of the scene's WriteGame.AudioList.
struct TracingSound {
  const char* path = nullptr;
  int slot = -1;

  Asset<Clip> Get() const;
  void Play() const;
};

struct TracingProfile {
  TracingSound strokeDone, finale, pickup, landing;
  const char* entryClip = nullptr;  // comes first in scenes that have an EnterClipManager
  bool hasVersions = false;         // follows the lesson's switch for the new writing version
  bool hasGoal = false;             // ends at its WriteGame.GoalMark instead of at the next write scene
  bool markerHasCamera = false;     // the marker is hidden with its camera, not by shrinking to nothing
  bool pickupsStartHidden = false;  // whatever the scene says

  bool IsNewWriteVersion() const;

  static const TracingProfile Pinyin, English;
  static const TracingProfile& Present();  // of the scene's controller; pinyin without one
};

// Older scenes are shown at this part of their size in the new writing version.
constexpr Vec3 NewWriteVersionScale{0.6666667f, 0.6666667f, 0.6666667f};
constexpr Vec3 FullScale{1, 1, 1};
constexpr Vec3 TracingSoundPoint{0, 0, -10};

inline float ScaleDistance(Vec3 a, Vec3 b) { return std::hypot(a.x - b.x, a.y - b.y, a.z - b.z); }

}  // namespace sprout
