// The cover page of an open English book. It offers to listen to the book, to record it, or to play the
// child's finished recording.
#include "books/BookContent.h"
#include "books/BookNavigation.h"
#include "books/read_along/Recordings.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"

namespace sprout {

// Builds the cover of the open book, counts its pages and chooses between two panels, depending on
// whether a saved recording exists for every page. Start must set `level` and `totalPage` before
// judgeIfWorkComplete uses them. The buttons then load the reading or the recording scene.
class FengMian : public Component {
 public:
  void Start() override {
    level = BookSceneHelper.LevelId;
    // The pages are created only to count them and are destroyed again below. A book without pages
    // or cover is left as damaged.
    Object* pages = BookContent::Create("recordContent", object);
    Object* cover = BookContent::Create("shareBg", bgObj);
    totalPage = pages ? pages->ChildCount() : 0;
    if (pages) Destroy(pages);
    if (!pages || !cover) return BookSceneHelper.LeaveDamaged();
    BookTotalPageKey.Set(totalPage);
    cover->SetAnchoredPosition({0, 50});
    cover->SetLocalScale({1.25f, 1.25f, 1});
    judgeIfWorkComplete();
  }

  void judgeIfWorkComplete() {
    const bool isComplete = Recordings(level).HasAllSaved(totalPage);
    my_job_1->SetActive(!isComplete);
    my_job_2->SetActive(isComplete);
  }

  void Read() { Scenes::Load("EnglishPictureBookScene"); }

  void ReadAlong(int showsWork) {
    // The value is stored before the scene changes, because Scenes::Load takes only the scene's
    // name.
    Preferences::Set("ToReadisShare", showsWork);
    Scenes::Load("EnglishToReadScene");
  }

  void AnswerTips(int isYes) {
    tipsBg->SetActive(false);
    if (!isYes) return;
    Scenes::Load("EnglishToReadScene");
    follow_read->Parent()->SetActive(false);
  }

 private:
  DESCRIBED;
  Ref<Object> bgObj, follow_read, my_job_1, my_job_2, tipsBg;
  int level = 0, totalPage = 0;
};

DESCRIBE(FengMian, Field(bgObj), Field(follow_read), Field(my_job_1), Field(my_job_2), Field(tipsBg),
         Method(judgeIfWorkComplete), Method(Read), Method(ReadAlong), Method(AnswerTips));

}  // namespace sprout
