#pragma once
// The book covers in two lists: the list of English books, and the list of books that the child has recorded.
#include "navigation/packages/PackageCard.h"

namespace sprout {

struct EnglishBookInfo;

class BookCard : public PackageCard {
 public:
  void InitUI(const EnglishBookInfo& bookInfo);

 protected:
  DESCRIBED;
  Ref<Image> imgBg;
  Asset<Picture> spriteBgOn;
};

class EnglishBookListItem : public BookCard {
 public:
  Action changeTrfClick;  // starts the tutorial that points at the first book; called only once
  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void Start() override;

 private:
  DESCRIBED;
  Asset<Picture> spriteBgOff;
};

// The cover of a book that the child has recorded. The child can select it and delete the recording.
class EnglishMyWordListItem : public BookCard {
 public:
  std::function<void(int)> deleteClick;
  bool isEdit = false, isSelect = false;

  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void ShowDeleteButton() { DeleteButton->object->SetActive(true); }
  void HideDeleteButton() { DeleteButton->object->SetActive(false); }
  void ClickDeleteButton();
  void ClickItem();
  void DeleteItem();

 private:
  DESCRIBED;
  Ref<Image> DeleteButton;
  Asset<Picture> Select, NoSelect;
};

}  // namespace sprout
