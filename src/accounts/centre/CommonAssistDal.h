#pragma once
// Requests to the app centre's back end: its settings, which are stored in the preferences, and reports for
// statistics. Failures show no message. Each callback is called once and may be omitted.
#include <functional>
#include <optional>
#include <string>

#include "net/ApiClient.h"

namespace sprout {

// The app centre's settings from the server's reply. Each field is stored under its own preference key.
class CommonSettingInfo {
 public:
  bool JsonMap(const Value& data);  // false if the reply lacks the films
  void Store() const;

 private:
  Record values;  // preference names and their new values
};

}  // namespace sprout

namespace sprout::CommonAssistDal {

// Fetches the settings and stores all of them, or none if the reply is incomplete. `callback` runs in any
// case.
void GetSetting(Action callback = {});
void GetAliyunApiJson();  // resets the domain to the built-in one

void CenterAppStart(std::function<void(bool)> callback = {});  // reports once a day, if the settings allow it
// Reports once a day per sub-app.
void CurseClick(std::string_view fromApp, std::function<void(bool)> callback = {});
void CenterAppJump(std::function<void(bool)> callback = {});
void CenterAppJumpOpen(std::function<void(bool)> callback = {});
void XiaomiGetDp(std::string_view code, std::function<void(std::optional<std::string>)> callback);

// Asks whether a partner tablet's login is still valid. Without an answer it counts as valid.
void KdvQueryStatus(std::string_view mobile, std::string_view deviceId, std::function<void(bool)> callback);
// Both functions log in at the back end of the separate song application, with the partner's account or a
// phone number.
void KdvLoginByCorbalint();
void KdvMobileLoginByOther(std::string_view mobile);
void AddUserDataForSong(ApiForm& form);

}  // namespace sprout::CommonAssistDal
