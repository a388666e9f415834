#include "resources/lists/CacheTimes.h"

#include "engine/files/Files.h"
#include "engine/files/Saving.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/Channels.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

#define SPROUT_Times(times) times(SPROUT_TIME)
#define SPROUT_TIME(field, key) SPROUT_Field(field) SPROUT_Field(Local##field)
DESCRIBE(CacheTimeInfo, Times(CHINESE_TIMES), Field(HuiBenTime), Field(HuiBenResTime),
         Field(HuiBenPadResTime), Field(LocalHuiBenResTime));
DESCRIBE(EnglishCacheTimeInfo, Times(ENGLISH_TIMES));
DESCRIBE(MathCacheTimeInfo, Times(MATH_TIMES));
DESCRIBE(CacheTimeInfoPinYin, Field(SceneTime), Field(ResTime), Field(LocalSceneTime), Field(LocalResTime));

namespace {

template <class Info>
struct Pair {
  int64_t Info::*server, Info::*local;
  const char* key = "";
};

// What differs between the back ends: the lists with their times, the file for these times, and the address
// of the server.
template <class Info>
struct Rules;
#define PAIR(field, key) {&Info::field, &Info::Local##field, key},
template <>
struct Rules<CacheTimeInfo> {
  using Info = CacheTimeInfo;
  static constexpr Pair<Info> Pairs[] = {CHINESE_TIMES(PAIR)};
  static std::string Path() { return PathHelper::GetConfigPath(AppType::Chinese) + "NewCacheTime.txt"; }
  static constexpr Setting Host = AppConst::ApiHost;
  using Client = NetworkService;
};
template <>
struct Rules<EnglishCacheTimeInfo> {
  using Info = EnglishCacheTimeInfo;
  static constexpr Pair<Info> Pairs[] = {ENGLISH_TIMES(PAIR)};
  static std::string Path() { return PathHelper::GetConfigPath(AppType::English) + "EnglishCacheTime.txt"; }
  static constexpr Setting Host = EnglishAppConst::ApiHost;
  using Client = EnglishNetworkService;
};
template <>
struct Rules<MathCacheTimeInfo> {
  using Info = MathCacheTimeInfo;
  static constexpr Pair<Info> Pairs[] = {MATH_TIMES(PAIR)};
  static std::string Path() { return PathHelper::GetConfigPath(AppType::Math) + "CacheTime.txt"; }
  static constexpr Setting Host = MathAppConst::ApiHost;
  using Client = MathNetworkService;
};
template <>
struct Rules<CacheTimeInfoPinYin> {
  using Info = CacheTimeInfoPinYin;
  static constexpr Pair<Info> Pairs[] = {{&Info::SceneTime, &Info::LocalSceneTime},
                                         {&Info::ResTime, &Info::LocalResTime}};
  static std::string Path() { return PathHelperSpell::GetConfigPath() + "CacheTime.txt"; }
};

// The times that are used before any list of a back end has been loaded.
template <class Info>
Info NewTimes() {
  Info times;
  times.LocalResTime = -1;
  if constexpr (std::same_as<Info, CacheTimeInfoPinYin>) times.LocalSceneTime = -1;
  return times;
}

template <class Info>
int64_t Info::* LocalOf(int64_t Info::* server) {
  for (auto& pair : Rules<Info>::Pairs)
    if (pair.server == server) return pair.local;
  throw std::logic_error("this is no server's time");
}

}  // namespace

template <class Info>
CacheTimes<Info>::CacheTimes() : configPath(Rules<Info>::Path()) {}

template <class Info>
Info& CacheTimes<Info>::CacheTime() {
  if (times) return *times;
  if (FileSize(configPath) > 0) {
    Saving::Finish(configPath);
    if (auto read = JsonHelper::getModel<Info>(FileUtil::LoadFile(configPath))) {
      // The application may use another server than at the last start.
      for (auto& pair : Rules<Info>::Pairs) (*read).*pair.server = 0;
      return times.emplace(*read);
    }
    LogWarning("{} cannot be read; all lists are fetched again", configPath);
  }
  return times.emplace(NewTimes<Info>());
}

template <class Info>
void CacheTimes<Info>::SaveConfig() {
  if (times)
    FileUtil::SaveSoon(configPath, [copy = *times] { return [copy] { return JsonHelper::toJson(copy); }; });
}

template <class Info>
void CacheTimes<Info>::RequestCacheTime(Action then) {
  if constexpr (requires { Rules<Info>::Host; }) {
    typename Rules<Info>::Client().CallAPI(
        Rules<Info>::Host + "v1/server/last-updated-at", [this, then = std::move(then)](ApiReply reply) {
          LogInfo("GetCacheTime text={}", reply.text);
          if (Envelope envelope = OpenReply(reply); envelope && envelope.data && envelope.data->AsRecord()) {
            for (auto& pair : Rules<Info>::Pairs)
              CacheTime().*pair.server = JsonDataConverter::GetInt64(*envelope.data, pair.key);
            SaveConfig();
          }
          if (then) then();
        });
  }
}

template <class Info>
bool CacheTimes<Info>::MustFetch(Time server, bool isEmpty) {
  const int64_t local = CacheTime().*LocalOf(server), changed = CacheTime().*server;
  return isEmpty || local <= 0 || (changed != 0 && local != changed);
}

template <class Info>
void CacheTimes<Info>::SetFetched(Time server, int64_t time) {
  CacheTime().*LocalOf(server) = time;
  SaveConfig();
}

Refetch AlwaysOnKestrom() { return ReportedChannel() == "Kestrom" ? Refetch::Always : Refetch::IfChanged; }

template class CacheTimes<CacheTimeInfo>;
template class CacheTimes<EnglishCacheTimeInfo>;
template class CacheTimes<MathCacheTimeInfo>;
template class CacheTimes<CacheTimeInfoPinYin>;

}  // namespace sprout
