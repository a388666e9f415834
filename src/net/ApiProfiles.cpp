/*
 * Describes every back end as a constant table: whose channel and login a request uses, which
 * parameters and headers it has in which order, and how it is signed. ApiClient::Run reads the
 * table for each signed request. It takes the channel, the login and the time first, then appends
 * the parameters if the call wants them, and computes the headers last, so that the signature
 * covers the finished address. The small functions at the top supply the values, and an empty
 * value drops its field. A client keeps only a pointer to its table, so each table must outlive
 * the clients that use it.
 */
#include "net/ApiProfile.h"

#include "engine/core/Clock.h"
#include "engine/device/HostDevice.h"
#include "net/ApiClient.h"
#include "net/Signature.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"

namespace sprout {
namespace {

using Request = const ApiRequest&;

// The following functions compute the values of parameters and headers.
std::string TimeStamp(Request r) { return std::to_string(r.time); }
std::string Signature(Request r) { return r.profile.sign(r); }
std::string ChannelId(Request r) { return std::to_string(r.channel.id); }
std::string Android(Request) { return ApplicationUtil::GetPlatform(); }
std::string Version(Request) { return HostDevice::Get().Version(); }
std::string Package(Request) { return HostDevice::Get().Package(); }
std::string InstalledApp(Request) { return ApplicationUtil::GetFromAppForPackage(); }
std::string Merge(Request) { return std::to_string(ApplicationUtil::GetMergeFlag()); }
std::string One(Request) { return "1"; }
std::string App(Request) { return "app"; }
std::string PinyinApp(Request) { return std::string(AppConstSpell::AppId); }
// Drawn again whenever the headers are built, so a request that ApiClient repeats after a refusal
// does not reuse its old number on purpose.
std::string Nonce(Request) { return std::to_string(Chance::Int(10000, 99999)); }

std::string PadByWidth(Request) { return ApplicationUtil::GetDevice(); }
std::string PadByShape(Request) { return ApplicationUtilSpell::GetDevice(); }
// A device that IsIpad recognises counts as "pad" whatever GetDevice returns; GetDevice decides
// for the others.
std::string PadByEither(Request r) { return ApplicationUtil::IsIpad() ? "pad" : PadByWidth(r); }

std::string UserId(Request r) { return r.learner.id; }
std::string Token(Request r) { return r.learner.token; }
// Without a login the value is empty, so `user_token` is missing from the address instead of being
// sent without a value.
std::string TokenOfLogin(Request r) { return r.learner.loggedIn ? r.learner.token : std::string(); }
// Looks at the address as the caller passed it, before the common parameters are added. Unlike
// TokenOfLogin, it doesn't test `loggedIn`: it sends whatever token there is, except to the two
// login addresses.
std::string TokenUnlessLoggingIn(Request r) {
  for (const char* login : {"user/login-by-other-app", "user/login-by-guest"})
    if (r.url.find(login) != r.url.npos) return {};
  return r.learner.token;
}

// The device is asked only in the Huawei channel. An identifier that consists of zeros counts as
// none, so the parameter is then left out.
std::string AdvertisingId(Request) {
  std::string id = ReportedChannel() == "Huawei" ? HostDevice::Ask("getStrOaid") : std::string();
  return id == "00000000-0000-0000-0000-000000000000" ? std::string() : id;
}
std::string MachineId(Request) {
  return ApplicationUtil::IsKdvChannel() ? HostDevice::Ask("getMachineId") : std::string();
}
std::string DeviceId(Request) { return ApplicationUtil::GetDeviceUniqueIdentifier(); }
// Until the user has accepted the agreement, the identifier isn't even read, and the header is
// left out.
std::string DeviceIdOnceAgreed(Request r) {
  return ApplicationUtil::IsAgreementAccepted() ? DeviceId(r) : std::string();
}

// Parameters and headers that mean the same for all back ends.
constexpr ApiField Platform{"platform", Android}, FrameworkVersion{"framework_ver", Version};
constexpr ApiField ChannelNumber{"channel_id", ChannelId}, Width{"device", PadByWidth};
// The `true` skips the parameter if its name occurs anywhere in the address built so far. So the
// order matters: "kdv_device" contains "device", and a list that placed Tablet before a skippable
// `device` would lose the latter.
constexpr ApiField Oaid{"oaid", AdvertisingId, true}, Tablet{"kdv_device", MachineId, true};
constexpr ApiField Ts{"ts", TimeStamp}, AppSign{"app-sign", Signature}, ClientType{"client-type", App};
// The header `device` and the parameter `device` of the same request are computed by different
// functions, PadByEither and PadByWidth.
constexpr ApiField ChannelHeader{"channel-id", ChannelId}, Device{"device", PadByEither};
constexpr ApiField Shape{"device", PadByShape}, Encrypt{"encrypt", One}, PackageName{"package-name", Package};
constexpr ApiField FromApp{"from-app", InstalledApp}, AppName{"app-name", InstalledApp};
constexpr ApiField Identifier{"device-id", DeviceId}, AgreedIdentifier{"device-id", DeviceIdOnceAgreed};
constexpr ApiField MergeFlag{"merge", Merge}, User{"user-id", UserId};

std::string GetSign(Request r) { return SignatureOf(r.url, r.channel.tag); }
// The time signed here is the same `r.time` that the header `timestamp` carries; the two must not
// be read from the clock separately.
std::string SignPinyin(Request r) { return PinyinSignatureOf(r.url, r.channel.id, r.time, r.channel.tag); }

// Used by protocols whose lists contain no field that reads the login.
LearnerLogin Nobody() { return {}; }

// The pinyin sub-app is mapped to the literacy sub-app. Channel and login must both go through
// this function, or a request would be signed for one sub-app with the login of another.
AppType AppInUse() {
  AppType app = LevelSceneHelper::appType;
  return app == AppType::Spell ? AppType::Chinese : app;
}

using Fields = std::vector<ApiField>;

// The order of this list is the order in the address, which is signed. For an address without a
// query, "?" is appended first, then "platform=…" without a separator, then "&channel_id=…" and so
// on.
Fields ParametersWith(std::string (*token)(Request)) {
  return {Platform, ChannelNumber, Width, FrameworkVersion, Oaid, {"user_token", token}, Tablet};
}
// The header `encrypt` is 1 in every request with these headers, whether or not the caller asked
// for a sealed reply.
Fields HeadersWith(ApiField device) {
  return {Ts,      AppSign,     Platform, ClientType, ChannelHeader, device,
          Encrypt, PackageName, FromApp,  Identifier, MergeFlag,     User};
}
// Returns a function and not the channel itself, because the profiles are built at program start,
// while the channel is looked up for each request.
std::function<Channel()> ChannelFor(AppType app) {
  return [app] { return ApplicationUtil::GetChannel(SubApps::Of(app).word); };
}
// The login is read for each request too, so a change of user takes effect without a new client.
std::function<LearnerLogin()> LearnerFor(AppType app) {
  return [app] { return LearnerOf(app); };
}
// Returns the protocol that the back ends of most sub-apps use.
ApiProfile Usual(AppType app, const char* service) {
  // The members not set here keep their defaults: 20 seconds, a checked certificate, reported
  // uploads, and `service` also as the name for requests to other providers.
  return {.service = service,
          .channel = ChannelFor(app),
          .learner = LearnerFor(app),
          .parameters = ParametersWith(TokenOfLogin),
          .headers = HeadersWith(Device),
          .sign = GetSign};
}
// Must stay above Centre and Song, which copy it: objects in one source file are initialized from
// top to bottom.
const Fields CentreParameters{Platform, ChannelNumber, Width, FrameworkVersion, Oaid, Tablet};

}  // namespace

namespace ApiProfiles {

// Only failures of PostUploadFile go unreported here. PostUploadAPI still reports its failures
// under the name of the service.
const ApiProfile Chinese = [] {
  ApiProfile profile = Usual(AppType::Chinese, "ChineseNetworkService");
  profile.reportsUploads = false;
  return profile;
}();

// Differs from Usual in that it has neither `oaid` nor the header `encrypt`, and finds out for
// each request which sub-app is in use.
const ApiProfile Current{
    .service = "NetworkService",
    .channel = [] { return ApplicationUtil::GetChannel(SubApps::Of(AppInUse()).word); },
    .learner = [] { return LearnerOf(AppInUse()); },
    .parameters = {Platform, ChannelNumber, Width, FrameworkVersion, {"user_token", TokenOfLogin}, Tablet},
    .headers = {Ts, AppSign, Platform, ClientType, ChannelHeader, Device, PackageName, FromApp, Identifier,
                MergeFlag, User},
    .sign = GetSign};

const ApiProfile Math = Usual(AppType::Math, "MathNetworkService");

const ApiProfile Knowledge{.service = "KnowledgeNetworkService",
                           .channel = ChannelFor(AppType::Knowledge),
                           .learner = LearnerFor(AppType::Knowledge),
                           .parameters = ParametersWith(TokenUnlessLoggingIn),
                           .headers = HeadersWith(Device),
                           .sign = GetSign};

// Leaves out `oaid`, and computes the header `device` with PadByShape instead of PadByEither.
const ApiProfile English{
    .service = "EnglishNetworkService",
    .channel = ChannelFor(AppType::English),
    .learner = LearnerFor(AppType::English),
    .parameters = {Platform, ChannelNumber, Width, FrameworkVersion, {"user_token", TokenOfLogin}, Tablet},
    .headers = HeadersWith(Shape),
    .sign = GetSign};

// The text "null" is a name and not a null pointer, so failed requests to other providers are
// still reported, under that name.
const ApiProfile Centre{
    .service = "CenterkService",
    .channel = ApplicationUtil::GetCenterChannel,
    .learner = Nobody,
    .parameters = CentreParameters,
    .headers = {AppName, Ts, AppSign, Platform, ClientType, ChannelHeader, Device, Identifier, MergeFlag},
    .sign = GetSign,
    .reportsUploads = false,
    .thirdService = "null"};

// The channel is fixed: both the parameter `channel_id` and the header `channel-id` are 11,
// whatever the distribution channel of the application.
const ApiProfile Song{.service = "CenterkServiceForSong",
                      .channel = [] { return Channel{11, Setting{"salts.song"}}; },
                      .learner = Nobody,
                      .parameters = CentreParameters,
                      .headers = {{"app-id", One},
                                  AppName,
                                  Ts,
                                  AppSign,
                                  Platform,
                                  ClientType,
                                  ChannelHeader,
                                  Device,
                                  Identifier,
                                  MergeFlag},
                      .sign = GetSign,
                      .reportsUploads = false,
                      .thirdService = "null"};

// The protocol of the pinyin back end. The parameter `device` contains the version of the application, and
// the login token is sent in a header.
const ApiProfile Pinyin{.service = "NetworkServiceSpell",
                        .channel = PinyinChannel,
                        .learner = LearnerFor(AppType::Spell),
                        .parameters = {{"channel_id", ChannelId, true},
                                       {"platform", Android, true},
                                       {"device", Version, true},
                                       {"framework_ver", Version, true},
                                       Tablet},
                        .headers = {ChannelHeader,
                                    {"timestamp", TimeStamp},
                                    {"sign", Signature},
                                    PackageName,
                                    FromApp,
                                    Encrypt,
                                    MergeFlag,
                                    Identifier,
                                    {"user-token", Token}},
                        .sign = SignPinyin,
                        .timeout = 30,
                        .emptyQuery = "?abc=1",
                        .pinsThird = false};

// The protocol of the app centre's back end. Its server's public key can't be checked, because the
// application gets the known public key from this very server.
const ApiProfile CommonCentre{
    .service = "CommonNetworkSpell",
    .channel = ApplicationUtil::GetCenterChannel,
    .learner = Nobody,
    .parameters = {Platform, ChannelNumber, {"device", PadByShape}, FrameworkVersion},
    .headers = {AppName, Ts, AppSign, Platform, ClientType, ChannelHeader, Shape, MergeFlag,
                AgreedIdentifier},
    .sign = GetSign,
    .pinned = false,
    .poster = &CommonPinyin,
    .thirdService = nullptr};

// `poster` points to this same profile. That doesn't change the protocol of a POST request, but
// makes SignedPost clear the service name, so that its failure isn't reported. CommonCentre stores
// this object's address before the object is constructed, which works because only the address is
// needed then.
const ApiProfile CommonPinyin{
    .service = "CommonNetworkSpell",
    .channel = [] { return Channel{PinyinChannel().id, AppConstSpell::CommonSecret}; },
    .learner = LearnerFor(AppType::Spell),
    .parameters =
        {Platform, ChannelNumber, {"device", PadByShape}, FrameworkVersion, {"user_token", TokenOfLogin}},
    .headers = {{"app-id", PinyinApp},
                Ts,
                AppSign,
                Platform,
                ClientType,
                {"nonce", Nonce},
                PackageName,
                MergeFlag,
                AgreedIdentifier},
    .sign = GetSign,
    .pinned = false,
    .poster = &CommonPinyin,
    .thirdService = nullptr};

}  // namespace ApiProfiles

// These classes add no data to ApiClient, so converting one to a plain ApiClient loses nothing.
ChineseNetworkService::ChineseNetworkService() : ApiClient(ApiProfiles::Chinese) {}
NetworkService::NetworkService() : ApiClient(ApiProfiles::Current) {}
MathNetworkService::MathNetworkService() : ApiClient(ApiProfiles::Math) {}
KnowledgeNetworkService::KnowledgeNetworkService() : ApiClient(ApiProfiles::Knowledge) {}
EnglishNetworkService::EnglishNetworkService() : ApiClient(ApiProfiles::English) {}
CenterkService::CenterkService() : ApiClient(ApiProfiles::Centre) {}
CenterkServiceForSong::CenterkServiceForSong() : ApiClient(ApiProfiles::Song) {}
NetworkServiceSpell::NetworkServiceSpell() : ApiClient(ApiProfiles::Pinyin) {}
// The flag matters only for signed GET requests. POST requests follow CommonPinyin in both cases,
// because it is the `poster` of both profiles.
CommonNetworkSpell::CommonNetworkSpell(bool isApiCenter)
    : ApiClient(isApiCenter ? ApiProfiles::CommonCentre : ApiProfiles::CommonPinyin) {}

ApiClient ClientOf(AppType app) {
  static const std::map<AppType, const ApiProfile*> Own{{AppType::Chinese, &ApiProfiles::Chinese},
                                                        {AppType::Spell, &ApiProfiles::Pinyin},
                                                        {AppType::English, &ApiProfiles::English},
                                                        {AppType::Math, &ApiProfiles::Math},
                                                        {AppType::Knowledge, &ApiProfiles::Knowledge}};
  // Built once, at the first call, from the sub-apps without a profile of their own. The map is
  // static because the returned clients point into it.
  static const std::map<AppType, ApiProfile> Others = [] {
    std::map<AppType, ApiProfile> made;
    // The profile stores only the pointer to the name, so the characters must end with a zero and
    // live as long as the map.
    for (const SubApp* other : SubApps::All())
      if (!Own.contains(other->type)) made.emplace(other->type, Usual(other->type, other->name.data()));
    return made;
  }();
  const auto own = Own.find(app);
  // Both branches are references to lasting profiles. A copy here would leave the client with a
  // pointer to a destroyed object. For a sub-app that is in neither map, `at` throws
  // std::out_of_range.
  return ApiClient(own == Own.end() ? Others.at(app) : *own->second);
}

}  // namespace sprout
