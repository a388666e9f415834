#pragma once
// The Lua sandbox for the scripts of one package, which come with a lesson. Components that run its classes
// keep it alive; when the last one is gone, it is closed, and functions that it has handed out do nothing any
// more. Scripts have no access to files, the system or other code, and are stopped when they use too much
// time or memory.
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"
#include "engine/core/Value.h"

struct lua_State;

namespace sprout {

class Scene;
class Type;

struct ScriptLimits {
  // The greatest number of interpreter steps for one call from C++. A script that exceeds it is stopped for
  // good.
  int64_t steps = 50'000'000;
  double seconds = 10;  // the greatest computing time in seconds for all calls in one frame
  size_t memory = 64 << 20;
};

class ScriptDomain : public std::enable_shared_from_this<ScriptDomain> {
 public:
  static std::shared_ptr<ScriptDomain> Create(ScriptLimits limits = {});
  ~ScriptDomain();

  // Runs Lua source code, which usually defines classes, and returns its result. `name` appears in error
  // messages.
  Result<Value> Run(std::string_view text, const std::string& name);
  bool HasClass(std::string_view name);

  // The name of the component type that AddScript uses to run a script.
  std::string behaviour = "ScriptBehaviour";

  std::string folder;  // the folder of the package; its scripts may write only there

  // Gives the scripts access to a scene. They can only use objects of such scenes. A scene is added when the
  // application puts the first script on one of its objects; objects that survive scene changes are never
  // accessible. When no accessible scene is left, the scripts do nothing, even if a surviving object still
  // has them.
  void Own(const Scene& scene);
  bool Owns(const Scene* scene) const;

  // For tools: services that the package's scripts may use in addition to those allowed for all packages.
  std::vector<const Type*> services;

  // Runs `body` with the Lua interpreter. If an error occurs, `body` ends, and the error is returned. Only
  // for use inside engine/script.
  Result<void> Enter(const std::function<void(lua_State*)>& body);
  void Log(const Error& error) const;
  void Forget(int reference);
  // Adds to the script's interpreter steps, for work that Lua doesn't count itself, such as searching long
  // texts.
  void Spend(lua_State* lua, int64_t steps);
  static ScriptDomain& Of(lua_State* lua);

 private:
  friend struct ScriptCall;
  explicit ScriptDomain(ScriptLimits limits);
  static void* Allocate(void* domain, void* block, size_t old, size_t size);
  bool HasLostItsScenes() const;

  ScriptLimits limits;
  std::vector<int> scenes;   // the serial numbers of the scenes that the scripts can access
  lua_State* lua = nullptr;  // the running coroutine, or the main Lua thread if none is running
  lua_State* main = nullptr;
  size_t used = 0;
  // `depth` is the number of nested calls, and `refused` tells how often the script got no more memory.
  int depth = 0, refused = 0;
  // When `stepsLeft` has fallen to `nextTimeCheck`, the computing time is checked.
  int64_t stepsLeft = 0, nextTimeCheck = 0;
  int64_t frame = -1;  // the number of the frame to which `secondsInFrame` belongs
  // `secondsInFrame` is the computing time that the script has used in the frame. At `deadline` it is
  // stopped.
  double secondsInFrame = 0, deadline = 0;
  bool stopped = false;
};

}  // namespace sprout
