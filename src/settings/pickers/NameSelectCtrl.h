#pragma once
// The dialog for choosing an English first name for the child. It shows the built-in names at once. When the
// back end answers, more names and the recordings of all names are added.
#include "accounts/AccountRecords.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

class NameSelectCtrl : public Component {
 public:
  std::function<void(std::string name)> OnPick;
  Action OnClose;
  Ref<AudioSource> audioPlayer;

  void Open(int gender, std::string presentName);
  void clickType(std::string name, int index);
  void OnCloseBtn();

 private:
  DESCRIBED;
  void initNameList(const std::vector<UserNameList>& names);
  void ShowNames();
  void MarkChosen();
  Ref<Object> VerticalList, pattern;
  std::vector<std::string> btnNameList, btnNameListAudio;
  std::string chosen;
};

}  // namespace sprout
