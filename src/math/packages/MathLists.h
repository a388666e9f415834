#pragma once
// The rule for all lists of the mathematics back end: one is fetched only when the server has a newer one.
//
//   MathLists::Refresh<Level>(&MathCacheTimeInfo::SceneTime, GetList().empty(), MathMainDal::GetLevelList,
//                             [](const auto& list) { SetList(list); }, [](bool isOk) { Show(); });
#include "platform/Channels.h"
#include "platform/SubApp.h"
#include "resources/lists/ListRequest.h"

namespace sprout::MathLists {

inline bool AreAlwaysFetched() { return ReportedChannel() == "Kestrom"; }

// `then` comes in any case, at once when the stored list is current; false says that the request failed.
template <class Record>
void Refresh(int64_t MathCacheTimeInfo::* time, bool isEmpty, void (*fetch)(ListCallback<Record>),
             std::function<void(const std::vector<Record>&)> store, std::function<void(bool)> then = {}) {
  if (!then) then = [](bool) {};
  if (!MathCacheTimeService::getInstance().MustFetch(time, isEmpty)) return then(true);
  fetch([time, store = std::move(store), then = std::move(then)](const ApiModelListInfo<Record>& list) {
    // Once the child has left, the list would be stored in another sub-app's folder.
    const bool isOk = list && LevelSceneHelper::appType == AppType::Math;
    if (!list) LogInfo("{}", list.ErrMsg);
    if (isOk) {
      store(list.Data);
      MathCacheTimeService::getInstance().SetFetched(time);
    }
    then(isOk);
  });
}

}  // namespace sprout::MathLists
