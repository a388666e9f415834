#pragma once
// By what the back ends' account requests differ.
#include "platform/PreferenceKey.h"
#include "platform/SubApp.h"

namespace sprout {

// The device's numbers for messages, where a login carries them.
enum class PushTokens { NotStored, BeforeDevice, AfterDevice };

struct AccountProfile {
  const SubApp& app;
  PreferenceKey<float> latitude, longitude;
  PushTokens pushTokens = PushTokens::NotStored;
  bool leadsHome = false;       // its guests see the first guide again, its lost logins end all others
  bool asksForNames = true;     // a login may have to be repeated with a real name
  bool namesAreSealed = false;  // …and says so inside an encrypted reply; else only in a plain one
  bool tellsLoginType = true;   // when a number is known from elsewhere
  const char* checkPath = "v1/user/verify-token";
  const char* captchaScene = "";  // of a login's text message
  const char* bindingPath = "v1/user/send-captcha";
};

namespace AccountProfiles {
extern const AccountProfile Chinese, English, Knowledge;
}

// The position, which two fields carry or none.
TextPairs PositionFields(PreferenceKey<float> latitude, PreferenceKey<float> longitude);
// The device's data of a login elsewhere, as fields of a form. The applications' back ends know each value
// up to its first "=" only.
TextPairs SnsPairs(std::string_view data, bool wholeValues = false);
std::string StoredLaunchTime();
std::string LoginDevice(std::string_view launchTime, int channelId);
// One picture as a form.
void PostPhoto(const ApiClient& client, std::string url, std::string imgPath,
               std::function<void(ApiModelInfo<std::string>)> callback);

}  // namespace sprout
