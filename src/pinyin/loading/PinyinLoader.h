#pragma once
// Loads and frees the resources of pinyin lessons.
#include <functional>
#include <memory>
#include <string>

#include "engine/core/Object.h"
#include "pinyin/downloads/PinyinPackages.h"

namespace sprout {

namespace ResourcesHelper {
void DropLesson();  // frees the scripts and bundles of the last lesson at once
// Frees skeletons, scripts and bundles of the last lesson after `waitTime` seconds. Then calls `action`, even
// if something couldn't be freed. `step` names the caller in the log.
void RemoveResources(Action action, float waitTime, std::string step = "RemoveResources");
}  // namespace ResourcesHelper

// Loads and opens a scene of the syllable training. The caller sets the fields of this class, then calls
// Load.
class ResourceBundleLoader : public std::enable_shared_from_this<ResourceBundleLoader> {
 public:
  virtual ~ResourceBundleLoader() = default;
  void Load();

  bool clearMainResources = false;
  // The paths of the training level's script, resources and scene; empty paths are skipped.
  std::string AssemblyPath, AssetPath, ScenePath;
  std::string SceneName;
  Action ActionBack, ActionReset;  // what the back button does in the training scene
  bool NoAlertMsg = false;
  std::function<void(Object*)> ActionBackCustom;
  Action ActionBackLoadError;  // called when the child has dismissed the message about a loading error

 protected:
  virtual void LoadSceneComplete();

 private:
  void BeginQueue();
  void Quit(const std::string& message);
};

}  // namespace sprout
