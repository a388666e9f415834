/*
 * Loads a sound or picture from its stored file if there is one, otherwise from the web, and then
 * stores the received bytes on a worker. FileOf builds the path for Load and for the isDownLoad
 * checks, so both look for the same file. If the path is empty, Load still downloads but stores
 * nothing.
 */
#include "resources/download/LoadFileUtile.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/web/Download.h"

namespace sprout::ToolsCache {
namespace {

// Takes the text after the last dot: "b.png" gives "png", and "b.png?x" gives "png?x", which
// FileOf rejects. Without a dot, `npos + 1` is 0 and the whole URL is returned.
std::string SuffixOf(const std::string& url) { return url.substr(url.rfind('.') + 1); }

// Returns the path under which a downloaded file is stored. If `suffix` or `id` would lead to another folder,
// the result is empty.
std::string FileOf(const std::string& suffix, const std::string& id) {
  // The suffix is used as folder and as extension: "png" and "7" give "png/7.png".
  const std::string path = fmt::format("{0}/{1}.{0}", suffix, id);
  const bool isPlain = suffix.find_first_of("/?") == suffix.npos && id.find('/') == id.npos;
  return isPlain && Paths::StaysInside(path) ? Paths::Join(Folders::Data(), path) : "";
}

}  // namespace

template <class T>
void LoadFileUtile::Load(const std::string& url, const std::string& id,
                         std::function<void(Asset<T>)> callback) {
  if (url.empty()) return;
  const std::string file = FileOf(SuffixOf(url), id);
  const bool isHere = !file.empty() && FileExists(file);
  if (!file.empty()) LogInfo("Path >>>{}", Paths::Folder(file));
  LogInfo("url >>>{}", url);
  // Storing and deleting don't depend on `self`; only the callback is dropped when the component
  // is gone.
  auto answer = [self = Ref(this), file, isHere, callback](std::shared_ptr<T> made, const WebReply& reply) {
    if (made && !isHere && !file.empty())
      RunOnWorker([file, bytes = reply.body] {
        if (auto kept = WriteFile(file, bytes); !kept) LogWarning("{}", kept.error().detail);
      });
    // Deletes a damaged file, so that it is downloaded again the next time.
    if (!made && isHere) (void)Delete(file);
    if (self && callback) callback(made ? Asset<T>(made) : nullptr);
  };
  Download<T>({.url = isHere ? "file://" + file : url}, answer);
}

LoadFileUtile* LoadFileUtile::GetCache() {
  static Ref<LoadFileUtile> cache;
  // A destroyed component makes the reference test false, so the next call creates a new one.
  if (!cache) cache = Object::Create("CacheManager")->Add<LoadFileUtile>();
  return cache;
}

void LoadFileUtile::DownLoad(std::string url, std::string id, std::function<void(Asset<Clip>)> callback) {
  Load<Clip>(url, id, std::move(callback));
}
void LoadFileUtile::DownLoad(std::string url, std::string id, std::function<void(Asset<Picture>)> callback) {
  Load<Picture>(url, id, std::move(callback));
}
bool LoadFileUtile::isDownLoad(const std::string& url, const std::string& id) const {
  return isDownLoadCheck(SuffixOf(url), id);
}
bool LoadFileUtile::isDownLoadCheck(const std::string& suffix, const std::string& id) const {
  return FileExists(FileOf(suffix, id));
}

}  // namespace sprout::ToolsCache
