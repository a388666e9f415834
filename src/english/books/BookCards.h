#pragma once
// The covers in the lists of English books and of the books that the child has recorded.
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
  Action changeTrfClick;  // shows the guide on the first book, only once
  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void Start() override;

 private:
  DESCRIBED;
  Asset<Picture> spriteBgOff;
};

// The cover of a book that the child has recorded. It can be selected for deletion.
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
