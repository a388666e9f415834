#pragma once
// Runs the scripts of one downloaded lesson: Lua text in its file "dll/ZefProject.dll". Loading calls nothing
// in them but the text itself, which defines classes; ZefScriptBehaviour puts those on the scene's objects.
// The end is told on the bus: MsgConst::LoadAssemblyComplete with the path, or LoadAssemblyFail with the path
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
  static void DestoryInstance();  // what runs already keeps its scripts

  // Each load begins a new domain. To be run on an object that lasts as long as the load may:
  //   GameManager::Instance().StartTask(AppDomainBll::getInstance().LoadAssembly(path));
  Task LoadAssembly(std::string path);
  std::shared_ptr<ScriptDomain> GetAppdomain() const { return appdomain; }

  bool IsReady = false;  // may be taken back, so that the next level loads anew
  bool HasLoaded(std::string_view path) const { return IsReady && path == loadedPath; }

 private:
  static Task Load(std::shared_ptr<AppDomainBll> self, std::string path);
  void InitializeInterpreter();
  std::shared_ptr<ScriptDomain> appdomain;
  std::string loadedPath;
};

}  // namespace sprout
