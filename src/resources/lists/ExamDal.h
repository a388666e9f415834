#pragma once
// Requests about the tests of the literacy sub-app. They load the lists of tests and their packages, store
// how many levels the child has learned since the last test, and find characters that sound the same.
#include "resources/lists/ExamLists.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

struct ExamInfo {
  int wordProgress = 0;  // the number of levels that the child has learned since the last test
};

// The functions of ExamDal call their callback exactly once. The only exception is GetTYWords, which
// sometimes doesn't call it.
namespace ExamDal {
void GetList(ListCallback<ExamListInfo> callback);
void GetResList(ListCallback<ExamResInfo> callback);
void GetExamProgress(std::function<void(ApiModelInfo<ExamInfo>)> callback);
// Stores `progress`, the number of levels learned since the last test. `word_progress_temp` is the number of
// times that a test was suggested to the child in the meantime.
void SetExamProgress(int progress, int word_progress_temp, std::function<void(ApiResultInfo)> callback = {});
inline constexpr int LevelsPerTest = 5;
// Tells the server how many levels the child has learned since the last test. After every five levels, the
// child is offered a test.
void TellLearned(int sinceTest);
// Loads groups of characters that sound the same. Each text contains one group. If the server has no such
// list, the callback isn't called and the test continues without it.
void GetTYWords(std::function<void(bool, std::string, std::vector<std::string>)> callback);
}  // namespace ExamDal

template <>
inline constexpr ListSource SourceOf<ExamListService>{&CacheTimeInfo::ExamTime, ExamDal::GetList};

template <>
inline constexpr ListSource SourceOf<ExamResService>{&CacheTimeInfo::ExamResTime, ExamDal::GetResList};

}  // namespace sprout
