#pragma once
// The Lua sandbox of one package's scripts: Lua text that came with a lesson. Whoever runs its classes holds
// it; when the last one lets go, it is closed, and functions that were handed out do nothing from then on.
// Scripts get no files, no system and no code but their own, and are stopped when they use too much.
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
  int64_t steps = 50'000'000;  // of one call from outside; beyond them the domain is stopped for good
  double seconds = 10;         // of computing, in all calls of one frame together
  size_t memory = 64 << 20;
};

class ScriptDomain : public std::enable_shared_from_this<ScriptDomain> {
 public:
  static std::shared_ptr<ScriptDomain> Create(ScriptLimits limits = {});
  ~ScriptDomain();

  // Runs a text, which usually defines classes, and gives what it returns. `name` stands in messages.
  Result<Value> Run(std::string_view text, const std::string& name);
  bool HasClass(std::string_view name);

  std::string behaviour = "ScriptBehaviour";  // the component that carries an instance on an object

  std::string folder;  // of its package: the only one into which it may write

  // Its scripts touch nothing beyond their own scenes. A scene is theirs from the first script on that the
  // application puts on an object there; what survives scenes never is.
  // When none of them is left its scripts do nothing, even if something that survives still has them.
  void Own(const Scene& scene);
  bool Owns(const Scene* scene) const;

  std::vector<const Type*> services;  // that it may name besides those of packages; for tools

  // For this folder: runs `body` with the interpreter. Whatever goes wrong in it ends it and is the error.
  Result<void> Enter(const std::function<void(lua_State*)>& body);
  void Log(const Error& error) const;
  void Forget(int reference);
  void Spend(lua_State* lua, int64_t steps);  // for work that the interpreter does not count itself
  static ScriptDomain& Of(lua_State* lua);

 private:
  friend struct ScriptCall;
  explicit ScriptDomain(ScriptLimits limits);
  static void* Allocate(void* domain, void* block, size_t old, size_t size);
  bool HasLostItsScenes() const;

  ScriptLimits limits;
  std::vector<int> scenes;   // by their serial numbers
  lua_State* lua = nullptr;  // the coroutine that runs, else the main one
  lua_State* main = nullptr;
  size_t used = 0;
  int depth = 0, refused = 0;                  // calls within calls, and how often they got no memory
  int64_t left = 0, nextLook = 0, frame = -1;  // steps, and how many are left at the next look at the time
  double spent = 0, end = 0;  // seconds of computing in that frame, and when there have been enough
  bool stopped = false;
};

}  // namespace sprout
