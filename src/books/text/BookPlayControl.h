#pragma once
// Reads a text book aloud: shows a picture, plays its narration and colours the text as it is read. Finishing
// the book earns five coins. Worker threads load the visible page and the next one.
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

// The pictures and narrations of all pages. Only the visible page and the next one are loaded.
class ImagesList : public Component {
 public:
  std::vector<Asset<Picture>> sprites;
  std::vector<Asset<Clip>> clips;
};

class BookPlayControl : public Component {
 public:
  void Start() override;
  // deletes the files right now, since reading the book again extracts the same ones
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
  std::vector<Asset<Picture>> autoPageImg;  // icons of the automatic-turning switch: on, off
  Ref<Image> autoPageObj;
  Ref<AudioSource> audioPlayer;
  Ref<Object> left_obj, right_obj, overImg, initPanel, backOption, huiben_watchOver;
  Asset<Clip> completed_lesson_mp3;
  int current_index = 0;  // index of the visible page; 0 is the cover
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
  std::map<int, bool> isLoaded;  // for each requested page, whether it is loaded
  bool isOpen = false, isOver = false;
  // the page was read to its end; then turning on automatic turning turns the page at once
  bool doneCurrent = false;
  bool wasSwitched = false;  // the switch was used; before that, doneCurrent is set only by the cover
};

}  // namespace sprout::CCHuiben
