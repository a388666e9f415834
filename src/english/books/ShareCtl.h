#pragma once
// The panel after a whole book was recorded or played back: save the new takes over the earlier work, read
// again, listen, or upload the work and share its poster.
#include "books/read_along/Recordings.h"
#include "english/books/BookLists.h"
#include "english/sharing/EnglishImageHC.h"
#include "sharing/Share.h"

namespace sprout {

class FollowUpMain;

struct EnglishBookShare : Share {
  EnglishBookShare() : Share("EnglishPrefabs/EnglishBookList/tipsbgclera") {}
};

namespace BookShare {
struct Share : sprout::Share {
  Share() : sprout::Share("Prefabs/tipsbgclera") {}
};
}  // namespace BookShare

class ShareCtl : public Component {
 public:
  static ShareCtl* Open(Object* screen, EnglishImageHC* composer, int totalPage);
  void ShowState(bool isSaved);              // with unsaved takes, the way back leads through this panel
  bool SaveTakes();                          // says why not
  static void OutputRt(const Picture& png);  // writes it as the poster of the open book's work

  Ref<FollowUpMain> fmCtl;
  Ref<Object> isSaveBtn;

  void GobackClcik();
  void SaveBtnBtnClick();
  void playBtnClick();
  void againReadBtnClick();
  void shareBtnClick();

 private:
  DESCRIBED;
  enum class Next { Leave = 1, Stay, Listen, ReadAgainHere, ReadAgain };
  Recordings Files() const { return Recordings(level); }
  void AskToOverwrite(Next yes, std::optional<Next> no);
  Task Finish(Next next);
  void GoOn(Next next);
  Task UploadAndShare();
  Task MakePoster(std::string buffer);
  Awaited<bool> UploadRecord(const std::map<std::string, std::string>& form) const;

  Ref<Object> goback;
  Ref<Image> isSaveImg, hbIcon;
  Ref<Text> saveText;
  Asset<Picture> hasSave, noSave;
  Ref<EnglishImageHC> ihc;
  int level = 0, totalPage = 0;
  int upLoadCount = 0;  // the next page; after a failure the next try begins there
  bool isSave = false;
  TaskHandle saving;
  TaskHandle sharing;  // goes on when its box is closed, until another button is tapped
};

}  // namespace sprout
