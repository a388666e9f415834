#pragma once
// Downloads sounds and pictures and stores them under a name that the caller chooses. It belongs to the
// current scene, so that callbacks are dropped when the scene ends.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout::ToolsCache {

class LoadFileUtile : public Component {
 public:
  static LoadFileUtile* GetCache();
  // The callback gets null if the file can't be loaded; then nothing is stored.
  void DownLoad(std::string url, std::string identifyId, std::function<void(Asset<Clip>)> callback);
  void DownLoad(std::string url, std::string identifyId, std::function<void(Asset<Picture>)> callback);
  bool isDownLoad(const std::string& url, const std::string& identifyId) const;
  bool isDownLoadCheck(const std::string& suffix, const std::string& identifyId) const;

 private:
  template <class T>
  void Load(const std::string& url, const std::string& identifyId, std::function<void(Asset<T>)> callback);
};

}  // namespace sprout::ToolsCache
