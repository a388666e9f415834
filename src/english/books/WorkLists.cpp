// The two lists of books that the child has recorded. One is opened from the list of all books, the other
// from the study report.
#include "books/BookNavigation.h"
#include "books/read_along/Recordings.h"
#include "engine/scene/Scenes.h"
#include "english/books/BookShelf.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "ui/GameManager.h"

namespace sprout {

class WorkList : public EnglishBookShelf {
 public:
  using EnglishBookShelf::EnglishBookShelf;

  void DeleteClickItem(int itemId) {
    static_cast<EnglishMyWordListItem*>(dicBookItem.at(itemId).get())->ClickDeleteButton();
  }

  void DeleteClickAllItem() {
    bool hasDeleted = false;
    for (EnglishMyWordListItem* item : Items()) {
      if (!item->isSelect) continue;
      Recordings(item->ItemId).DeleteWork();
      hasDeleted = true;
    }
    if (hasDeleted) BindingList();
  }

 protected:
  DESCRIBED;
  void BindingList() override {
    const auto works = deleteNoMyWord(EnglishBookListService::getInstance().GetList());
    emptyObj->SetActive(works.empty());
    pageView->object->SetActive(!works.empty());
    ShowBooks(works);
    for (EnglishMyWordListItem* item : Items())
      item->deleteClick = [this](int itemId) { DeleteClickItem(itemId); };
  }

  std::vector<EnglishMyWordListItem*> Items() const {
    std::vector<EnglishMyWordListItem*> items;
    for (const auto& [id, card] : dicBookItem)
      items.push_back(static_cast<EnglishMyWordListItem*>(card.get()));
    return items;
  }

  static void Play(int bookId, const char* scene, bool isStudy) {
    BookSceneHelper.LevelId = bookId;
    BookSceneHelper.IsStudy = isStudy;
    BookSceneHelper.LoadScene(scene, true);
  }

  void LeaveTo(const char* scene) {
    if (!std::exchange(isLeaving, true)) Scenes::Load(scene);
  }

 private:
  static std::vector<EnglishBookInfo> deleteNoMyWord(const std::vector<EnglishBookInfo>& list) {
    std::vector<EnglishBookInfo> works;
    for (int id = 1; id <= EnglishLessonCount; ++id) {
      const auto book = std::ranges::find(list, id, &EnglishBookInfo::ItemId);
      if (book != list.end() && Recordings(id).IsFinished()) works.push_back(*book);
    }
    return works;
  }

  Ref<Object> emptyObj;
};
DESCRIBE(WorkList, Base(EnglishBookShelf), Field(emptyObj), Method(DeleteClickAllItem));

// The list of recorded books that is opened from the list of all books. The child selects and deletes
// recordings in an edit mode.
class EnglishMyWordListUI : public WorkList {
 public:
  EnglishMyWordListUI()
      : WorkList("EnglishPrefabs/EnglishBookList/EnglishBookListPage",
                 "EnglishPrefabs/EnglishBookList/EnglishMyWordListItem") {}

  void Start() override {
    WorkList::Start();
    SetEditing(false);
    UseStoredLists();
    RequestBookList();
  }

  void TestOnClickBack() { SetEditing(!isEdit); }
  void OnClickBack() { LeaveTo("EnglishBookListScene"); }

 private:
  DESCRIBED;
  void BindingList() override {
    WorkList::BindingList();
    SetEditing(false);
  }

  void Open(int bookId) override { Play(bookId, "EnglishMyWordScene", false); }

  void SetEditing(bool on) {
    isEdit = on;
    editText->text = on ? "完成" : "编辑";
    editObj->SetPicture(on ? NoEditSp : editSp);
    deleteObj->SetActive(on);
    for (EnglishMyWordListItem* item : Items()) {
      item->isEdit = on;
      if (on) item->ShowDeleteButton();
      else item->HideDeleteButton();
    }
  }

  Ref<Text> editText;
  Ref<Image> editObj;
  Ref<Object> deleteObj;
  Asset<Picture> editSp, NoEditSp;
  bool isEdit = false;
};
DESCRIBE(EnglishMyWordListUI, Base(WorkList), Field(editText), Field(editObj), Field(deleteObj),
         Field(editSp), Field(NoEditSp), Method(TestOnClickBack), Method(OnClickBack));

// The list of recorded books in the study report. Recordings can always be selected here, without an edit
// mode. The list is shown without asking the server.
class Oral_worksUI1 : public WorkList {
 public:
  Oral_worksUI1() : WorkList("Prefabs/BookList/BookListPage", "Prefabs/BookList/MyWordListItem") {}

  void Start() override {
    GameManager::Instance().Init();
    WorkList::Start();
    UseStoredLists();
    BindingList();
  }

  void OnClickBack() { LeaveTo("BookListScene"); }

 private:
  void Open(int bookId) override { Play(bookId, "MyWord", true); }
};
DESCRIBE(Oral_worksUI1, Base(WorkList), Method(OnClickBack));

}  // namespace sprout
