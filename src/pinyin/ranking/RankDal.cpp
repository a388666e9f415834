/*
 * Asks the back end for lists of learners and tells it whom the present learner follows or no
 * longer follows. The list type and the search text become part of the address, and JsonMap turns
 * the data of one learner into a RankListInfo. The two follow requests share the address built by
 * Relation, and each passes on whether it succeeded and the message from the reply.
 */
#include "pinyin/ranking/RankDal.h"

#include "accounts/Membership.h"
#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "net/OwnAddress.h"
#include "platform/AppConst.h"

namespace sprout {

void RankListInfo::JsonMap(const Value& data) {
  using namespace JsonDataConverter;
  UserId = GetString(data, "user_id");
  NickName = GetString(data, "nickname");
  Avatar = GetString(data, "avatar");
  IsSystemAvatar = GetString(data, "avatar_type") == "system";
  // Drops pictures from unknown servers, whose owners would otherwise learn the IP address of every child
  // that opens the ranking.
  if (!IsSystemAvatar && !IsOwnAddress(Avatar)) Avatar.clear();
  // Keeps the value at 1 or more, even if the reply says 0.
  lastSceneId = std::max(GetInt(data, "last_scene_id"), 1);
  CupNum = GetInt(data, "medal_count");
  Complete = GetString(data, "progress");
  IsFollow = GetBool(data, "is_follow");
  SchoolName = GetString(data, "nursery_name");
  Province = GetString(data, "province");
  City = GetString(data, "city");
}

namespace RankDal {
namespace {

// Indexed by RankListTypeSpell, so the order must match the enum: Country is 2 and gives
// "country". A new list type needs a name here, or the index would run past the end.
constexpr const char* ListNames[] = {"follow", "nearby", "country", "school"};

// Encodes a search text for a URL. Spaces become "+", and all letters of the text become capitals.
std::string Escaped(const std::string& keyword) {
  std::string text = EscapeUrl(keyword);
  // Works on the escaped text, where a space is "%20", so "a%20b" becomes "a+b". The search can go
  // on from `at`, because the "+" just put there can't start another match.
  for (size_t at = 0; (at = text.find("%20", at)) != text.npos;) text.replace(at, 3, "+");
  // This also changes the letters in percent codes, which keep their meaning: "%e4" and "%E4"
  // stand for the same byte.
  std::ranges::transform(text, text.begin(), [](unsigned char letter) { return std::toupper(letter); });
  return text;
}

// `change` is the last part of the path, "follow" or "cancel"; the parameters are the same for
// both.
std::string Relation(std::string_view change, const std::string& followUserId) {
  return AppConstSpell::ApiHost + fmt::format("v1/relation/{}?user_id={}&follow_user_id={}", change,
                                              MembershipPinYin.UserId(), EscapeUrl(followUserId));
}

}  // namespace

void GetRankList(RankListTypeSpell listType, const std::string& keyword, std::function<void(List)> callback) {
  GetRankList(listType, keyword, 100, std::move(callback));
}

void GetRankList(RankListTypeSpell listType, const std::string& keyword, int pageSize,
                 std::function<void(List)> callback) {
  NetworkServiceSpell().CallAPI(
      AppConstSpell::ApiHost + fmt::format("v1/top/{}?user_id={}&keyword={}&pageSize={}",
                                           ListNames[static_cast<int>(listType)], MembershipPinYin.UserId(),
                                           Escaped(keyword), pageSize),
      Typed(std::move(callback)));
}

void AddFollow(const std::string& followUserId, Done callback) {
  NetworkServiceSpell().CallAPI(Relation("follow", followUserId), [callback](const ApiReply& reply) {
    const Envelope answer = OpenReply(reply);
    callback(static_cast<bool>(answer), answer.ErrMsg);
  });
}

void CancelFollow(const std::string& followUserId, Done callback) {
  NetworkServiceSpell().CallAPI(Relation("cancel", followUserId), [callback](const ApiReply& reply) {
    const ApiActionInfo answer = ApiAction(reply);
    callback(answer.Succeed, answer.ErrMsg);
  });
}

}  // namespace RankDal
}  // namespace sprout
