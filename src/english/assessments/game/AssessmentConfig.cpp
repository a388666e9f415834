/*
 * Sets up the scene in Awake, which runs its steps in a fixed order because later ones use what
 * earlier ones prepare. The counts arrive through a callback that writes to counterFile, and the
 * game component reads Checkpoint and tables from this one.
 */
#include "english/assessments/game/AssessmentConfig.h"

#include "accounts/Membership.h"
#include "engine/files/Bundles.h"
#include "english/assessments/game/CapabilityAssessment.h"
#include "english/assessments/list/AssessmentSceneHelper.h"

namespace sprout {

DESCRIBE(AssessmentTables, Field(Firstpass_List), Field(FirstpassEnglish1), Field(FirstpassChinese1),
         Field(Answerlist), Field(SecondQuestions), Field(SecondQuestionsEnglish));

// Reads the questions of an assessment from its file. The build generates these files together with the
// pictures and sounds of the packages.
static AssessmentTables TablesOf(int checkpoint) {
  // A missing or unreadable file gives empty tables instead of an error.
  // CapabilityAssessment::Start then finds no questions, shows a message and goes back.
  const auto file = Load<TextFile>(fmt::format("Json/Assessments/{}", checkpoint));
  if (!file) return {};
  auto read = JsonHelper::getModel<AssessmentTables>(file->text);
  return read ? *read : AssessmentTables{};
}

void AssessmentConfig::Awake() {
  // Must exist before the request below, whose callback uses it without a check.
  counterFile.emplace("Assessment/");
  GetEvaluationCount();
  Checkpoint = AssessmentSceneHelper::LevelId;
  tables = TablesOf(Checkpoint);
  // Comes last, because the game takes its questions from this component when it starts.
  object->Add<CapabilityAssessment>();
}

void AssessmentConfig::GetEvaluationCount() {
  // Holds a Ref, because the reply may arrive after the scene is gone.
  const auto merge = [self = Ref(this)](bool ok, std::string msg, std::string,
                                        std::vector<EvaluationCountList> rows) {
    if (!ok) LogInfo("No evaluation counts: {}", msg);
    else if (self) self->counterFile->InitNameList(std::move(rows));
  };
  EvaluationCountSet::GetEvaluationList(EnglishMembership.UserId(), merge);
}

DESCRIBE(AssessmentConfig, Field(Checkpoint), Field(tables), Field(VerticalList));
DESCRIBE(mp3Config, Field(mp3));

}  // namespace sprout
