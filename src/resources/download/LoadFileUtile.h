#pragma once
// Downloads sounds and pictures and stores them on the device. The caller chooses the name of the stored
// file. When the scene ends, callbacks that are still waiting are dropped.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout::ToolsCache {

class LoadFileUtile : public Component {
 public:
  static LoadFileUtile* GetCache();
  // Loads a sound or picture from its stored file or from `url`. If that fails, `callback` receives null and
  // nothing is stored.
  void DownLoad(std::string url, std::string identifyId, std::function<void(Asset<Clip>)> callback);
  void DownLoad(std::string url, std::string identifyId, std::function<void(Asset<Picture>)> callback);
  bool isDownLoad(const std::string& url, const std::string& identifyId) const;
  bool isDownLoadCheck(const std::string& suffix, const std::string& identifyId) const;

 private:
  template <class T>
  void Load(const std::string& url, const std::string& identifyId, std::function<void(Asset<T>)> callback);
};

}  // namespace sprout::ToolsCache
