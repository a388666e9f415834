#pragma once
// Requests to literacy's back end about tests: the lists of tests and their packages, the number of levels
// since the last test, and characters with the same sound.
#include "resources/lists/ExamLists.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

struct ExamInfo {
  int wordProgress = 0;  // the number of levels learned since the last test
};

// Each callback is called once, except that of GetTYWords.
namespace ExamDal {
void GetList(ListCallback<ExamListInfo> callback);
void GetResList(ListCallback<ExamResInfo> callback);
void GetExamProgress(std::function<void(ApiModelInfo<ExamInfo>)> callback);
// `word_progress_temp` is the number of times that a test was suggested since the last one.
void SetExamProgress(int progress, int word_progress_temp, std::function<void(ApiResultInfo)> callback = {});
inline constexpr int LevelsPerTest = 5;
// Reports the number of levels learned since the last test; a test is suggested after every five.
void TellLearned(int sinceTest);
// Each text contains characters with the same sound. If there is no such list, the callback isn't called and
// the test goes on.
void GetTYWords(std::function<void(bool, std::string, std::vector<std::string>)> callback);
}  // namespace ExamDal

template <>
inline constexpr ListSource SourceOf<ExamListService>{&CacheTimeInfo::ExamTime, ExamDal::GetList};

template <>
inline constexpr ListSource SourceOf<ExamResService>{&CacheTimeInfo::ExamResTime, ExamDal::GetResList};

}  // namespace sprout
