#include "accounts/KnownLogin.h"

#include "accounts/Membership.h"
#include "engine/files/Digest.h"

namespace sprout {
namespace {

std::string KeyOf(AppType app) { return fmt::format("LoginRefusal_{}", SubApps::Of(app).word); }

// When a login is refused, the reason is stored after a hash of that login's token, because it doesn't apply
// to other logins. The token itself must not stay on the device after a log-out.
std::string Beginning(const std::string& token) { return Sha256(token) + "\n"; }

}  // namespace

std::string RefusalOf(AppType app) {
  if (app == AppType::Chinese && Membership.IsTooManyDevice())
    return TooManyDevicesMessage(std::to_string(Membership.UserId()));
  const std::string kept = Preferences::GetText(KeyOf(app), ""), token = Beginning(LearnerOf(app).token);
  return kept.starts_with(token) ? kept.substr(token.size()) : "";
}

void KeepRefusal(AppType app, const std::string& token, std::string why) {
  if (why.empty()) why = "登录已失效";
  Preferences::Set(KeyOf(app), Beginning(token) + why);
}

void ForgetRefusal(AppType app) {
  if (Preferences::Has(KeyOf(app))) Preferences::Remove(KeyOf(app));
}

}  // namespace sprout
