/*
 * Finds the picture for a URL in stages: first among the pictures still in use, then in the stored
 * file, and at last on the web through a queue of requests. `shown` links the first stage with the
 * others, since a picture that was read or stored is entered there under its file path. `wanted`
 * decides whether an answer that arrives for an image component is still the current one. Answers
 * come back later, so their callbacks hold a Ref to this component and test it before they touch
 * these maps or the queue.
 */
#include "resources/loading/AsyncImageBehaviour.h"

#include "engine/core/Workers.h"
#include "engine/draw/PictureFile.h"
#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"
#include "engine/web/Web.h"
#include "platform/PathHelper.h"
#include "platform/TextHash.h"

namespace sprout {

DESCRIBE(AsyncImageBehaviour, Function(Instance), Function(GetInstance), Method(Init), Method(path),
         Method(GetFileName),
         Method(SetImage, void(std::string, Image*, std::string), void(std::string, Image*)),
         Method(DownloadImage, void(std::string, Image*)), Method(LoadLocalImage, void(std::string, Image*)),
         Method(SetImageBlock), Method(GetTexture2D), Method(LoadSprite));
DESCRIBE(AsyncImageBehaviourSpell, Base(AsyncImageBehaviour));

namespace {

using Loaded = std::shared_ptr<Picture>;

// Returns null if the bytes can't be read as a picture. ReadKept takes that as a damaged file,
// FetchFromNetwork as a failed download.
Loaded Decode(const std::string& bytes, const std::string& path) {
  auto rows = ReadPictureFile(bytes, MostInAvatar);
  if (!rows) return nullptr;
  Loaded picture = Picture::FromPixels(rows->width, rows->height, std::move(rows->pixels));
  picture->name = Paths::Stem(path);
  picture->pivot = {0, 0};
  return picture;
}

// Reads a stored picture. A damaged file is deleted, so that the picture is downloaded again.
Loaded ReadKept(const std::string& file) {
  auto bytes = ReadFile(file);
  if (!bytes) return nullptr;
  Loaded picture = Decode(*bytes, file);
  if (!picture) (void)Delete(file);
  return picture;
}

// An answer that is already PNG is stored byte for byte. Any other format is encoded anew, so that
// the content matches the ".png" that GetFileName appends.
Result<void> Keep(const Picture& picture, const std::string& bytes, const std::string& file) {
  return WriteFile(file, bytes.starts_with("\x89PNG") ? bytes : picture.EncodePng());
}

}  // namespace

void ShowPlaceholder(Image* image, const std::string& placeholderName) {
  if (!image || placeholderName.empty()) return;
  if (auto placeholder = TryLoad<Picture>(placeholderName)) image->SetPicture(placeholder);
}

AsyncImageBehaviour* AsyncImageBehaviour::Make(const char* type) {
  Object* host = Object::Create(type);
  World::Keep(host);
  // `type` must name a described class derived from AsyncImageBehaviour. Init is called on the
  // finished component, so its call of the virtual path() creates the folder of the derived class.
  auto* made = dynamic_cast<AsyncImageBehaviour*>(host->Add(type));
  made->Init();
  return made;
}
AsyncImageBehaviour* AsyncImageBehaviour::Instance() {
  return Only<AsyncImageBehaviour>("AsyncImageBehaviour");
}

// Stands outside Instance(), so that DestroyInstance can look at it without creating the component
// first.
static Ref<AsyncImageBehaviourSpell> pinyinOne;
AsyncImageBehaviourSpell* AsyncImageBehaviourSpell::Instance() {
  if (!pinyinOne) pinyinOne = dynamic_cast<AsyncImageBehaviourSpell*>(Make("AsyncImageBehaviourSpell"));
  return pinyinOne;
}
void AsyncImageBehaviourSpell::DestroyInstance() {
  if (pinyinOne) Destroy(pinyinOne->object);
}

std::string AsyncImageBehaviour::path() const {
  return PathHelper::GetSaveDirectory(LevelSceneHelper::appType) + "ImageCache/";
}
std::string AsyncImageBehaviourSpell::path() const {
  return PathHelperSpell::GetSaveDirectory() + "ImageCache/";
}
bool AsyncImageBehaviour::Init() {
  (void)CreateFolder(path());
  return true;
}
std::string AsyncImageBehaviour::GetFileName(const std::string& url) const {
  return fmt::format("{}.png", TextHash(url));
}

void AsyncImageBehaviour::SetImage(std::string url, Image* image, std::string placeholderName) {
  ShowPlaceholder(image, placeholderName);
  // This comes before the test for an empty URL on purpose. Storing the empty URL makes an earlier
  // request for the same component outdated, so its answer is dropped in ShowOn. AutoLayoutItems
  // cancels its pictures in this way.
  if (image) wanted[image] = url;
  if (url.empty()) return;
  if (!IsPinyin() && !FileExists(path() + GetFileName(url)))
    LogInfo("MathImage 判断是否是第一次加载这张图片");
  Fetch(url, true, ShowOn(image, url));
}

// Returns a callback that shows a picture in the image component. If another URL has been requested for this
// component in the meantime, the callback does nothing.
PictureCallback AsyncImageBehaviour::ShowOn(Image* image, const std::string& url) {
  if (image) wanted[image] = url;
  // `key` is just the map key and is not dereferenced. Whether the component still exists is asked
  // of the Ref `image`.
  return [self = Ref(this), url, key = image, image = Ref(image)](Asset<Picture> picture) {
    if (!self) return;
    auto asked = self->wanted.find(key);
    // If A and then B were requested for one component, the entry holds B and the answer for A
    // ends here. If the same URL was requested twice, the first answer erases the entry and the
    // second finds none.
    if (asked == self->wanted.end() || asked->second != url) return;
    self->wanted.erase(asked);
    // After a failure `picture` is null, and the component keeps what it shows, for example its
    // placeholder.
    if (image && picture) image->SetPicture(std::move(picture));
  };
}

// Goes straight to the network without looking at `shown` or at a stored file, so an existing copy
// is downloaded and written again.
void AsyncImageBehaviour::DownloadImage(std::string url, Image* image, std::string file) {
  CheckScriptReads(url);
  FetchFromNetwork(url, file.empty() ? path() + GetFileName(url) : file, ShowOn(image, url));
}

void AsyncImageBehaviour::LoadLocalImage(std::string url, Image* image, std::string file) {
  Work([file = file.empty() ? path() + GetFileName(url) : file] { return ReadKept(file); },
       [self = Ref(this), url, file, show = ShowOn(image, url)](Loaded picture) {
         // This `file` is the caller's argument, not the derived path that was read above. A
         // missing picture is therefore downloaded only if the caller named a file. Otherwise
         // `show` receives null and the component stays unchanged.
         if (self && !picture && !file.empty()) self->FetchFromNetwork(url, file, show);
         else show(picture);
       });
}

void AsyncImageBehaviour::SetImageBlock(std::string url, PictureCallback callback) {
  if (!callback) return;
  if (url.empty()) return callback(nullptr);
  // `tells` is read now, so that the callback doesn't need this component when the answer arrives.
  Fetch(std::move(url), true, [callback = std::move(callback), tells = IsPinyin()](Asset<Picture> picture) {
    if (picture || tells) callback(std::move(picture));
  });
}

void AsyncImageBehaviour::GetTexture2D(std::string url, PictureCallback callback) {
  if (!callback) return;
  if (url.empty()) return callback(nullptr);
  // Without `keep` a download is not written to disk, but Fetch still uses a picture that is in
  // use or was stored for the same URL earlier.
  Fetch(std::move(url), false, std::move(callback));
}

void AsyncImageBehaviour::LoadSprite(std::string path, PictureCallback callback) {
  CheckScriptReads(path);
  auto read = [path]() -> Result<Loaded> {
    // A forbidden path becomes an error like an unreadable file, so both are logged and reach
    // `callback` as null.
    if (!MayShowMedia(path)) return Error{"", path + " may not be shown"};
    auto bytes = ReadFile(path);
    return bytes ? Picture::Decode(std::move(*bytes), path) : bytes.error();
  };
  Work(read, [callback = std::move(callback)](Result<Loaded> picture) {
    if (!picture) LogError("{}", picture.error().detail);
    callback(picture ? Asset<Picture>(*picture) : nullptr);
  });
}

// Gets a picture. If it is already shown somewhere, it is reused. Otherwise it is read from its stored file
// or, if there is none, downloaded.
void AsyncImageBehaviour::Fetch(std::string url, bool keep, PictureCallback then) {
  CheckScriptReads(url);
  const std::string file = path() + GetFileName(url);
  // Somebody may still hold a picture that is no longer live, so a successful lock() alone is not
  // enough. On a hit, `then` runs before Fetch returns.
  if (auto known = shown[file].lock(); known && known->live) return then(known);
  Work([file] { return ReadKept(file); },
       [self = Ref(this), url = std::move(url), file, keep, then = std::move(then)](Loaded picture) mutable {
         if (!self) return;
         // An empty file name tells FetchFromNetwork not to store the picture.
         if (!picture) return self->FetchFromNetwork(std::move(url), keep ? file : "", std::move(then));
         self->shown[file] = picture;
         then(picture);
       });
}

void AsyncImageBehaviour::FetchFromNetwork(std::string url, std::string file, PictureCallback then) {
  struct Fetched {
    Loaded picture;
    Result<void> kept;
  };
  // Carries the result from `prepare` to `answer`. `prepare` works just on this and on copied
  // values; `shown` and `running` are left to `answer`.
  auto fetched = std::make_shared<Fetched>();
  // An address that must not be loaded is replaced by an empty one. That request fails at once, so that
  // requests waiting behind it can continue.
  WebRequest request{.url = MayShowMedia(url) ? url : "", .stallLimit = 15};
  request.prepare = [fetched, url, file](const WebReply& reply) {
    if (!reply.Good()) return;
    fetched->picture = Decode(reply.body, url);
    if (fetched->picture && !file.empty()) fetched->kept = Keep(*fetched->picture, reply.body, file);
  };
  auto answer = [self = Ref(this), fetched, file, url, then = std::move(then)](const WebReply& reply) {
    if (!fetched->picture) LogWarning("{}: no picture, status {} {}", url, reply.status, reply.error);
    if (!fetched->kept) LogError("Exception={}", fetched->kept.error().detail);
    if (self) {
      // Without a file name there is no key for `shown`, and a picture that could not be written
      // is not entered either.
      if (fetched->picture && fetched->kept && !file.empty()) self->shown[file] = fetched->picture;
      // The slot is given back after failures, too. Otherwise five failed downloads would use up
      // AtOnce and the queue would stand still.
      --self->running;
      self->SendNext();
    }
    // Outside the test of `self`, so that the caller gets its answer even if this component is
    // gone.
    then(fetched->picture ? Asset<Picture>(fetched->picture) : nullptr);
  };
  waiting.push_back([request = std::move(request), answer = std::move(answer)] { Send(request, answer); });
  SendNext();
}

void AsyncImageBehaviour::SendNext() {
  if (waiting.empty() || running >= AtOnce) return;
  // The request is taken out and counted before it is sent, because an answer that arrives during
  // send() calls SendNext again. With 7 requests, 5 are sent and 2 wait; the first answer lowers
  // `running` to 4 and the sixth is sent.
  const Action send = std::move(waiting.front());
  waiting.pop_front();
  ++running;
  send();
}

}  // namespace sprout
