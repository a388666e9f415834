/*
 * Requests characters and progress from the back end and turns the JSON replies into the structs
 * described below. GetCharacters, GetProgress and Save do the work; the functions in the two
 * namespaces only choose the service, the path and the row type. The current format goes through
 * ChineseNetworkService, the older one through NetworkService. Progress is requested and saved for
 * the learner who is logged in to the literacy sub-app when the call is made.
 */
#include "progress/characters/ChineseDictionaryDal.h"

#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "progress/stores/CourseReset.h"

namespace sprout {

// Where a field has two names, the second is the one in the JSON, so `levelId` is read from
// "scene_id". `train` isn't listed and keeps its default of 0.
DESCRIBE(ChineseDictionaryInfo, Field(wordId, word_id), Field(word), Field(levelId, scene_id), Field(status),
         Field(x), Field(y));
// `userId` isn't listed because GetProgress fills it in from the reply as a whole.
DESCRIBE(ChineseDictionaryUserInfo, Field(wordId, word_id), Field(status), Field(lesson), Field(write),
         Field(practise), Field(recognize), Field(train), Field(time), Field(played));
DESCRIBE(ChineseInfo_Old, Field(wordId, word_id), Field(word), Field(levelId, scene_id), Field(pos),
         Field(img_no_enable), Field(img_no_master), Field(img_finish_study), Field(status), Field(x),
         Field(y));
DESCRIBE(ChineseUserInfo_Old, Field(wordId, word_id), Field(status), Field(lesson), Field(write),
         Field(practise));

namespace {

std::string Learner() { return LearnerOf(AppType::Chinese).id; }

template <class T>
void GetCharacters(const ApiClient& client, std::string_view path, ListCallback<T> callback) {
  client.CallAPI(AppConst::ApiHost + path, [callback = std::move(callback)](ApiReply reply) {
    callback(WithoutMessage(reply, GetModelList<T>(reply)));
  });
}

// Fetches the learner's progress with the characters. The reply also says to which learner this progress
// belongs.
template <class T>
void GetProgress(const ApiClient& client, std::string_view path, std::string_view logged,
                 ListCallback<T> callback) {
  // `logged` is captured as a view, not as a copy, so its text must still exist when the reply
  // arrives. The callers pass string literals.
  client.CallAPI(fmt::format("{}{}?user_id={}", AppConst::ApiHost.Text(), path, Learner()),
                 [callback = std::move(callback), logged](ApiReply reply) {
                   LogInfo("{}{}", logged, reply.text);
                   // This comes before the callback, because the callback may merge the rows with
                   // the progress on the device or replace that progress.
                   HeedReset(AppType::Chinese, reply);
                   auto list = WithoutMessage(reply, GetModelList<T>(reply));
                   // The owner stands once in the reply, outside the rows, and is copied into each
                   // row.
                   const int owner = JsonDataConverter::GetInt(reply.Json(), "user_id");
                   for (T& row : list.Data) row.userId = owner;
                   callback(std::move(list));
                 });
}

// `strJson` must already be JSON text; it is sent unchanged as the field "data" beside the
// learner's id.
void Save(const ApiClient& client, std::string_view path, std::string strJson, SavedCallback callback) {
  client.PostAPI(AppConst::ApiHost + path, {{"user_id", Learner()}, {"data", std::move(strJson)}},
                 [callback = std::move(callback)](ApiReply reply) {
                   LogInfo("UpdateChineseUser text ={}", reply.text);
                   callback(WithoutMessage(reply, GetBoolValue(reply)));
                 });
}

}  // namespace

namespace ChineseDictionaryDal {
void GetChineseDictionaryList(ListCallback<ChineseDictionaryInfo> callback) {
  GetCharacters(ChineseNetworkService(), "v1/word-new/all", std::move(callback));
}
void GetChineseDictionaryUserList(ListCallback<ChineseDictionaryUserInfo> callback) {
  GetProgress(ChineseNetworkService(), "v1/progress/word-new", "GetChineseDictionaryUserList >>>",
              std::move(callback));
}
void UpdateChineseDictionaryUser(std::string strJson, SavedCallback callback) {
  Save(ChineseNetworkService(), "v1/progress/save-word-new", std::move(strJson), std::move(callback));
}
}  // namespace ChineseDictionaryDal

namespace ChineseDal_Old {
void GetChineseList(ListCallback<ChineseInfo_Old> callback) {
  GetCharacters(NetworkService(), "v1/word/all", std::move(callback));
}
void GetChineseUserList(ListCallback<ChineseUserInfo_Old> callback) {
  GetProgress(NetworkService(), "v1/progress/word", "GetChineseUserList text=", std::move(callback));
}
void UpdateChineseUser(std::string strJson, SavedCallback callback) {
  Save(NetworkService(), "v1/progress/save-word", std::move(strJson), std::move(callback));
}
}  // namespace ChineseDal_Old

}  // namespace sprout
