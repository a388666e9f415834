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
  bool IsRead() const;  // true once the scene's file was read, so that the scene can be shown
  bool IsDone() const;  // true once the scene is shown, or once its loading was given up
  bool Failed() const;
  float Progress() const;  // rises from 0 to 0.9 while the file is read, and is 1 once the scene is shown
  void Release();          // shows a scene that was loaded with the option `hold`

  struct Body;
  std::shared_ptr<Body> body;
};

namespace Scenes {

struct Options {
  bool beside = false;  // adds the scene to the loaded ones instead of replacing them
  // Reads the scene, but shows it only after a call of Release. Other requests don't wait for it. If another
  // scene replaces all loaded ones in the meantime, this load is cancelled and counts as done and failed.
  bool hold = false;
};
SceneLoad Load(std::string_view name, Options options);
inline SceneLoad Load(std::string_view name) { return Load(name, Options{}); }
void Unload(std::string_view name);  // unloads the scene at the end of a frame, after all earlier requests
bool Exists(std::string_view name);  // true if a mounted bundle or the built-in folder has the scene
const std::string& ActiveName();
bool SetActive(std::string_view name);
bool IsLoaded(std::string_view name);
// The root objects of the named scene, or of the active scene if the name is empty.
std::vector<Object*> Roots(std::string_view name = {});
bool IsBusy();  // true while scenes are waiting to be loaded or unloaded

// Raised when a scene was loaded. Passes the scene's name, and whether it was added to the loaded scenes
// (true) or has replaced them (false).
extern Event<std::string, bool> Loaded;
extern Event<std::string> ActiveChanged;

}  // namespace Scenes
}  // namespace sprout
