#pragma once
// The back end's records of the learner's assessments.
#include "resources/lists/ListRequest.h"

namespace sprout {

struct StudyInfo {
  int Word = 0, Sentence = 0;  // that were learned
  int Listen_word_total = 0, Listen_word_good = 0, Listen_word_bad = 0;
  int Listen_sentence_total = 0, Listen_sentence_good = 0, Listen_sentence_bad = 0;
  int Read_word_total = 0, Read_word_good = 0, Read_word_bad = 0;
  int Read_sentence_total = 0, Read_sentence_good = 0, Read_sentence_bad = 0;
  bool JsonMap(const Value& data);  // false when one of the four kinds is missing
};

struct StudyDetailInfo {
  std::string content;
  int result = 0;    // 0 is right
  int level_id = 0;  // of the assessment that asked for it
  int content_id = 0;
};

// A place where a word or sentence is taught.
struct TipInfo {
  std::string module;  // "game", "book" or "test"
  int scene_id = 0;
};

namespace StudyDal {
// Results that are still on the device are sent first.
void GetList(std::function<void(ApiModelInfo<StudyInfo>)> callback);
void GetDetail(const std::string& test_type, const std::string& content_type,
               ListCallback<StudyDetailInfo> callback);
void GetTip(int content_id, ListCallback<TipInfo> callback);
}  // namespace StudyDal

}  // namespace sprout
