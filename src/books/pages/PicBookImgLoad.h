#pragma once
// Opens the page book that the shelf has chosen, and owns the two renderers between which its pages slide.
// Workers read it and decode the page on the screen and its neighbours; other pages give their memory back.
#include "books/pages/PageBook.h"
#include "engine/draw/SpriteView.h"

namespace sprout {

class PicBookImgLoad : public Component {
 public:
  void Start() override;

  // Pages count from 0.
  void SetImgPage(int pageCount1, int pageCount2);
  void SetImgPage(int pageCount) { SetImgPage(pageCount, -1); }  // and nothing on the second renderer
  void DownLoadTexture(std::string url, std::function<void(Asset<Picture>)> result);
  void DownLoadTexture(std::string url, std::function<void(Asset<Picture>, std::string url)> result);

  std::function<void(int)> callback;       // hears the number of pages
  std::function<void(Asset<Clip>)> title;  // half a second later: the first narration, if any
  std::function<void(float)> time;         // hears the length of the second page's narration

  std::shared_ptr<const PageBook> book;
  int page = 20;                     // their number
  Ref<SpriteView> movie_1, movie_2;  // the page on the screen, and the one that slides in
  float second_page_position = 15.6f;
  std::string path, video;     // the device's folder, and where the film is put to be played
  Asset<Picture> placeholder;  // for a page that is no picture

 private:
  void ShowBook(std::shared_ptr<const PageBook> opened);
  void Decode(int index);
  void ShowPages();

  std::map<int, Asset<Picture>> sprites;  // empty while it is being decoded
  int shown[2] = {0, -1};
};

}  // namespace sprout
