/*
 * Fills the template of a poster, fits it to the camera's view and renders it. SyntheticShareImage
 * waits for the profile picture first, while SyntheticGiftShareImage composes at once. Both end in
 * FitAndRender, which calls the subclass's StartRender. `file` is set only while a poster is
 * composed; ImageHC doesn't use it and keeps the result in `poster`.
 */
#include "sharing/ImageHC.h"

#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/files/Files.h"
#include "platform/PreferenceKeys.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/SharedPicture.h"

namespace sprout {

std::optional<float> PosterScale(Vec2 design, Vec2 view) {
  if (design.x < view.x && design.y < view.y) return std::nullopt;
  // The smaller ratio makes both sides fit: 1000 x 2000 in 800 x 1800 gives 0.8.
  return std::min(view.x / design.x, view.y / design.y);
}

void LearnerPoster::SyntheticShareImage(Asset<Picture> t, Asset<Picture> bg) {
  WithAvatar([this, t, bg] {
    if (!t || !bg) return;
    qrCodeimg->SetPicture(t);
    img->SetPicture(bg);
    nameText->text = Learner().Nickname();
    dateText->text = DateLine();
    FitAndRender({nameText, dateText, desText, masekimg, headmasekimg});
  });
}

void LearnerPoster::SyntheticGiftShareImage(Asset<Picture> t) {
  file = BeginFile();
  if (t) {
    qrCodeimg->SetPicture(t);
    FitAndRender({masekimg, headmasekimg});
  }
  file = nullptr;
}

std::shared_ptr<SharedPicture> LearnerPoster::BeginFile() const {
  const std::string path = OutputPath();
  return path.empty() ? nullptr : SharedPicture::Begin(path);
}

// The file is begun before the wait and travels as a parameter, since `file` may serve another
// poster meanwhile.
void LearnerPoster::WithAvatar(Action compose) { StartTask(AwaitAvatar(std::move(compose), BeginFile())); }

// Loads the learner's profile picture for a poster. It is given by its URL or by the number of a built-in
// picture. If the download takes too long, the poster is made without it.
Task LearnerPoster::AwaitAvatar(Action compose, std::shared_ptr<SharedPicture> coming) {
  constexpr double Patience = 0.3;
  const std::string avatar = Learner().Avatar();
  Asset<Picture> fetched;
  // A colon marks a URL; otherwise "3" loads the built-in picture "avatar_3".
  if (avatar.find(':') != avatar.npos) {
    Awaited<Asset<Picture>> answer;
    AsyncImageBehaviour::Instance()->SetImageBlock(avatar, answer);
    // After 0.3 seconds of real time, the timer answers with null, so a slow download can't hold
    // up the poster.
    After(Patience, [answer] { answer(nullptr); }, object, TimeKind::Real);
    fetched = co_await answer;
  } else if (!avatar.empty()) {
    fetched = TryLoad<Picture>("Sprites/Avatar/avatar_" + avatar);
  }
  if (Asset<Picture> portrait = Portrait(fetched)) headimg->SetPicture(portrait);
  file = coming;
  compose();
  file = nullptr;
}

// The original positions are saved and restored after rendering, so that repeated posters don't
// shrink further. Elements that the template lacks are skipped.
void LearnerPoster::FitAndRender(std::initializer_list<Component*> following) {
  const float narrow = PosterScale({imgw, imgh}, m_camera->PixelSize()).value_or(1);
  std::vector<std::pair<Object*, Vec2>> places;
  for (Component* element : following)
    if (element) places.emplace_back(element->object, element->object->AnchoredPosition());
  auto scale = [&](float by) {
    for (auto [element, place] : places) {
      element->SetAnchoredPosition(place * by);
      element->SetLocalScale(by);
    }
  };
  scale(narrow);
  img->object->SetSize(Vec2{imgw, imgh} * narrow);
  StartRender(img);
  scale(1);
}

std::string LearnerPoster::DateLine() {
  const auto today = Clock::Today();
  // `tm_year` counts from 1900 and `tm_mon` from 0, so 124, 0 and 5 give "2024年1月5日".
  return fmt::format("{}年{}月{}日", today.tm_year + 1900, today.tm_mon + 1, today.tm_mday);
}

void ImageHC::SyntheticGameShareImage(Asset<Picture>) {
  CreatQrcodeImage(qrCodeimg);
  FitAndRender({});
}

std::string ImageHC::StartRender(Image* ima) {
  // FitAndRender has already scaled the size of `ima`, so only the poster's area is rendered.
  poster = RenderRegion({}, ima->object->Size());
  return {};
}

std::string ImageHC::QrText() const {
  const std::string address = UserDefaultKey::ShareAppUrl.Get();
  return address.empty() ? DefaultSharePage("addresses.chineseWeb") : address;
}

const LoginState& ImageHC::Learner() const { return Membership; }

Asset<Picture> ImageHC::Portrait(Asset<Picture> fetched) const {
  auto builtIn =
      TryLoad<Picture>(Membership.NewAvatar() == 1 ? "Sprites/Setting/avatar2" : "Sprites/Setting/avatar1");
  // The downloaded picture is used only if the built-in one can't be loaded.
  return builtIn ? builtIn : fetched;
}

DESCRIBE(LearnerPoster, Base(PosterComposer), Field(img), Field(nameText), Field(dateText), Field(desText),
         Field(masekimg), Field(headimg), Field(headmasekimg), Field(syntheticImgName), Field(shareType),
         Method(SyntheticGameShareImage), Method(SyntheticShareImage), Method(SyntheticGiftShareImage),
         Method(StartRender), Method(OutputPath));
DESCRIBE(ImageHC, Base(LearnerPoster));

}  // namespace sprout
