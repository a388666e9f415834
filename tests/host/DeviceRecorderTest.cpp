/*
 * Drives the recorder with a simulated microphone and collects the answers that arrive at a
 * component, which the recorder is told by object and method name.
 */
#include "host/DeviceRecorder.h"

#include "engine/core/World.h"
#include "engine/sound/Microphone.h"
#include "tests/Waiting.h"

namespace sprout {

class ScoreListener : public Component {
 public:
  std::vector<std::string> answers;
  void ScoreCallback(std::string text) { answers.push_back(std::move(text)); }
};
DESCRIBE(ScoreListener, Method(ScoreCallback));

TEST(DeviceRecorder, AnswersEachScoreOnceAndNeverAfterItsRelease) {
  auto& answers = Object::Create("Score")->Add<ScoreListener>()->answers;
  auto attempt = [](bool releases) {
    DeviceRecorder::Start("Hello!", "Score", "ScoreCallback");
    Pass(1);
    DeviceRecorder::Score();
    // The release falls between the request for a score and the end of the workers, so a result
    // that is still being made must be dropped.
    if (releases) DeviceRecorder::Release();
    FinishWorkers();
    Pass(0.1);
  };
  Microphone::Simulate(nullptr);
  attempt(false);
  attempt(true);
  // Nothing was started since the release, so this adds no answer.
  DeviceRecorder::Score();
  Microphone::Simulate(nullptr, false);
  attempt(false);
  EXPECT_EQ(answers, (std::vector<std::string>{"0+silence", "error：没有找到麦克风，请家长检查一下设备。"}));
  DeviceRecorder::Release();
  Microphone::UseDevice();
  World::Clear();
}

}  // namespace sprout
