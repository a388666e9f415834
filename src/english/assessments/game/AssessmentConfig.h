#pragma once
// Prepares an English assessment: loads its questions, merges today's counter file with the server's
// counts, and then adds the game to its object.
#include "engine/sound/Clip.h"
#include "english/assessments/game/ScoreSheetList.h"
#include "english/speech/AttemptCounts.h"

namespace sprout {

// The questions of an assessment. A text is also the name of its sound file. Pictures are given by their
// numbers; positions count from 1.
struct AssessmentTables {
  std::vector<std::vector<int>> Firstpass_List;  // the two or three pictures of each listening question
  std::vector<std::string> FirstpassEnglish1, FirstpassChinese1;
  std::vector<int> Answerlist;       // the right picture's position in each listening question
  std::vector<int> SecondQuestions;  // the picture of each speaking question
  std::vector<std::string> SecondQuestionsEnglish;
};

class AssessmentConfig : public Component {
 public:
  int Checkpoint = 0;
  AssessmentTables tables;  // empty if the assessment doesn't exist
  Ref<AssessmentUIVertical> VerticalList;

  void Awake() override;

 private:
  void GetEvaluationCount();
  std::optional<FollowTalk::DataCreator> counterFile;
};

// The voices of the assessment's scene, by their numbers.
class mp3Config : public Component {
 public:
  static inline Ref<mp3Config> getInstance;
  std::vector<Asset<Clip>> mp3{1};
  void Awake() override { getInstance = this; }
};

}  // namespace sprout
