// Rows of the developers' menu that open screens of the English sub-app to which no button leads.
#include "developer/MakersMenu.h"
#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "english/click_card/Config.h"
#include "english/follow_talk/Config.h"
#include "english/home/EnglishMainNewView.h"
#include "english/login/EnglishLoginBehaviour.h"
#include "english/login/MobileLoginOther.h"
#include "navigation/loading/LoadControllers.h"
#include "platform/PreferenceKeys.h"
#include "ui/Say.h"

namespace sprout {
namespace {

// Both preferences are stored before the scene loads, so that the home screen finds them when it
// starts. The task needs the home view, which exists only after the load, so it is started from
// the callback.
void ShowFreeClassHint() {
  UserDefaultKey::IsShowBootstrapVideoAbc.Set(1);
  UserDefaultKey::NeedShowFreeClass.Set(1);
  LoadSceneThen(std::string(SubApps::English.homeScene), [] {
    auto* home = FindFirst<EnglishMainNewView>();
    home->StartTask(home->IEGuideMaskClick());
  });
}

// Opens the panel in which parents bind a phone number to their account, as if the server had asked for one.
void OpenBinding(LoginType type, std::string data) {
  // The callback runs after this function has returned, so it holds copies of the type and the
  // data. The answer is made by hand with isOk set, and no server takes part.
  LoadSceneThen("EnglishLoginScene", [type, data] {
    FindFirst<EnglishLoginBehaviour>()->LoginOf(type, data).OnAnswer({.isOk = true}, true);
  });
}

// Opens the panel and fills in its three callbacks, then returns it so that the caller can go on
// with it. The reference is of use only while the panel exists.
MobileLoginOther& OpenOtherLogin() {
  OpensTemplate("EnglishPrefabs/EnglishMobile/mobileLoginOther")();
  auto* panel = FindFirst<MobileLoginOther>();
  panel->OtherLoginCallback = [](const UserInfo& account) {
    ShowMsg(fmt::format("Logged in as {}", account.UserId));
  };
  panel->OtherBindingCallback = OpenBinding;
  panel->GoPhoneLoginAction = OpensScene("EnglishLoginScene");
  return *panel;
}

// Hands the panel a successful answer directly. The panel comes from OpenOtherLogin because its
// callbacks, OpenBinding among them, must be in place before an answer arrives.
void OpenPartnerBinding() {
  OpenOtherLogin().LoginOf(LoginType::fenwistor, "openid=sample").OnAnswer({.isOk = true}, true);
}

// Serves any builder that has a default constructor, CreateJson and previewText. The text is read
// after CreateJson has run, and the builder is gone when the function ends. Left alignment keeps
// the indentation of the JSON readable.
template <class Builder>
void ShowConfig() {
  Builder builder;
  builder.CreateJson();
  ShowMsg(builder.previewText, {}, TextAnchor::MiddleLeft);
}

const MakersPage page(
    "English",
    {{"Free class hint", ShowFreeClassHint, "Nothing schedules it; the button is always there"},
     {"Level reward", [] { Create("LevelGold"); }},
     {"Card file", ShowConfig<ClickCard::Config::ConfigBuilder>, "For those who make packages"},
     {"Sentence file", ShowConfig<FollowTalk::Config::ConfigBuilder>, "For those who make packages"},
     {"Edition", OpensScene("EnglishSplashScene")},
     {"Partner login", [] { OpenOtherLogin(); }, "The login scene has the partners' buttons"},
     {"Phone binding", OpenPartnerBinding, "The back end never asks for a number here"},
     {"Real name", OpensTemplate("EnglishPrefabs/RealName/realNamePrefabs")}});

}  // namespace
}  // namespace sprout
