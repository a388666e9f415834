#pragma once
// Posters with the learner's portrait, name and the date. In a small window the background shrinks, and the
// elements on it follow.
#include <functional>
#include <initializer_list>

#include "engine/text/Text.h"
#include "sharing/PosterComposer.h"

namespace sprout {

class LoginState;
class SharedPicture;

// By how much a poster shrinks; nothing when it is smaller than the view in both directions.
std::optional<float> PosterScale(Vec2 design, Vec2 view);

class LearnerPoster : public PosterComposer {
 public:
  virtual void SyntheticGameShareImage(Asset<Picture> bg) = 0;
  void SyntheticShareImage(Asset<Picture> t, Asset<Picture> bg);  // of a book; `t` is the QR picture
  void SyntheticGiftShareImage(Asset<Picture> t);                 // on the template's own background
  virtual std::string StartRender(Image* ima) = 0;                // gives the file's path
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

  std::shared_ptr<SharedPicture> file;  // of the poster being composed

 private:
  std::shared_ptr<SharedPicture> BeginFile() const;
  Task AwaitAvatar(Action compose, std::shared_ptr<SharedPicture> coming);
};

// Literacy's writes no file.
class ImageHC : public LearnerPoster {
 public:
  void SyntheticGameShareImage(Asset<Picture> bg) override;
  std::string StartRender(Image* ima) override;
  std::string QrText() const override;

  std::shared_ptr<Picture> poster;  // the last one

 private:
  const LoginState& Learner() const override;
  Asset<Picture> Portrait(Asset<Picture> fetched) const override;
};

}  // namespace sprout
