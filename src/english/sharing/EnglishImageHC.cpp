#include "english/sharing/EnglishImageHC.h"

#include "accounts/Membership.h"
#include "books/OpenBook.h"
#include "engine/files/Files.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "platform/PreferenceKeys.h"
#include "sharing/SharedPicture.h"

namespace sprout {

void EnglishImageHC::SyntheticGameShareImage(Asset<Picture> bg) {
  WithAvatar([this, bg] {
    if (!bg) return;
    img->SetPicture(bg);
    desText->text = Learner().Nickname() + "  小朋友太棒啦!";
    dateText->text = DateLine();
    CreatQrcodeImage(qrCodeimg);
    FitAndRender({dateText, desText, masekimg, headmasekimg});
  });
}

std::string EnglishImageHC::StartRender(Image* ima) {
  ima->object->SetAnchors({0, 0}, {0, 0});
  ima->object->SetPivot({0, 0});
  ima->object->SetAnchoredPosition({0, 0});
  const auto target = file ? file : SharedPicture::Begin(OutputPath());
  LogInfo("path->{}", target->Path());
  target->Write(*RenderRegion({}, ima->object->Size()));
  m_camera->SetEnabled(false);
  return target->Path();
}

std::string EnglishImageHC::OutputPath() const {
  const std::string game = Paths::Join(Folders::Data(), "GameShare/" + syntheticImgName);
  switch (shareType) {
    case 1:
      return fmt::format("{}{}.png", game, LevelSceneHelper::LevelId);
    case 2:
      return game + ".png";
    case 3:
      return fmt::format("{}{}.png", game, EnglishZazariZuviSceneHelper::LevelId);
    default:
      return Paths::Join(Folders::Data(),
                         fmt::format("BookRecord{}/{}.png", OpenBook::LevelId, syntheticImgName));
  }
}

std::string EnglishImageHC::QrText() const {
  const std::string address = EnglishUserDefaultKey::ShareAppUrl.Get();
  return address.empty() ? DefaultSharePage("addresses.englishWeb") : address;
}

const LoginState& EnglishImageHC::Learner() const { return EnglishMembership; }

Asset<Picture> EnglishImageHC::Portrait(Asset<Picture> fetched) const {
  return fetched ? fetched : TryLoad<Picture>("Sprites/Setting/avatar6");
}

DESCRIBE(EnglishImageHC, Base(LearnerPoster));

}  // namespace sprout
