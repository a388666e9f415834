#pragma once
// Loads a list from the server if it is another one than the stored copy. `SourceOf` tells for each list how
// it is loaded:
//
//   template <>
//   inline constexpr ListSource SourceOf<SongList>{&EnglishCacheTimeInfo::SongListTime, GetSongs};
//
//   Refresh<SongList>([self = Ref(this)](Result<void> refreshed) { … });
#include <functional>
#include <string>
#include <vector>

#include "net/ApiClient.h"
#include "resources/lists/CacheTimes.h"

namespace sprout {

template <class Record>
using ListCallback = std::function<void(ApiModelListInfo<Record>)>;

// Reads the list in a server's reply, like GetModelList. But if the reply contains no list, this returns an
// empty list and not an error.
template <class Record>
ApiModelListInfo<Record> GetOptionalList(const ApiReply& reply) {
  const Envelope envelope = OpenReply(reply);
  return envelope && !envelope.data ? ApiModelListInfo<Record>() : GetModelList<Record>(reply);
}

template <class Info, class Record>
struct ListSource {
  // The field of CacheTimes that tells when the list was last changed on the server.
  int64_t Info::* changeTime;
  void (*fetch)(ListCallback<Record>);
};
template <class Service>
inline constexpr std::nullptr_t SourceOf = nullptr;

enum class Refetch { IfChanged, Always };
// Returns Refetch::Always on tablets of the partner Kestrom, otherwise Refetch::IfChanged. Some lists must be
// loaded each time on these tablets.
Refetch AlwaysOnKestrom();

using Refreshed = std::function<void(Result<void>)>;

template <class Info, class Record>
bool IsCurrent(auto& list, const ListSource<Info, Record>& source) {
  return !CacheTimes<Info>::getInstance().MustFetch(source.changeTime, list.GetList().empty());
}

// Loads a list if the server has another one. `then` is always called; if the list is up to date, it is
// called immediately. If loading fails, the old list is kept and the next call tries again. `list` is a
// function that returns the list's service, because the service may be replaced before the reply arrives.
template <class Info, class Record>
void Refresh(auto list, const ListSource<Info, Record>& source, Refreshed then, Refetch when) {
  if (!then) then = [](Result<void>) {};
  if (when == Refetch::IfChanged && IsCurrent(list(), source)) return then({});
  const auto changed = source.changeTime;
  const int64_t time = CacheTimes<Info>::getInstance().CacheTime().*changed;
  source.fetch([list, changed, time, then = std::move(then)](ApiModelListInfo<Record> answer) {
    if (!answer) return then(Error{answer.ErrMsg, answer.ErrMsg});
    list().UpdateList(std::move(answer.Data));
    CacheTimes<Info>::getInstance().SetFetched(changed, time);
    then({});
  });
}

template <class Service>
bool IsCurrent() {
  return IsCurrent(Service::getInstance(), SourceOf<Service>);
}
template <class Service>
void Refresh(Refreshed then = {}, Refetch when = Refetch::IfChanged) {
  Refresh(&Service::getInstance, SourceOf<Service>, std::move(then), when);
}

}  // namespace sprout
