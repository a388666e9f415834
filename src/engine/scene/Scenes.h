#pragma once
// Changing scenes. Loads are requests, served in the order of their calls, one at the end of a frame. The old
// scene is destroyed completely before the new one wakes.
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Event.h"
#include "engine/core/World.h"

namespace sprout {

// A scene that is being loaded; letting go of it changes nothing.
class SceneLoad {
 public:
  bool IsRead() const;  // its file is there and waits to be shown
  bool IsDone() const;  // shown, or given up
  bool Failed() const;
  float Progress() const;  // 0 to 0.9 while it is read, 1 when it is shown
  void Release();          // of a held one: show it now

  struct Body;
  std::shared_ptr<Body> body;
};

namespace Scenes {

struct Options {
  bool beside = false;  // the present scenes stay
  // Read it, but wait for Release. Other requests pass it; a later load that replaces the scene drops it, so
  // that it counts as done and failed.
  bool hold = false;
};
SceneLoad Load(std::string_view name, Options options);
inline SceneLoad Load(std::string_view name) { return Load(name, Options{}); }
void Unload(std::string_view name);  // at the end of the frame, in the order of all requests
bool Exists(std::string_view name);  // in a mounted bundle or built in
const std::string& ActiveName();
bool SetActive(std::string_view name);
bool IsLoaded(std::string_view name);
std::vector<Object*> Roots(std::string_view name = {});  // of the active scene without a name
bool IsBusy();                                           // requests are waiting

extern Event<std::string, bool> Loaded;  // name, whether it was loaded beside others
extern Event<std::string> ActiveChanged;

}  // namespace Scenes
}  // namespace sprout
