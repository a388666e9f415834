#pragma once
// The header of the mathematics home screen: the learner's profile picture and name, and how many levels are
// completed.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

// Shows the learner's profile picture. If it can't be loaded, the image stays as it is.
void ShowMathAvatar(Image* image);
// Returns the name to show for a learner. Guests have no nickname and get a default name. It is the same as
// in the app centre, the screen on which the child chooses a sub-app.
std::string NameToShow(std::string nickname);

class HeadDataUpdate : public Component {
 public:
  Ref<Image> imgHead, process;
  Ref<Text> describe, textName;

  void UpdateData();
  void UpdateProcess(float value);
  // Downloads a picture. `result` receives null if that fails.
  void DownLoadTexture(std::string url, PictureCallback result);
  // Downloads a learner's profile picture. `callback` doesn't run if that fails.
  static void DownLoadImgUserHead(std::string url, PictureCallback callback);

 private:
  static Task IGetTexture(std::string url, PictureCallback result);
};

}  // namespace sprout
