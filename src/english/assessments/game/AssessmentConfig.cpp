#include "english/assessments/game/AssessmentConfig.h"

#include "accounts/Membership.h"
#include "engine/core/Clock.h"
#include "engine/files/Bundles.h"
#include "english/assessments/game/CapabilityAssessment.h"
#include "english/assessments/list/AssessmentSceneHelper.h"
#include "platform/PathHelper.h"
#include "resources/FileUtil.h"

namespace sprout {

DESCRIBE(AssessmentTables, Field(Firstpass_List), Field(FirstpassEnglish1), Field(FirstpassChinese1),
         Field(Answerlist), Field(SecondQuestions), Field(SecondQuestionsEnglish));

static std::string CounterFolder() { return PathHelper::GetConfigPath(AppType::English) + "Assessment/"; }
static std::string Today() { return Clock::Text(Clock::Unix(), "%Y%m%d"); }

// The build makes them from the same table as the packages' pictures and sounds.
static AssessmentTables TablesOf(int checkpoint) {
  const auto file = Load<TextFile>(fmt::format("Json/Assessments/{}", checkpoint));
  if (!file) return {};
  auto read = JsonHelper::getModel<AssessmentTables>(file->text);
  return read ? *read : AssessmentTables{};
}

void AssessmentConfig::Awake() {
  UserId = EnglishMembership.UserId();
  configPath = fmt::format("{}{}{}.txt", CounterFolder(), Today(), UserId);
  if (auto made = CreateFolder(CounterFolder()); !made) LogWarning("{}", made.error().detail);
  GetEvaluationCount();
  DeleteCacheFile();
  Checkpoint = AssessmentSceneHelper::LevelId;
  tables = TablesOf(Checkpoint);
  object->Add<CapabilityAssessment>();
}

void AssessmentConfig::GetEvaluationCount() {
  EvaluationCountSet::GetEvaluationList(UserId, [self = Ref(this)](bool ok, std::string msg, std::string,
                                                                   std::vector<EvaluationCountList> rows) {
    if (!ok) LogInfo("No evaluation counts: {}", msg);
    else if (self) self->initNameList(rows);
  });
}

// A file that cannot be read counts as missing.
void AssessmentConfig::initNameList(const std::vector<EvaluationCountList>& server) {
  const auto stored = JsonHelper::getListForJson<EvaluationCountList>(FileUtil::LoadFile(configPath));
  if (stored && !stored->empty() && server.empty()) return;
  progressList = stored ? MergeCounts(*stored, server) : server;
  SaveConfig();
}

void AssessmentConfig::SaveConfig() const {
  FileUtil::WriteToFile(JsonHelper::toJson(progressList), configPath, true);
}

void AssessmentConfig::DeleteCacheFile() const {
  for (const std::string& name : ListFolder(CounterFolder())) {
    if (name.starts_with(Today())) continue;
    if (auto gone = Delete(CounterFolder() + name); !gone) LogWarning("{}", gone.error().detail);
  }
}

DESCRIBE(AssessmentConfig, Field(Checkpoint), Field(tables), Field(VerticalList));
DESCRIBE(mp3Config, Field(mp3));

}  // namespace sprout
