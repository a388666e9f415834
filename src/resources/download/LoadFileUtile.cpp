#include "resources/download/LoadFileUtile.h"

#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "engine/web/Download.h"

namespace sprout::ToolsCache {
namespace {

std::string SuffixOf(const std::string& url) { return url.substr(url.rfind('.') + 1); }

// Empty when the address or the name would lead elsewhere.
std::string FileOf(const std::string& suffix, const std::string& id) {
  const std::string path = fmt::format("{0}/{1}.{0}", suffix, id);
  const bool isPlain = suffix.find_first_of("/?") == suffix.npos && id.find('/') == id.npos;
  return isPlain && Paths::StaysInside(path) ? Paths::Join(Folders::Data(), path) : "";
}

template <class T>
void Fetch(const std::string& url, const std::string& file, std::function<void(Asset<T>)> callback) {
  if (url.empty()) return;
  const bool isHere = !file.empty() && FileExists(file);
  Download<T>({.url = isHere ? "file://" + file : url},
              [file, isHere, callback = std::move(callback)](std::shared_ptr<T> made, const WebReply& reply) {
                if (made && !isHere && !file.empty())
                  RunOnWorker([file, bytes = reply.body] {
                    if (auto kept = WriteFile(file, bytes); !kept) LogWarning("{}", kept.error().detail);
                  });
                if (!made && isHere) (void)Delete(file);  // damaged: the next time it is fetched again
                if (callback) callback(made ? Asset<T>(made) : nullptr);
              });
}

}  // namespace

LoadFileUtile* LoadFileUtile::GetCache() {
  static LoadFileUtile one;
  return &one;
}

void LoadFileUtile::DownLoad(std::string url, std::string id, std::function<void(Asset<Clip>)> callback) {
  Fetch<Clip>(url, FileOf(SuffixOf(url), id), std::move(callback));
}
void LoadFileUtile::DownLoad(std::string url, std::string id, std::function<void(Asset<Picture>)> callback) {
  Fetch<Picture>(url, FileOf(SuffixOf(url), id), std::move(callback));
}
bool LoadFileUtile::isDownLoad(const std::string& url, const std::string& id) const {
  return isDownLoadCheck(SuffixOf(url), id);
}
bool LoadFileUtile::isDownLoadCheck(const std::string& suffix, const std::string& id) const {
  return FileExists(FileOf(suffix, id));
}

}  // namespace sprout::ToolsCache
