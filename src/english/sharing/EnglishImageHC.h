#pragma once
// The posters of English, of which each writes a file.
#include "sharing/ImageHC.h"

namespace sprout {

class EnglishImageHC : public LearnerPoster {
 public:
  void SyntheticGameShareImage(Asset<Picture> bg) override;
  std::string StartRender(Image* ima) override;
  // By shareType. 1: of the running level, 2: by its name alone, 3: of the word game, else: of the open book.
  std::string OutputPath() const override;
  std::string QrText() const override;

 private:
  const LoginState& Learner() const override;
  Asset<Picture> Portrait(Asset<Picture> fetched) const override;
};

}  // namespace sprout
