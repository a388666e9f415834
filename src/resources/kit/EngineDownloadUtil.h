#pragma once
// The books' three downloaders, which differ in what a failure leads to. All share one agent. Sounds are told
// apart by their bytes, so nobody names their type. Files are written by a worker, whole or not at all;
// `result` gets the path, or an empty text when the file could not be written.
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "engine/web/Web.h"
#include "resources/kit/EngineBackGroundDownloadAgent.h"

namespace sprout {

class Bundle;
template <class T>
using Downloaded = std::function<void(T)>;

// Media get one silent try, on `adaptor`. Files are tried until they come; the retries outlive the screen.
namespace EngineDownloadUtil {

inline EngineBackGroundDownloadAgent& DownloadAgent() { return EngineBackGroundDownloadAgent::Shared(); }
inline void Run() { DownloadAgent(); }

void DownLoadTexture(Component* adaptor, std::string url, Downloaded<Asset<Picture>> result);
void DownLoadAudioClip(Component* adaptor, std::string url, Downloaded<Asset<Clip>> result);
void DownLoadAssetBundle(Component* adaptor, std::string url, Downloaded<std::shared_ptr<Bundle>> result);
// Gives the download's id. `webRequest` sees each try before it is sent.
int DownLoadFile(Component* adaptor, std::string url, std::string savePath, Downloaded<std::string> result,
                 std::function<void(WebRequest&)> webRequest = {});

struct Attempt {
  WebCall request;
  std::string url;
  int threadId = 0;
};
std::optional<Attempt> GetRequest(int id);  // the latest try, until the file has come

}  // namespace EngineDownloadUtil

// Three tries for an address, then the network alert.
namespace EngineDownloadClass {

using EngineDownloadUtil::DownloadAgent;
int GetDownloadStatus(const std::string& uri);  // its failed tries
void DownLoadTexture(std::string url, Downloaded<Asset<Picture>> result);
void DownLoadAudioClip(std::string url, Downloaded<Asset<Clip>> result);
void DownLoadAssetBundle(std::string url, Downloaded<std::shared_ptr<Bundle>> result);
template <class T>
void Download(std::string url, Downloaded<Asset<T>> result) {
  if constexpr (std::is_same_v<T, Picture>) DownLoadTexture(url, result);
  if constexpr (std::is_same_v<T, Clip>) DownLoadAudioClip(url, result);
}
void ShowNetworkError(Action action = {});  // stops these downloads; confirming loads the scene anew

}  // namespace EngineDownloadClass

struct EngineDownloadOperationParam {
  std::string url;
  WebCall request;
  float Progress() const { return request.IsRunning() ? request.Progress() : 1; }
};

// One try for a file, with its progress.
namespace EngineDownloadOperation {

using EngineDownloadUtil::DownloadAgent, EngineDownloadUtil::Run;
EngineDownloadOperationParam GetFile(std::string url, std::string savePath, Downloaded<std::string> result);

}  // namespace EngineDownloadOperation
}  // namespace sprout
