#pragma once
// Three ways to download files for books, which differ in what happens after a failure. The format of a sound
// is recognised by its contents. A file is either stored completely or not at all. `result` receives its
// path, or an empty text if it could not be stored.
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "engine/web/Web.h"
#include "resources/kit/EngineBackGroundDownloadAgent.h"

namespace sprout {

class Bundle;
template <class T>
using Downloaded = std::function<void(T)>;

// Pictures, sounds and bundles are requested once; a failure is not shown to the user. The download ends if
// `adaptor` is destroyed. DownLoadFile, however, repeats its request until the file is loaded, even if the
// screen was closed in the meantime.
namespace EngineDownloadUtil {

inline EngineBackGroundDownloadAgent& DownloadAgent() { return EngineBackGroundDownloadAgent::Shared(); }
inline void Run() { DownloadAgent(); }

void DownLoadTexture(Component* adaptor, std::string url, Downloaded<Asset<Picture>> result);
void DownLoadAudioClip(Component* adaptor, std::string url, Downloaded<Asset<Clip>> result);
void DownLoadAssetBundle(Component* adaptor, std::string url, Downloaded<std::shared_ptr<Bundle>> result);
// Downloads a file and returns the id of the download. `webRequest` can change each request before it is
// sent.
int DownLoadFile(Component* adaptor, std::string url, std::string savePath, Downloaded<std::string> result,
                 std::function<void(WebRequest&)> webRequest = {});

struct Attempt {
  WebCall request;
  std::string url;
  int threadId = 0;
};
// Returns the latest request of a download; empty once the file is loaded.
std::optional<Attempt> GetRequest(int id);

}  // namespace EngineDownloadUtil

// Tries to download each URL three times. After the third failure, an alert about the network is shown.
namespace EngineDownloadClass {

using EngineDownloadUtil::DownloadAgent;
int GetDownloadStatus(const std::string& uri);  // returns how often this URL has failed so far
void DownLoadTexture(std::string url, Downloaded<Asset<Picture>> result);
void DownLoadAudioClip(std::string url, Downloaded<Asset<Clip>> result);
void DownLoadAssetBundle(std::string url, Downloaded<std::shared_ptr<Bundle>> result);
template <class T>
void Download(std::string url, Downloaded<Asset<T>> result) {
  if constexpr (std::is_same_v<T, Picture>) DownLoadTexture(url, result);
  if constexpr (std::is_same_v<T, Clip>) DownLoadAudioClip(url, result);
}
// Stops all downloads of EngineDownloadClass and shows an alert about the network. The button of the alert
// reloads the scene.
void ShowNetworkError(Action action = {});

}  // namespace EngineDownloadClass

struct EngineDownloadOperationParam {
  std::string url;
  WebCall request;
  float Progress() const { return request.IsRunning() ? request.Progress() : 1; }
};

// Tries to download a file once. The caller can read the progress from the result.
namespace EngineDownloadOperation {

using EngineDownloadUtil::DownloadAgent, EngineDownloadUtil::Run;
EngineDownloadOperationParam GetFile(std::string url, std::string savePath, Downloaded<std::string> result);

}  // namespace EngineDownloadOperation
}  // namespace sprout
