/*
 * Fills the poster with the learner's name, the learned words and sentences and a QR code, and
 * renders it through its own camera. The report waits for IsFilled before it takes the picture for
 * the preview or has it written to a file.
 */
#include "english/report/achievementHC.h"

#include "accounts/Membership.h"
#include "english/report/StudyDal.h"
#include "platform/PreferenceKeys.h"
#include "sharing/SharedPicture.h"

namespace sprout {

void achievementHC::Start() {
  StudyDal::GetList([self = Ref(this)](const ApiModelInfo<StudyInfo>& info) {
    if (!self) return;
    // Set even after a failed request, since the tasks that wait for the poster would otherwise
    // never go on. The counts then keep their texts from the scene.
    self->isFilled = true;
    if (!info) return;
    self->wordText->text = fmt::format("{}个", info.Data.Word);
    self->sentenceText->text = fmt::format("{}个", info.Data.Sentence);
  });
  if (!EnglishMembership.Nickname().empty()) nameText->text = EnglishMembership.Nickname();
  CreatQrcodeImage(QRcode);
}

// A stored address takes precedence over the default page.
std::string achievementHC::QrText() const {
  const std::string address = EnglishUserDefaultKey::ShareAppUrl.Get();
  return address.empty() ? DefaultSharePage("addresses.englishWeb") : address;
}

std::string achievementHC::OutputPath() const {
  return Paths::Join(Folders::Data(), "StudyProgress/" + syntheticImgName + ".png");
}

std::shared_ptr<Picture> achievementHC::Render() {
  // The picture gets the size of `ima`, with fractions cut off: 750.6 becomes 750.
  const auto poster = Picture::Blank(int(ima->object->Size().x), int(ima->object->Size().y));
  mCamera->target = poster;
  mCamera->Render();
  return poster;
}

void achievementHC::CaptureCamera() { SharedPicture::Begin(OutputPath())->Write(*Render()); }

DESCRIBE(achievementHC, Base(PosterComposer), Field(syntheticImgName), Field(mCamera), Field(ima),
         Field(QRcode), Field(nameText), Field(wordText), Field(sentenceText), Method(CaptureCamera));

}  // namespace sprout
