/*
 * Tests the way of sound from the microphone into a clip, through the trimming of silence, to a
 * wave file. Two of the recording tests use simulated sound and pass the time themselves; the
 * third records through SDL and takes real time. The choice of microphone outlives a test, so the
 * fixture puts the device back after each one.
 */
#include "speech/RecordMic.h"

#include <SDL.h>

#include "engine/core/World.h"
#include "engine/sound/Microphone.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"

namespace sprout {
namespace {

class RecordMicTest : public testing::Test {
 protected:
  void TearDown() override { Microphone::UseDevice(); }
  static int Number(const std::string& file, size_t at, size_t size) {
    int number = 0;
    // The lowest byte comes first, as in wave files: 44 AC 00 00 gives 44100. Without the cast, a
    // byte from 0x80 up could count as negative and set all higher bits.
    for (size_t i = 0; i < size; ++i) number |= uint8_t(file.at(at + i)) << (8 * i);
    return number;
  }
  TestFolder folder;
};

TEST_F(RecordMicTest, KeepsTheSoundUntilTheRecordingIsStopped) {
  Microphone::Simulate(Clip::FromSamples(std::vector<int16_t>(48000, 16384), 16000));
  auto clip = RecordMic::StartRecord(5);
  EXPECT_TRUE(Microphone::LatestSamples(128).empty());
  Pass(1);
  EXPECT_EQ(Microphone::LatestSamples(128), std::vector<int16_t>(128, 16384));
  RecordMic::StopRecord();
  Pass(1);
  // The clip keeps the full length that was asked for. Only one second of it was heard; the rest
  // is silence, which the trimming removes.
  EXPECT_EQ(clip->Length(), 5);
  clip = EncodeWave::TrimSilence(clip.get(), 0);
  EXPECT_NEAR(clip->Length(), 1, 0.001);
  ASSERT_TRUE(RecordMic::SaveRecord(clip.get(), "p1", "BookRecordTemp3"));
  const std::string file = folder.Get("data/BookRecordTemp3/p1.wav");
  EXPECT_EQ(Number(file, 4, 4), int(file.size()) - 8);
  EXPECT_EQ(Number(file, 24, 4), 44100);
  EXPECT_EQ(Number(file, 28, 4), 88200);
  EXPECT_EQ(Number(file, 40, 4), int(file.size()) - 44);
  // 16384 / 32768 = 0.5, and 0.5 * 32767 = 16383.5 loses its fraction.
  EXPECT_EQ(Number(file, 44, 2), 16383);

  using RecordMicSpell::EncodeFormat;
  EXPECT_TRUE(RecordMicSpell::SaveRecord(clip.get(), "b.WAV", EncodeFormat::Wave));
  EXPECT_FALSE(RecordMicSpell::SaveRecord(clip.get(), "p", EncodeFormat::MP3));
  EXPECT_FALSE(RecordMicSpell::SaveRecord(clip.get(), "../m", EncodeFormat::Wave));
  EXPECT_EQ(ListFolder(folder / "data/PinYin/ReadRecord"), std::vector<std::string>{"b.WAV"});

  RecordMic::StartRecord(1);
  Pass(1.1);
  EXPECT_FALSE(Microphone::IsRecording()) << "it ends by itself when it is full";
}

TEST_F(RecordMicTest, SavesNothingAfterSilenceOrWithoutAMicrophone) {
  Microphone::Simulate(nullptr);
  auto clip = RecordMic::StartRecord(5);
  Pass(1);
  RecordMic::StopRecord();
  EXPECT_FALSE(EncodeWave::TrimSilence(clip.get(), 0));
  Microphone::Simulate(nullptr, false);
  EXPECT_FALSE(RecordMic::StartRecord(5));
  EXPECT_FALSE(RecordMic::SaveRecord(nullptr, "p1", "book"));
  EXPECT_FALSE(FileExists(folder / "data/book/p1.wav"));
}

// SDL's driver "disk" replaces the microphone: it reads the sound from a file.
TEST_F(RecordMicTest, RecordsFromTheDevice) {
  // 44100 samples of two bytes; as both bytes are equal, each sample is 0x4040 in either byte
  // order.
  folder.Put("heard.raw", std::string(44100 * 2, '\x40'));
  setenv("SDL_DISKAUDIOFILEIN", (folder / "heard.raw").c_str(), 1);
  SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "disk", SDL_HINT_OVERRIDE);
  const auto record = [] {
    auto clip = RecordMic::StartRecord(1);
    std::this_thread::sleep_for(200ms);
    RecordMic::StopRecord();
    FinishWorkers();
    return EncodeWave::TrimSilence(clip.get(), 0);
  };
  std::shared_ptr<Clip> heard;
  // A recording of nothing but silence gives null and is repeated, as the device may need time to
  // start.
  EXPECT_TRUE(Await([&] { return (heard = record()) != nullptr; }));
  TellPause(true);
  EXPECT_FALSE(record()) << "nothing is recorded while another application is in front";
  TellPause(false);
  SDL_QuitSubSystem(SDL_INIT_AUDIO);
  SDL_ResetHint(SDL_HINT_AUDIODRIVER);
  // Checked only after the driver has been put back, because a failed ASSERT leaves the test at
  // once.
  ASSERT_TRUE(heard);
  EXPECT_EQ(heard->Samples()[0], 0x4040);
}

TEST(EncodeWave, LimitsSamplesAndTrimsSilence) {
  EXPECT_EQ(EncodeWave::ToPcm(std::array{0.5f, -0.5f, 1.f, -1.f, 3.f, -3.f}),
            (std::vector<int16_t>{16383, -16383, 32767, -32767, 32767, -32767}));
  const std::array samples{0.f, 0.5f, 0.f, -0.25f, 0.f};
  // The zero between the two loud samples goes as well, not only those at the ends.
  EXPECT_EQ(EncodeWave::TrimSilence(samples, 0, 1, 8000)->Samples(), (std::vector<int16_t>{16384, -8192}));
  // The limit must be exceeded, and the loudest sample is exactly 0.5.
  EXPECT_FALSE(EncodeWave::TrimSilence(samples, 0.5f, 1, 8000));
}

}  // namespace
}  // namespace sprout
