#pragma once
// Composes the posters that can be shared from the English sub-app, and writes each to a file.
#include "sharing/ImageHC.h"

namespace sprout {

class EnglishImageHC : public LearnerPoster {
 public:
  void SyntheticGameShareImage(Asset<Picture> bg) override;
  std::string StartRender(Image* ima) override;
  // Returns the path of the poster's file, which depends on `shareType`. 1: the poster of the running lesson;
  // 2: a poster whose file name the caller has set; 3: the poster of the word-shooting game; other values:
  // the poster of the open book.
  std::string OutputPath() const override;
  std::string QrText() const override;

 private:
  const LoginState& Learner() const override;
  Asset<Picture> Portrait(Asset<Picture> fetched) const override;
};

}  // namespace sprout
