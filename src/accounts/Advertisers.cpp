/*
 * Holds the table of advertisers and reports to them through a sub-app's back end.
 * ReportToAdvertiser looks up the advertiser by name, returns silently if a condition isn't met,
 * builds the URL from the table row, and adds the learner's id unless the report is an activation.
 * The success flag and the callback wait for the back end's reply.
 */
#include "accounts/Advertisers.h"

#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

std::span<const Advertiser> Advertisers() {
  using enum Advertiser::Known;
  using namespace UserDefaultKey;
  // Static, because the returned span only points to these rows.
  static constexpr Advertiser All[] = {
      {"Oppo", "Oppo", "oppo", ToAll, OppoRegisterSec, OppoSuccessSec, IsOppoSuccess},
      {"OppoOcpc", "OppoOcpc", "oppo-flow", ToAll, OppoOcpcRegisterSec, OppoOcpcSuccessSec,
       IsOppoOcpcSuccess},
      {"Baidu", "Baidu", "baidu", ToLiteracy, BaiduRegisterSec, BaiduSuccessSec, IsBaiduSuccess},
      {"Vivo", "Vivo", "vivo", ToAll, VivoRegisterSec, VivoSuccessSec, IsVivoSuccess},
      {"Huawei", "Huawei", "huawei", ToLiteracy, HuaweiRegisterSec, HuaweiSuccessSec, IsHuaweiSuccess},
      {"Xiaomi", "Xiaomi", "xiaomi", ToAll, XiaomiRegisterSec, XiaomiSuccessSec, IsXiaomiSuccess},
      {"BaiduOcpc", "BaiduOcpc", "baidu-flow", ToLiteracy, BaiduOcpcRegisterSec, BaiduOcpcSuccessSec,
       IsBaiduOcpcSuccess},
      {"UcPop", "UcPop", "sm", ToLiteracy, UcPopRegisterSec, UcPopSuccessSec, IsUcPopSuccess},
      {"Honor", "Honor", "honor", ToAll, HonorRegisterSec, HonorSuccessSec, IsHonorSuccess},
      {"Douyin", "JlEngine", "douyin", ToLiteracy, DouyinRegisterSec, DouyinSuccessSec, IsDouyinSuccess}};
  return All;
}

void ReportToAdvertiser(AppType backEnd, std::string_view advertiser, const std::string& type,
                        const std::string& oaid, std::function<void(bool)> accepted) {
  const auto found = std::ranges::find(Advertisers(), advertiser, &Advertiser::name);
  // An identifier of only zeros and hyphens, like 0000-0000, counts as missing, and so does an
  // empty one.
  const bool hasIdentifier = oaid.find_first_not_of("0-") != oaid.npos;
  if (found == Advertisers().end() || !hasIdentifier || !ApplicationUtil::IsAgreementAccepted()) return;

  const SubApp& app = SubApps::Of(backEnd);
  std::string url =
      app.host + fmt::format("thirdParty/{}-ad/event?type={}&oaid={}", found->path, type, EscapeUrl(oaid));
  if (type != "1") {
    const LearnerLogin learner = LearnerOf(backEnd);
    // For the knowledge courses, the user id 1 means that nobody is logged in.
    if (backEnd == AppType::Knowledge && !learner.loggedIn) return;
    url += "&user_id=" + learner.id;
  }
  // A report of type 3 from mathematics is remembered for Oppo, which is ToAll, but not for Baidu,
  // which is ToLiteracy.
  const bool isRemembered = type == "3" && found->IsTimedBy(backEnd);
  ClientOf(backEnd).CallAPI(
      url, [isRemembered, flag = app.Key(found->isSuccess), accepted](const ApiReply& reply) {
        // A reply without err_code yields -1 and so counts as a failure.
        if (JsonDataConverter::GetInt(reply.Json(), "err_code", -1) != 0) return;
        if (isRemembered) flag.Set(1);
        if (accepted) accepted(true);
      });
}

}  // namespace sprout
