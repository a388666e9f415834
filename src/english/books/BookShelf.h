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
  // Shows the covers of the books in `bookList`, in place of the covers that were shown before.
  std::vector<BookCard*> ShowBooks(const std::vector<EnglishBookInfo>& bookList);
  void ActionClickItem(int itemId) { BeginLevel(itemId); }

  std::map<int, Ref<BookCard>> dicBookItem;  // for each book, its first cover on the shelf
  Ref<PageView> pageView;

 private:
  PackageCard* CardOf(int itemId) override;
  void pageChanged(int index) { pageControl->pageChanged(index); }

  const char *pageTemplate, *cardTemplate;
  Ref<Object> scrollContent;
  Ref<PageControl> pageControl;
};

void LeaveForEnglishHome();  // stops the downloads and opens the English home

}  // namespace sprout
