/*
 * Builds the pages of book covers and keeps the map from book numbers to cards in step with them.
 * ShowBooks replaces the cards, connects their taps to the opener, and sets up the page dots.
 * CardOf lets the opener find the card of a book.
 */
#include "english/books/BookShelf.h"

#include "navigation/SubAppEntry.h"
#include "navigation/packages/CardGrid.h"
#include "resources/download/Downloader.h"

namespace sprout {

void EnglishBookShelf::Start() {
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  FollowDownloads();
}

PackageCard* EnglishBookShelf::CardOf(int itemId) {
  // The check comes first because operator[] would add an empty entry for a book that isn't on the
  // shelf.
  return dicBookItem.contains(itemId) ? dicBookItem[itemId].get() : nullptr;
}

std::vector<BookCard*> EnglishBookShelf::ShowBooks(const std::vector<EnglishBookInfo>& bookList) {
  const CardGrid grid{pageTemplate, cardTemplate, 4, 0, {208, 241}, {27.6f, 40}, {235.6f, 281}};
  const int count = int(bookList.size()), pages = grid.PagesFor(count);
  std::vector<BookCard*> cards;
  dicBookItem.clear();
  for (Object* made : grid.Make(scrollContent, count)) {
    auto* card = made->Get<BookCard>();
    // The cards made so far give the index of the next book, so `cards` must grow by one in each
    // round.
    card->InitUI(bookList[cards.size()]);
    card->actionClick = [this](int itemId) { ActionClickItem(itemId); };
    card->UpdateBtnStatus(RecordOf(card->ItemId).get());
    dicBookItem.emplace(card->ItemId, card);
    cards.push_back(card);
  }
  pageControl->object->Parent()->SetActive(pages > 1);
  // An empty shelf has no page to go to; `pages - 1` would be -1 below.
  if (pages == 0) return cards;
  pageView->BindingData();
  pageControl->BindingPage(pages);
  // Stays on the current page if it still exists. From the third page (index 2), a new list of
  // nine books has two pages, so the shelf moves to index 1.
  pageView->pageTo(std::min(pageView->currentPageIndex, pages - 1));
  pageChanged(pageView->currentPageIndex);
  return cards;
}

// The downloads are stopped and the package records saved before the home screen is opened.
void LeaveForEnglishHome() {
  EnglishDownloader::getInstance().StopAll();
  EnglishBookResService::getInstance().SaveConfig();
  OpenHomeOf(AppType::English);
}

DESCRIBE(EnglishBookShelf, Field(scrollContent), Field(pageControl), Field(pageView));

}  // namespace sprout
