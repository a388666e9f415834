#pragma once
// A Chinese picture book on the shelf. A tap downloads and unpacks the book if necessary. Then it opens one
// of the two readers, depending on the kind of book.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "navigation/packages/FetchingCard.h"

namespace sprout {

class PicBookItemElement : public Component, FetchingCard {
 public:
  int id = 0, categoryId = 0;
  Action playEffect;

  void SetNeedDownload(bool value);
  // Sets the cover picture; null shows a placeholder.
  void SetThumbnail(Asset<Picture> picture);
  // Called when the book comes near the visible part of the shelf (true) or moves far away from it (false).
  // Books that are far away are hidden, but their downloads continue.
  void SetNear(bool isNear);
  void OnClick();
  void BeginLevel();
  static void ReRequestResInfo();
  // Loads the cover picture from `uri`. Then opens the screen for books whose text is stored separately from
  // the pictures.
  Task newLoad(std::string uri);
  void OnDestroy() override { StopFetching(); }

 private:
  DESCRIBED;
  void Progress(float share, int64_t downloaded, int64_t total);
  // Always returns 0 instead of the number of running downloads, so that each book opens as soon as it is
  // downloaded.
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
