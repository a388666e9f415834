#pragma once
// The literacy back end's records of tests: the list of test levels and their packages, how many levels a
// learner has done since the last test of characters, and which characters sound alike.
#include "resources/lists/ExamLists.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

struct ExamInfo {
  int wordProgress = 0;  // levels done since the last test
};

// Each callback comes once, but see GetTYWords.
namespace ExamDal {
void GetList(ListCallback<ExamListInfo> callback);
void GetResList(ListCallback<ExamResInfo> callback);
void GetExamProgress(std::function<void(ApiModelInfo<ExamInfo>)> callback);
// The second number tells how often a test was suggested since then.
void SetExamProgress(int progress, int word_progress_temp, std::function<void(ApiResultInfo)> callback = {});
inline constexpr int LevelsPerTest = 5;
void TellLearned(int sinceTest);  // both numbers, when a test is suggested after every five levels
// Each text holds characters that sound alike. Without such a list there is no answer: the test goes on.
void GetTYWords(std::function<void(bool, std::string, std::vector<std::string>)> callback);
}  // namespace ExamDal

template <>
inline constexpr ListSource SourceOf<ExamListService>{&CacheTimeInfo::ExamTime, ExamDal::GetList};

template <>
inline constexpr ListSource SourceOf<ExamResService>{&CacheTimeInfo::ExamResTime, ExamDal::GetResList};

}  // namespace sprout
