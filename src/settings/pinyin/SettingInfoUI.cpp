// The panel on the parents' page of the pinyin sub-app with the learner's profile picture, nickname and real
// name.
#include "accounts/Membership.h"
#include "accounts/UserDalSpell.h"
#include "engine/ui/TextInput.h"
#include "pinyin/account/SettingVerify.h"
#include "pinyin/home/Panels.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/DataConverter.h"
#include "platform/MsgConst.h"
#include "platform/PreferenceKeys.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "settings/pickers/PortraitUI.h"
#include "settings/pinyin/PinyinHome.h"
#include "settings/pinyin/SettingUI.h"

namespace sprout {

// Shows the learner's profile and lets it be edited. userInfo holds the profile as it was loaded,
// while portrait, isRecommendPortrait and the nickname field hold the edits. onClickBtnSave copies
// the edits into userInfo and sends it; Saved then passes the reply on to the logged-in user and
// the home screen.
class SettingInfoUI : public Component {
 public:
  void Awake() override;
  void OnEnable() override;

  void OnClickRecommendPortrait();
  void SetRecommendPortrait(int index);
  void SetPortraitForUrl(std::string picUrl);
  void SetPortrait(std::string fileName);  // shows a picture from the application's data folder
  // Saves the profile. `callback` runs when the user has closed the message that it was saved.
  void onClickBtnSave(Action callback);
  void Save() { onClickBtnSave({}); }
  void onClickBtnVerify();
  bool CheckChange() const;
  void LoginOutService() { Page().onClickMenuService(); }

 private:
  DESCRIBED;
  static GlobalUi& Ui() { return GameManagerSpell::Provide(); }
  // The panel must lie below an object with a SettingUI, because the result is dereferenced
  // unchecked.
  SettingUI& Page() const { return *object->GetAbove<SettingUI>(); }
  void BindingUserInfo();
  void Take(const UserDetailInfo& loaded);
  static void Saved(const UserDetailInfo& saved);
  void ShowVerification();

  Ref<Text> textUserId, textVerify;
  Ref<TextInput> inputNickName;
  Ref<Image> imgPortrait, verified;
  bool isPad = false;

  // Whether `portrait` is the number of a built-in picture. Otherwise it is the URL of a picture.
  bool isRecommendPortrait = false;
  // For example "3" for built-in picture 3, or else a URL; isRecommendPortrait tells which, so the
  // two must be changed together.
  std::string portrait;
  // Empty until a profile has been loaded.
  std::optional<UserDetailInfo> userInfo;
  Subscription picked;
};

void SettingInfoUI::Awake() {
  // PortraitUI reports its choice only by this event, so the panel needs no callback in the
  // picker.
  picked = Bus::Listen(MsgConstSpell::SetPortrait, [this](int index) { SetRecommendPortrait(index); });
}

void SettingInfoUI::OnEnable() {
  BindingUserInfo();
  ShowVerification();
}

void SettingInfoUI::BindingUserInfo() {
  Ui().ShowLoading("正在获取用户信息");
  UserDalSpell().GetUserInfo(MembershipPinYin.UserId(),
                             [self = Ref(this)](ApiModelInfo<UserDetailInfo> reply) {
                               // Hidden before `self` is checked, so that the loading box also
                               // goes away if the panel was closed meanwhile.
                               Ui().HideLoading();
                               if (!self) return;
                               if (reply) self->Take(reply.Data);
                               else Ui().ShowMsg("未获取到用户信息");
                             });
}

void SettingInfoUI::Take(const UserDetailInfo& loaded) {
  userInfo = loaded;
  textUserId->text = loaded.UserId;
  portrait = loaded.Avatar;
  isRecommendPortrait = loaded.IsSystemAvatar;
  // Fills in only an empty field, so that loading again doesn't overwrite a nickname the user has
  // typed.
  if (inputNickName->text.get().empty()) inputNickName->SetText(loaded.Nickname);
  if (isRecommendPortrait) UserServicePinYin::DisplayPortrait(true, portrait, imgPortrait);
  else SetPortraitForUrl(portrait);
}

// ---- Choosing the learner's profile picture ----

void SettingInfoUI::OnClickRecommendPortrait() {
  auto* picker = Create("Prefabs/Main/NewPanelPortrait", PinyinHome::Popups())->Get<PortraitUI>();
  // 0 marks no picture; it is used if no profile is loaded or the loaded picture isn't a built-in
  // one.
  picker->SetAvatarIndex(userInfo && userInfo->IsSystemAvatar ? DataConverter::ToInt(portrait, 0) : 0);
}

void SettingInfoUI::SetRecommendPortrait(int index) {
  const auto picture = Load<Picture>(fmt::format("Sprites/AvatarNew/avatar_{}", index));
  // A number without a picture changes nothing. Number 3 loads avatar_3 and sets portrait to "3",
  // which is sent only on saving.
  if (!picture) return;
  imgPortrait->SetPicture(picture);
  isRecommendPortrait = true;
  portrait = std::to_string(index);
}

// Changes only what is displayed; portrait stays as it is, so this has no effect on saving.
void SettingInfoUI::SetPortraitForUrl(std::string picUrl) {
  UserServicePinYin::DisplayPortrait(false, picUrl, imgPortrait);
}

void SettingInfoUI::SetPortrait(std::string fileName) {
  // Ignores names that would lead out of the data folder.
  if (!Paths::StaysInside(fileName)) return;
  AsyncImageBehaviourSpell::Instance()->LoadSprite(Paths::Join(Folders::Data(), fileName),
                                                   [image = imgPortrait](Asset<Picture> picture) {
                                                     if (image && picture) image->SetPicture(picture);
                                                   });
}

// ---- Saving the learner's profile ----

bool SettingInfoUI::CheckChange() const {
  const std::string& nickname = inputNickName->text.get();
  // An empty nickname doesn't count as a change. If "3" and "Lily" were loaded, choosing picture 5
  // gives true, while just clearing the name gives false. Before a profile is loaded the result is
  // false.
  return userInfo && (userInfo->Avatar != portrait || (!nickname.empty() && nickname != userInfo->Nickname));
}

void SettingInfoUI::onClickBtnSave(Action callback) {
  if (!userInfo) return Ui().ShowMsg("用户信息不能为空", callback);
  // An empty nickname stops the save before userInfo is touched; `callback` isn't run, and the
  // user is sent back to the field.
  if (inputNickName->text.get().empty()) {
    Ui().ShowMsg("请输入宝宝昵称");
    return inputNickName->Focus();
  }
  userInfo->IsSystemAvatar = isRecommendPortrait;
  userInfo->Avatar = portrait;
  userInfo->Nickname = inputNickName->text.get();
  Ui().ShowLoading("正在保存中");
  UserDalSpell().UpdateUserInfo(*userInfo, [self = Ref(this), callback](ApiModelInfo<UserDetailInfo> reply) {
    Ui().HideLoading();
    Ui().ShowMsg(reply ? "修改用户信息成功" : reply.ErrMsg, callback);
    if (!reply) return;
    // Saved is static and runs even if the panel was closed during the request; only the update of
    // the page needs the panel.
    Saved(reply.Data);
    if (self) self->Page().ShowLearner();
  });
}

void SettingInfoUI::Saved(const UserDetailInfo& saved) {
  // Takes the values from the back end's reply, not from the form. Without this copy, the
  // logged-in user would keep the old picture and nickname.
  auto& user = MembershipPinYin.CurLoginUser;
  if (!user) return;
  user->Avatar = saved.Avatar;
  user->IsSystemAvatar = saved.IsSystemAvatar;
  user->NickName = saved.Nickname;
  user->Gender = saved.Gender;
  PinyinHome::ShowLearner();
}

// ---- Verifying the user's real name ----

void SettingInfoUI::ShowVerification() {
  // Only the value 1 counts as verified.
  const bool isVerified = AppConstSpell::UserDefault_RealVerify.Get() == 1;
  textVerify->text = isVerified ? "已认证" : "点击认证";
  verified->SetPicture(Load<Picture>(isVerified ? "Sprites/Setting/verify6" : "Sprites/Parents/arrow"));
}

void SettingInfoUI::onClickBtnVerify() {
  // The form opens only while the stored value is 0, so a verified user can't open it again.
  if (AppConstSpell::UserDefault_RealVerify.Get() != 0) return;
  auto* form = pinyin::OpenPanel("Prefabs/Setting/PanelVerify", PinyinHome::Popups())->Get<SettingVerify>();
  form->setPad(isPad);
  form->CancelBindingCallback = [self = Ref(this)] {
    // Reads the stored value again, because it may have changed while the form was open.
    if (self) self->ShowVerification();
  };
}

DESCRIBE(SettingInfoUI, Field(textUserId), Field(textVerify), Field(inputNickName), Field(imgPortrait),
         Field(verified), Field(isPad), Field(portrait), Method(OnClickRecommendPortrait),
         Method(SetRecommendPortrait), Method(SetPortraitForUrl), Method(SetPortrait), Method(onClickBtnSave),
         Method(Save), Method(onClickBtnVerify), Method(CheckChange), Method(LoginOutService));

}  // namespace sprout
