#pragma once
// Changes scenes. Load requests are served in order, one at the end of each frame. The old scene is destroyed
// completely before the new one wakes up.
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/World.h"

namespace sprout {

// A scene that is being loaded. Dropping this handle doesn't stop the loading.
class SceneLoad {
 public:
  bool IsRead() const;  // the scene's file is read, and the scene can be shown
  bool IsDone() const;  // the scene is shown, or its loading was given up
  bool Failed() const;
  float Progress() const;  // 0 to 0.9 while the file is read, 1 when the scene is shown
  void Release();          // shows a scene that was loaded with `hold`

  struct Body;
  std::shared_ptr<Body> body;
};

namespace Scenes {

struct Options {
  bool beside = false;  // adds the scene to those that are loaded
  // Reads the scene, but waits for Release before showing it. Other requests overtake it. A later load that
  // replaces the scene cancels it; then it counts as done and failed.
  bool hold = false;
};
SceneLoad Load(std::string_view name, Options options);
inline SceneLoad Load(std::string_view name) { return Load(name, Options{}); }
void Unload(std::string_view name);  // takes place at the end of the frame, in order with all other requests
bool Exists(std::string_view name);  // true for scenes of mounted bundles and built-in ones
const std::string& ActiveName();
bool SetActive(std::string_view name);
bool IsLoaded(std::string_view name);
std::vector<Object*> Roots(std::string_view name = {});  // an empty name means the active scene
bool IsBusy();                                           // true while requests are waiting

extern Event<std::string, bool> Loaded;  // the scene's name, and whether it was added to others
extern Event<std::string> ActiveChanged;

}  // namespace Scenes
}  // namespace sprout
