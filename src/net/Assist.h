#pragma once
// Requests that are not about lessons. They load the settings and the server's time, count users, look for a
// new version of the application and report errors. They never show anything on the screen.
#include <functional>
#include <string>

#include "engine/core/Type.h"
#include "net/ApiClient.h"

namespace sprout {

// Describes the newest version of the application.
struct VersionInfo {
  float Version = 0;
  std::string Content;
  std::string Url;
  bool IsForce = false;
};
using VersionInfoPinYin = VersionInfo;
using VersionCallback = std::function<void(ApiModelInfo<VersionInfo>)>;

// General requests to the back end of the sub-app `app`, for example for its settings.
class AssistApi {
 public:
  explicit constexpr AssistApi(AppType app) : app(app) {}

  // Loads the settings from the server and stores them as preferences. Settings that are missing in the reply
  // get their defaults. The server's time is also stored. If the request fails, nothing is changed. `then` is
  // called in any case.
  void GetSetting(Action then = {}) const;
  void GetIsChinaClient() const;
  void StatActiveUser() const;
  void AccessList(int categoryId) const;
  void GetVersion(VersionCallback callback) const;
  void AddException(std::string moduleName, int levelId, std::string title, std::string content,
                    std::function<void(bool)> callback = {}) const;
  // Asks for the application's version in the app store. If it is the version that is running here, the store
  // has finished its review.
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

// The settings from a server's reply. The table SettingRows in Assist.cpp tells which of them a sub-app
// stores.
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
// Loads the advert that is shown when the application starts. If there is none or the connection fails, `ok`
// is true and the advert is empty. `ok` is only false if the server refuses the request.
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
