#pragma once
// The poster of the English study report. It shows the learner's name, the number of learned words and
// sentences, and a QR code.
#include "engine/text/Text.h"
#include "sharing/PosterComposer.h"

namespace sprout {

class achievementHC : public PosterComposer {
 public:
  // Returns true once the numbers on the poster are loaded, or loading them has failed.
  bool IsFilled() const { return isFilled; }
  void CaptureCamera();  // writes the poster to a file in the background; see SharedPicture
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
