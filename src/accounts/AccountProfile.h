#pragma once
// `AccountProfile` says how the back end of one sub-app differs from the others in its requests about
// accounts.
#include "platform/PreferenceKey.h"
#include "platform/SubApp.h"

namespace sprout {

// Whether a login sends the push tokens that are stored on the device, and whether they come before or after
// the fields about the device.
enum class PushTokens { NotStored, BeforeDevice, AfterDevice };

struct AccountProfile {
  const SubApp& app;
  PreferenceKey<float> latitude, longitude;
  PushTokens pushTokens = PushTokens::NotStored;
  // Whether the back end's logins also count for the app centre. If so, a guest who logs in with a real
  // account sees the app centre's tutorial again, and an expired login logs out of all sub-apps.
  bool logsInToCentre = false;
  // Whether the back end may demand that a login is repeated with the user's real name.
  bool asksForNames = true;
  bool isNameRequestEncrypted = false;  // whether the reply that demands a real name is encrypted
  // If a phone number was already verified by another back end: whether the login also says how the user
  // logged in there.
  bool tellsLoginType = true;
  const char* checkPath = "v1/user/verify-token";
  const char* captchaScene = "";  // text that is added to the URL when asking for a verification code
  const char* bindingPath = "v1/user/send-captcha";
};

namespace AccountProfiles {
extern const AccountProfile Chinese, English, Knowledge;
}

// Returns the device's geographical position as two form fields, or nothing if it is unknown.
TextPairs PositionFields(PreferenceKey<float> latitude, PreferenceKey<float> longitude);
// Turns the data of a login with another company's account ("name=value,…") into form fields. If a value
// itself contains "=", only the part before it is used, because most back ends expect this; with
// `wholeValues`, the whole value is used.
TextPairs SnsPairs(std::string_view data, bool wholeValues = false);
std::string StoredLaunchTime();
std::string LoginDevice(std::string_view launchTime, int channelId);
// Uploads a profile picture. `callback` gets the picture's URL.
void PostPhoto(const ApiClient& client, std::string url, std::string imgPath,
               std::function<void(ApiModelInfo<std::string>)> callback);

}  // namespace sprout
