#pragma once
// The poster of the English study report: the learner's name, words and sentences learned, and a QR code.
#include "engine/text/Text.h"
#include "sharing/PosterComposer.h"

namespace sprout {

class achievementHC : public PosterComposer {
 public:
  bool IsFilled() const { return isFilled; }  // the numbers have come, or will not come
  void CaptureCamera();                       // the file is written by a worker; see SharedPicture
  std::string OutputPath() const;
  std::shared_ptr<Picture> Render();
  std::string QrText() const override;
  void Start() override;

 private:
  DESCRIBED;
  std::string syntheticImgName;
  Ref<Camera> mCamera;
  Ref<Image> ima, QRcode;
  Ref<Text> nameText, wordText, sentenceText;
  bool isFilled = false;
};

}  // namespace sprout
