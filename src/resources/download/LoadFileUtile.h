#pragma once
// Sounds and pictures that are fetched once and then kept under a name which the caller chooses. It belongs
// to the present scene, so that no answer comes to a screen that is gone.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout::ToolsCache {

class LoadFileUtile : public Component {
 public:
  static LoadFileUtile* GetCache();
  // Nothing when it cannot be had; then nothing is kept either.
  void DownLoad(std::string url, std::string identifyId, std::function<void(Asset<Clip>)> callback);
  void DownLoad(std::string url, std::string identifyId, std::function<void(Asset<Picture>)> callback);
  bool isDownLoad(const std::string& url, const std::string& identifyId) const;
  bool isDownLoadCheck(const std::string& suffix, const std::string& identifyId) const;

 private:
  template <class T>
  void Load(const std::string& url, const std::string& identifyId, std::function<void(Asset<T>)> callback);
};

}  // namespace sprout::ToolsCache
