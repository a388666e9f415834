#include "accounts/SubAppProfile.h"
#include "accounts/consent/AgreementPages.h"
#include "accounts/consent/PlainDialogs.h"
#include "accounts/consent/SlidingDialog.h"
#include "engine/core/World.h"
#include "platform/PreferenceKeys.h"
#include "tests/Waiting.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

class ConsentTest : public DeviceTest {
 protected:
  ~ConsentTest() override { World::Clear(); }
  template <class Dialog>
  Dialog* Open() {
    Object* object = Object::Create("dialog");
    object->SetActive(false);
    object->MakeRect();
    for (const char* part : {"PanelMask", "Protocol1"}) Object::Create(part, object)->MakeRect();
    auto* dialog = object->Add<Dialog>();
    object->SetActive(true);
    return dialog;
  }
};

TEST_F(ConsentTest, SlidesInFromAboveAndRunsItsActionAfterClosing) {
  Ref<ProtocolOne> dialog = Open<ProtocolOne>();
  Object* box = dialog->object->Child("Protocol1");
  EXPECT_EQ(box->LocalPosition().y, 720);
  dialog->Show();
  Pass(1);
  EXPECT_NEAR(box->LocalPosition().y, 20, 0.1);
  int confirmed = 0;
  dialog->actionConfirm = [&] { ++confirmed; };
  dialog->actionCancel = [&] { confirmed = -100; };
  dialog->OnBtnConfirm();
  dialog->OnBtnConfirm();
  dialog->OnBtnCancel();
  EXPECT_EQ(confirmed, 0);
  Pass(1);
  EXPECT_EQ(confirmed, 1);
  EXPECT_EQ(UserDefaultKey::SplashIndex.Get(), 1);
  EXPECT_FALSE(dialog);
}

TEST_F(ConsentTest, IsWithdrawnInTheLoginScene) {
  UserDefaultKey::ProtocolIndex.Set(1);
  Open<LoginPrivacyDialog>()->OnBtnCancel();
  EXPECT_EQ(UserDefaultKey::ProtocolIndex.Get(), 0);
}

TEST_F(ConsentTest, AnActionMayRemoveTheDialogItself) {
  Ref<PlainDialog> dialog = Open<PlainDialog>();
  dialog->actionConfirm = [&] { Destroy(dialog->object); };
  dialog->OnBtnConfirm();
  EXPECT_FALSE(dialog);
  dialog = Open<PlainDialog>();
  dialog->isDestroyWhenCancel = false;
  dialog->OnBtnCancel();
  EXPECT_TRUE(dialog);
}

TEST_F(ConsentTest, PagesFollowTheStoredDomain) {
  EXPECT_EQ(AgreementUrl("abc", AgreementPage::Policy), "https://www.sprout.test/h5/abc/zhengce.htm");
  UserDefaultKey::DoMainApi.Set("other.test");
  EXPECT_EQ(AgreementUrl("abc", AgreementPage::Policy), "https://www.other.test/h5/abc/zhengce.htm");
  EXPECT_EQ(BuiltInAgreementUrl("abc", AgreementPage::Policy), "https://www.sprout.test/h5/abc/zhengce.htm");
}

TEST_F(ConsentTest, EachEditionHasItsOwnPages) {
  InstallProfile(AppType::Math, {.agreements = "zozid"});
  device->package = "com.wuj.app.math";
  EXPECT_EQ(LoginAgreement(1).url, "https://www.sprout.test/h5/zozid/xieyi.htm");
  EXPECT_EQ(LoginAgreement(2).url, "https://www.sprout.test/h5/zozid/zhengce.htm");
  EXPECT_EQ(LoginAgreement(3).title, "中国移动认证服务协议");
}

}  // namespace
}  // namespace sprout
