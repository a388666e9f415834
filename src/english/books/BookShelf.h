#pragma once
// A screen of book covers, eight on a page; a tap brings the book to the device and opens it.
#include <map>

#include "english/books/BookCards.h"
#include "english/books/BookLists.h"
#include "ui/Pages.h"

namespace sprout {

class EnglishBookShelf : public EnglishBookOpener {
 public:
  EnglishBookShelf(const char* pageTemplate, const char* cardTemplate)
      : pageTemplate(pageTemplate), cardTemplate(cardTemplate) {}
  void Start() override;

 protected:
  DESCRIBED;
  std::vector<BookCard*> ShowBooks(const std::vector<EnglishBookInfo>& bookList);  // in place of those before
  void ActionClickItem(int itemId) { BeginLevel(itemId); }

  std::map<int, Ref<BookCard>> dicBookItem;  // the first card of each book
  Ref<PageView> pageView;

 private:
  PackageCard* CardOf(int itemId) override;
  void pageChanged(int index) { pageControl->pageChanged(index); }

  const char *pageTemplate, *cardTemplate;
  Ref<Object> scrollContent;
  Ref<PageControl> pageControl;
};

void LeaveForEnglishHome();  // downloads stop

}  // namespace sprout
