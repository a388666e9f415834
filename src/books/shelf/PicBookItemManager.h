#pragma once
// The shelf of the Chinese books, on the content of its strip: refreshes the catalogue, shows how far that
// is, and builds the sections from the stored index.
#include "books/shelf/PicBookItemListManager.h"
#include "books/shelf/PicBookRequest.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Progress.h"

namespace sprout {

class PicBookTagListManager;

class PicBookItemManager : public Component {
 public:
  void Start() override;
  void Update() override;
  void OnClick();   // back to the map
  void InitData();  // a shelf that stands is replaced only when the catalogue has changed

  void RememberPlace(int categoryId);
  void SetLeaving(bool isLeaving);  // nothing can be touched meanwhile
  bool IsLeaving() const;
  void ShowLoading(double seconds);

  std::vector<Ref<PicBookItemListManager>> items;
  std::vector<int> lengths;  // the sections' widths, after a 0
  bool hasElites = false;
  Event<> listLoadComplete;

 private:
  DESCRIBED;
  void PlaySounds();
  void FileCount(int value);
  void ShowDownloads();
  Task CheckData();
  void UseStoredShelf();
  Task OpenOffline();
  void Initialized();
  void LoadPictures();
  void RestorePlace();

  Asset<Clip> bg, onclickItem;
  Asset<Picture> featuredHead;
  Ref<AudioSource> player;
  Ref<Object> loading, canvas;
  Ref<Text> text;
  Ref<ProgressBar> slider;
  Ref<PicBookTagListManager> tagBar;

  PicBookRequest request;
  std::vector<ShelfSection> sections;
  TaskHandle offline;
  bool wasOffline = false;
  Timer hideLoading;
};

}  // namespace sprout
