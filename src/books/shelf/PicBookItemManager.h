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
  void ShowLoading();
  void HideLoading() { loading->SetActive(false); }

  // Sets of pictures by a number. Beyond the number of sets, that of 1 is given.
  PicBookIndex::Pictures GetSprites(int id) const;
  Task AddSprites(int id, PicBookIndex::Pictures pictures);  // a frame later

  std::vector<Ref<PicBookItemListManager>> items;
  std::vector<int> lengths;  // the sections' widths, after a 0
  bool hasElites = false;
  Event<> listLoadComplete;
  Event<> pool, release;  // every section hides what is far from the screen, or shows all

 private:
  DESCRIBED;
  void PlaySounds();
  void FileCount(int value);
  void ShowDownloads();
  Task CheckData();
  void UseStoredShelf();
  Task OpenOffline();
  void Initialized();
  void SetElement(const ShelfSection& books, PicBookItemListManager* param);
  void SetContent(float spacing);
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
  int total_length = 0;
  std::map<int, PicBookIndex::Pictures> sprites;
  TaskHandle offline;
  bool wasOffline = false;
};

}  // namespace sprout
