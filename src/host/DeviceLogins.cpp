#include "host/DeviceLogins.h"

#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "engine/scene/Template.h"
#include "platform/ApplicationUtil.h"
#include "ui/Say.h"

namespace sprout {
namespace {

struct Provider {
  const char *call, *receiver, *success, *failure, *cancel;
  // Whether the other company's login returns an account. Otherwise it returns a phone number and a code,
  // which only a real tablet can supply.
  bool tellsAccount = true;
};
constexpr Provider Providers[] = {
    {"showQQLogin", "LoginQQ", "LoginSuccess", "LoginFail", "ReleaseLogin"},
    {"showWxLogin", "LoginWeixin", "LoginSuccess", "LoginFail", "ReleaseLogin"},
    {"XiaomiApiCall", "LoginXiaomi", "LoginXiaomiCallBack", "LoginXiaomiFail", nullptr},
    {"getSerrinUserData", "LoginCorbalent", "LoginCorbalentCallBack", "LoginCorbalentFail", nullptr},
    {"goVLStandardAuthLogin", "LoginFenwistor", "FenwistorCallBack", "FenwistorFail", nullptr, false}};

}  // namespace

class DeviceLogin : public Component {
 public:
  const Provider* provider = nullptr;

  // Reports a successful login. The account is always the same one on this computer, and other people can't
  // guess it.
  void Succeed() {
    const std::string id = Sha256(provider->receiver + ApplicationUtil::GetDeviceUniqueIdentifier());
    Answer(provider->success, fmt::format("openid={0},unionid={0}", id));
  }
  void Fail() { Answer(provider->failure, "模拟设备拒绝了登录"); }
  void Cancel() { Answer(provider->cancel, ""); }

 private:
  void Answer(const char* method, std::string text) {
    if (method) SendToObject(provider->receiver, method, std::move(text));
    Destroy(object);
  }
};
DESCRIBE(DeviceLogin, Method(Succeed), Method(Fail), Method(Cancel));

static void Ask(const Provider& provider) {
  constexpr const char* NoNumber = "这台设备上没有绑定的手机号，请用验证码登录";
  // Shows the message about the failed login here, because the login dialog of the knowledge courses only
  // handles successful ones.
  if (FindObject("KnowMobileLogin")) return ShowMsg(NoNumber);
  const bool isPartner = std::string_view(provider.receiver) == "LoginCorbalent";
  if (!provider.tellsAccount || (isPartner && !ApplicationUtil::IsKdvChannel()))
    return SendToObject(provider.receiver, provider.failure, NoNumber);
  if (Object* panel = FindFirst<DeviceLogin>() ? nullptr : Create("Prefabs/Login/DeviceLogin"))
    panel->Get<DeviceLogin>()->provider = &provider;
}

void AddLoginAnswers(Record& answers) {
  for (const Provider& provider : Providers) {
    if (answers.Find(provider.call)) continue;
    answers[provider.call] = Value::Function([&provider](std::span<const Value>) {
      Ask(provider);
      return Value();
    });
  }
}

}  // namespace sprout
