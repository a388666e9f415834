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

  // The card of each book, by the book's number; the first card if the shelf shows a book twice.
  std::map<int, Ref<BookCard>> dicBookItem;
  Ref<PageView> pageView;

 private:
  PackageCard* CardOf(int itemId) override;
  void pageChanged(int index) { pageControl->pageChanged(index); }

  const char *pageTemplate, *cardTemplate;
  Ref<Object> scrollContent;
  Ref<PageControl> pageControl;
};

void LeaveForEnglishHome();  // stops the downloads and opens the English home screen

}  // namespace sprout
