#pragma once
// Runs the scripts of a downloaded lesson: Lua code in its file "dll/ZefProject.dll". Loading only runs the
// top level of that code, which defines classes; ZefScriptBehaviour adds these to objects of the scene. The
// result is sent on the bus: MsgConst::LoadAssemblyComplete with the path, or LoadAssemblyFail with the path
// and the reason.
#include <memory>
#include <string>

#include "engine/core/Task.h"

namespace sprout {

class ScriptDomain;

class AppDomainBll : public std::enable_shared_from_this<AppDomainBll> {
 public:
  static constexpr auto Unusable = "这节课的文件坏了，请返回重试";

  static AppDomainBll& getInstance();
  static void DestoryInstance();  // scripts that are already running continue

  // Loads scripts into a new domain. Run this task on an object that exists until the end of loading:
  //   GameManager::Instance().StartTask(AppDomainBll::getInstance().LoadAssembly(path));
  Task LoadAssembly(std::string path);
  std::shared_ptr<ScriptDomain> GetAppdomain() const { return appdomain; }

  bool IsReady = false;  // can be reset to false, so that the next level loads its scripts again
  bool HasLoaded(std::string_view path) const { return IsReady && path == loadedPath; }

 private:
  static Task Load(std::shared_ptr<AppDomainBll> self, std::string path);
  void InitializeInterpreter();
  std::shared_ptr<ScriptDomain> appdomain;
  std::string loadedPath;
};

}  // namespace sprout
