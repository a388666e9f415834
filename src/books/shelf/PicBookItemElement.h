#pragma once
// A book on the shelf. A tap downloads and unpacks it if necessary, and opens the reader for its kind of
// package.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "navigation/packages/FetchingCard.h"

namespace sprout {

class PicBookItemElement : public Component, FetchingCard {
 public:
  int id = 0, categoryId = 0;
  Action playEffect;

  void SetNeedDownload(bool value);
  void SetThumbnail(Asset<Picture> picture);  // null shows the placeholder
  // false hides a cell that is far from the visible part of the shelf; its download continues
  void SetNear(bool isNear);
  void OnClick();
  void BeginLevel();
  static void ReRequestResInfo();
  Task newLoad(std::string uri);  // loads the cover from `uri` and opens the text book
  void OnDestroy() override { StopFetching(); }

 private:
  DESCRIBED;
  void Progress(float share, int64_t downloaded, int64_t total);
  // 0: the first book that is ready opens, even if other downloads are running
  int CountDownloads(int) override { return 0; }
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
