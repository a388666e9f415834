/*
 * Opens the chosen book from the memory cache or on a worker thread, then keeps a small window of
 * decoded pages around the visible one. Results from the workers are dropped if the component is
 * gone by then. `ShowPages` runs after a page is requested and again after a decoding ends, so a
 * page that wasn't ready appears as soon as it is.
 */
#include "books/pages/PicBookImgLoad.h"

#include "books/shelf/PicBookState.h"
#include "books/shelf/ReaderParts.h"
#include "platform/ApplicationUtil.h"
#include "platform/BuildSettings.h"
#include "resources/kit/EngineDownloadUtil.h"

namespace sprout {

void PicBookImgLoad::Start() {
  const int id = Preferences::GetInt(PicBookKeys::Book);
  path = PicBookFolder(id) + (ApplicationUtil::IsDeviceForPad() ? "/Pad/" : "/Mobile/");
  video = path + "video.mp4";
  second_page_position = ApplicationUtil::IsDeviceForPad() ? 19.2f : 15.6f;
  movie_2->object->SetPosition({second_page_position, 10, 0});
  // With a cached book, `ShowBook` runs inside `Start`, so `callback` must be set before.
  // PicBookPlayManager does that in `Awake`.
  if (PicBookDataMemoryCache::IsHasCache(id)) return ShowBook(PicBookDataMemoryCache::Book());
  // Lets go of the previous book before the new one is read, so that the cache doesn't keep both
  // in memory.
  PicBookDataMemoryCache::Disposed();
  Work([folder = path,
        password = Setting{"picBookPassword"}.Text()] { return PageBook::Read(folder, password); },
       [self = Ref(this), id](Result<PageBook> read) {
         if (!self) return;
         if (!read) return ReaderParts::GiveUp(id, read.error());
         PicBookDataMemoryCache::Init(id, std::make_shared<PageBook>(std::move(*read)));
         self->ShowBook(PicBookDataMemoryCache::Book());
       });
}

void PicBookImgLoad::ShowBook(std::shared_ptr<const PageBook> opened) {
  book = std::move(opened);
  page = int(book->pages.size());
  if (callback) callback(page);
  if (time && book->Narration(1)) time(float(book->Narration(1)->Length()));
  SetImgPage(0);
  if (title) After(0.5, [this] { title(book->Narration(0)); }, this);
}

void PicBookImgLoad::SetImgPage(int pageCount1, int pageCount2) {
  shown[0] = pageCount1;
  shown[1] = pageCount2;
  // The page that slides in is the centre of the window. For `SetImgPage(3, 4)`, pages 3 to 5 are
  // kept, so the page sliding out is still there as a neighbour.
  const int middle = pageCount2 < 0 ? pageCount1 : pageCount2;
  std::erase_if(sprites, [&](auto& sprite) { return std::abs(sprite.first - middle) > 1; });
  // The visible page is requested first. `try_emplace` adds a null entry, which keeps a page that
  // is still being decoded from being started again.
  for (int index : {middle, middle + 1, middle - 1})
    if (index >= 0 && index < page && sprites.try_emplace(index).second) Decode(index);
  ShowPages();
}

void PicBookImgLoad::Decode(int index) {
  const std::string name = fmt::format("page_{}", index + 1);
  // The worker holds its own share of the book, so the bytes stay valid if this component is
  // destroyed meanwhile.
  Work([book = book, index, name] { return Picture::Decode(book->pages[index], name); },
       [self = Ref(this), index, name](Result<std::shared_ptr<Picture>> sprite) {
         // The page may have left the window during decoding; storing it then would keep it in
         // memory needlessly.
         if (!self || !self->sprites.contains(index)) return;
         if (sprite) {
           (*sprite)->name = name;
           // Shows the page without scaling its pixels, since the cameras of this scene are set up for that.
           (*sprite)->density = 1;
         } else {
           LogWarning("{}", sprite.error().detail);
         }
         self->sprites[index] = sprite ? Asset(*sprite) : self->placeholder;
         self->ShowPages();
       });
}

void PicBookImgLoad::ShowPages() {
  // Looks before it reads, because `sprites[index]` would add an empty entry for a missing page,
  // and `SetImgPage` would then never decode it.
  const auto pageAt = [&](int index) { return sprites.contains(index) ? sprites[index] : nullptr; };
  movie_1->picture = pageAt(shown[0]);
  movie_2->picture = pageAt(shown[1]);
}

void PicBookImgLoad::DownLoadTexture(std::string url, std::function<void(Asset<Picture>)> result) {
  EngineDownloadUtil::DownLoadTexture(this, std::move(url), std::move(result));
}

void PicBookImgLoad::DownLoadTexture(std::string url,
                                     std::function<void(Asset<Picture>, std::string)> result) {
  DownLoadTexture(url, [url, result = std::move(result)](Asset<Picture> texture) { result(texture, url); });
}

DESCRIBE(PicBookImgLoad, Field(movie_1), Field(movie_2), Field(placeholder), Field(second_page_position),
         Field(video));

}  // namespace sprout
