// The list of all English picture books.
#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "english/books/BookShelf.h"
#include "english/books/BouncedCtl.h"
#include "progress/stats/StatsService.h"
#include "ui/AudioHelper.h"

namespace sprout {

// Fills the shelf with the books, opens a tapped one in the pop-up `bctl`, and leads on to the
// home screen or the list of recorded books. Start lets the base shelf set itself up, hooks into
// the pop-up and only then requests the lists; BindingList gives each card a callback that starts
// the tutorial. Both exits share `isLeaving`, which is cleared when the pop-up closes. The voice
// callbacks hold a Ref to the screen and do nothing once it is gone.
class EnglishBookListUI : public EnglishBookShelf {
 public:
  EnglishBookListUI()
      : EnglishBookShelf("EnglishPrefabs/EnglishBookList/EnglishBookListPage",
                         "EnglishPrefabs/EnglishBookList/EnglishBookListItem") {}

  void Start() override {
    EnglishBookShelf::Start();
    BookSceneHelper.IsStudy = false;
    bctl->closed = [this](int itemId) {
      clickList.erase(itemId);
      isLeaving = false;
    };
    RequestBookList();
    RequestResList();
    // The order of the tests matters: IsFirstTime() also marks the hint as shown, so it must not
    // be called before the child has a finished recording.
    if (HasFinishedWork() && IsFirstTime("isTalkBook3")) ShowWorkTips();
    EnglishStatsService::getInstance().ModuleClick(StatsModule::Book);
  }

  void OnClickBack() {
    // std::exchange sets the flag and returns its old value, so of two quick taps only the first
    // one leaves.
    if (!std::exchange(isLeaving, true)) LeaveForEnglishHome();
  }

  void OnClickGoWord() {
    if (!std::exchange(isLeaving, true)) Scenes::Load("EnglishMyWordListScene");
  }

 private:
  DESCRIBED;
  void BindingList() override {
    // The cast relies on the item prefab named in the constructor, whose cards must be
    // EnglishBookListItem.
    for (BookCard* card : ShowBooks(EnglishBookListService::getInstance().GetList()))
      static_cast<EnglishBookListItem*>(card)->changeTrfClick = [this] { ChangeTrf(); };
  }

  void Open(int bookId) override { bctl->ShowBouncedUI(bookId); }

  void ShowWorkTips() {
    workTips = Create("EnglishPrefabs/EnglishBookList/WordShadow", wordshadowContainer);
    AudioHelper::PlayAudio(audioDub, "EnglishBook/1", [self = Ref(this)] {
      if (!self) return;
      self->workTips->SetActive(false);
      self->wordshadowContainer->SetActive(false);
    });
  }

  // Shows the tutorial on the first visit. When its voice has ended, the child can tap the first book. The
  // back button works all the time.
  void ChangeTrf() {
    object->Child("btnBack")->SetSiblingIndex(shadowContainer->SiblingIndex());
    guide = Create("EnglishPrefabs/EnglishBookList/ListShadow", shadowContainer);
    AudioHelper::PlayAudio(audioDub, "EnglishBook/3", [self = Ref(this)] {
      if (!self) return;
      // The click handler is added only when the voice has ended; until then a tap on this button
      // does not reach ListShadowBtnClick.
      self->guide->FindBelow("shadowBtn")->Get<Button>()->click.Add([self] { self->ListShadowBtnClick(); });
    });
  }

  void ListShadowBtnClick() {
    guide->SetActive(false);
    ActionClickItem(1);
  }

  Ref<Object> shadowContainer, wordshadowContainer, workTips, guide;
  Ref<BouncedCtl> bctl;
  Ref<AudioSource> audioDub;
};

DESCRIBE(EnglishBookListUI, Base(EnglishBookShelf), Field(shadowContainer), Field(wordshadowContainer),
         Field(bctl), Field(audioDub), Method(OnClickBack), Method(OnClickGoWord));

}  // namespace sprout
