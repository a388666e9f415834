#pragma once
// The header of the math home: the learner's picture and name, and how many of the levels are done.
#include "engine/text/Text.h"
#include "engine/ui/Image.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

void ShowMathAvatar(Image* image);  // what cannot be had leaves the image as it is
// A guest has no nickname, and is called as in the app centre.
std::string NameToShow(std::string nickname);

class HeadDataUpdate : public Component {
 public:
  Ref<Image> imgHead, process;
  Ref<Text> describe, textName;

  void UpdateData();
  void UpdateProcess(float value);
  void DownLoadTexture(std::string url, PictureCallback result);               // gets none after a failure
  static void DownLoadImgUserHead(std::string url, PictureCallback callback);  // not called after a failure

 private:
  static Task IGetTexture(std::string url, PictureCallback result);
};

}  // namespace sprout
