#pragma once
// Fetches a list of the server when it has a newer one than this device:
//
//   RequestList(CacheTimeService::getInstance(), &CacheTimeInfo::ResTime, GetList().empty(),
//               LevelDal::GetResList, [this](auto& list) { UpdateList(list); });
#include <functional>
#include <string>
#include <vector>

#include "net/ApiClient.h"
#include "resources/lists/CacheTimes.h"

namespace sprout {

template <class Record>
using ListCallback = std::function<void(ApiModelListInfo<Record>)>;

template <class Record>
void FetchList(const ApiClient& client, std::string url, ListCallback<Record> callback) {
  client.CallAPI(std::move(url), Typed(std::move(callback)));
}

// A failure changes nothing: the next request repeats it.
template <class Record, class Info>
void RequestList(CacheTimes<Info>& times, int64_t Info::* server, bool isEmpty,
                 void (*fetch)(ListCallback<Record>), std::function<void(const std::vector<Record>&)> take) {
  if (!times.MustFetch(server, isEmpty)) return;
  fetch([&times, server, take = std::move(take)](ApiModelListInfo<Record> list) {
    if (!list) return;
    times.SetFetched(server);
    take(list.Data);
  });
}

}  // namespace sprout
