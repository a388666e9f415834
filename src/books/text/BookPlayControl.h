#pragma once
// Reads a text book aloud: a picture, its narration, and its text, which is coloured as it is read. The end
// earns five coins. Workers load the page on the screen and the next one.
#include "books/text/TextBook.h"
#include "engine/draw/SpriteView.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Image.h"
#include "ui/animation/RichText_Effect.h"

namespace sprout::CCHuiben {

class BookPlayData : public Component {
 public:
  JsonModel model;
};

// A place for each page. Only those of the page on the screen and the next one are filled.
class ImagesList : public Component {
 public:
  std::vector<Asset<Picture>> sprites;
  std::vector<Asset<Clip>> clips;
};

class BookPlayControl : public Component {
 public:
  void Start() override;
  void OnDestroy() override { files.reset(); }  // now, since reading again extracts the same files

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
  std::vector<Asset<Picture>> autoPageImg;  // on, off
  Ref<Image> autoPageObj;
  Ref<AudioSource> audioPlayer;
  Ref<Object> left_obj, right_obj, overImg, initPanel, backOption, huiben_watchOver;
  Asset<Clip> completed_lesson_mp3;
  int current_index = 0;  // 0 is the cover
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
  std::map<int, bool> isLoaded;  // the pages that were asked for
  bool isOpen = false, isOver = false;
  bool doneCurrent = false;  // the page has been read, so switching on turns it at once
  bool wasSwitched = false;  // only then are pages after the cover marked so
};

}  // namespace sprout::CCHuiben
