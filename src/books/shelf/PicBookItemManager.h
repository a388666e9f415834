#pragma once
// The shelf of the Chinese picture books. Refreshes the catalogue, shows the progress, and builds the
// sections from the stored catalogue. The component belongs on the content of the shelf's scroll view.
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
  void OnClick();   // returns to the map
  void InitData();  // builds the shelf, unless the catalogue is unchanged

  void RememberPlace(int categoryId);
  void SetLeaving(bool isLeaving);  // true ignores all touches while another scene is being opened
  bool IsLeaving() const;
  void ShowLoading();
  void HideLoading() { loading->SetActive(false); }

  // Returns a stored set of pictures, or set 1 if `id` is too large.
  PicBookIndex::Pictures GetSprites(int id) const;
  Task AddSprites(int id, PicBookIndex::Pictures pictures);  // stores a set of pictures in the next frame

  std::vector<Ref<PicBookItemListManager>> items;
  std::vector<int> lengths;  // widths of the sections; the first entry is 0
  bool hasElites = false;
  Event<> listLoadComplete;
  // `pool` makes all sections hide what is far away, `release` makes them show everything
  Event<> pool, release;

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
