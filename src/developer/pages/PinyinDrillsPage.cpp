#include "developer/MakersMenu.h"
#include "engine/scene/Scenes.h"
#include "pinyin/papers/TestInformation.h"
#include "pinyin/training/TrainLevelManager.h"

namespace sprout {

static void OpenPaper() {
  if (ReadTestInformation::getInstance().LoadTestInformation(14)) Scenes::Load("SpellExamScene");
}

// Opens the result screen of a pinyin exercise. While IS_GEN_RESULT_TEST_DATA is true, this screen shows
// sample data. It reads the value when it starts, so the value is reset a second later.
static void OpenSampleResult() {
  TrainConstants::IS_GEN_RESULT_TEST_DATA = true;
  Scenes::Load("SpellTrainCardResultScene");
  After(1, [] { TrainConstants::IS_GEN_RESULT_TEST_DATA = false; });
}

static const MakersPage page("Pinyin drills", {{"Last test paper", OpenPaper},
                                               {"Reading aloud", OpensScene("ReadScene")},
                                               {"Letter-card result", OpenSampleResult,
                                                "No level of the training deals letter cards"}});

}  // namespace sprout
