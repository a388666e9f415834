#pragma once
// `AccountProfile` holds the differences between the back ends in their requests about accounts.
#include "platform/PreferenceKey.h"
#include "platform/SubApp.h"

namespace sprout {

// Whether a login sends the stored push tokens, and whether before or after the device's fields.
enum class PushTokens { NotStored, BeforeDevice, AfterDevice };

struct AccountProfile {
  const SubApp& app;
  PreferenceKey<float> latitude, longitude;
  PushTokens pushTokens = PushTokens::NotStored;
  // Guests who log in see the first guide again, and an expired login logs out everywhere.
  bool leadsHome = false;
  bool asksForNames = true;     // a login may have to be repeated with a real name
  bool namesAreSealed = false;  // the request for a real name comes in an encrypted reply
  bool tellsLoginType = true;   // logins with another back end's number send the login type
  const char* checkPath = "v1/user/verify-token";
  const char* captchaScene = "";  // extra query text when asking for a login code
  const char* bindingPath = "v1/user/send-captcha";
};

namespace AccountProfiles {
extern const AccountProfile Chinese, English, Knowledge;
}

// The device's position as two form fields; empty if it is unknown.
TextPairs PositionFields(PreferenceKey<float> latitude, PreferenceKey<float> longitude);
// Turns the pairs of a third-party login ("name=value,…") into form fields. A value ends at its first "="
// unless `wholeValues` is set, because the sub-apps' back ends expect it like that.
TextPairs SnsPairs(std::string_view data, bool wholeValues = false);
std::string StoredLaunchTime();
std::string LoginDevice(std::string_view launchTime, int channelId);
// Uploads a picture as a form.
void PostPhoto(const ApiClient& client, std::string url, std::string imgPath,
               std::function<void(ApiModelInfo<std::string>)> callback);

}  // namespace sprout
