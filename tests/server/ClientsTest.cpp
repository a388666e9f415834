// The application's own clients together with the local back end.
#include "platform/PreferenceKeys.h"
#include "tests/ServedTest.h"

namespace sprout {
namespace {

class ClientsTest : public ServedTest {};

TEST_F(ClientsTest, AreAcceptedByAllBackEnds) {
  device->answers["GetUmConfigTag"] = "Huawei";
  SetPinyinChannel("Huawei");
  const ApiForm form{{"device_id", "tablet"}, {"login_device", "框架版本:1.0 &=+"}};
  struct {
    ApiClient client;
    std::string base;
  } backEnds[] = {{ChineseNetworkService(), AppConst::ApiHost},
                  {NetworkService(), AppConst::ApiHost},
                  {NetworkServiceSpell(), AppConstSpell::ApiHost},
                  {EnglishNetworkService(), EnglishAppConst::ApiHost},
                  {MathNetworkService(), MathAppConst::ApiHost},
                  {KnowledgeNetworkService(), KnowledgeAppConst::ApiHost}};
  for (auto& [client, base] : backEnds) {
    const ApiReply login = Post(client, base + "v1/user/login-by-guest?version=1.0", form);
    EXPECT_EQ(login.Json()["err_code"], Value(0)) << base << login.text;
    EXPECT_TRUE(login.Json()["data"]["user_token"].AsText()) << base;
    EXPECT_EQ(Get(client, base + "v1/stats/module-click?main_module=game&sub_module=").Json()["err_code"],
              Value(0))
        << base;
  }
  EXPECT_TRUE(Get(CenterkService(), AppConst::CommonHost + "/v1/server/setting")
                  .Json()["data"]["bootstrap_video"]
                  .AsRecord());
  const ApiForm partner{{"device_id", "tablet"}, {"sns_type", "corbalent"}, {"unionid", "somebody"}};
  EXPECT_EQ(Post(CenterkServiceForSong(), Setting{"hosts.song"} + "v1/user/login-by-sns", partner)
                .Json()["err_code"],
            Value(0));
}

TEST_F(ClientsTest, TrustOnlyTheKeyThatTheyHaveStored) {
  const std::string url = AppConst::CommonHost + "/v1/server/setting";
  Pinning::GetSignKey(true);
  AwaitAll();
  EXPECT_FALSE(AppConstSpell::UserDefault_PubKey.Get().empty());
  StartAgain();
  EXPECT_TRUE(Get(CenterkService(), url).ok);
  for (const auto failure : {ServerFailure::OtherCertificate, ServerFailure::ExpiredCertificate}) {
    server->Fail(failure);
    EXPECT_FALSE(Get(CenterkService(), url).ok);
  }
}

}  // namespace
}  // namespace sprout
