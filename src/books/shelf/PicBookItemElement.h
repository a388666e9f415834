#pragma once
// A book on the shelf. A tap fetches and unpacks it, if need be, and opens the reader that its package is
// made for.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class PicBookItemElement : public Component {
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
  void OnDestroy() override { StopQueue(); }

 private:
  DESCRIBED;
  void MakeQueue();
  void StopQueue();
  void SetCounted(bool counts);
  void SetDownloading();
  void Progress(const std::string& moduleName, int itemId, float progress, int64_t downloadLength,
                int64_t totalLength);
  void OnQueueComplete();
  void OnQueueQuit(int levelId, const std::string& errMsg);
  void SetDownloadComplete();
  Task OpenBook();

  Ref<Object> look, downloadBar, badge;
  Ref<Text> downloadText;
  Ref<Image> downloadProgress, thumbnail;
  Asset<Picture> placeholder;
  bool needDownload = false;
  std::shared_ptr<BatchDownloadQueue> levelQueue;
  bool isCounted = false;  // among the running downloads
  int64_t totalSize = 0, downloadSize = 0;
};

}  // namespace sprout
