#pragma once
// A book on the shelf. A tap fetches and unpacks it, if need be, and opens the reader that its package is
// made for.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "navigation/packages/FetchingCard.h"

namespace sprout {

class PicBookItemElement : public Component, FetchingCard {
 public:
  int id = 0, categoryId = 0;
  Action playEffect;

  void SetNeedDownload(bool value);
  void SetThumbnail(Asset<Picture> picture);  // none: the placeholder
  void SetNear(bool isNear);                  // a cell far from the screen shows nothing, but goes on working
  void OnClick();
  void BeginLevel();
  static void ReRequestResInfo();
  Task newLoad(std::string uri);  // opens the text book with the cover at that address
  void OnDestroy() override { StopFetching(); }

 private:
  DESCRIBED;
  void Progress(float share, int64_t downloaded, int64_t total);
  int CountDownloads(int) override { return 0; }  // the first book to arrive opens
  void ShowReady() override;
  void ShowSlow() override { downloadText->text = SlowNetwork; }
  void ShowFailed() override { downloadBar->SetActive(false); }
  void Open() override;
  Task OpenBook();

  Ref<Object> look, downloadBar, badge;
  Ref<Text> downloadText;
  Ref<Image> downloadProgress, thumbnail;
  Asset<Picture> placeholder;
  bool needDownload = false;
};

}  // namespace sprout
