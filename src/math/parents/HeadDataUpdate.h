#pragma once
// The header of the mathematics home screen: the learner's picture and name, and the number of completed
// levels.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

void ShowMathAvatar(Image* image);  // keeps the present picture if the avatar can't be loaded
// Returns a default name for guests, who have no nickname; the app centre uses the same one.
std::string NameToShow(std::string nickname);

class HeadDataUpdate : public Component {
 public:
  Ref<Image> imgHead, process;
  Ref<Text> describe, textName;

  void UpdateData();
  void UpdateProcess(float value);
  void DownLoadTexture(std::string url, PictureCallback result);  // `result` gets null after a failure
  // `callback` doesn't run after a failure
  static void DownLoadImgUserHead(std::string url, PictureCallback callback);

 private:
  static Task IGetTexture(std::string url, PictureCallback result);
};

}  // namespace sprout
