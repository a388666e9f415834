#pragma once
// Requests to the back end of the app centre, the screen on which the child chooses a sub-app. They fetch
// settings, which are stored in the preferences, and send reports for statistics. If a request fails, no
// message is shown. Each callback is called once; it may be empty.
#include <functional>
#include <optional>
#include <string>

#include "net/ApiClient.h"

namespace sprout {

// The settings of the app centre, as the server sends them. Each setting is stored in a preference of its
// own.
class CommonSettingInfo {
 public:
  // Reads the reply; returns false if the addresses of the introductory films are missing.
  bool JsonMap(const Value& data);
  void Store() const;

 private:
  Record values;  // the names of the preferences to store, with their new values
};

}  // namespace sprout

namespace sprout::CommonAssistDal {

// Fetches the settings of the app centre. If the reply is incomplete, none of them is stored. `callback` is
// called in any case.
void GetSetting(Action callback = {});
void GetAliyunApiJson();  // makes the application use its built-in domain again

// Reports once a day that the application was started, if the settings allow that.
void CenterAppStart(std::function<void(bool)> callback = {});
// Reports once a day for each sub-app that a lesson was opened there.
void CurseClick(std::string_view fromApp, std::function<void(bool)> callback = {});
void CenterAppJump(std::function<void(bool)> callback = {});
void CenterAppJumpOpen(std::function<void(bool)> callback = {});
void XiaomiGetDp(std::string_view code, std::function<void(std::optional<std::string>)> callback);

// Asks whether a login that the tablet's manufacturer supplied is still valid. If the back end doesn't
// answer, it counts as valid.
void KdvQueryStatus(std::string_view mobile, std::string_view deviceId, std::function<void(bool)> callback);
// Both functions log in to the separate application for songs: the first with the account from the tablet's
// manufacturer, the second with a phone number.
void KdvLoginByCorbalint();
void KdvMobileLoginByOther(std::string_view mobile);
void AddUserDataForSong(ApiForm& form);

}  // namespace sprout::CommonAssistDal
