#pragma once
// What every learning application's back end offers beside its lessons: settings, the server's clock,
// counters, the newest version, reports of errors. Nothing here is shown to anybody.
#include <functional>
#include <string>

#include "engine/core/Type.h"
#include "net/ApiClient.h"

namespace sprout {

// The newest version of the application.
struct VersionInfo {
  float Version = 0;
  std::string Content;
  std::string Url;
  bool IsForce = false;
};
using VersionInfoPinYin = VersionInfo;
using VersionCallback = std::function<void(ApiModelInfo<VersionInfo>)>;

// Literacy, English and math.
class AssistApi {
 public:
  explicit constexpr AssistApi(AppType app) : app(app) {}

  // Writes every setting into the preferences, missing ones with their defaults, and learns the server's
  // time. A failure changes nothing; `then` runs in any case.
  void GetSetting(Action then = {}) const;
  void GetIsChinaClient() const;
  void StatActiveUser() const;
  void AccessList(int categoryId) const;
  void GetVersion(VersionCallback callback) const;
  void AddException(std::string moduleName, int levelId, std::string title, std::string content,
                    std::function<void(bool)> callback = {}) const;
  // Once the public store has this version, it is no longer being reviewed.
  void GetStoreVersion(std::function<void(int)> callback = {}) const;

 private:
  AppType app;
};
inline constexpr AssistApi AssistService{AppType::Chinese}, EnglishAssistService{AppType::English},
    MathAssistService{AppType::Math};

struct SplashAdInfo {
  std::string Image, Link;
};

namespace AssistServiceSpell {
void GetSetting();
void GetServerTime();
void GetIsChinaClient();
// Answered with code 0 or −1 and an empty record when there is no advertisement.
void GetSplashAd(std::function<void(ApiModelInfo<SplashAdInfo>)> callback);
void StatActiveUser();
void AdPromotion();
void GetVersion(VersionCallback callback);
void AddException(std::string title, std::string content, std::function<void(bool)> callback = {});
void GetStoreVersion(std::function<void(int)> callback = {});
void HomeWebAdStats();
void AppListClickStats(int appId);
void ModuleClick(std::string mainModule);
}  // namespace AssistServiceSpell

}  // namespace sprout
