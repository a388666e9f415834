#include "resources/lists/MainDal.h"

#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(SceneCategoryInfo, Base(ListItemInfo), ReplyField(categoryId, category_id), Field(name),
         Field(image), Field(audio));

SceneCategorytService::SceneCategorytService()
    : PicturedListService(AppType::Chinese, AppConst::SceneCategoryModuleName, "SceneCategoryThumb") {}

namespace MainDal {

// Requests a list from the server. If `logged` is given, the reply is written to the log, preceded by this
// text.
template <class Record>
static void Fetch(const std::string& url, ListCallback<Record> callback, std::string logged = {}) {
  NetworkService().CallAPI(url, [callback = std::move(callback), logged](const ApiReply& reply) {
    if (!logged.empty()) LogInfo("{}{}", logged, reply.text);
    callback(GetOptionalList<Record>(reply));
  });
}

void GetLevelList(ListCallback<LevelListInfo> callback) {
  Fetch(AppConst::ApiHost + "v1/scene-new/list", std::move(callback));
}
void GetSceneCategory(ListCallback<SceneCategoryInfo> callback) {
  Fetch(AppConst::ApiHost + "v1/scene-new/category", std::move(callback), "GetSceneCategory text >>>");
}
void GetCategoryPackage(ListCallback<ThemeResInfo> callback) {
  const std::string url = AppConst::ApiHost + "v1/scene-new/category-package";
  Fetch(url, std::move(callback), url + "--- GetCategoryPackage text >>>");
}

void GetAnnouncement(std::function<void(bool, std::string, int)> callback) {
  const std::string url = AppConst::ApiHost + "v1/announcement/get?user_id=" + LearnerOf(AppType::Chinese).id;
  ChineseNetworkService().CallAPI(url, [callback = std::move(callback)](ApiReply reply) {
    const Envelope envelope = OpenReply(reply);
    if (!envelope) return callback(false, envelope.ErrMsg, 0);
    if (!envelope.data || !envelope.data->AsRecord()) return callback(false, UnreadableReply().ErrMsg, 0);
    callback(true, JsonDataConverter::GetString(*envelope.data, "content"),
             JsonDataConverter::GetInt(*envelope.data, "count"));
  });
}

void SaveAnnouncementCount(int read_count, std::function<void(bool, std::string)> callback) {
  const std::string url = fmt::format("{}v1/announcement/read?user_id={}&read_count={}",
                                      AppConst::ApiHost.Text(), LearnerOf(AppType::Chinese).id, read_count);
  NetworkService().CallAPI(url, [callback = std::move(callback)](ApiReply reply) {
    const Envelope envelope = OpenReply(reply);
    callback(bool(envelope), envelope ? std::string() : envelope.ErrMsg);
  });
}

}  // namespace MainDal

}  // namespace sprout
