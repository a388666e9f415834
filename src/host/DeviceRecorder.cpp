/*
 * Holds one attempt at a time, which Start replaces and Release drops. PlayBack and Score both end
 * the recording and take its samples; Score then rates them in a job, so its answer can arrive
 * after the attempt has changed.
 */
#include "host/DeviceRecorder.h"

#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Microphone.h"
#include "speech/SpeechScore.h"
#include "speech/Voicing.h"
#include "ui/Say.h"

namespace sprout::DeviceRecorder {
namespace {

constexpr double LongestRecording = 15;  // after how many seconds a recording ends by itself
constexpr int Rate = 16000;
constexpr const char* NoMicrophone = "没有找到麦克风，请家长检查一下设备。";

struct Attempt {
  std::string sentence, object, method;
  std::shared_ptr<Clip> clip;  // what the microphone records; null if there is no microphone
};
std::shared_ptr<Attempt> attempt;
Ref<AudioSource> playback;
bool hasWarned = false;

std::vector<int16_t> EndRecording() {
  Microphone::End();
  if (playback) Destroy(playback->object);
  if (!attempt || !attempt->clip) return {};
  std::vector<int16_t> samples = attempt->clip->Samples();
  // Cuts off the part of the clip that wasn't recorded: 2.5 seconds keep at most 40000 samples.
  samples.resize(std::min(samples.size(), size_t(Microphone::RecordedSeconds() * Rate)));
  return samples;
}

}  // namespace

void Start(std::string sentence, std::string object, std::string method) {
  if (playback) Destroy(playback->object);
  attempt = std::make_shared<Attempt>(std::move(sentence), std::move(object), std::move(method),
                                      Microphone::Start(LongestRecording, Rate));
  if (attempt->clip) RunOnWorker(PrepareSpeechScore);
}

void WarnWithoutMicrophone() {
  // The flag is set only when the microphone is missing, because the earlier conditions are tested
  // first.
  if (attempt && !attempt->clip && !std::exchange(hasWarned, true)) ShowMsg(NoMicrophone);
}

void PlayBack() {
  const std::vector<int16_t> samples = EndRecording();
  if (!samples.empty()) playback = PlayOneShot(Clip::FromSamples(samples, Rate));
}

void Score() {
  if (!attempt) return;
  Work(
      [samples = EndRecording(), sentence = attempt->sentence, isHeard = attempt->clip != nullptr] {
        Result<int> score = isHeard ? SpeechScore(samples, Rate, sentence) : Error{NoMicrophone, {}};
        if (!score) return "error：" + score.error().message;
        const std::span<const int16_t> spoken = SpokenPart(samples, Rate);
        // Silence overrides the score. Otherwise, a score of 85 with 24000 spoken samples gives
        // "85+1.5s".
        if (spoken.empty()) return std::string("0+silence");
        return fmt::format("{}+{:.1f}s", *score, double(spoken.size()) / Rate);
      },
      [asked = attempt](std::string answer) {
        // Drops the answer if Start or Release has replaced the attempt meanwhile, even if the
        // sentence is the same.
        if (asked == attempt) SendToObject(asked->object, asked->method, std::move(answer));
      });
}

void Release() {
  EndRecording();
  attempt = nullptr;
  hasWarned = false;
}

}  // namespace sprout::DeviceRecorder
