#pragma once
// Loads and runs the scripts of a downloaded lesson. They are Lua code in the lesson's file
// "dll/ZefProject.dll". Loading them only defines their classes. ZefScriptBehaviour then creates the scripts
// of the scene's objects from these classes. At the end of loading, a message is sent on the message bus:
// MsgConst::LoadAssemblyComplete with the path of the file, or LoadAssemblyFail with the path and the reason.
#include <memory>
#include <string>

#include "engine/core/Task.h"

namespace sprout {

class ScriptDomain;

class AppDomainBll : public std::enable_shared_from_this<AppDomainBll> {
 public:
  static constexpr auto Unusable = "这节课的文件坏了，请返回重试";

  static AppDomainBll& getInstance();
  // Unloads the scripts of the last lesson; objects whose scripts are running keep them.
  static void DestoryInstance();

  // Loads the scripts of a lesson. They get an environment of their own, separate from that of the last
  // lesson. Run this task on an object that exists until the scripts are loaded:
  //   GameManager::Instance().StartTask(AppDomainBll::getInstance().LoadAssembly(path));
  Task LoadAssembly(std::string path);
  std::shared_ptr<ScriptDomain> GetAppdomain() const { return appdomain; }

  // True once the scripts are loaded; set it to false to load them again for the next level.
  bool IsReady = false;
  bool HasLoaded(std::string_view path) const { return IsReady && path == loadedPath; }

 private:
  static Task Load(std::shared_ptr<AppDomainBll> self, std::string path);
  void InitializeInterpreter();
  std::shared_ptr<ScriptDomain> appdomain;
  std::string loadedPath;
};

}  // namespace sprout
