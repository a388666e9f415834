#pragma once
// Updates a stored list if the server has a newer one. Each list has a row that says how to load it, next to
// the requests of its back end:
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

// Like GetModelList, for back ends that leave out empty lists.
template <class Record>
ApiModelListInfo<Record> GetOptionalList(const ApiReply& reply) {
  const Envelope envelope = OpenReply(reply);
  return envelope && !envelope.data ? ApiModelListInfo<Record>() : GetModelList<Record>(reply);
}

template <class Info, class Record>
struct ListSource {
  int64_t Info::* changeTime;  // the field with the server's time
  void (*fetch)(ListCallback<Record>);
};
template <class Service>
inline constexpr std::nullptr_t SourceOf = nullptr;

enum class Refetch { IfNewer, Always };
// Always on tablets of the partner Kestrom, which have to load some lists each time.
Refetch AlwaysOnKestrom();

using Refreshed = std::function<void(Result<void>)>;

template <class Info, class Record>
bool IsCurrent(auto& list, const ListSource<Info, Record>& source) {
  return !CacheTimes<Info>::getInstance().MustFetch(source.changeTime, list.GetList().empty());
}

// Loads the list if necessary. `then` is always called, at once if the list is up to date. After a failure
// the old list stays, and the next Refresh tries again. `list` returns the service, which may have been
// replaced before the answer arrives.
template <class Info, class Record>
void Refresh(auto list, const ListSource<Info, Record>& source, Refreshed then, Refetch when) {
  if (!then) then = [](Result<void>) {};
  if (when == Refetch::IfNewer && IsCurrent(list(), source)) return then({});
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
void Refresh(Refreshed then = {}, Refetch when = Refetch::IfNewer) {
  Refresh(&Service::getInstance, SourceOf<Service>, std::move(then), when);
}

}  // namespace sprout
