// The table of all requests that the server answers. A path that ends with "/" stands for all paths that
// begin with it.
#include <algorithm>

#include "Accounts.h"
#include "Assessments.h"
#include "Catalogue.h"
#include "Classmates.h"
#include "Courses.h"
#include "Limits.h"
#include "PhoneCodes.h"
#include "Progress.h"
#include "Promotion.h"
#include "Settings.h"
#include "Storage.h"
#include "Store.h"
#include "engine/core/Json.h"
#include "platform/SubApp.h"

namespace sprout::server {
namespace {

// Accepts a report for statistics without storing it. Clients ignore the answer, or only check that there is
// one.
Answer Noted(Call&) { return {.data = "success"}; }
// Accepts a report for statistics from the pinyin sub-app, which would repeat it after any other answer than
// "1".
Answer Counted(Call&) { return {.data = "1"}; }

// Returns whether a learner has already seen the tutorial of a sub-app. The app centre, the screen on which
// the child chooses a sub-app, also sends this request; it can name the learner by the user id of any
// sub-app.
constexpr std::string_view FirstVisits = "first visits";
// Answers 1 if the store has a row for this learner under the sub-app's name, otherwise 0. Only
// the row's existence counts, so AddFirstVisit saves an empty record.
Answer CheckFirstVisit(Call& call) {
  return {.data = call.store.Has(call.account, FirstVisits, call.Text("app")) ? 1 : 0};
}
// Stores that a learner has seen the tutorial of a sub-app. Since anybody can send this request without a
// login, it is ignored for unknown sub-apps and learners.
Answer AddFirstVisit(Call& call) {
  const std::string app = call.Text("app");
  // The name becomes a key in the store, so it has to equal the fromApp of some sub-app. Otherwise
  // arbitrary texts could fill the store with rows.
  const bool isKnown = std::ranges::count(SubApps::All(), app, &SubApp::fromApp) > 0;
  // Nothing is written unless both conditions hold. An ignored request is no error: the client
  // just gets the state that the store has now.
  if (isKnown && call.store.Created(call.account)) call.store.Save(call.account, FirstVisits, app, {});
  return CheckFirstVisit(call);
}

Answer GetCertificate(Call& call) { return {.data = call.rules.pinnedCertificate}; }
// Returns the text of the news ticker and how often the learner has seen it. The text is a server setting.
Answer GetAnnouncement(Call& call) {
  const Record settings = call.catalogue.Settings(call.backEnd);
  const Value* text = settings.Find("announcement");
  // Each learner has a single row with the fixed key 1. ReadAnnouncement writes the same row, so
  // both must keep to this key and to the field "count".
  const Record read = call.store.Find(call.account, "announcement", 1);
  const Value* count = read.Find("count");
  return {.data = Fields({{"content", text ? *text : Value("每天认识一个新字，小熊猫陪你一起玩！")},
                          {"count", count ? *count : Value(0)}})};
}
// Stores the number that the client reports as the new total; nothing is added up here. If a
// client sends 3 and later 4, the next GetAnnouncement returns 4, not 7.
Answer ReadAnnouncement(Call& call) {
  const Record read = Fields({{"count", call.Int("read_count")}});
  // Account 0 means that no learner is known. Without this check, all such clients would share one
  // row and overwrite each other's count.
  if (call.account) call.store.Save(call.account, "announcement", 1, read);
  return {};
}
Answer GetRegion(Call&) { return {.data = 1}; }
// Tells a partner's tablet that the login with the partner's account is valid, which is status 1.
Answer GetPartnerStatus(Call&) { return {.data = Fields({{"status", 1}})}; }
Answer GetNothing(Call&) { return {.data = ""}; }

constexpr unsigned Suite = Literacy | English | Math;  // the sub-apps whose accounts have the same fields
constexpr unsigned Learning = Suite | Knowledge | Pinyin;
// Doesn't contain Song, Storage, CallLog or AppStore. A row that is meant for one of these has to
// name it, as the rows with Learning | Song do.
constexpr unsigned All = Learning | Centre;

// The columns begin with the back ends, the method (G for GET, P for POST), the path and the
// handler; the flags come last. A path may occur in several rows that differ in back end or
// method: v1/progress/reset has "old levels" for Literacy and "math levels" for Math. Rows that
// belong together carry the same text, so a change of "words" has to be made in all of them. The
// row for stats/course-click/add stands before stats/, which covers it too, so a search from the
// top meets the exact path first.
constexpr Endpoint Table[] = {
    // Requests at the start of the application.
    {Centre, 'G', "v1/server/ssl-public-key", GetCertificate, {}, {}, AnyClock},
    {All, 'G', "v1/server/setting", GetSettings, {}, {}, AnyClock},
    {Pinyin, 'G', "v1/service/setting", GetSettings, {}, {}, AnyClock},
    {Pinyin, 'G', "v1/service/timestamp", GetTime, {}, {}, AnyClock},
    {Learning, 'G', "v1/server/china-client", GetRegion},
    {Pinyin, 'G', "v1/service/china-client", GetRegion},
    {Suite, 'G', "v1/app-update/last", GetNewestVersion},
    {Pinyin, 'G', "v1/app-update", GetNewestVersion},
    {Learning, 'P', "v1/app-exception/create", Noted, {}, {}, AnyClock},
    {Pinyin, 'G', "v1/ad", GetSplashAdvert},

    // Requests about accounts.
    {Learning, 'P', "v1/user/login-by-guest", LoginAsGuest, {}, {}, Sealed},
    {Learning, 'P', "v1/user/login-by-mobile", LoginByMobile, {}, {}, Sealed},
    {Learning | Song, 'P', "v1/user/login-by-other-app", LoginByOtherApp, {}, {}, Sealed},
    {Learning | Song, 'P', "v1/user/login-by-sns", LoginByProvider, {}, {}, Sealed},
    {Learning & ~Math, 'P', "v1/user/login-by-quick-mobile", LoginByCarrier, {}, {}, Sealed},
    {Math, 'P', "v1/user/login-by-quick-mobile", LoginByCarrier},
    {Literacy, 'P', "v1/user/login-by-apple", LoginByApple},
    {Learning, 'P', "v1/user/verify-token", VerifyToken, {}, {}, Sealed},
    {Learning, 'G', "v1/user/send-captcha", SendCaptcha, {}, {}, Saves},
    {Pinyin, 'P', "v1/user/send-captcha", SendCaptcha},
    {Knowledge | Centre, 'G', "v1/user/send-sms", SendCaptcha, {}, {}, Saves},
    {Learning, 'G', "v1/user/bind-mobile", BindMobile, {}, {}, Own | Saves},
    {Centre, 'G', "v1/user/bind-mobile", BindMobile, {}, {}, Saves},
    {Learning, 'P', "v1/user/real-verify", VerifyRealName, {}, {}, Own},
    {Suite, 'G', "v1/user/profile", GetProfile, {}, {}, Own | Sealed},
    {Pinyin, 'G', "v1/user/profile", GetProfile, {}, {}, Own},
    {Suite, 'P', "v1/user/update-profile", UpdateProfile, {}, {}, Own | Sealed},
    {Pinyin, 'P', "v1/user/update-profile", UpdateProfile, {}, {}, Own},
    {Learning, 'P', "v1/user/logout", LogOut},
    {Learning, 'P', "v1/user/close", CloseAccount, {}, {}, Own},
    {Learning, 'P', "v1/user/update-avatar", UpdateAvatar, {}, {}, Own | Files},
    {Suite, 'G', "v1/user/avatar-list", GetList},
    {English, 'G', "v1/name/list", GetListPart, "gender"},
    {Pinyin, 'G', "v1/nursery/search", SearchList, "name"},
    {Centre, 'G', "v1/first-bootstrap/check", CheckFirstVisit},
    {Centre, 'G', "v1/first-bootstrap/add", AddFirstVisit, {}, {}, Saves},
    {Centre, 'G', "v1/corbalent/query-status", GetPartnerStatus},
    {Centre, 'G', "v1/xiaomi/get-deeplink", GetNothing},

    // Requests for levels, packages and other lists.
    {Suite, 'G', "v1/server/last-updated-at", GetChangeTimes},
    {Pinyin, 'G', "v1/service/last-updated-at", GetChangeTimes},
    {Literacy, 'G', "v1/scene-new/list", GetList, {}, "scene_new"},
    {Literacy, 'G', "v1/scene-new/category", GetList, {}, "scene_category_new"},
    {Literacy, 'G', "v1/scene-new/category-package", GetList, {}, "scene_category_package_new"},
    {Literacy, 'G', "v1/res-new/package", GetList, {}, "res_package_new"},
    {Literacy, 'G', "v1/library/package", GetList, {}, "pub_library_package"},
    {Literacy, 'G', "v1/word-new/all", GetList, {}, "word_new"},
    {Literacy, 'G', "v1/word/all", GetList, {}, "word"},
    {Literacy, 'G', "v1/stroke/list", GetList, {}, "stroke_redical"},
    {Literacy, 'G', "v1/stroke/radical-package", GetList, {}, "stroke_redical_package"},
    {Literacy, 'G', "v1/stroke/category", GetList, {}, "stroke_category"},
    {Literacy, 'G', "v1/stroke/category-package", GetList, {}, "stroke_category_package"},
    {Literacy, 'G', "v1/stroke/example", GetList, {}, "stroke_example"},
    {Literacy, 'G', "v1/huiben-v2/category", GetList},
    {Literacy, 'G', "v1/huiben-v2/list", GetListPart, "category_id", "huiben"},
    {Literacy, 'G', "v1/huiben-v2/package", GetList, {}, "huiben_package"},
    {Literacy, 'G', "v1/tongyinzi/list", GetList},
    {Literacy, 'G', "v1/app-family/list", GetList},
    {Literacy, 'G', "v1/activity/list", GetList},
    {Literacy, 'G', "mina/promotion/gen-invite-qr", GetInvitationCode},
    {Suite, 'G', "v1/module/package", GetList, {}, "module_package"},
    {Literacy, 'P', "v1/test/sync-api-count", Noted},
    {Literacy, 'P', "v1/test/save-result", Noted},
    {Suite, 'G', "v1/test/list", GetList, {}, "test"},
    {Suite, 'G', "v1/test/package", GetList, {}, "test_package"},
    {Literacy | Math, 'G', "v1/video/category", GetList, {}, "video_category"},
    {Literacy | Math, 'G', "v1/video/list", GetListPart, "category_id"},
    {English | Math, 'G', "v1/scene/list", GetList, {}, "scene"},
    {Math, 'G', "v1/scene/category", GetList, {}, "scene_category"},
    {English | Math, 'G', "v1/res/package", GetList, {}, "res_package"},
    {English, 'G', "v1/draw/category", GetList, {}, "draw_category"},
    {English, 'G', "v1/draw/list", GetList, {}, "draw"},
    {English, 'G', "v1/draw/package", GetList, {}, "draw_package"},
    {English, 'G', "v1/book/list", GetList, {}, "book"},
    {English, 'G', "v1/book/package", GetList, {}, "book_package"},
    {English, 'G', "v1/children-song/list", GetList, {}, "children_song"},
    {English, 'G', "v1/children-song/package", GetList, {}, "children_song_package"},
    {English, 'G', "v1/spell/package", GetList, {}, "spell_package"},
    {Pinyin, 'G', "v1/scene", GetList, {}, "scene"},
    // Returns all download packages, even if the client asks only for one type.
    {Pinyin, 'G', "v1/res", GetList, {}, "res"},
    {Pinyin, 'G', "v1/app", GetList},
    {Knowledge, 'G', "v1/album/all", GetList},
    {Knowledge, 'G', "v1/album-item/list", GetListPart, "album_id"},
    {Knowledge, 'G', "v1/question/all", GetListPart, "item_id"},
    {Knowledge, 'G', "v1/summary/all", GetListPart, "item_id"},

    // Requests about learners' progress.
    {Literacy, 'G', "v1/progress/user-progress-new", GetRows, "levels", {}, Own},
    {Literacy, 'P', "v1/progress/progress-new", SaveRow, "levels", {}, Own},
    {Literacy, 'P', "v1/progress/batch-progress", SaveRows, "levels", {}, Own},
    {Literacy, 'G', "v1/progress/reset-new", ClearRows, "levels", {}, Own | Saves},
    {Literacy, 'G', "v1/progress/user-progress", GetRows, "old levels", {}, Own},
    {Literacy, 'P', "v1/progress/progress", SaveRow, "old levels", {}, Own},
    {Literacy, 'G', "v1/progress/reset", ClearRows, "old levels", {}, Own | Saves},
    {Literacy, 'G', "v1/progress/word-new", GetRows, "words", {}, Own},
    {Literacy, 'P', "v1/progress/save-word-new", SaveRows, "words", {}, Own},
    {Literacy, 'G', "v1/progress/word", GetRows, "old words", {}, Own},
    {Literacy, 'P', "v1/progress/save-word", SaveRows, "old words", {}, Own},
    {Literacy, 'G', "v1/progress/word-new-progress", GetLearnedWords, {}, {}, Own},
    {Literacy, 'G', "v1/user/get-word-progress", GetWordProgress, {}, {}, Own},
    {Literacy, 'G', "v1/user/save-word-progress", SaveWordProgress, {}, {}, Own | Saves},
    {Literacy, 'G', "v1/skip-word/list", GetSkippedWords, {}, {}, Own},
    {Literacy, 'P', "v1/skip-word/save", SaveSkippedWords, {}, {}, Own},
    {Literacy, 'G', "v1/medal-status/list", GetRows, "medals", {}, Own},
    {Literacy, 'G', "v1/medal-status/save", SaveRow, "medals", {}, Own | Saves},
    {Literacy, 'P', "v1/credit/batch", AddCoins, {}, {}, Own},
    {Literacy, 'G', "v1/credit/add", AddReward, {}, {}, Own | Saves},
    {Literacy, 'G', "v1/credit/add-number", AddCoinNumber, {}, {}, Own | Saves},
    {Literacy, 'G', "v1/word-train/progress", GetRows, "training", {}, Own},
    {Literacy, 'P', "v1/word-train/save", SaveRow, "training", {}, Own},
    {Pinyin, 'G', "v1/progress/user-progress", GetRows, "lessons", {}, Own},
    {Pinyin, 'P', "v1/progress/progress", SaveRow, "lessons", {}, Own},
    {Pinyin, 'G', "v1/progress/reset", ResetLessons, "lessons", {}, Own | Saves},
    {English, 'G', "v1/progress/user-progress", GetRows, "units", {}, Own},
    {English, 'P', "v1/progress/progress", SaveRow, "units", {}, Own},
    {Math, 'G', "v1/progress/user-progress", GetRows, "math levels", {}, Own},
    {Math, 'P', "v1/progress/progress", SaveRow, "math levels", {}, Own},
    {Math, 'G', "v1/progress/reset", ClearRows, "math levels", {}, Own | Saves},
    {Math, 'G', "v1/progress/user-progress-detail", GetRows, "math scenes", {}, Own},
    {Math, 'P', "v1/progress/progress-detail", SaveRows, "math scenes", {}, Own},

    {Math, 'G', "v1/progress/progress-statistics", GetStatistics, "math scenes", {}, Own},
    {English, 'G', "v1/game/api-count", GetAttempts, "game attempts", {}, Own},
    {English, 'P', "v1/game/sync-api-count", SaveAttempts, "game attempts", {}, Own},
    {English, 'G', "v1/test/api-count", GetAttempts, "test attempts", {}, Own},
    {English, 'P', "v1/test/sync-api-count", SaveAttempts, "test attempts", {}, Own},
    {English, 'P', "v1/test/save-result", SaveResults, {}, {}, Own},
    {English, 'G', "v1/achievement/stats", GetAchievements, {}, {}, Own},
    {English, 'G', "v1/test/detail", GetTestedItems, {}, {}, Own},
    {English, 'G', "v1/test/link", GetListPart, "content_id"},
    {Knowledge, 'G', "v1/progress/get-course-progress", GetItemProgress, {}, {}, Own},
    {Knowledge, 'G', "v1/progress/get-album-progress", GetAlbumProgress, {}, {}, Own},
    {Knowledge, 'P', "v1/progress/save-course-progress", SaveStage, {}, {}, Own},
    {Knowledge, 'G', "v1/progress/get-report", GetReport, {}, {}, Own},
    {Knowledge, 'G', "v1/progress/clear", ClearCourses, {}, {}, Own | Saves},
    {Knowledge, 'G', "v1/share/item-data", GetShare, {}, {}, Own},

    // Requests about the pinyin sub-app's trainings, trophies and classmates.
    {Pinyin, 'P', "v1/train/save", SaveTrainings, {}, {}, Own},
    {Pinyin, 'G', "v1/train/query", GetTrainings, {}, {}, Own},
    {Pinyin, 'G', "v1/user/medal", GetCups, {}, {}, Own},
    {Pinyin, 'G', "v1/top/", GetRanking, {}, {}, Own | Slow},
    {Pinyin, 'G', "v1/relation/follow", Follow, {}, {}, Own | Saves},
    {Pinyin, 'G', "v1/relation/cancel", Unfollow, {}, {}, Own | Saves},
    {Pinyin, 'G', "v1/message", GetMessages, {}, {}, Own},
    {Pinyin, 'G', "v1/message/unread", GetUnreadMessages, {}, {}, Own},
    {Pinyin, 'G', "v1/message/view", ReadMessage, {}, {}, Own | Saves},

    // Requests about news and statistics.
    {Literacy, 'G', "v1/announcement/get", GetAnnouncement},
    {Literacy, 'G', "v1/announcement/read", ReadAnnouncement, {}, {}, Saves},
    {All, 'G', "v1/stats/", Noted},
    {Centre, 'G', "stats/course-click/add", Counted},
    {Centre, 'G', "stats/", Noted},
    {Literacy | English | Knowledge, 'G', "thirdParty/", Noted},
    {Pinyin, 'G', "v1/ad-promotion/active", Noted},

    // Requests to other services, such as the one for uploads.
    {English, 'G', "v1/user-book/audio", GetUploadPermits, {}, {}, Own},
    {Literacy, 'P', "admin-api/v1/server/upload", TakePackage, {}, {}, Own | Files},
    {Storage, 'P', "", TakeUpload, {}, {}, Own | Unsigned | Files},
    {CallLog, 'P', "1/classes/", KeepFailedCall, {}, {}, AnyClock | Bare},
    {AppStore, 'G', "lookup", GetPublishedVersion, {}, {}, Unsigned | Bare},
};

}  // namespace

std::span<const Endpoint> Endpoints() { return Table; }

// Lists the bit, word and folder of each back end. Folders end with a slash and the paths in the
// table begin without one, so they join to a path such as "/centre/api/v1/server/setting".
std::span<const BackEndPlace> BackEndPlaces() {
  // The list is built once, at the first call, even if several threads make that call together. It
  // isn't changed afterwards, so spans of it and the views from FolderOf stay valid.
  static const std::vector<BackEndPlace> Places = [] {
    std::vector<BackEndPlace> places;
    // The bits follow from the order of the sub-apps: the first gets Literacy, the second the next
    // bit, and so on. SubApps::All() must therefore keep the order of the BackEnd values, or
    // folders would lead to the wrong back end.
    unsigned bit = Literacy;
    for (const SubApp* app : SubApps::All()) {
      places.push_back({static_cast<BackEnd>(bit), std::string(app->word), fmt::format("/{}/", app->word)});
      // The sub-app after Knowledge continues at FirstLater instead of the next bit. From there
      // on, UserId no longer gives each back end a digit of its own.
      bit = bit == Knowledge ? FirstLater : bit << 1;
    }
    // These places don't come from SubApps::All(), so their bits and folders are written out. A
    // new one has to be added here.
    for (const BackEndPlace& other : std::initializer_list<BackEndPlace>{{Centre, "centre", "/centre/api/"},
                                                                         {Song, "song", "/song/"},
                                                                         {Storage, "", "/storage/"},
                                                                         {CallLog, "", "/log/"},
                                                                         {AppStore, "", "/store/"}})
      places.push_back(other);
    return places;
  }();
  return Places;
}

// Searches for exactly one back end. A combination of several bits equals no entry and gives an
// empty view, as does a value that isn't in the list.
std::string_view FolderOf(BackEnd backEnd) {
  const auto place = std::ranges::find(BackEndPlaces(), backEnd, &BackEndPlace::backEnd);
  return place == BackEndPlaces().end() ? std::string_view() : place->folder;
}

// Appends a decimal digit to the account, so that a learner has a different user id in each back
// end below FirstLater. The digit is the position of the back end's bit plus 1: for the value 4,
// whose bit has position 2, account 57 becomes 573. From FirstLater on the digit is 0, so those
// back ends share the id 570.
int64_t UserId(BackEnd backEnd, int64_t account) {
  // The digit stays below 10 only for bit positions 0 to 8. A higher one below FirstLater would
  // carry into the account number, and AccountOf couldn't get it back.
  return account * 10 + (backEnd < FirstLater ? std::countr_zero<unsigned>(backEnd) + 1 : 0);
}

// Reverses UserId, and returns 0 if the id doesn't belong to this back end. The id 573 gives
// account 57 where the digit is 3, but 0 where it is 4, because that back end would have made 574
// of account 57.
int64_t AccountOf(BackEnd backEnd, int64_t userId) {
  // Centre ignores the last digit, so 571 and 573 both lead to account 57. Elsewhere the id is
  // built anew from its account and must come out the same.
  const bool fits = backEnd == Centre || userId == UserId(backEnd, userId / 10);
  return fits ? userId / 10 : 0;
}

// Returns the last value if a name occurs several times, since equal names keep the order in which
// they were added: "app=a&app=b" gives "b". A missing name gives an empty text, just like a value
// that was sent empty.
std::string Call::Text(std::string_view name) const {
  const auto [first, end] = values.equal_range(name);
  return first == end ? "" : std::prev(end)->second;
}
// Returns the values of a repeated name in the order in which they were added, so "id=3&id=5"
// gives 3 and 5. A text that doesn't begin with a number becomes 0 and isn't skipped, so no value
// is lost from the count.
std::vector<int64_t> Call::Ints(std::string_view name) const {
  std::vector<int64_t> numbers;
  for (auto [at, end] = values.equal_range(name); at != end; ++at)
    numbers.push_back(atoll(at->second.c_str()));
  return numbers;
}
// Returns the list that the client sent, or null if it sent something else or more than MostRows
// entries. Too long a list is refused whole, not cut short. Callers must check for null, while an
// empty list is a valid result. The pointer must not outlive the call.
const Value::List* Call::Rows() const {
  const Value::List* rows = sent.AsList();
  return rows && rows->size() <= MostRows ? rows : nullptr;
}
// A missing or non-numeric value gives 0, and reading stops at the first character after the
// digits, so "12a" gives 12. Only Text can tell a missing number from 0.
int64_t Call::Int(std::string_view name) const { return atoll(Text(name).c_str()); }

}  // namespace sprout::server
