/*
 * Puts the edits that parents make into the page's PendingProfile and keeps the panel's labels and
 * fields in step with it. Text fields write when editing ends, and pickers write through
 * callbacks. A photo from the device is first checked on a worker thread, then uploaded, and only
 * then handed to the page. uisettingManager must be set beforehand, since the pending profile, the
 * template folder and the upload client are all reached through it.
 */
#include "settings/profile/UserInfoCtrl.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/core/Workers.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Files.h"
#include "settings/page/Dialogs.h"
#include "settings/pickers/AgeSelectCtrl.h"
#include "settings/pickers/AvatarSelectCtrl.h"
#include "settings/pickers/NameSelectCtrl.h"
#include "settings/pickers/SexSelectCtrl.h"
#include "settings/profile/ProfilePage.h"
#include "ui/Say.h"

namespace sprout {
namespace {

// The index is the number kept in tempGender, so 男 is 1 and 女 is 2; the order must not change.
constexpr const char* GenderWords[] = {"未知", "男", "女"};

// An empty field gets the stored text back; otherwise the field's text replaces the stored one.
// Clearing a field whose stored text is "abc" therefore shows "abc" again.
void TakeText(TextInput& input, std::string& value) {
  if (input.text.get().empty()) input.text = value;
  else value = input.text.get();
}

}  // namespace

PendingProfile& UserInfoCtrl::Pending() const { return uisettingManager->pending; }

// Opens a dialog for choosing something, such as the child's age. Its callbacks may use `this`, because the
// dialog and this panel are destroyed together with the scene.
template <class Picker>
Picker* UserInfoCtrl::Open(const char* name) {
  return ParentsDialogs::Open(fmt::format("{}{}", uisettingManager->editing.pickers, name))->Get<Picker>();
}

void UserInfoCtrl::Show() {
  const PendingProfile& pending = Pending();
  ShowName(pending.tempBabyName);
  // A gender outside 0 to 2 leaves the label as it was, because it has no entry in GenderWords.
  if (pending.tempGender >= 0 && pending.tempGender <= 2) babySex->text = GenderWords[pending.tempGender];
  babyage->text = fmt::format("{}岁", pending.tempAge);
  PostNameInput->text = pending.tempPostName;
  PostAddressInput->text = pending.tempPostAddress;
}

// ---- Editing the child's name and the address ----

void UserInfoCtrl::ShowName(const std::string& name) {
  BabyNameInput->text = name;
  babyname->text = name.empty() ? std::string("请选择") : name;
}

void UserInfoCtrl::OnBabyNameEndEdit() {
  // The page decides which name is in force, so the field is filled again from the pending profile
  // and not from what was typed.
  uisettingManager->changeLeftName(BabyNameInput->text.get());
  ShowName(Pending().tempBabyName);
}
void UserInfoCtrl::OnPostNameEndEdit() { TakeText(*PostNameInput, Pending().tempPostName); }
void UserInfoCtrl::OnPostAddressEndEdit() { TakeText(*PostAddressInput, Pending().tempPostAddress); }

void UserInfoCtrl::OnBabyName() {
  auto* picker = Open<NameSelectCtrl>("nameSelectCtrl");
  picker->audioPlayer = audioPlayer;
  picker->OnPick = [this](std::string name) {
    uisettingManager->changeLeftName(name);
    ShowName(name);
  };
  picker->Open(Pending().tempGender, Pending().tempBabyName);
}

// ---- Choosing the child's profile picture ----

void UserInfoCtrl::OnBabyAvatarBtn() {
  auto* picker = Open<AvatarSelectCtrl>("avatarSelectCtrl");
  avatarPicker = picker->object;
  picker->actionAvatarType = [this](int number) { ActionAvatarType(number); };
  picker->OnSystem = [this](std::string url, Asset<Picture>) { OnSystemAvatarBtn(std::move(url)); };
  picker->OnCustom = [this] { OnCustomAvatarBtn(); };
  picker->GetAvatarList2();
}

// The type is stored first, because OnSystemAvatarBtn ends by making the page show the pending
// picture. A built-in picture that is already pending stays, and only the type changes.
void UserInfoCtrl::ActionAvatarType(int indes) {
  Pending().tempAvatarType = indes;
  // If the child had a photo, it is replaced by the built-in picture 1.
  OnSystemAvatarBtn(IsAddress(Pending().tempAvatar) ? "1" : Pending().tempAvatar);
}

void UserInfoCtrl::OnSystemAvatarBtn(std::string avatarUrl) {
  Pending().tempIsSystemAvatar = true;
  Pending().tempAvatar = std::move(avatarUrl);
  uisettingManager->ShowPendingAvatar();
}

// The chosen photo isn't returned here. Its path arrives later through the callback, which is
// named by a string, so a renamed method needs the same change here.
void UserInfoCtrl::OnCustomAvatarBtn() {
  HostDevice::TellAndroid("ShowPhotoWindow",
                          {uisettingManager->editing.photoReceiver, "CustomerAvatarCallback"});
}

// Uploads the photo that the user has chosen on the device. The page runs the upload, because this panel may
// be hidden by then. Only absolute paths are accepted: the device sends no others, but a script could.
void UserInfoCtrl::CustomerAvatarCallback(std::string path) {
  if (path.starts_with('/')) uisettingManager->StartTask(UploadPhoto(std::move(path)));
}

std::string PhotoFault(const std::string& path) {
  // 10 << 20 is 10,485,760 bytes, and a file of exactly that size still passes. The size is
  // checked before reading, so that a larger file is never loaded into memory.
  constexpr int64_t LargestFile = 10 << 20;
  if (FileSize(path) > LargestFile) return "照片太大了，请选一张 10 MB 以内的";
  auto bytes = ReadFile(path);
  if (!bytes) return "获取上传头像文件失败！";
  return Picture::Decode(std::move(*bytes), path) ? "" : "这张照片打不开，请换一张";
}

Task UserInfoCtrl::UploadPhoto(std::string path) {
  Awaited<std::string> checked;
  Work([path] { return PhotoFault(path); }, checked);
  const std::string fault = co_await checked;
  if (!fault.empty()) co_return ShowMsg(fault);

  ShowLoading("正在保存");
  // The reply may come when the panel is already gone, hence the Ref. The loading sign is hidden
  // before that is checked, or it would stay on the screen.
  uisettingManager->editing.client().UploadPhoto(path, [self = Ref(this)](ApiModelInfo<std::string> stored) {
    HideLoading();
    if (!self) return;
    if (!stored) return ShowMsg(stored.ErrMsg);
    self->uisettingManager->TakePhoto(stored.Data);
    // The picker is closed only after a successful upload; after a failure parents can choose
    // again in the same dialog.
    if (self->avatarPicker) Destroy(self->avatarPicker);
  });
}

// ---- Choosing the child's gender and age ----

void UserInfoCtrl::OnBabySexBtn() {
  auto* picker = Open<SexSelectCtrl>("sexSelectCtrl");
  picker->audio = audioPlayer;
  picker->tempSex = tempSex;
  picker->OnConfirm = [this](std::string sex) { OnBabySexConfirm(std::move(sex)); };
  // Closing remembers the tapped word for the next time the picker is opened, but leaves the
  // pending gender as it is.
  picker->OnClose = [this, picker] { OnBabySexCloseBtn(picker->tempSex); };
}

void UserInfoCtrl::OnBabySexConfirm(std::string sex) {
  // Other words, such as 未知 or an empty text, change neither the pending gender nor the label.
  if (sex != GenderWords[1] && sex != GenderWords[2]) return;
  Pending().tempGender = sex == GenderWords[1] ? 1 : 2;
  babySex->text = sex;
  tempSex = std::move(sex);
}

void UserInfoCtrl::OnbabyAgeBtn() {
  auto* picker = Open<AgeSelectCtrl>("ageSelectCtrl");
  picker->audio = audioPlayer;
  picker->OnConfirm = [this](int age) { OnBabyAgeConform(age); };
}

void UserInfoCtrl::OnBabyAgeConform(int age) {
  Pending().tempAge = age;
  babyage->text = fmt::format("{}岁", age);
}

void UserInfoCtrl::OnCancellation() { CommonMergeManager::ShowWebService(); }

DESCRIBE(UserInfoCtrl, Alias(MathUserInfoCtrl), Field(babyavatarRight), Field(babyname), Field(babySex),
         Field(babyage), Field(BabyNameInput), Field(PostNameInput), Field(PostAddressInput),
         Field(audioPlayer), Method(OnBabyNameEndEdit), Method(OnPostNameEndEdit),
         Method(OnPostAddressEndEdit), Method(OnBabyName), Method(OnBabyAvatarBtn), Method(OnCustomAvatarBtn),
         Method(CustomerAvatarCallback), Method(OnBabySexBtn), Method(OnbabyAgeBtn), Method(OnCancellation));

}  // namespace sprout
