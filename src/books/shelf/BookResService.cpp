/*
 * Merges the server's list of download packages into the stored one, with each book's own id as
 * the package id. A request first runs LoadAhead, then fetches the list and passes it to
 * UpdateList, which rewrites the ids and updates the local entries. When the request fails, only
 * the loading sign is removed.
 */
#include "books/shelf/BookResService.h"

#include "books/shelf/PicBookRequest.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {

DESCRIBE(BookResInfo, Base(ResInfo), Field(GenericId), Field(huiben_id));

void BookResInfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  GenericId = JsonDataConverter::GetInt(data, "library_id");
  huiben_id = JsonDataConverter::GetInt(data, "huiben_id");
}

BookResService::BookResService() : ResService(AppType::Chinese, AppConst::ChinesePicBookName) {}

void BookResService::UpdateList(std::vector<BookResInfo> apiLevelList) {
  for (BookResInfo& server : apiLevelList) server.ResId = std::to_string(server.huiben_id);
  Load();
  // For an entry that is already known, the callback copies just these ids from the server's
  // entry.
  ResService::UpdateList(apiLevelList, [](BookResInfo& local, const BookResInfo& server) {
    local.LevelId = local.huiben_id = server.huiben_id;
    local.ResId = server.ResId;
  });
}

void BookResService::RequestResList() {
  LoadAhead();
  BookListDal::GetPicBookRes([](ApiModelListInfo<BookResInfo> list) {
    if (GameManager::Exists()) HideLoading();
    if (!list) return;
    // The time is recorded only once a list has arrived, so a failed request leaves the old one in
    // place.
    CacheTimeInfo& times = CacheTimeService::getInstance().CacheTime();
    times.LocalHuiBenResTime =
        ApplicationUtil::IsDeviceForPad() ? times.HuiBenPadResTime : times.HuiBenResTime;
    CacheTimeService::getInstance().SaveConfig();
    getInstance().UpdateList(std::move(list.Data));
  });
}

void BookListDal::GetPicBookRes(ListCallback<BookResInfo> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + PicBookRequest::Res, Typed(std::move(callback)));
}

}  // namespace sprout
