/*
 * Downloads media and files with different answers to a failure. EngineDownloadUtil tries media
 * once, but repeats a file on the shared agent until it succeeds. EngineDownloadClass tries media
 * up to three times, then stops its downloads and shows an alert. EngineDownloadOperation sends
 * its request once. Files end in Keep, which writes them on a worker and reports back through the
 * agent's callback list. `requests`, `downloadStatus` and `classTasks` are shared without a lock,
 * so they must be used from one thread.
 */
#include "resources/kit/EngineDownloadUtil.h"

#include "engine/files/Bundles.h"
#include "engine/files/Digest.h"
#include "engine/scene/Scenes.h"
#include "platform/PathHelper.h"
#include "ui/GameManager.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace {

constexpr double Timeout = 20;
using SharedBundle = std::shared_ptr<Bundle>;

// Downloads a bundle. It is stored in a file named after the hash of its URL, because a bundle can only be
// opened from a file.
Fetching<SharedBundle> FetchBundle(const std::string& url, double timeout) {
  // Shared by `prepare`, which fills it, and the answer, which passes it on. It stays null if the
  // reply is bad or the file can't be written or opened.
  auto made = std::make_shared<SharedBundle>();
  WebRequest request{.url = url, .timeout = timeout};
  request.prepare = [made, path = PathHelper::GetSaveDirectory(LevelSceneHelper::appType) + "bundleTemps/" +
                                  Md5(url)](const WebReply& reply) {
    if (reply.Good() && WriteFile(path, reply.body)) *made = Bundle::Open(path).ValueOr({});
  };
  Awaited<SharedBundle> answer;
  return {answer, Send(std::move(request), [made, answer](const WebReply&) { answer(*made); })};
}

template <class T>
Fetching<T> FetchAs(const std::string& url, double timeout) {
  LogInfo("download from {}", url);
  if constexpr (std::is_same_v<T, Asset<Picture>>) return FetchPicture(url, timeout);
  else if constexpr (std::is_same_v<T, Asset<Clip>>) return FetchClip(url, timeout);
  else return FetchBundle(url, timeout);
}

template <class T>
Task TryOnce(std::string url, Downloaded<T> result) {
  const T media = co_await FetchAs<T>(url, 0);
  if (media && result) result(media);
}

void Keep(std::string bytes, std::string savePath, Downloaded<std::string> result) {
  // The callback list is fetched before the worker starts, so the worker needs only the shared
  // list and not the agent.
  RunOnWorker([bytes = std::move(bytes), savePath, result,
               callbacks = EngineDownloadUtil::DownloadAgent().callback]() mutable {
    const Result<void> written = WriteFile(savePath, bytes);
    if (!written) LogWarning("{}", written.error().detail);
    // A failed write is reported as an empty path.
    if (result) callbacks->Add(std::bind(std::move(result), written ? savePath : std::string()));
  });
}

struct FileDownload {
  int id;
  std::string url, savePath;
  Downloaded<std::string> result;
  std::function<void(WebRequest&)> webRequest;
};
std::map<int, EngineDownloadUtil::Attempt> requests;

// Removes a download from `requests` when its task ends or is stopped.
struct Registered {
  int id;
  ~Registered() {
    // Takes the entry out of the map before cancelling, so code that runs during Cancel no longer
    // finds it.
    if (auto gone = requests.extract(id)) gone.mapped().request.Cancel();
  }
};

// The first attempt has `failures` 0 and runs on the caller's component. If it fails, the download
// is started again on the agent with `failures` 1. From there it no longer depends on the caller's
// component, and it pauses before each attempt.
Task TryFile(FileDownload file, int failures) {
  if (failures == 0) LogInfo("download from {}", file.url);
  for (const Registered place{file.id};; ++failures) {
    // Set before the pause, so that GetRequest finds the download while it waits, though with an
    // empty request.
    requests[file.id] = {{}, file.url, file.id};
    if (failures > 0) co_await RealSeconds{RetryPause(failures)};
    WebRequest request{.url = file.url, .timeout = Timeout};
    if (file.webRequest) file.webRequest(request);
    Awaited<WebReply> answer;
    requests[file.id].request = Send(std::move(request), answer);
    WebReply reply = co_await answer;
    if (reply.Good()) co_return Keep(std::move(reply.body), file.savePath, file.result);
    LogWarning("url: {} 网络异常重试", file.url);
    if (failures == 0) break;
  }
  // Started after the loop, when `place` is already destroyed. Otherwise its destructor could
  // remove the entry that the new task makes under the same id.
  EngineDownloadUtil::DownloadAgent().StartTask(TryFile(std::move(file), 1));
}

std::map<std::string, int> downloadStatus;
std::vector<TaskHandle> classTasks;

template <class T>
Task TryThrice(std::string url, Downloaded<T> result) {
  for (;;) {
    if (const T media = co_await FetchAs<T>(url, Timeout)) {
      downloadStatus.erase(url);
      co_return result ? result(media) : void();
    }
    // The first failure raises the count to 1 and the second to 2; the third finds 2 and shows the
    // alert instead of trying again.
    if (downloadStatus[url] >= 2) co_return EngineDownloadClass::ShowNetworkError();
    co_await RealSeconds{RetryPause(++downloadStatus[url])};
  }
}

template <class T>
void StartThreeTries(std::string url, Downloaded<T> result) {
  // Drops finished tasks first, so that the list doesn't grow with every download.
  std::erase_if(classTasks, [](const TaskHandle& task) { return !task.IsRunning(); });
  classTasks.push_back(
      EngineDownloadUtil::DownloadAgent().StartTask(TryThrice<T>(std::move(url), std::move(result))));
}

}  // namespace

namespace EngineDownloadUtil {

void DownLoadTexture(Component* adaptor, std::string url, Downloaded<Asset<Picture>> result) {
  adaptor->StartTask(TryOnce(std::move(url), std::move(result)));
}
void DownLoadAudioClip(Component* adaptor, std::string url, Downloaded<Asset<Clip>> result) {
  adaptor->StartTask(TryOnce(std::move(url), std::move(result)));
}
void DownLoadAssetBundle(Component* adaptor, std::string url, Downloaded<SharedBundle> result) {
  adaptor->StartTask(TryOnce(std::move(url), std::move(result)));
}

int DownLoadFile(Component* adaptor, std::string url, std::string savePath, Downloaded<std::string> result,
                 std::function<void(WebRequest&)> webRequest) {
  static int threadId = 0;
  // Ids start at 1 and keep two downloads of the same URL apart in `requests`. The id stays the
  // same when the download moves to the agent.
  const int id = ++threadId;
  adaptor->StartTask(
      TryFile({id, std::move(url), std::move(savePath), std::move(result), std::move(webRequest)}, 0));
  return id;
}

std::optional<Attempt> GetRequest(int id) {
  const auto found = requests.find(id);
  // Returns a copy. A new attempt replaces the entry, so the caller must ask again to reach the
  // new request.
  return found == requests.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace EngineDownloadUtil

namespace EngineDownloadClass {

// Returns the number of failures counted so far. For a URL without an entry, the operator adds one
// with the value 0.
int GetDownloadStatus(const std::string& uri) { return downloadStatus[uri]; }
void DownLoadTexture(std::string url, Downloaded<Asset<Picture>> result) { StartThreeTries(url, result); }
void DownLoadAudioClip(std::string url, Downloaded<Asset<Clip>> result) { StartThreeTries(url, result); }
void DownLoadAssetBundle(std::string url, Downloaded<SharedBundle> result) { StartThreeTries(url, result); }

void ShowNetworkError(Action action) {
  // Stops all downloads in the list, not just the one that failed. The list is emptied first, so
  // that it can't change while the loop goes through it.
  for (TaskHandle& task : std::exchange(classTasks, {})) task.Stop();
  GameManager::Instance().ShowNetworkAlert("与服务器断开连接，请重试", {}, [action] {
    Scenes::Load(Scenes::ActiveName());
    if (action) action();
  });
}

}  // namespace EngineDownloadClass

EngineDownloadOperationParam EngineDownloadOperation::GetFile(std::string url, std::string savePath,
                                                              Downloaded<std::string> result) {
  LogInfo("download from {}", url);
  return {url, Send({.url = url}, [savePath, result](WebReply reply) {
            LogInfo("progress: 100/100");
            // A bad reply is dropped here without calling `result`.
            if (reply.Good()) Keep(std::move(reply.body), savePath, result);
          })};
}

}  // namespace sprout
