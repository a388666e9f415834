#pragma once
// Three downloaders for books, which handle failures differently. The format of sounds is recognised by their
// contents. Files are written by a worker, completely or not at all; `result` receives the path, or an empty
// text if writing fails.
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "engine/web/Web.h"
#include "resources/kit/EngineBackGroundDownloadAgent.h"

namespace sprout {

class Bundle;
template <class T>
using Downloaded = std::function<void(T)>;

// Pictures, sounds and bundles: one attempt without an error message, as a task of `adaptor`. Files: repeated
// until they succeed, even if the screen is closed.
namespace EngineDownloadUtil {

inline EngineBackGroundDownloadAgent& DownloadAgent() { return EngineBackGroundDownloadAgent::Shared(); }
inline void Run() { DownloadAgent(); }

void DownLoadTexture(Component* adaptor, std::string url, Downloaded<Asset<Picture>> result);
void DownLoadAudioClip(Component* adaptor, std::string url, Downloaded<Asset<Clip>> result);
void DownLoadAssetBundle(Component* adaptor, std::string url, Downloaded<std::shared_ptr<Bundle>> result);
// Returns the download's id. `webRequest` can change each request before it is sent.
int DownLoadFile(Component* adaptor, std::string url, std::string savePath, Downloaded<std::string> result,
                 std::function<void(WebRequest&)> webRequest = {});

struct Attempt {
  WebCall request;
  std::string url;
  int threadId = 0;
};
std::optional<Attempt> GetRequest(int id);  // the latest attempt; empty once the file is loaded

}  // namespace EngineDownloadUtil

// Three attempts for each URL, then the alert about the network.
namespace EngineDownloadClass {

using EngineDownloadUtil::DownloadAgent;
int GetDownloadStatus(const std::string& uri);  // the number of failed attempts
void DownLoadTexture(std::string url, Downloaded<Asset<Picture>> result);
void DownLoadAudioClip(std::string url, Downloaded<Asset<Clip>> result);
void DownLoadAssetBundle(std::string url, Downloaded<std::shared_ptr<Bundle>> result);
template <class T>
void Download(std::string url, Downloaded<Asset<T>> result) {
  if constexpr (std::is_same_v<T, Picture>) DownLoadTexture(url, result);
  if constexpr (std::is_same_v<T, Clip>) DownLoadAudioClip(url, result);
}
void ShowNetworkError(Action action = {});  // stops these downloads; the alert's button reloads the scene

}  // namespace EngineDownloadClass

struct EngineDownloadOperationParam {
  std::string url;
  WebCall request;
  float Progress() const { return request.IsRunning() ? request.Progress() : 1; }
};

// A single attempt for a file, with its progress.
namespace EngineDownloadOperation {

using EngineDownloadUtil::DownloadAgent, EngineDownloadUtil::Run;
EngineDownloadOperationParam GetFile(std::string url, std::string savePath, Downloaded<std::string> result);

}  // namespace EngineDownloadOperation
}  // namespace sprout
