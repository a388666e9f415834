/*
 * Fills the book covers and adjusts them to their list. Both kinds of card share InitUI, let
 * PackageCard set the status first, and then choose their own background.
 */
#include "english/books/BookCards.h"

#include "books/BookContent.h"
#include "english/books/BookLists.h"

namespace sprout {

void BookCard::InitUI(const EnglishBookInfo& bookInfo) {
  ItemId = bookInfo.ItemId;
  textTitle->text = bookInfo.BookName;
  thumbFilePath = EnglishBookListService::GetThumbFilePath(ItemId);
  SetImage(bookInfo.Thumb, imgThumb, fmt::format("Sprites/bookicon/{}", ItemId));
}

// `changeTrfClick` must be set before Start runs. IsFirstTime is asked last, so it is called only
// for book 1 and only if there is a tutorial to start.
void EnglishBookListItem::Start() {
  if (ItemId == 1 && changeTrfClick && IsFirstTime("isTalkBook")) changeTrfClick();
}

void EnglishBookListItem::UpdateBtnStatus(const PackageRecord* resInfo) {
  PackageCard::UpdateBtnStatus(resInfo);
  imgBg->SetPicture(resInfo && resInfo->IsComplete() ? spriteBgOn : spriteBgOff);
}

// A recorded book is shown as available whatever its package record says, so this must run after
// the base class has set the status.
void EnglishMyWordListItem::UpdateBtnStatus(const PackageRecord* resInfo) {
  PackageCard::UpdateBtnStatus(resInfo);
  imgBg->SetPicture(spriteBgOn);
  panelLock->SetActive(false);
}

// Only marks or unmarks the cover; the recording is deleted through DeleteItem.
void EnglishMyWordListItem::ClickDeleteButton() {
  isSelect = !isSelect;
  DeleteButton->SetPicture(isSelect ? Select : NoSelect);
}

// In edit mode a tap asks the owner to delete the book instead of opening it.
void EnglishMyWordListItem::ClickItem() {
  if (isEdit) DeleteItem();
  else PackageCard::ClickItem();
}

void EnglishMyWordListItem::DeleteItem() {
  if (deleteClick) deleteClick(ItemId);
}

DESCRIBE(BookCard, Base(PackageCard), Field(imgBg), Field(spriteBgOn));
DESCRIBE(EnglishBookListItem, Base(BookCard), Field(spriteBgOff));
DESCRIBE(EnglishMyWordListItem, Base(BookCard), Field(DeleteButton), Field(Select), Field(NoSelect),
         Field(isSelect), Method(ClickItem), Method(DeleteItem));

}  // namespace sprout
