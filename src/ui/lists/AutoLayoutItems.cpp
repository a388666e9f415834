/*
 * Swaps a card's placeholder for its picture and back again. `isload` is true from the start of a
 * request until the placeholder returns, so LoadImg can be called in each frame without starting a
 * second request. NetRequest names the picture after its URL, SaveLocal derives the file name from
 * that, and `localPath` leads the next request to the file.
 */
#include "ui/lists/AutoLayoutItems.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "platform/PathHelper.h"
#include "platform/SystemFacts.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {
namespace {

constexpr double Timeout = 20, Pause = 2;

std::string CacheFolder() {
  return PathHelper::GetSaveDirectory(LevelSceneHelper::appType) + "picbookTemps/";
}

}  // namespace

void AutoLayoutItems::LoadImg() {
  auto* image = object->Get<Image>();
  if (!sp || isload || url.empty() || !image || !image->Shows(sp) || !object->IsActive()) return;
  isload = true;
  request = StartTask(NetRequest());
}

bool AutoLayoutItems::IsCached() const {
  // The file name must occur in `url`, so a file stored for an earlier URL isn't shown after `url`
  // has changed.
  return !localPath.empty() && url.find(Paths::Name(localPath)) != url.npos && FileExists(localPath);
}

// Loads the card's picture from its stored file or from the web. `url` is kept after the picture was stored,
// because the stored file may be deleted together with another card. Only URLs are accepted, because level
// scripts can set `url` and must not read local files with it.
Task AutoLayoutItems::NetRequest() {
  for (bool isFirst = true; url.starts_with("http"); isFirst = false) {
    const std::string asked = url;
    // Only the first attempt reads the file. If that fails, the following ones use the web. The
    // stored picture was already reduced when it was downloaded, so it is loaded with 1 instead of
    // 2.
    const bool isLocal = isFirst && IsCached();
    if (isLocal) LogInfo("load local");
    const Asset<Picture> picture = co_await FetchPicture(isLocal ? localPath : url, Timeout, isLocal ? 1 : 2);
    // If `url` changed during the wait, the result belongs to the old one and is dropped.
    if (asked != url) continue;
    if (picture) {
      picture->name = url;
      if (auto* image = object->Get<Image>()) image->SetPicture(picture);
      LogInfo("{}", picture->name);
      co_return;
    }
    co_await RealSeconds{Pause};
  }
}

void AutoLayoutItems::DisposedImg() {
  auto* image = object->Get<Image>();
  if (!sp || !image || image->Shows(sp) || SystemMemorySize() > littleMemory) return;
  isload = false;
  // Saving comes first, because afterwards the image holds only the placeholder.
  SaveLocal(image->picture);
  image->SetPicture(sp);
}

void AutoLayoutItems::SaveLocal(Asset<Picture> png) {
  if (!png) return;
  // A name that ends in "/cat.png" becomes "cat". Without a slash, rfind returns npos, and adding
  // 1 wraps to 0, so the whole name is used.
  std::string name = png->name.substr(png->name.rfind('/') + 1);
  for (size_t at; (at = name.find(".png")) != name.npos;) name.erase(at, 4);
  if (!Paths::StaysInside(name)) return;
  const std::string path = CacheFolder() + name;
  if (localPath == path) return LogInfo("has save to {}: pass", CacheFolder());
  LogInfo("save to {}", path);
  localPath = path;
  // The pixels are read before the worker starts, and the worker gets no pointer to the card,
  // which may be gone by then.
  RunOnWorker([path, width = png->width(), height = png->height(), pixels = png->Read()] {
    if (auto kept = WriteFile(path, Picture::EncodePng(width, height, pixels)); !kept)
      LogWarning("{}", kept.error().detail);
  });
}

void AutoLayoutItems::OnDisable() {
  if (!sp) return;
  isload = false;
  // A request that finished later would replace the placeholder of a disabled card.
  request.Stop();
  if (auto* image = object->Get<Image>()) image->SetPicture(sp);
}

void AutoLayoutItems::OnDestroy() {
  localPath.clear();
  if (FolderExists(CacheFolder())) RunOnWorker([folder = CacheFolder()] { (void)Delete(folder); });
}

DESCRIBE(AutoLayoutItems, Field(url), Field(sp), Method(LoadImg), Method(DisposedImg), Method(SaveLocal));

}  // namespace sprout
