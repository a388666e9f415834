#include "literacy_games/radicals/RadicalLists.h"

#include <charconv>

#include "platform/AppConst.h"
#include "platform/DataConverter.h"

namespace sprout {

using namespace JsonDataConverter;

int NumberIn(std::string_view text) {
  int number = 0;
  std::from_chars(text.data(), text.data() + text.size(), number);
  return number;
}

void CourseRow::JsonMap(const Value& data) {
  static constexpr std::pair<const char*, std::string CourseRow::*> Keys[] = {
      {"radical_id", &CourseRow::radical_id},
      {"category_id", &CourseRow::category_id},
      {"name", &CourseRow::name},
      {"image", &CourseRow::image},
      {"rank", &CourseRow::rank},
      {"audio", &CourseRow::audio},
      {"ver", &CourseRow::ver},
      {"platform", &CourseRow::platform},
      {"file", &CourseRow::file},
      {"size_byte", &CourseRow::size_byte}};
  for (auto& [key, member] : Keys) this->*member = GetString(data, key);
}

void SidePackageinfo::JsonMap(const Value& data) {
  ResInfo::JsonMap(data);
  ResId = GetString(data, "radical_id");
  LevelId = GetInt(data, "radical_id");
}

void SideResInfo::JsonMap(const Value& data) {
  SidePackageinfo::JsonMap(data);
  GenericId = GetInt(data, "library_id");
}

RadicalService::RadicalService() : PicturedListService(AppConst::ChineseRadicalName) {}
std::string RadicalService::GetThumbPath() const { return PathHelper::GetSaveDirectory() + "RadicalThumb/"; }
StrokesService::StrokesService() : PicturedListService(AppConst::ChineseStrokesName) {}
std::string StrokesService::GetThumbPath() const { return PathHelper::GetSaveDirectory() + "BiHuaThumb/"; }

SideResService::SideResService() : ResService(AppConst::ChineseSidePackageName) {}
void SideResService::UpdateList(const std::vector<SideResInfo>& apiLevelList) {
  Load();
  ResService::UpdateList(apiLevelList,
                         [](auto& local, const auto& server) { local.GenericId = server.GenericId; });
}

namespace RadicalListSet {
namespace {

template <class Record>
void Get(const char* path, std::string_view label, ListCallback<Record> callback) {
  ChineseNetworkService().CallAPI(AppConst::ApiHost + path, [=](const ApiReply& reply) {
    if (!label.empty()) LogInfo("{}{}", label, reply.text);
    const Envelope envelope = OpenReply(reply);
    callback(envelope && !envelope.data ? ApiModelListInfo<Record>{} : GetModelList<Record>(reply));
  });
}

void Post(const char* path, TextPairs fields, int scene_id, int UserId, Posted callback) {
  fields.emplace_back("user_id", std::to_string(UserId));
  fields.emplace_back("scene_id", std::to_string(scene_id));
  ChineseNetworkService().PostAPI(AppConst::ApiHost + path, std::move(fields), [=](const ApiReply& reply) {
    const Envelope envelope = OpenReply(reply);
    if (callback) callback(bool(envelope), envelope ? GetString(reply.Json(), "data") : envelope.ErrMsg);
  });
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
  TextPairs fields;
  for (int count : receiptList) fields.emplace_back("data[]", std::to_string(count));
  Post("v1/test/sync-api-count", std::move(fields), scene_id, UserId, std::move(callback));
}

TextPairs ResultFields(const std::vector<int>& result, const std::vector<int>& api) {
  TextPairs fields;
  for (auto [name, values] : {std::pair{"result", &result}, std::pair{"api", &api}})
    for (size_t i = 0; i < values->size(); ++i)
      fields.emplace_back(fmt::format("data[{}][{}]", i, name), std::to_string((*values)[i]));
  return fields;
}

void Saveresult(int scene_id, int UserId, std::vector<int> result, std::vector<int> api, Posted callback) {
  Post("v1/test/save-result", ResultFields(result, api), scene_id, UserId, std::move(callback));
}

}  // namespace RadicalListSet

DESCRIBE(CourseRow, Base(ListItemInfo), Field(radical_id), Field(category_id), Field(name), Field(image),
         Field(rank), Field(audio), Field(ver), Field(platform), Field(file), Field(size_byte));
DESCRIBE(SidePackageinfo, Base(ResInfo));
DESCRIBE(SideResInfo, Base(SidePackageinfo), Field(GenericId));
DESCRIBE_NAMESPACE(RadicalListSet, Function(SyncApiCount), Function(Saveresult));

}  // namespace sprout
