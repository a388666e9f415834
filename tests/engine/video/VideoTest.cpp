#include "engine/video/Video.h"

#include "engine/core/Workers.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"
#include "tests/engine/ui/Screen.h"

namespace sprout {
namespace {

// Half a second of plain frames, 64 × 48 pixels, from black to white.
std::string Clip() {
  std::string file = "YUV4MPEG2 W64 H48 F20:1 Ip A1:1 C420jpeg\n";
  for (int i = 0; i < 10; ++i)
    file += "FRAME\n" + std::string(64 * 48, char(i * 255 / 9)) + std::string(64 * 48 / 2, char(128));
  return file;
}

class VideoTest : public ScreenTest {
 protected:
  void SetUp() override {
    ScreenTest::SetUp();
    folder.Put("data/clip.mp4", Clip());
    video = Put("video", {0, 0, 100, 100})->Add<Video>();
    video->told.Add([this](VideoNews news, int) { heard.push_back(news); });
  }
  void TearDown() override {
    ScreenTest::TearDown();
    FinishWorkers();
  }
  int Count(VideoNews news) const { return std::count(heard.begin(), heard.end(), news); }
  bool Hears(VideoNews news, int times = 1) {
    return PassUntil([&] { return Count(news) >= times; });
  }
  TestFolder folder;
  Video* video = nullptr;
  std::vector<VideoNews> heard;
};

}  // namespace

TEST_F(VideoTest, PlaysToItsExactEndAndAgain) {
  video->Open("clip.mp4", false);
  EXPECT_FALSE(video->IsPlaying());
  ASSERT_TRUE(Hears(VideoNews::FirstFrame));
  EXPECT_NEAR(video->Duration(), 0.5, 1e-3);
  EXPECT_EQ(video->FrameCount(), 10);
  EXPECT_EQ(video->Shown()->size(), Vec2(64, 48));
  EXPECT_LT(video->Shown()->At(5, 5).r, 20);
  std::filesystem::remove(folder / "data/clip.mp4");  // it goes on with the open file

  for (int pass = 1; pass <= 2; ++pass) {
    video->Play();
    ASSERT_TRUE(Hears(VideoNews::Finished, pass));
    EXPECT_EQ(video->Position(), video->Duration());
    EXPECT_FALSE(video->IsPlaying());
  }
  ASSERT_TRUE(PassUntil([&] { return video->Shown()->At(5, 5).r > 235; })) << "the last frame stays";
  video->Stop();
  video->Seek(NAN);
  ASSERT_TRUE(PassUntil([&] { return !video->IsSeeking(); }));
  EXPECT_NEAR(video->Position(), 0, 0.05);
  EXPECT_EQ(Count(VideoNews::FirstFrame), 1);
  EXPECT_EQ(Count(VideoNews::Finished), 2);
  EXPECT_EQ(Count(VideoNews::SeekStarted), Count(VideoNews::SeekFinished));
}

TEST_F(VideoTest, TellsWhatCannotBePlayedAndMayBeClosedInItsOwnNews) {
  folder.Put("data/page.mp4", "<html>not found</html>");
  for (const char* wrong : {"page.mp4", "missing.mp4"}) {
    heard.clear();
    video->Open(wrong);
    EXPECT_TRUE(Hears(VideoNews::Error)) << wrong;
  }
  video->told.Add([this](VideoNews news, int) {
    if (news == VideoNews::Ready) Destroy(video->object);
  });
  heard.clear();
  video->Open("clip.mp4");
  ASSERT_TRUE(Hears(VideoNews::Closing));
  EXPECT_EQ(heard, (std::vector{VideoNews::MetaData, VideoNews::Ready, VideoNews::Closing}));
}

}  // namespace sprout
