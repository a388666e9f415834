#pragma once
// Requests to the English back end for the study report: the results of the learner's assessments.
#include "resources/lists/ListRequest.h"

namespace sprout {

struct StudyInfo {
  int Word = 0, Sentence = 0;  // how many words and sentences the child has learned
  int Listen_word_total = 0, Listen_word_good = 0, Listen_word_bad = 0;
  int Listen_sentence_total = 0, Listen_sentence_good = 0, Listen_sentence_bad = 0;
  int Read_word_total = 0, Read_word_good = 0, Read_word_bad = 0;
  int Read_sentence_total = 0, Read_sentence_good = 0, Read_sentence_bad = 0;
  // Reads the server's reply; returns false if one of the four kinds of results is missing.
  bool JsonMap(const Value& data);
};

struct StudyDetailInfo {
  std::string content;
  int result = 0;    // the learner's answer: 0 if it was right, another number if it was wrong
  int level_id = 0;  // the number of the assessment that contains the question
  int content_id = 0;
};

// Tells in which part of which lesson a word or sentence is taught.
struct TipInfo {
  std::string module;  // the part of the lesson: "game", "book" or "test"
  int scene_id = 0;
};

namespace StudyDal {
// Fetches the overview of the results. Before, sends the results that are still stored on the device.
void GetList(std::function<void(ApiModelInfo<StudyInfo>)> callback);
void GetDetail(const std::string& test_type, const std::string& content_type,
               ListCallback<StudyDetailInfo> callback);
void GetTip(int content_id, ListCallback<TipInfo> callback);
}  // namespace StudyDal

}  // namespace sprout
