#pragma once
// Posters with the learner's portrait and name and the date. In a small window the background is scaled down
// and the other elements move with it.
#include <functional>
#include <initializer_list>

#include "engine/text/Text.h"
#include "sharing/PosterComposer.h"

namespace sprout {

class LoginState;
class SharedPicture;

// The factor by which a poster must be scaled down to fit into the view; empty if it already fits.
std::optional<float> PosterScale(Vec2 design, Vec2 view);

class LearnerPoster : public PosterComposer {
 public:
  virtual void SyntheticGameShareImage(Asset<Picture> bg) = 0;
  void SyntheticShareImage(Asset<Picture> t, Asset<Picture> bg);  // the poster of a book; `t` is the QR code
  void SyntheticGiftShareImage(Asset<Picture> t);                 // uses the template's own background
  virtual std::string StartRender(Image* ima) = 0;                // returns the path of the picture file
  virtual std::string OutputPath() const { return {}; }

  Ref<Image> img;
  Ref<Text> nameText, dateText, desText;
  Ref<Image> masekimg, headimg, headmasekimg;
  std::string syntheticImgName;
  int shareType = 0;

 protected:
  virtual const LoginState& Learner() const = 0;
  virtual Asset<Picture> Portrait(Asset<Picture> fetched) const = 0;
  void WithAvatar(Action compose);
  void FitAndRender(std::initializer_list<Component*> following);
  static std::string DateLine();

  std::shared_ptr<SharedPicture> file;  // the file of the poster that is being made

 private:
  std::shared_ptr<SharedPicture> BeginFile() const;
  Task AwaitAvatar(Action compose, std::shared_ptr<SharedPicture> coming);
};

// The literacy poster. It is kept in memory and not written to a file.
class ImageHC : public LearnerPoster {
 public:
  void SyntheticGameShareImage(Asset<Picture> bg) override;
  std::string StartRender(Image* ima) override;
  std::string QrText() const override;

  std::shared_ptr<Picture> poster;  // the last poster that was made

 private:
  const LoginState& Learner() const override;
  Asset<Picture> Portrait(Asset<Picture> fetched) const override;
};

}  // namespace sprout
