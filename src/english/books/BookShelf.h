#pragma once
// A screen with eight book covers on each page. A tap on a cover downloads the book and opens it.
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
  // replaces the covers that were shown before
  std::vector<BookCard*> ShowBooks(const std::vector<EnglishBookInfo>& bookList);
  void ActionClickItem(int itemId) { BeginLevel(itemId); }

  std::map<int, Ref<BookCard>> dicBookItem;  // the first cover of each book
  Ref<PageView> pageView;

 private:
  PackageCard* CardOf(int itemId) override;
  void pageChanged(int index) { pageControl->pageChanged(index); }

  const char *pageTemplate, *cardTemplate;
  Ref<Object> scrollContent;
  Ref<PageControl> pageControl;
};

void LeaveForEnglishHome();  // opens the English home and stops the downloads

}  // namespace sprout
