/*
 * Runs the account page, whose buttons open a picker or form beside it and get the result back
 * through a callback. An avatar or an age is only staged in the MathPendingProfile above the page,
 * while a passed real-name check is recorded at once. A photo takes a longer way: the device is
 * asked for one, CustomerAvatarCallback receives its path and uploads it, and the picture at the
 * returned address is loaded and staged. Awake has to run first, because it finds the profile that
 * the staging methods write to.
 */
#include "math/parents/MathUserInfoCtrl.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/device/HostDevice.h"
#include "math/parents/HeadDataUpdate.h"
#include "math/parents/MathRealNameManager.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"

namespace sprout {

void MathUserInfoCtrl::Awake() {
  uisettingManager = object->GetAbove<MathPendingProfile>();
  ShowMathAvatar(babyavatarRight);
}

void MathUserInfoCtrl::OnCancellation() { CommonMergeManager::ShowWebService(); }

MathProfilePicker* MathUserInfoCtrl::OpenPicker(const std::string& name) {
  const std::string path = "MathPrefabs/Setting/" + name;
  // Checked before the panel is shown, so that a missing picker doesn't leave the page dimmed with
  // nothing to close it.
  if (!TemplateExists(path)) {
    PackageSceneHelper::SayNotThere();
    return nullptr;
  }
  panel->SetActive(true);
  auto* picker = Create(path, object->Parent())->GetBelow<MathProfilePicker>();
  picker->audioPlayer = audioPlayer;
  picker->onClose = [this] { HidePanel(); };
  return picker;
}

void MathUserInfoCtrl::OnBabyAvatarBtn() {
  auto* picker = OpenPicker("avatarSelectCtrl");
  if (!picker) return;
  picker->onSystemAvatar = std::bind_front(&MathUserInfoCtrl::OnSystemAvatarBtn, this);
  picker->onCustomAvatar = [this] { OnCustomAvatarBtn(); };
}

void MathUserInfoCtrl::OnBabySexBtn() {
  if (auto* picker = OpenPicker("sexSelectCtrl")) picker->onConfirm = [this](int) { HidePanel(); };
}

void MathUserInfoCtrl::OnbabyAgeBtn() {
  if (auto* picker = OpenPicker("ageSelectCtrl"))
    picker->onConfirm = [this](int age) { OnBabyAgeConform(age); };
}

void MathUserInfoCtrl::OnBabyAgeConform(int age) {
  uisettingManager->tempAge = age;
  HidePanel();
}

void MathUserInfoCtrl::StageAvatar(std::string address, const Asset<Picture>& picture) {
  // Shows the picture both in the settings screen and on this page; either image may be missing.
  for (Image* image : {uisettingManager->avatarImage, babyavatarRight})
    if (image) image->SetPicture(picture);
  uisettingManager->tempAvatar = std::move(address);
}

void MathUserInfoCtrl::OnSystemAvatarBtn(std::string avatarUrl, Asset<Picture> sprite) {
  StageAvatar(std::move(avatarUrl), sprite);
  uisettingManager->tempIsSystemAvatar = true;
}

void MathUserInfoCtrl::OnCustomAvatarBtn() {
  // The two strings are this object's name and the method that receives the answer. They must
  // match the object in the scene and the entry in DESCRIBE below.
  HostDevice::TellAndroid("ShowPhotoWindow", {"userInfoCtrl", "CustomerAvatarCallback"});
}

void MathUserInfoCtrl::CustomerAvatarCallback(std::string path) {
  // The page can be closed during the upload or during the loading of the picture, so `self` is
  // tested after each of the two waits.
  MathUserDal().UploadPhoto(std::move(path), [self = Ref(this)](ApiModelInfo<std::string> uploaded) {
    if (!self) return;
    if (!uploaded) return GameManager::Instance().ShowMsg(uploaded.ErrMsg);
    AsyncImageBehaviour::Instance()->SetImageBlock(uploaded.Data, [=](Asset<Picture> picture) {
      if (self) self->StageAvatar(uploaded.Data, picture);
    });
  });
}

void MathUserInfoCtrl::OnRealNameBtn() {
  Object* form = Create("MathPrefabs/RealName/realNamePrefabs", object->Parent());
  form->Get<MathRealNameManager>()->postCallback = [this] { OnRealNameCallBack(); };
  // Shrinks the form to 78% in width and height on tablets; the depth stays 1.
  if (ApplicationUtil::IsDeviceForPad()) form->SetLocalScale({0.78f, 0.78f, 1});
}

void MathUserInfoCtrl::OnRealNameCallBack() {
  realNameBtn->SetInteractable(false);
  // The label is expected to be the button's first child.
  realNameBtn->object->Child(0)->Get<Text>()->text = "已认证";
  MathUserDefaultKey::NeedRealNameIndex.Set(1);
}

DESCRIBE(MathPendingProfile, Field(avatarImage), Field(tempAvatar), Field(tempIsSystemAvatar),
         Field(tempAge));
DESCRIBE(MathUserInfoCtrl, Field(babyavatarRight), Field(userId), Field(channelId), Field(realNameBtn),
         Field(audioPlayer), Field(panel), Method(OnCancellation), Method(OnBabyAvatarBtn),
         Method(OnSystemAvatarBtn), Method(OnCustomAvatarBtn), Method(CustomerAvatarCallback),
         Method(OnBabySexBtn), Method(OnbabyAgeBtn), Method(OnBabyAgeConform), Method(OnRealNameBtn),
         Method(OnRealNameCallBack));

}  // namespace sprout
