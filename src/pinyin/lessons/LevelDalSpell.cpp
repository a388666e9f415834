/*
 * Builds the address for each request, sends it through a NetworkServiceSpell and turns the reply
 * into typed data for the caller's callback. The two list requests share Fetch, while the others
 * read their replies themselves. A failed request reaches the caller through the callback's
 * argument, for example as null, an error text or false. GetResList first needs an answer from
 * GetFrameworkVer, because the version is part of its address. No state is kept here between
 * calls.
 */
#include "pinyin/lessons/LevelDalSpell.h"

#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "pinyin/SpellMergeManager.h"
#include "pinyin/training/TrainLevelManager.h"
#include "platform/AndroidHelper.h"
#include "platform/AppConst.h"

namespace sprout {

using namespace JsonDataConverter;

DESCRIBE(LevelInfoPinYin, ReplyField(LevelId, scene_id), ReplyField(LevelName, name),
         ReplyField(PreviewImage1, preview_image1), ReplyField(PreviewTitle1, preview_title1),
         ReplyField(PreviewImage2, preview_image2), ReplyField(PreviewTitle2, preview_title2),
         ReplyField(PreviewImage3, preview_image3), ReplyField(PreviewTitle3, preview_title3),
         ReplyField(PinyinImage, pinyin_image));

namespace LevelDalSpell {

// The compiler deduces Record from the callback, and GetOptionalList then reads the rows as that
// type.
template <class Record>
static void Fetch(const std::string& request, ListCallback<Record> callback) {
  NetworkServiceSpell().CallAPI(
      AppConstSpell::ApiHost + request,
      [callback = std::move(callback)](const ApiReply& reply) { callback(GetOptionalList<Record>(reply)); });
}

void GetList(ListCallback<LevelInfoPinYin> callback) {
  Fetch("v1/scene?platform=android&framework_ver=" + HostDevice::Get().Version(), std::move(callback));
}

void GetResList(ListCallback<LevelResInfoSpell> callback) {
  std::string version = GetFrameworkVer(HostDevice::Get().Package());
  // An empty version means that the call gave no usable text. If the call throws, GetFrameworkVer
  // returns "26" instead, so the device's version isn't used then.
  if (version.empty()) version = HostDevice::Get().Version();
  AndroidDebug::AndroidLog("framework_ver = " + version);
  const char* training = TrainConstants::IS_FORMAL ? "&type=train" : "";
  Fetch("v1/res?platform=android&framework_ver=" + version + "&status=" + training, std::move(callback));
}

void GetCacheTime(std::function<void(const CacheTimeInfoPinYin*)> callback) {
  NetworkServiceSpell().CallAPI(AppConstSpell::ApiHost + "v1/service/last-updated-at",
                                [callback = std::move(callback)](const ApiReply& reply) {
                                  const Envelope envelope = OpenReply(reply);
                                  // The order matters: `data` may be read only from a valid
                                  // envelope, and its type only if it isn't null.
                                  if (!envelope || !envelope.data || !envelope.data->AsRecord())
                                    return callback(nullptr);
                                  // The record lives on the stack, so the callback must copy what
                                  // it needs and not keep the pointer.
                                  const CacheTimeInfoPinYin times{
                                      .SceneTime = GetInt64(*envelope.data, "scene"),
                                      .ResTime = GetInt64(*envelope.data, "res")};
                                  callback(&times);
                                });
}

void GetTrainingRecordList(const std::string& userId, std::function<void(TrainRecordModel)> callback) {
  auto answer = [callback = std::move(callback)](const ApiReply& reply) {
    if (!callback) return;
    // A successful reply that can't be parsed gives an empty record without an error text; a
    // failed request puts the reply's text into `err_msg`.
    if (reply.ok) callback(JsonHelper::getModel<TrainRecordModel>(reply.text).ValueOr({}));
    else callback({.err_msg = reply.text});
  };
  NetworkServiceSpell().CallAPI(AppConstSpell::ApiHost + "v1/train/query?user_id=" + EscapeUrl(userId),
                                answer);
}

void SaveTrainingRecordList(const TrainingLocalResult& result, std::function<void(bool)> callback) {
  auto answer = [callback = std::move(callback)](const ApiReply& reply) {
    LogInfo("SaveTrainingRecordList isOk={}", reply.ok ? "True" : "False");
    // The default of -1 makes a reply without "err_code" count as refused.
    callback(reply.ok && GetInt(reply.Json(), "err_code", -1) == 0);
  };
  NetworkServiceSpell().PostAPI(AppConstSpell::ApiHost + "v1/train/save",
                                {{"data", JsonHelper::toJson(result.localResult)}}, answer);
}

std::string GetFrameworkVer(std::string type) {
  constexpr const char* Otherwise = "26";
  if (!HostDevice::Get().IsAndroid()) return Otherwise;
  try {
    const Value answer = SpellMergeManager::getInstance().Call("getFrameworkVer", std::array{Value(type)});
    return answer.AsText() ? *answer.AsText() : "";
  } catch (const std::exception&) {
    return Otherwise;
  }
}

}  // namespace LevelDalSpell
}  // namespace sprout
