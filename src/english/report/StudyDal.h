#pragma once
// Requests to the English back end about the results of the learner's assessments, for the study report.
#include "resources/lists/ListRequest.h"

namespace sprout {

struct StudyInfo {
  int Word = 0, Sentence = 0;  // how many words and sentences were learned
  int Listen_word_total = 0, Listen_word_good = 0, Listen_word_bad = 0;
  int Listen_sentence_total = 0, Listen_sentence_good = 0, Listen_sentence_bad = 0;
  int Read_word_total = 0, Read_word_good = 0, Read_word_bad = 0;
  int Read_sentence_total = 0, Read_sentence_good = 0, Read_sentence_bad = 0;
  bool JsonMap(const Value& data);  // returns false if the reply lacks one of the four kinds of results
};

struct StudyDetailInfo {
  std::string content;
  int result = 0;    // 0 if the answer was right
  int level_id = 0;  // the assessment that contains the question
  int content_id = 0;
};

// Where a word or sentence is taught.
struct TipInfo {
  std::string module;  // where it is taught: "game", "book" or "test"
  int scene_id = 0;
};

namespace StudyDal {
// First sends results that are still stored on the device.
void GetList(std::function<void(ApiModelInfo<StudyInfo>)> callback);
void GetDetail(const std::string& test_type, const std::string& content_type,
               ListCallback<StudyDetailInfo> callback);
void GetTip(int content_id, ListCallback<TipInfo> callback);
}  // namespace StudyDal

}  // namespace sprout
