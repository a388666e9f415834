#pragma once
// Loads and frees what the pinyin lessons bring along.
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"

namespace sprout {

namespace ResourcesHelper {
void DropLesson();  // its scripts and bundles, at once
// Frees skeletons, scripts and bundles after that time, then acts.
// A failure is logged under the name of `step` and stops nothing.
void RemoveResources(Action action, float waitTime, std::string step = "RemoveResources");
}  // namespace ResourcesHelper

// Brings up a scene of the syllable training. Set the fields, then Load.
class ResourceBundleLoader : public std::enable_shared_from_this<ResourceBundleLoader> {
 public:
  virtual ~ResourceBundleLoader() = default;
  void Load();

  bool clearMainResources = false;
  std::string AssemblyPath, AssetPath, ScenePath;  // an empty one is left out
  std::string SceneName;
  Action ActionBack, ActionReset;  // of the back button
  bool NoAlertMsg = false;
  std::function<void(Object*)> ActionBackCustom;
  Action ActionBackLoadError;  // once the message about a failure was read

 protected:
  virtual void LoadSceneComplete();

 private:
  void BeginQueue();
  void Quit(const std::string& message);
};

}  // namespace sprout
