#include "math/parents/HeadDataUpdate.h"

#include "accounts/Membership.h"
#include "platform/AppConst.h"

namespace sprout {

void ShowMathAvatar(Image* image) {
  const auto show = [image = Ref(image)](Asset<Picture> picture) {
    if (image && picture) image->SetPicture(std::move(picture));
  };
  const std::string avatar = MathMembership.Avatar();
  if (avatar.empty() || avatar == "1") show(Load<Picture>("Sprites/Setting/avatar1"));
  else HeadDataUpdate::DownLoadImgUserHead(avatar, show);
}

std::string NameToShow(std::string nickname) { return nickname.empty() ? "小朋友" : nickname; }

void HeadDataUpdate::UpdateData() {
  ShowMathAvatar(imgHead);
  textName->text = NameToShow(MathMembership.Nickname());
}

void HeadDataUpdate::UpdateProcess(float value) {
  process->SetFill(value / MathAppConst::MaxLevelCount);
  describe->text = fmt::format("{}/{}", NumberText(value), MathAppConst::MaxLevelCount);
}

void HeadDataUpdate::DownLoadTexture(std::string url, PictureCallback result) {
  StartTask(IGetTexture(std::move(url), std::move(result)));
}

Task HeadDataUpdate::IGetTexture(std::string url, PictureCallback result) {
  Awaited<Asset<Picture>> fetched;
  AsyncImageBehaviour::Instance()->GetTexture2D(std::move(url), fetched);
  Asset<Picture> picture = co_await fetched;
  if (result) result(std::move(picture));
}

void HeadDataUpdate::DownLoadImgUserHead(std::string url, PictureCallback callback) {
  AsyncImageBehaviour::Instance()->SetImageBlock(std::move(url), std::move(callback));
}

DESCRIBE(HeadDataUpdate, Field(imgHead), Field(process), Field(describe), Field(textName), Method(UpdateData),
         Method(UpdateProcess));

}  // namespace sprout
