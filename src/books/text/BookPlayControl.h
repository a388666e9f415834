#pragma once
// Reads a Chinese picture book aloud, of the kind whose text is stored separately from the pictures: shows a
// picture, plays its narration, and lets the text appear as it is read. The child earns five coins for
// finishing the book. Worker threads load the visible page and the next one.
#include "books/text/TextBook.h"
#include "engine/draw/SpriteView.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "ui/Standstill.h"
#include "ui/animation/RichText_Effect.h"

namespace sprout::CCHuiben {

class BookPlayData : public Component {
 public:
  JsonModel model;
};

// The pictures and narrations of the book's pages. Only those of the visible page and the next one are in
// memory.
class ImagesList : public Component {
 public:
  std::vector<Asset<Picture>> sprites;
  std::vector<Asset<Clip>> clips;
};

class BookPlayControl : public Component {
 public:
  void Start() override;
  // Deletes the unpacked files immediately. If the book is read again, files with the same names are
  // unpacked, and a later deletion would remove them.
  void OnDestroy() override { files.reset(); }

  void ClickNextPage();
  void ClickPreviousPage();
  void ClickAutoPage();
  void OnClickBack(bool value);
  void OnClickConfirm();
  void Replay();

  Ref<RichText_Effect> typewriter;
  Ref<BookPlayData> player;
  Ref<ImagesList> images;
  Ref<SpriteView> bg;
  Ref<Text> content, pageText, offlineHint;
  // The icons of the switch for automatic page turning: on and off.
  std::vector<Asset<Picture>> autoPageImg;
  Ref<Image> autoPageObj;
  Ref<AudioSource> audioPlayer;
  Ref<Object> left_obj, right_obj, overImg, initPanel, backOption, huiben_watchOver;
  Asset<Clip> completed_lesson_mp3;
  int current_index = 0;  // index of the visible page; 0 is the book's cover
  bool autoPageOn = true;

 private:
  Task Open();
  void Init();
  void LoadPage(int index);
  Task ShowPicture();
  void CoverScreen(const Asset<Picture>& picture);
  Task TurnLater();
  Task ReadCover(double pauseBeforeTurn);
  Task ReadPage(bool endsBook);
  void ClearText();
  void OnRevealed(bool endsBook);
  void ShowNextPage();
  void ShowOver();
  int LastIndex() const { return int(images->sprites.size()) - 1; }

  int bookId = 0;
  std::string rootPath;
  std::shared_ptr<ExtractedFiles> files;
  ServerJsonModel server;
  // For each page whose loading has started: whether it is loaded.
  std::map<int, bool> isLoaded;
  bool isOpen = false, isOver = false;
  // True if the page was read to its end and waits to be turned. Switching on automatic page turning then
  // turns it at once.
  bool doneCurrent = false;
  // True once the child has used the switch for automatic page turning. Its first use doesn't turn the
  // current page at once, unless that is the cover.
  bool wasSwitched = false;
  std::optional<Standstill> standstill;  // exists while the child is asked whether to leave the book
};

}  // namespace sprout::CCHuiben
