#pragma once
// Opens the page book that was chosen on the shelf and shows its pages with two sprites, so that one can
// slide in while the other slides out. Worker threads read the book and decode the visible page and its
// neighbours; other pages are released.
#include "books/pages/PageBook.h"
#include "engine/draw/SpriteView.h"

namespace sprout {

class PicBookImgLoad : public Component {
 public:
  void Start() override;

  // Shows two pages, by index from 0; -1 shows none.
  void SetImgPage(int pageCount1, int pageCount2);
  void SetImgPage(int pageCount) { SetImgPage(pageCount, -1); }  // leaves the second sprite empty
  void DownLoadTexture(std::string url, std::function<void(Asset<Picture>)> result);
  void DownLoadTexture(std::string url, std::function<void(Asset<Picture>, std::string url)> result);

  std::function<void(int)> callback;  // called with the number of pages
  // called half a second later with the first page's narration, which can be null
  std::function<void(Asset<Clip>)> title;
  std::function<void(float)> time;  // called with the length of the second page's narration

  std::shared_ptr<const PageBook> book;
  int page = 20;                     // number of pages
  Ref<SpriteView> movie_1, movie_2;  // the sprites of the visible page and of the one that slides in
  float second_page_position = 15.6f;
  // the book's folder for this kind of device, and the path to which its film is unpacked
  std::string path, video;
  Asset<Picture> placeholder;  // shown if a page can't be decoded

 private:
  void ShowBook(std::shared_ptr<const PageBook> opened);
  void Decode(int index);
  void ShowPages();

  std::map<int, Asset<Picture>> sprites;  // decoded pages; null while a page is being decoded
  int shown[2] = {0, -1};
};

}  // namespace sprout
