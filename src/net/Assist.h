#pragma once
// Services that every sub-app's back end offers besides lessons: settings, the server's clock, usage
// counters, the newest version, error reports. They show nothing on the screen.
#include <functional>
#include <string>

#include "engine/core/Type.h"
#include "net/ApiClient.h"

namespace sprout {

// A description of the newest version of the application.
struct VersionInfo {
  float Version = 0;
  std::string Content;
  std::string Url;
  bool IsForce = false;
};
using VersionInfoPinYin = VersionInfo;
using VersionCallback = std::function<void(ApiModelInfo<VersionInfo>)>;

// General services of the back ends of literacy, English and math.
class AssistApi {
 public:
  explicit constexpr AssistApi(AppType app) : app(app) {}

  // Stores all settings from the server in the preferences, missing ones with their defaults, and sets the
  // server's time. A failure changes nothing. `then` runs in any case.
  void GetSetting(Action then = {}) const;
  void GetIsChinaClient() const;
  void StatActiveUser() const;
  void AccessList(int categoryId) const;
  void GetVersion(VersionCallback callback) const;
  void AddException(std::string moduleName, int levelId, std::string title, std::string content,
                    std::function<void(bool)> callback = {}) const;
  // Asks for the version in the app store. If it is the running version, the store has finished its review.
  void GetStoreVersion(std::function<void(int)> callback = {}) const;

 private:
  AppType app;
};
template <AppType App>
struct AssistDalOf : AssistApi {
  constexpr AssistDalOf() : AssistApi(App) {}
};
using AssistDal = AssistDalOf<AppType::Chinese>;
using EnglishAssistDal = AssistDalOf<AppType::English>;
using MathAssistDal = AssistDalOf<AppType::Math>;
inline constexpr AssistDal AssistService;
inline constexpr EnglishAssistDal EnglishAssistService;
inline constexpr MathAssistDal MathAssistService;

// The settings that a back end sends. A table in Assist.cpp tells which of them a sub-app stores, and under
// which keys.
struct SettingInfo {
  int64_t ServerTime = 0;
  Value members;
  void JsonMap(const Value& data);
};
using EnglishSettingInfo = SettingInfo;
using SettingInfoPinYin = SettingInfo;

struct SplashAdInfo {
  std::string Image, Link;
};

namespace AssistServiceSpell {
void GetSetting();
void GetServerTime();
void GetIsChinaClient();
// Loads the advertisement for the start screen. `ok` is false only if the back end refuses the request. If
// there is no advertisement or the connection fails, it is true and the result is empty.
void GetSplashAd(std::function<void(bool ok, std::string message, std::optional<SplashAdInfo>)> callback);
void StatActiveUser();
void AdPromotion();
void GetVersion(VersionCallback callback);
void AddException(std::string title, std::string content, std::function<void(bool)> callback = {});
void GetStoreVersion(std::function<void(int)> callback = {});
void HomeWebAdStats();
void AppListClickStats(int appId);
void ModuleClick(std::string mainModule);
}  // namespace AssistServiceSpell
namespace AssistDalSpell = AssistServiceSpell;

}  // namespace sprout
