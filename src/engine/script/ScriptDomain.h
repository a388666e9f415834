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
  // The greatest computing time in seconds. Each new frame gives back what a smooth frame may take.
  double seconds = 10;
  // The greatest memory in bytes, including what the script hands over to the application.
  size_t memory = 64 << 20;
};

class ScriptDomain : public std::enable_shared_from_this<ScriptDomain> {
 public:
  // The greatest size of a script's text in bytes. A script can't be stopped while Lua searches, copies or
  // compares a text.
  static constexpr size_t LongestText = 1 << 20;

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
  // Takes the value on top of the stack and keeps it for C++ until Forget is called.
  int Keep(lua_State* lua);
  void Forget(int reference);
  // Counts what the application gets from the script towards the script's memory. `size` is in bytes. Nobody
  // knows how long the application keeps it, so each frame gives a little back. Throws if the script has no
  // memory left.
  void HandOver(size_t size);
  void HandOverText(size_t length);
  // The sandbox whose script is running; null if none is.
  static ScriptDomain* Running() { return running; }
  // Adds to the script's interpreter steps, for work that Lua doesn't count itself, such as searching long
  // texts.
  void Spend(lua_State* lua, int64_t steps);
  static ScriptDomain& Of(lua_State* lua);

 private:
  friend struct ScriptCall;
  explicit ScriptDomain(ScriptLimits limits);
  static void* Allocate(void* domain, void* block, size_t old, size_t size);
  bool HasLostItsScenes() const;
  void Occupy(size_t size);
  void StartFrame();

  static ScriptDomain* running;

  ScriptLimits limits;
  std::vector<int> scenes;   // the serial numbers of the scenes that the scripts can access
  lua_State* lua = nullptr;  // the running coroutine, or the main Lua thread if none is running
  lua_State* main = nullptr;
  size_t used = 0;  // the memory in bytes, including `handedOver`
  size_t handedOver = 0;
  // `depth` is the number of nested calls, and `refused` tells how often the script got no more memory.
  int depth = 0, refused = 0;
  // When `stepsLeft` has fallen to `nextTimeCheck`, the computing time is checked.
  int64_t stepsLeft = 0, nextTimeCheck = 0;
  int64_t frame = 0;  // the number of the latest frame in which the script has run
  // `secondsUsed` is the computing time that counts towards the limit. At `deadline` the script is stopped.
  double secondsUsed = 0, deadline = 0;
  bool stopped = false;
};

}  // namespace sprout
