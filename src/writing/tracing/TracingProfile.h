#pragma once
// The pinyin and English sub-apps share the same scenes for letter tracing. TracingProfile holds the
// differences between them; TracingLinks holds what a scene needs from its sub-app.
#include <functional>
#include <string>

#include "engine/core/Geometry.h"
#include "engine/sound/Clip.h"

namespace sprout {

// Functions that the pinyin and English sub-apps offer to tracing scenes. If one is empty, the scene that
// needs it stays open at its end.
struct TracingLinks {
  std::function<void()> ChangeScene;  // opens the next scene; set by the pinyin sub-app
  // Whether the current lesson's package has the newer kind of tracing scenes, in which everything is
  // smaller; set by the pinyin sub-app.
  std::function<bool()> IsNewWriteVersion;
  // Opens the scene `sceneName`; set by the English sub-app.
  std::function<void(const std::string& sceneName, bool immediately)> LoadScene;

  static TracingLinks& Get();
};

// A sound of letter tracing: either the built-in clip `path`, or the clip with the index `slot` in the
// scene's WriteGame.AudioList.
struct TracingSound {
  const char* path = nullptr;
  int slot = -1;

  Asset<Clip> Get() const;
  void Play() const;
};

struct TracingProfile {
  TracingSound strokeDone, finale, pickup, landing;
  // A sound that plays first in scenes with an EnterClipManager; null for none.
  const char* entryClip = nullptr;
  // Whether scenes can be of the newer kind, in which everything is smaller. The lesson's package then
  // decides. If false, all scenes are of the older kind.
  bool hasVersions = false;
  // Whether the scene's WriteGame.GoalMark names the next scene. Otherwise the sub-app chooses it.
  bool hasGoal = false;
  // How the animal that the child drags along a stroke is hidden: by turning off its own camera (true) or by
  // scaling it to zero (false).
  bool markerHasCamera = false;
  // Whether all pickups are hidden at first, even those that the scene file shows.
  bool pickupsStartHidden = false;

  bool IsNewWriteVersion() const;

  static const TracingProfile Pinyin, English;
  // The profile of the current scene; `Pinyin` if the scene has no GameController.
  static const TracingProfile& Present();
};

// The scale at which scenes of the old design are shown in the new one.
constexpr Vec3 NewWriteVersionScale{0.6666667f, 0.6666667f, 0.6666667f};
constexpr Vec3 FullScale{1, 1, 1};
constexpr Vec3 TracingSoundPoint{0, 0, -10};

inline float ScaleDistance(Vec3 a, Vec3 b) { return std::hypot(a.x - b.x, a.y - b.y, a.z - b.z); }

}  // namespace sprout
