#pragma once
// Downloads files. Each URL is downloaded by one transfer at a time. An interrupted transfer is resumed
// later. Downloads continue when the scene changes.
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "resources/download/DownloadHandler.h"

namespace sprout {

// The message for the user while a stalled download is restarted.
inline constexpr const char* SlowNetwork = "网络有点慢...";

class DownlaodFile : public Component {
 public:
  // The least number of seconds without data after which a download counts as stalled.
  static constexpr double LeastPatience = 3;
  static DownlaodFile& _Instance();

  // Starts a download and returns its DownloadHandler. The caller sets the callbacks and the package's name
  // on it. The result is null if this URL is already being downloaded, and an error if the file can't be
  // written. `checkSpeed` is ignored: stalled downloads are always detected.
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, bool checkSpeed = true);
  // Returns the running download of this URL; null if there is none.
  const DownloadHandler* Find(std::string_view url) const;
  // Stops a download; the part that is already loaded is kept, and the next download continues there.
  void StopDownload(const std::string& url);
  void StopDownload();  // stops all downloads

  void OnQuit() override { StopDownload(); }
  void OnDestroy() override { StopDownload(); }

 protected:
  Result<DownloadHandler*> Fetch(std::string url, std::string savePath, std::string_view stallEvent,
                                 bool isSilent);
  template <class T>
  static T& Make(Ref<T>& one, const char* name) {
    if (!one) {
      Object* host = Object::Create(name);
      World::Keep(host);
      one = host->Add<T>();
    }
    return *one;
  }

 private:
  void DropEnded();
  // The number of seconds without data after which a download counts as stalled. It is twice the time that
  // the server took to answer the last request. After each stall it is doubled.
  double patience = LeastPatience;
  std::vector<std::unique_ptr<DownloadHandler>> running;
};

}  // namespace sprout
