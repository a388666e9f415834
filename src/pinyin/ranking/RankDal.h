#pragma once
// Requests to the back end about the ranking of pinyin learners, and about following other learners.
#include <functional>
#include <string>

#include "net/Reply.h"

namespace sprout {

enum class RankListTypeSpell { Follow, Nearby, Country, School };

struct RankListInfo {
  std::string UserId, NickName, Avatar;
  bool IsSystemAvatar = false;
  int lastSceneId = 1, CupNum = 0;
  std::string Complete;  // the learner's progress, as a text that is shown unchanged
  bool IsFollow = false;
  std::string SchoolName, Province, City;

  void JsonMap(const Value& data);
};

namespace RankDal {
using List = ApiModelListInfo<RankListInfo>;
using Done = std::function<void(bool isOk, std::string message)>;

void GetRankList(RankListTypeSpell listType, const std::string& keyword,
                 std::function<void(List)> callback);  // returns the 100 learners with the most progress
void GetRankList(RankListTypeSpell listType, const std::string& keyword, int pageSize,
                 std::function<void(List)> callback);
void AddFollow(const std::string& followUserId, Done callback);
void CancelFollow(const std::string& followUserId, Done callback);
}  // namespace RankDal

}  // namespace sprout
