#pragma once
// Prepares an assessment: reads its questions, keeps the day's counter file in step with the server, and then
// adds the game to its object.
#include "engine/sound/Clip.h"
#include "english/assessments/game/ScoreSheetList.h"
#include "english/speech/AttemptCounts.h"

namespace sprout {

// Texts also name their sound files; pictures go by number, places count from 1.
struct AssessmentTables {
  std::vector<std::vector<int>> Firstpass_List;  // for each heard question its two or three pictures
  std::vector<std::string> FirstpassEnglish1, FirstpassChinese1;
  std::vector<int> Answerlist;       // the place of the right one
  std::vector<int> SecondQuestions;  // for each spoken question its picture
  std::vector<std::string> SecondQuestionsEnglish;
};

class AssessmentConfig : public Component {
 public:
  int Checkpoint = 0;
  AssessmentTables tables;  // empty for a checkpoint that does not exist
  Ref<AssessmentUIVertical> VerticalList;

  void Awake() override;

 private:
  void GetEvaluationCount();
  std::optional<FollowTalk::DataCreator> counterFile;
};

// The voices of the assessment's scene, by number.
class mp3Config : public Component {
 public:
  static inline Ref<mp3Config> getInstance;
  std::vector<Asset<Clip>> mp3{1};
  void Awake() override { getInstance = this; }
};

}  // namespace sprout
