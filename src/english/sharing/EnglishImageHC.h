#pragma once
// Composes the posters that can be shared from English, and writes each to a file.
#include "sharing/ImageHC.h"

namespace sprout {

class EnglishImageHC : public LearnerPoster {
 public:
  void SyntheticGameShareImage(Asset<Picture> bg) override;
  std::string StartRender(Image* ima) override;
  // The file depends on shareType. 1: the running lesson's poster; 2: a poster with a name of its own; 3:
  // the word game's; otherwise the open book's.
  std::string OutputPath() const override;
  std::string QrText() const override;

 private:
  const LoginState& Learner() const override;
  Asset<Picture> Portrait(Asset<Picture> fetched) const override;
};

}  // namespace sprout
