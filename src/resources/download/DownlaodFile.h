#pragma once
// Downloads files, with one transfer for each URL. Interrupted transfers are resumed. Downloads continue
// during scene changes.
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "resources/download/DownloadHandler.h"

namespace sprout {

inline constexpr const char* SlowNetwork = "网络有点慢...";  // message while a stalled transfer is restarted

class DownlaodFile : public Component {
 public:
  // The shortest time without data, in seconds, that counts as a stall.
  static constexpr double LeastPatience = 3;
  static DownlaodFile& _Instance();

  // Starts a download and returns its handler, on which the caller sets callbacks and the package's name.
  // Null if the URL is being downloaded already; an error if the file can't be written. Stalled transfers are
  // detected whatever checkSpeed is.
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, bool checkSpeed = true);
  const DownloadHandler* Find(std::string_view url) const;  // null if the URL is not being downloaded
  void StopDownload(const std::string& url);  // keeps the loaded part, so that the next start resumes there
  void StopDownload();                        // stops all downloads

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
  // Seconds without data after which a transfer counts as stalled. It is twice the time that the last
  // transfer took to start, and doubles after each stall.
  double patience = LeastPatience;
  std::vector<std::unique_ptr<DownloadHandler>> running;
};

}  // namespace sprout
