#pragma once
// The services that every sub-app's back end offers beside its lessons: settings, the server's clock,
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

// The settings reply. Which of its members a sub-app keeps, and under which keys, is a table in Assist.cpp.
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
// A failed request, or a reply without an advertisement, is ok and has none; only a refusal is not ok.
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
