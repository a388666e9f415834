#pragma once
// The panel after a whole English book was recorded or played back. The child can save the recording in
// place of an earlier one, record again, listen to it, or upload it and share a poster.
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
  void ShowState(bool isSaved);  // if the recording isn't saved yet, the back button leads to this panel
  bool SaveTakes();              // shows a message if the recording can't be saved
  static void OutputRt(const Picture& png);  // writes the picture to the poster's file for the open book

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
  int upLoadCount = 0;  // the next page to upload; after a failure the upload resumes there
  bool isSave = false;
  TaskHandle saving;
  TaskHandle sharing;  // continues after its loading box was closed, until another button is tapped
};

}  // namespace sprout
