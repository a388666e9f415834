#pragma once
// Prepares an English assessment: loads its questions, merges the server's counts of today's spoken answers
// with those stored on the device, and then starts the game.
#include "engine/sound/Clip.h"
#include "english/assessments/game/ScoreSheetList.h"
#include "english/speech/AttemptCounts.h"

namespace sprout {

// The questions of an assessment. The text of a question is also the name of its sound file. Pictures are
// stored as numbers. Positions of pictures count from 1.
struct AssessmentTables {
  // For each listening question, the two or three pictures from which the child chooses.
  std::vector<std::vector<int>> Firstpass_List;
  std::vector<std::string> FirstpassEnglish1, FirstpassChinese1;
  std::vector<int> Answerlist;       // for each listening question, the position of the right picture
  std::vector<int> SecondQuestions;  // for each speaking question, its picture
  std::vector<std::string> SecondQuestionsEnglish;
};

class AssessmentConfig : public Component {
 public:
  int Checkpoint = 0;
  AssessmentTables tables;  // the questions; empty if the assessment doesn't exist
  Ref<AssessmentUIVertical> VerticalList;

  void Awake() override;

 private:
  void GetEvaluationCount();
  std::optional<FollowTalk::DataCreator> counterFile;
};

// The recorded voices of the assessment's scene. Their positions in the list are their numbers.
class mp3Config : public Component {
 public:
  static inline Ref<mp3Config> getInstance;
  std::vector<Asset<Clip>> mp3{1};
  void Awake() override { getInstance = this; }
};

}  // namespace sprout
