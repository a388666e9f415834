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
  // Interpreter steps for one call from C++; beyond that the domain is stopped for good.
  int64_t steps = 50'000'000;
  double seconds = 10;  // seconds of computing for all calls in one frame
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

  std::string behaviour = "ScriptBehaviour";  // the type of the component that AddScript adds to objects

  std::string folder;  // the package's folder, the only one that its scripts may write to

  // Gives the scripts access to a scene. They can only use objects of such scenes. A scene is added when the
  // application puts the first script on one of its objects; objects that survive scene changes are never
  // accessible. When none of these scenes is left, the scripts do nothing, even if a surviving object still
  // has them.
  void Own(const Scene& scene);
  bool Owns(const Scene* scene) const;

  // For tools: services that its scripts may use in addition to those allowed for packages.
  std::vector<const Type*> services;

  // Only for use inside engine/script: runs `body` with the interpreter. Any error ends it and is returned.
  Result<void> Enter(const std::function<void(lua_State*)>& body);
  void Log(const Error& error) const;
  void Forget(int reference);
  // Counts work that the interpreter doesn't count itself, such as searching long texts.
  void Spend(lua_State* lua, int64_t steps);
  static ScriptDomain& Of(lua_State* lua);

 private:
  friend struct ScriptCall;
  explicit ScriptDomain(ScriptLimits limits);
  static void* Allocate(void* domain, void* block, size_t old, size_t size);
  bool HasLostItsScenes() const;

  ScriptLimits limits;
  std::vector<int> scenes;   // the accessible scenes, by serial number
  lua_State* lua = nullptr;  // the running coroutine, else the main one
  lua_State* main = nullptr;
  size_t used = 0;
  int depth = 0, refused = 0;  // the number of nested calls, and how often memory was refused
  // Remaining steps, the remaining steps at which the time is checked next, and the frame that is counted.
  int64_t left = 0, nextLook = 0, frame = -1;
  double spent = 0, end = 0;  // seconds used in this frame, and the time at which the limit is reached
  bool stopped = false;
};

}  // namespace sprout
