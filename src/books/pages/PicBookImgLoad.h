#pragma once
// Opens the picture book that was chosen on the shelf, and shows its pages. Two sprites are used, so that a
// page can slide in while another slides out. Worker threads read the book and decode the visible page and
// its neighbours; other pages are removed from memory.
#include "books/pages/PageBook.h"
#include "engine/draw/SpriteView.h"

namespace sprout {

class PicBookImgLoad : public Component {
 public:
  void Start() override;

  // Shows a page with each of the two sprites. Pages are given by index from 0; −1 leaves a sprite empty.
  void SetImgPage(int pageCount1, int pageCount2);
  // Shows one page and leaves the second sprite empty.
  void SetImgPage(int pageCount) { SetImgPage(pageCount, -1); }
  void DownLoadTexture(std::string url, std::function<void(Asset<Picture>)> result);
  void DownLoadTexture(std::string url, std::function<void(Asset<Picture>, std::string url)> result);

  std::function<void(int)> callback;  // called with the number of pages when the book is open
  // Called half a second after the book has opened, with the narration of the first page; null if it has
  // none.
  std::function<void(Asset<Clip>)> title;
  // Called when the book is open, with the length of the second page's narration in seconds. This is the
  // first page after the cover.
  std::function<void(float)> time;

  std::shared_ptr<const PageBook> book;
  int page = 20;  // number of pages in the book
  // One sprite shows the current page, the other the page that slides in.
  Ref<SpriteView> movie_1, movie_2;
  float second_page_position = 15.6f;
  // `path` is the book's folder for phones or tablets, `video` the file to which its film is unpacked.
  std::string path, video;
  Asset<Picture> placeholder;  // the picture that replaces a page that can't be decoded

 private:
  void ShowBook(std::shared_ptr<const PageBook> opened);
  void Decode(int index);
  void ShowPages();

  // The decoded pages by index. An entry is null while the page is being decoded.
  std::map<int, Asset<Picture>> sprites;
  int shown[2] = {0, -1};
};

}  // namespace sprout
