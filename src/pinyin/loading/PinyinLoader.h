#pragma once
// Loads and frees the resources of pinyin lessons.
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"

namespace sprout {

namespace ResourcesHelper {
void DropLesson();  // frees the lesson's scripts and bundles at once
// Frees skeletons, scripts and bundles after `waitTime` seconds, then calls `action` even if something
// failed. `step` names the caller in the log.
void RemoveResources(Action action, float waitTime, std::string step = "RemoveResources");
}  // namespace ResourcesHelper

// Loads and opens a scene of the syllable training. Set the fields, then call Load.
class ResourceBundleLoader : public std::enable_shared_from_this<ResourceBundleLoader> {
 public:
  virtual ~ResourceBundleLoader() = default;
  void Load();

  bool clearMainResources = false;
  std::string AssemblyPath, AssetPath, ScenePath;  // the paths of the level's files; empty ones are skipped
  std::string SceneName;
  Action ActionBack, ActionReset;  // what the back button does in that scene
  bool NoAlertMsg = false;
  std::function<void(Object*)> ActionBackCustom;
  Action ActionBackLoadError;  // called when the message about a loading error was dismissed

 protected:
  virtual void LoadSceneComplete();

 private:
  void BeginQueue();
  void Quit(const std::string& message);
};

}  // namespace sprout
