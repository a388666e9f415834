// Rows of the developers' menu that try the microphone and the scoring of pronunciation without a lesson.
#include "developer/MakersMenu.h"
#include "engine/device/HostDevice.h"
#include "ui/Say.h"

namespace sprout {

// Records four seconds of speech, plays the recording and shows the score of the pronunciation.
class SpeechTrial : public Component {
 public:
  static void Begin(const char* sentence) {
    Object::Create("SpeechTrial")->Add<SpeechTrial>()->StartTask(Listen(sentence));
  }
  void ScoreCallback(std::string answer) {
    ShowMsg(std::move(answer));
    Destroy(object);
  }

 private:
  static Task Listen(std::string sentence) {
    HostDevice::TellAndroid("NewStartRecordEngine", {sentence, "SpeechTrial", "ScoreCallback"});
    co_await Seconds{4};
    HostDevice::TellAndroid("NewPlayRecordEngine");
    co_await Seconds{4};
    HostDevice::TellAndroid("NewStopRecordEngine");
  }
};
DESCRIBE(SpeechTrial, Method(ScoreCallback));

static const MakersPage page("Speech", {{"Say: I like noodles", [] { SpeechTrial::Begin("I like noodles."); },
                                         OnlyHere::Sample}});

}  // namespace sprout
