/*
 * Gets pictures in two ways. A local file is read and decoded before the call returns; other paths
 * go through Send, which starts a download and reports through a callback. GetOnHost chooses
 * between the two by the start of the path, while GetOnWebService uses Send even for files. No
 * picture is remembered here, so a caller that needs one again has to keep it.
 */
#include "resources/loading/SpritesService.h"

#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"
#include "engine/web/Download.h"

namespace sprout::SpritesService {
namespace {

// A relative path such as "pictures/a.png" doesn't count as a file and is handled like a URL.
bool IsFile(std::string_view path) { return path.starts_with('/') || path.starts_with("file://"); }

std::string NameOf(const std::string& path, const std::string& name) {
  // "/a/b.png" gives "b.png", with the extension. Without a slash, find_last_of returns npos, and
  // npos + 1 wraps to 0, so the whole path is the name.
  return name.empty() ? path.substr(path.find_last_of("/\\") + 1) : name;
}

template <class Target>
void Show(Component* host, Target* target, const std::string& path, const std::string& name) {
  Send(
      path,
      [host = Ref(host), target = Ref(target)](Asset<Picture> picture) {
        // Host and target can be destroyed independently while the download runs, so both are
        // tested. After a failure Send doesn't call this, and the target keeps its old picture.
        if (host && target) target->picture = picture;
      },
      name);
}
template <class Target>
void ShowNow(Component* host, Target* target, const std::string& path, const std::string& name) {
  // Unlike the download, a file that can't be read sets the target's picture to null.
  if (IsFile(path)) target->picture = GetOnWWW(path, name);
  else Show(host, target, path, name);
}

}  // namespace

Asset<Picture> GetOnResources(std::string_view path) { return TryLoad<Picture>(path); }

bool WaitUntilDoneIfPossible(const std::string& request) {
  if (IsFile(request)) return true;
  LogError(
      "You are trying to load data from a www stream which has not completed the download yet.\n"
      "You need to yield the download or wait until isDone returns true.");
  LogError("Use GetOnWebService instead");
  return false;
}

Asset<Picture> CreateTextureFromDownloadedData(const std::string& request) {
  CheckScriptReads(request);
  if (!WaitUntilDoneIfPossible(request)) return Picture::Blank(2, 2);
  auto bytes =
      ReadFile(request.starts_with('/') ? request : request.substr(std::string_view("file://").size()));
  auto decoded = bytes ? Picture::Decode(std::move(*bytes), request) : bytes.error();
  return decoded ? *decoded : nullptr;
}

Asset<Picture> GetOnWWW(const std::string& path, const std::string& name) {
  Asset<Picture> picture = CreateTextureFromDownloadedData(path);
  // The blank picture for a URL gets the name, too.
  if (picture) picture->name = NameOf(path, name);
  return picture;
}

void GetOnHost(Component* host, SpriteView* target, const std::string& path, const std::string& name) {
  ShowNow(host, target, path, name);
}
void GetOnHost(Component* host, Image* target, const std::string& path, const std::string& name) {
  ShowNow(host, target, path, name);
}
void GetOnWebService(Component* host, SpriteView* target, const std::string& path, const std::string& name) {
  Show(host, target, path, name);
}
void GetOnWebService(Component* host, Image* target, const std::string& path, const std::string& name) {
  Show(host, target, path, name);
}

void Send(const std::string& path, std::function<void(Asset<Picture>)> callback, const std::string& name) {
  CheckScriptReads(path);
  Download<Picture>(
      {.url = path.starts_with('/') ? "file://" + path : path},
      [path, name, callback = std::move(callback)](std::shared_ptr<Picture> made, const WebReply&) {
        // `callback` is not told about a failure. A caller that waits for it needs another way to
        // notice.
        if (!made) return;
        made->name = NameOf(path, name);
        if (callback) callback(made);
      });
}

}  // namespace sprout::SpritesService

namespace sprout {

// Both functions are overloaded for Image and SpriteView, so the signatures must be spelled out to
// select them.
#define SHOWS(function)                                                  \
  Function(function, void(Component*, Image*, std::string, std::string), \
           void(Component*, SpriteView*, std::string, std::string))
DESCRIBE_NAMESPACE(SpritesService, Function(GetOnResources), Function(GetOnAssetBundle), Function(GetOnWWW),
                   Function(WaitUntilDoneIfPossible), Function(CreateTextureFromDownloadedData),
                   SHOWS(GetOnHost), SHOWS(GetOnWebService), Function(Send));

}  // namespace sprout
