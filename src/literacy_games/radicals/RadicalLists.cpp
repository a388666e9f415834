/*
 * Fetches the course's lists, turns the replies into records and names the stores that keep them.
 * The `SourceOf` constants in the header tie each store to its request here, which is how a
 * refresh finds the right address. Game results take a separate way, through a short-lived
 * `TestResults` object.
 */
#include "literacy_games/radicals/RadicalLists.h"

#include <charconv>

#include "net/TestResults.h"
#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

using namespace JsonDataConverter;

// Reads the leading digits and ignores what follows: "12a" gives 12. Text that starts with a
// letter or a space, and a number too large for an int, leave the 0.
int NumberIn(std::string_view text) {
  int number = 0;
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

void SidePackageinfo::JsonMap(const Value& data) {
  // The base class goes first, so that the two values from "radical_id" are the ones that remain.
  ResInfo::JsonMap(data);
  ResId = GetString(data, "radical_id");
  LevelId = GetInt(data, "radical_id");
}

void SideResInfo::JsonMap(const Value& data) {
  SidePackageinfo::JsonMap(data);
  GenericId = GetInt(data, "library_id");
}

RadicalService::RadicalService()
    : PicturedListService(AppType::Chinese, AppConst::ChineseRadicalName, "RadicalThumb") {}
StrokesService::StrokesService()
    : PicturedListService(AppType::Chinese, AppConst::ChineseStrokesName, "BiHuaThumb") {}

SideResService::SideResService() : ResService(AppType::Chinese, AppConst::ChineseSidePackageName) {}
void SideResService::UpdateList(const std::vector<SideResInfo>& apiLevelList) {
  Load();
  // The function copies `GenericId` into the stored record. `RadicalSceneHelper::LoadScene`
  // depends on it to choose between the lesson's own package and a shared one.
  ResService::UpdateList(apiLevelList,
                         [](auto& local, const auto& server) { local.GenericId = server.GenericId; });
}

namespace RadicalListSet {
namespace {

// `Record` is deduced from the callback. `label` is a view that is used when the reply arrives,
// after this function has returned, so pass only string literals. An empty label turns off logging
// of the reply.
template <class Record>
void Get(const char* path, std::string_view label, ListCallback<Record> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + path, [=](const ApiReply& reply) {
    if (!label.empty()) LogInfo("{}{}", label, reply.text);
    callback(GetOptionalList<Record>(reply));
  });
}

// Binds the scene and the user to one request; both functions that post results start from here.
TestResults ResultsOf(int sceneId, int userId) {
  return {ChineseNetworkService(), AppConst::ApiHost, sceneId, userId};
}

}  // namespace

void GetSideList(ListCallback<Sideinfo> callback) {
  Get("v1/stroke/list", "GetSceneCategory text >>>", std::move(callback));
}
void GetSidePackageList(ListCallback<SideResInfo> callback) {
  Get("v1/stroke/radical-package", "", std::move(callback));
}
void GetStrokesList(ListCallback<Strokesinfo> callback) {
  Get("v1/stroke/category", "BihuaGetSceneCategory text >>>", std::move(callback));
}
void GetExamplePackageList(ListCallback<ExamplePackageinfo> callback) {
  Get("v1/stroke/category-package", "LiziBaoGetSceneCategory text >>>", std::move(callback));
}
void GetExampleList(ListCallback<Exampleinfo> callback) {
  Get("v1/stroke/example", "LiziGetSceneCategory text >>>", std::move(callback));
}

void SyncApiCount(int scene_id, int UserId, std::vector<int> receiptList, Posted callback) {
  ResultsOf(scene_id, UserId).SyncApiCount(receiptList, std::move(callback));
}

void Saveresult(int scene_id, int UserId, std::vector<int> result, std::vector<int> api, Posted callback) {
  ResultsOf(scene_id, UserId).Save(result, api, std::move(callback));
}

}  // namespace RadicalListSet

DESCRIBE(CourseRow, Base(ListItemInfo), Field(radical_id), Field(category_id), Field(name), Field(image),
         Field(rank), Field(audio), Field(ver), Field(platform), Field(file), Field(size_byte));
DESCRIBE(SidePackageinfo, Base(ResInfo));
DESCRIBE(SideResInfo, Base(SidePackageinfo), Field(GenericId));
DESCRIBE_NAMESPACE(RadicalListSet, Function(SyncApiCount), Function(Saveresult));

}  // namespace sprout
