/*
 * Sends both tutorial requests through one function, since they differ only in the last part of
 * the path, and hands the server's number to the caller.
 */
#include "accounts/centre/MainBootstrapDal.h"

#include "accounts/Membership.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"

namespace sprout::MainBootstrapDal {

static void Ask(std::string_view what, Callback callback) {
  std::string url = fmt::format("{}/v1/first-bootstrap/{}?user_id={}&app={}", AppConst::CommonHost.Text(),
                                what, CommonMembership::UserId(), ApplicationUtil::GetFromAppForPackage());
  CenterkService().CallAPI(url, [callback = std::move(callback)](ApiReply reply) {
    // The number means something only if `ok` is true, so callers must check that first.
    if (callback) callback(reply.ok, GetIntValue(reply).Data);
  });
}
void CheckBootstrap(Callback callback) { Ask("check", std::move(callback)); }
void AddBootstrap(Callback callback) { Ask("add", std::move(callback)); }

}  // namespace sprout::MainBootstrapDal
