#pragma once
// The panel after the child has recorded or played a whole English book. The child can save the recording,
// record the book again, listen to it, or share it with a poster.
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
  // Updates the panel's buttons; as long as the recording isn't saved, this panel has a back button of its
  // own.
  void ShowState(bool isSaved);
  bool SaveTakes();  // saves the recording; if that fails, shows a message and returns false
  static void OutputRt(const Picture& png);  // writes `png` to the file for the poster of the open book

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
  int upLoadCount = 0;  // the number of uploaded pages; after a failure the upload continues there
  bool isSave = false;
  TaskHandle saving;
  // The upload and the sharing. They go on if the loading box is closed, and stop when the child taps another
  // button.
  TaskHandle sharing;
};

}  // namespace sprout
