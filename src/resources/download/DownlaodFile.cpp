/*
 * Keeps the list of transfers, `running`, and decides which new ones may start. Fetch first drops
 * the ended handlers, then turns down a URL or a path that is in use, and adds a handler only
 * after its temporary file could be opened. StopDownload and DropEnded take handlers out of the
 * list and pass them to Bury. All handlers hold a reference to the same `patience`, so a stall of
 * one affects the others.
 */
#include "resources/download/DownlaodFile.h"

#include "engine/core/Workers.h"
#include "platform/MsgConst.h"

namespace sprout {

DownlaodFile& DownlaodFile::_Instance() {
  static Ref<DownlaodFile> one;
  return Make(one, "DownlaodFile");
}
Result<DownloadHandler*> DownlaodFile::StartDownload(std::string url, std::string savePath, bool) {
  return Fetch(std::move(url), std::move(savePath), MsgConst::ReloadDownload, false);
}

// Destroys a DownloadHandler in the next frame, because one of its own callbacks may still be running.
static void Bury(std::unique_ptr<DownloadHandler> handler) {
  handler->OnDispose();
  RunOnMain([kept = std::shared_ptr<DownloadHandler>(std::move(handler))] {});
}

Result<DownloadHandler*> DownlaodFile::Fetch(std::string url, std::string savePath,
                                             std::string_view stallEvent, bool isSilent) {
  // Gives each path one spelling for the comparison below, and DownloadHandler::DirectoryPath
  // looks for '/'.
  std::ranges::replace(savePath, '\\', '/');
  // An ended handler would otherwise still block its URL and its path.
  DropEnded();
  for (auto& other : running) {
    if (other->url == url) {
      LogInfo("下载列表已经存在路径=>{}", url);
      return nullptr;
    }
    if (other->savePath == savePath) return Error{"Sharing violation on path", savePath};
  }
  std::unique_ptr<DownloadHandler> handler(
      new DownloadHandler(std::move(url), std::move(savePath), stallEvent, isSilent, patience));
  if (auto opened = handler->Open(); !opened) return opened.error();
  return running.emplace_back(std::move(handler)).get();
}

const DownloadHandler* DownlaodFile::Find(std::string_view url) const {
  for (auto& handler : running)
    if (handler->url == url && handler->IsRunning()) return handler.get();
  return nullptr;
}

void DownlaodFile::StopDownload(const std::string& url) {
  for (auto& handler : running)
    if (handler->url == url) {
      auto stopped = std::move(handler);
      // The erase invalidates the loop's iterators, so the function returns right after it.
      std::erase(running, nullptr);
      return Bury(std::move(stopped));
    }
}

void DownlaodFile::StopDownload() {
  for (auto& handler : std::exchange(running, {})) Bury(std::move(handler));
}

void DownlaodFile::DropEnded() {
  for (auto& handler : running)
    if (!handler->IsRunning()) Bury(std::move(handler));
  // Bury has left null pointers in the list, which Find and Fetch would dereference.
  std::erase(running, nullptr);
}

}  // namespace sprout
