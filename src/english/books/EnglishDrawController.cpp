// Opens the book of a lesson from the English home screen. The home screen has already checked that the
// lesson is finished.
#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "engine/scene/Scenes.h"
#include "english/books/BookShelf.h"
#include "navigation/loading/LoadingCtrl.h"
#include "progress/stats/StatsService.h"
#include "ui/AudioHelper.h"

namespace sprout {

class EnglishDrawController : public EnglishBookOpener {
 public:
  EnglishDrawController() {
    showsLoading = false;
    reportsFailedRefresh = true;
    showsProgress = true;
  }

  void Start() override {
    BookSceneHelper.IsStudy = false;
    RequestBookList();
    RequestResList();
    // A child who has already recorded a book knows where recorded books are. So the hint that shows this is
    // marked as shown.
    if (HasFinishedWork()) IsFirstTime("isTalkBook3");
    EnglishStatsService::getInstance().ModuleClick(StatsModule::Book);
  }

  void EnterLevel(int itemId) override {
    if (isLeaving) return;
    FollowDownloads();
    bookId = itemId;
    BeginLevel(itemId);
  }

  void PlayBtnClick() {
    AudioHelper::PlayAudio(audioDub, "EnglishBook/4", [self = Ref(this)] {
      if (self) self->Enter("EnglishPictureBookScene", StatsSubModule::BookRead);
    });
  }

  void RecordBtnClick() { Enter("EnglishToReadScene", StatsSubModule::BookFollowRead); }

  void XBtnClick() {
    isLeaving = false;
    clickList.clear();
  }

  void OnClickBack() { LeaveForEnglishHome(); }
  void OnClickGoWord() { Scenes::Load("EnglishMyWordListScene"); }

 private:
  DESCRIBED;
  void Open(int itemId) override {
    bookId = itemId;
    PlayBtnClick();
  }

  void Enter(const char* scene, StatsSubModule way) {
    // Opens the book, unless the child has opened something else while the voice was speaking.
    if (LoadingCtrl::getInstance().IsLoading) return;
    BookSceneHelper.LevelId = bookId;
    BookSceneHelper.LoadScene(scene, true);
    BookSceneHelper.IsNewMainScene = true;
    EnglishStatsService::getInstance().ModuleClick(StatsModule::Book, bookId, way);
  }

  Ref<AudioSource> audioDub;
  int bookId = 0;
};

DESCRIBE(EnglishDrawController, Field(audioDub), Field(bookId), Method(EnterLevel), Method(PlayBtnClick),
         Method(RecordBtnClick), Method(XBtnClick), Method(OnClickBack), Method(OnClickGoWord));

}  // namespace sprout
