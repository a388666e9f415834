#pragma once
// The covers in the lists of books and of works.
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
  Action changeTrfClick;  // shows the guide, once, on the first book
  void UpdateBtnStatus(const PackageRecord* resInfo) override;
  void Start() override;

 private:
  DESCRIBED;
  Asset<Picture> spriteBgOff;
};

// A work can also be marked for deletion.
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
