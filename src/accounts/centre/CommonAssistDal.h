#pragma once
// The app centre's back end: its settings, which home screens and the first scene read from the preferences,
// and what it counts. Nobody sees a failure; each call is answered once, and callbacks may be left out.
#include <functional>
#include <optional>
#include <string>

#include "net/ApiClient.h"

namespace sprout {

// The app centre's settings as its reply has them; each member is kept under a preference of its own.
class CommonSettingInfo {
 public:
  bool JsonMap(const Value& data);  // false when the films are missing
  void Store() const;

 private:
  Record values;  // by preference
};

}  // namespace sprout

namespace sprout::CommonAssistDal {

// Stores everything or nothing; `callback` runs in any case.
void GetSetting(Action callback = {});
void GetAliyunApiJson();  // puts back the built-in domain

void CenterAppStart(std::function<void(bool)> callback = {});  // once a day, if the settings want it
void CurseClick(std::string_view fromApp, std::function<void(bool)> callback = {});  // once a day for each
void CenterAppJump(std::function<void(bool)> callback = {});
void CenterAppJumpOpen(std::function<void(bool)> callback = {});
void XiaomiGetDp(std::string_view code, std::function<void(std::optional<std::string>)> callback);

// The partner's tablet: whether its login still holds; true as well when nobody can say.
void KdvQueryStatus(std::string_view mobile, std::string_view deviceId, std::function<void(bool)> callback);
// Logins at the song application's back end, with the partner's account or a phone number.
void KdvLoginByCorbalint();
void KdvMobileLoginByOther(std::string_view mobile);
void AddUserDataForSong(ApiForm& form);

}  // namespace sprout::CommonAssistDal
