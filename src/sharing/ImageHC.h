#pragma once
// Posters with the learner's profile picture and name and the current date. If the window is smaller than the
// poster, the background is scaled down, and the other parts move with it.
#include <functional>
#include <initializer_list>

#include "engine/text/Text.h"
#include "sharing/PosterComposer.h"

namespace sprout {

class LoginState;
class SharedPicture;

// Returns the factor by which a poster of the size `design` must be scaled down to fit into `view`; nothing
// if it already fits.
std::optional<float> PosterScale(Vec2 design, Vec2 view);

class LearnerPoster : public PosterComposer {
 public:
  virtual void SyntheticGameShareImage(Asset<Picture> bg) = 0;
  // Makes the poster of a book. `t` is its QR code, `bg` its background.
  void SyntheticShareImage(Asset<Picture> t, Asset<Picture> bg);
  // Makes a poster with the background of its template. `t` is the QR code.
  void SyntheticGiftShareImage(Asset<Picture> t);
  // Draws the poster into a picture file and returns the file's path.
  virtual std::string StartRender(Image* ima) = 0;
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

  std::shared_ptr<SharedPicture> file;  // the picture file of the poster that is being made

 private:
  std::shared_ptr<SharedPicture> BeginFile() const;
  Task AwaitAvatar(Action compose, std::shared_ptr<SharedPicture> coming);
};

// The poster of the literacy sub-app. It is kept in memory and not saved as a file.
class ImageHC : public LearnerPoster {
 public:
  void SyntheticGameShareImage(Asset<Picture> bg) override;
  std::string StartRender(Image* ima) override;
  std::string QrText() const override;

  std::shared_ptr<Picture> poster;  // the picture of the poster that was made last

 private:
  const LoginState& Learner() const override;
  Asset<Picture> Portrait(Asset<Picture> fetched) const override;
};

}  // namespace sprout
