#pragma once
// Fetches files: one transfer for each address, with resume. It goes on while scenes change.
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "resources/download/DownloadHandler.h"

namespace sprout {

inline constexpr const char* SlowNetwork = "网络有点慢...";  // while a stalled transfer begins anew

class DownlaodFile : public Component {
 public:
  static constexpr double LeastPatience = 3;  // seconds
  static DownlaodFile& _Instance();

  // Register callbacks and set whom it is for on what comes back. None when the address is being fetched
  // already; an error when the file cannot be written. Every transfer is watched, whatever checkSpeed says.
  Result<DownloadHandler*> StartDownload(std::string url, std::string savePath, bool checkSpeed = true);
  const DownloadHandler* Find(std::string_view url) const;  // none when nobody is fetching it
  void StopDownload(const std::string& url);  // what has come stays, so that a new start goes on from there
  void StopDownload();                        // all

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
  // How long a server may be silent before its transfer counts as stalled: twice the time that the last one
  // took to begin, and after each stall twice as long as before.
  double patience = LeastPatience;
  std::vector<std::unique_ptr<DownloadHandler>> running;
};

}  // namespace sprout
