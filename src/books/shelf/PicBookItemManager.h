#pragma once
// The shelf of the Chinese picture books. It updates the catalogue of the books, shows the progress of this,
// and then creates a section for each category. This component belongs to the content object of the shelf's
// scroll view.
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
  void OnClick();  // leaves the shelf and returns to the literacy home screen
  // Creates the sections of the shelf, unless the catalogue hasn't changed.
  void InitData();

  void RememberPlace(int categoryId);
  // While a book or another screen is being opened (true), all touches are ignored.
  void SetLeaving(bool isLeaving);
  bool IsLeaving() const;
  void ShowLoading();
  void HideLoading() { loading->SetActive(false); }

  // Returns the list of pictures that AddSprites has stored under the number `id`; list 1 if `id` is too
  // large.
  PicBookIndex::Pictures GetSprites(int id) const;
  // Stores a list of pictures under the number `id`, in the next frame.
  Task AddSprites(int id, PicBookIndex::Pictures pictures);

  std::vector<Ref<PicBookItemListManager>> items;
  // The widths of the shelf's sections. Sections are numbered from 1, so the entry at index 0 isn't used.
  std::vector<int> lengths;
  bool hasElites = false;
  Event<> listLoadComplete;
  // `pool` tells all sections to hide books that are far from the visible part of the shelf. `release` tells
  // them to show all books.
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
