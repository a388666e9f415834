#include <fcntl.h>
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/Mixer.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"

namespace sprout {
namespace {
constexpr int Rate = 8000;

// A clip whose samples rise from 0 to almost 1, so that each value tells its position.
std::shared_ptr<Clip> Ramp(double seconds) {
  std::vector<int16_t> samples(size_t(seconds * Rate));
  for (size_t i = 0; i < samples.size(); ++i) samples[i] = int16_t(i * 32768 / samples.size());
  return Clip::FromSamples(samples, Rate);
}

struct Sound : testing::Test {
  ~Sound() override {
    World::Clear();
    RunFrame(0);
    Time::SetScale(1);
    Listen(1);
    Mixer::Get().isHeard = false;
  }
  // The left channel of the next `seconds` that the sound device plays.
  std::vector<float> Listen(double seconds) {
    std::vector<float> both(size_t(seconds * Rate) * 2), left;
    Mixer::Get().Fill(both, Rate);
    for (size_t i = 0; i < both.size(); i += 2) left.push_back(both[i]);
    return left;
  }
  AudioSource& source = *Object::Create("source")->Add<AudioSource>();
};
}  // namespace

TEST_F(Sound, ClipsKnowTheirExactLength) {
  for (auto& [file, seconds] : std::vector<std::pair<std::string, double>>{
           {"beep.opus", 1.5},
           // This file does not state its length, and its bit rate varies.
           {"beep.mp3", 60 * 576 / 22050.}}) {
    auto clip = Clip::Decode(*ReadFile("tests/data/sounds/" + file), "a/" + file);
    ASSERT_TRUE(clip) << file;
    EXPECT_NEAR((*clip)->Length(), seconds, 1e-4) << file;
    EXPECT_EQ((*clip)->Samples().size(),
              size_t(std::lround((*clip)->Length() * (*clip)->Rate())) * size_t((*clip)->Channels()))
        << file;
    EXPECT_EQ((*clip)->name, "beep");
  }
  // The file has a part in stereo, then one in mono.
  auto joined = Clip::Decode(*ReadFile("tests/data/sounds/joined.opus"));
  ASSERT_TRUE(joined);
  EXPECT_EQ((*joined)->Samples().size(), 2 * 2 * 960u);
  const std::vector<int16_t> samples{0, 1, -1, 32767, -32768, 5};
  auto recorded = Clip::FromSamples(samples, 44100, 2);
  auto read = Clip::Decode(*recorded->File());
  ASSERT_TRUE(read);
  EXPECT_EQ((*read)->Samples(), samples);
  EXPECT_EQ((*read)->Length(), 3 / 44100.);
  for (const char* wrong : {"", "OggS", "RIFF1234WAVE", "<html>not found</html>"})
    EXPECT_FALSE(Clip::Decode(wrong));
}

TEST_F(Sound, PlaysInRealTimeWhileFollowingActionsUseGameTime) {
  std::string log;
  auto note = [&](std::string what) { return [&log, what] { log += what; }; };
  source.PlayThen(Ramp(1), note("a"));
  RunFrame(0.1);
  Time::SetScale(0);
  for (int i = 0; i < 8; ++i) RunFrame(0.1);
  EXPECT_TRUE(source.IsPlaying());
  EXPECT_NEAR(source.PlayTime(), 0.9, 1e-6);
  RunFrame(0.11);
  EXPECT_FALSE(source.IsPlaying());
  EXPECT_EQ(log, "");
  Time::SetScale(1);
  for (int i = 0; i < 10; ++i) RunFrame(0.1);
  EXPECT_EQ(log, "a");

  // If there is no clip to play, the action that should follow it runs in the next frame, even if the source
  // is stopped.
  source.PlayThen(nullptr, note("b"));
  source.PlayThen(Ramp(0.05), note("c"));
  source.Stop();
  EXPECT_EQ(log, "a");
  RunFrame(0.01);
  EXPECT_EQ(log, "ab");
  RunFrame(0.05);
  EXPECT_EQ(log, "abc");

  // A source that stands still because its pitch is 0, then one that is paused and moved to another time.
  source.Play(Ramp(1));
  RunFrame(0.2);
  source.pitch = 0;
  RunFrame(0.3);
  EXPECT_TRUE(source.IsPlaying());
  // A new pitch takes effect one frame later, so the clip has played for 0.5 seconds.
  EXPECT_NEAR(source.PlayTime(), 0.5, 1e-6);
  RunFrame(9);
  source.pitch = 1;
  RunFrame(0.1);
  source.Pause();
  EXPECT_FALSE(source.IsPlaying());
  RunFrame(9);
  source.Resume();
  RunFrame(0.2);
  EXPECT_NEAR(source.PlayTime(), 0.7, 1e-6);
  source.loop = true;
  source.SetPlayTime(0.9);
  RunFrame(0.3);
  EXPECT_NEAR(source.PlayTime(), 0.2, 1e-6);
  source.object->SetActive(false);
  EXPECT_FALSE(source.IsPlaying());
  source.playOnEnable = true;
  source.object->SetActive(true);
  EXPECT_TRUE(source.IsPlaying());
}

TEST_F(Sound, OneShotSoundsAreRemovedWhenTheyHaveEnded) {
  EXPECT_EQ(PlayOneShot(nullptr), nullptr);
  PlayOneShot(Ramp(0.2), {1, 2, 0});
  Ref<AudioSource> second = PlayOneShot(Ramp(0.4));
  RunFrame(0.1);
  EXPECT_EQ(FindAll<AudioSource>().size(), 3u);
  EXPECT_EQ(FindObject("One shot audio")->Position().y, 2);
  RunFrame(0.15);
  EXPECT_EQ(FindObject("One shot audio"), second->object);
  Destroy(second->object);
  RunFrame(0.1);
  EXPECT_EQ(FindAll<AudioSource>().size(), 1u);
}

TEST_F(Sound, PlaysWithoutGapsAndClicks) {
  Mixer::Get().isHeard = true;
  auto frame = [&](double seconds) {
    RunFrame(seconds);
    return Listen(seconds);
  };
  source.loop = true;
  source.Play(Ramp(1));
  auto heard = frame(0.5);
  EXPECT_NEAR(heard[100], 100. / Rate, 1e-3);
  heard = frame(0.6);  // the position is beyond the clip's end
  EXPECT_NEAR(heard[3999], 1, 2e-3);
  EXPECT_NEAR(heard[4100], 100. / Rate, 1e-3);

  source.pitch = 0;
  frame(0.1);  // the sound fades out
  heard = frame(0.5);
  EXPECT_EQ(std::ranges::max(heard), 0);
  source.pitch = 1;
  frame(0.1);
  EXPECT_NEAR(frame(0.1)[0], 0.3, 1e-3);  // the sound continues at the same position, after two short fades

  source.SetPlayTime(0.5);
  source.music = true;
  frame(0.1);
  EXPECT_NEAR(frame(0.1)[0], 0.6 / 5, 1e-3);
  source.mute = true;
  frame(0.1);
  EXPECT_EQ(std::ranges::max(frame(0.1)), 0);

  // While another application is in front, sounds stand still, and new ones wait.
  source.mute = source.music = false;
  frame(0.1);
  const double left = source.PlayTime();
  TellPause(true);
  frame(9);
  AudioSource* later = PlayOneShot(Ramp(0.1));
  EXPECT_EQ(std::ranges::max(frame(9)), 0);
  EXPECT_EQ(source.PlayTime(), left);
  source.mute = true;
  TellPause(false);
  EXPECT_TRUE(later->IsPlaying());
  frame(0.1);

  // Another clip replaces the first, which fades out within one buffer of the sound device.
  source.mute = source.loop = false;
  source.Play(Ramp(0.3));
  frame(0.1);
  EXPECT_NEAR(frame(0.1)[0], 1 / 3., 1e-3);
  heard = frame(0.2);
  EXPECT_NEAR(heard[799], 1, 3e-3);
  EXPECT_EQ(heard[900], 0);

  source.Play();
  source.SetPlayTime(9);  // a time after the end stops the sound
  frame(0.1);
  EXPECT_EQ(std::ranges::max(frame(0.1)), 0);

  // Removing the clip stops the sound, also if a new device appears before the next frame.
  source.Play();
  source.clip = nullptr;
  AudioSource::ContinueAll();
  frame(0.1);
  EXPECT_EQ(std::ranges::max(frame(0.1)), 0);
}

// SDL's driver "disk" writes to a file what a device would play. If it cannot write, the device counts as
// lost.
TEST_F(Sound, MusicIsHeardAgainWhenTheDeviceReturns) {
  const TestFolder folder;
  const auto hasDevice = [] { return Mixer::Get().isHeard.load(); };
  const auto steady = [](double level, double seconds) {
    return Clip::FromSamples(std::vector(size_t(seconds * Rate), int16_t(level * 32768)), Rate);
  };
  source.loop = true;
  source.Play(steady(0.25, 1));
  Mixer::Get().isHeard = true;  // the next sound begins while the device is being lost
  PlayOneShot(steady(0.5, 2));
  setenv("SDL_AUDIODRIVER", "none", 1);
  Mixer::Get().OpenDevice();
  FinishWorkers();
  Pass(2.1);
  EXPECT_FALSE(hasDevice());
  EXPECT_EQ(std::ranges::max(Listen(0.1)), 0);

  // The first device is a pipe, to which nothing can be written once its other end is closed.
  const std::string pipe = folder / "pipe";
  ASSERT_EQ(mkfifo(pipe.c_str(), 0600), 0);
  const int otherEnd = open(pipe.c_str(), O_RDONLY | O_NONBLOCK);
  signal(SIGPIPE, SIG_IGN);
  setenv("SDL_AUDIODRIVER", "disk", 1);
  setenv("SDL_DISKAUDIOFILE", pipe.c_str(), 1);
  EXPECT_TRUE(PassUntil(hasDevice));
  close(otherEnd);
  const std::string file = folder / "heard";
  setenv("SDL_DISKAUDIOFILE", file.c_str(), 1);
  EXPECT_TRUE(PassUntil([&] { return FileExists(file) && FileSize(file) > 1 << 16; }));
  Mixer::Get().CloseDevice();
  const std::string bytes = *ReadFile(file);
  std::vector<float> heard(bytes.size() / sizeof(float));
  memcpy(heard.data(), bytes.data(), heard.size() * sizeof(float));
  EXPECT_NEAR(std::ranges::max(heard), 0.25, 0.05) << "what has ended in the meantime isn't heard any more";
}

}  // namespace sprout
