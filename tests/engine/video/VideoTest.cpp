#include "engine/video/Video.h"

#include <malloc.h>

#include "engine/core/Workers.h"
#include "engine/draw/Drawing.h"
#include "tests/TestFilm.h"
#include "tests/TestFolder.h"
#include "tests/TestServer.h"
#include "tests/Waiting.h"
#include "tests/engine/ui/Screen.h"

namespace sprout {
namespace {

// A film of half a second whose frames go from black to white, 64 × 48 pixels.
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
    video->told.Add([this](VideoNews news, VideoError why) {
      heard.push_back(news);
      if (news == VideoNews::Error) error = why;
    });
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
  VideoError error = VideoError::None;
};

}  // namespace

TEST_F(VideoTest, MirroredEdgesFillAWideScreen) {
  std::string rows;
  for (int y = 0; y < 48; ++y) rows += std::string(8, char(235)) + std::string(56, char(16));
  folder.Put("data/striped.mp4", "YUV4MPEG2 W64 H48 F20:1 Ip A1:1 C420jpeg\nFRAME\n" + rows +
                                     std::string(64 * 48 / 2, char(128)));
  video->Open("striped.mp4", false);
  ASSERT_TRUE(Hears(VideoNews::FirstFrame));
  auto brightness = [](int x) { return CaptureScreen()->At(x, 100).r; };
  // The film covers x = 67 to 333 of the 400 pixels. Its bright stripe at the left ends at x = 100.
  video->fills = VideoExtent::Screen;
  Frames(2);
  for (int x : {5, 60, 95}) EXPECT_GT(brightness(x), 200) << x << ": only the outermost edge is repeated";
  for (int x : {105, 330, 395}) EXPECT_LT(brightness(x), 60) << x;
}

TEST_F(VideoTest, PlaysToItsExactEndAndAgain) {
  video->Open("clip.mp4", false);
  EXPECT_FALSE(video->IsPlaying());
  ASSERT_TRUE(Hears(VideoNews::FirstFrame));
  EXPECT_NEAR(video->Duration(), 0.5, 1e-3);
  EXPECT_EQ(video->FrameCount(), 10);
  EXPECT_EQ(video->Shown()->size(), Vec2(64, 48));
  EXPECT_LT(video->Shown()->At(5, 5).r, 20);
  std::filesystem::remove(folder / "data/clip.mp4");  // the video continues with the file that it has open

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

TEST_F(VideoTest, ShowsItsFirstFrameAfterTheMainThreadWasBusy) {
  TellPause(true);  // another application is in front, so the video doesn't begin yet
  video->Open("clip.mp4", true);
  FinishWorkers();
  std::this_thread::sleep_for(1s);
  ASSERT_TRUE(Hears(VideoNews::FirstFrame));
  EXPECT_EQ(video->Shown()->size(), Vec2(64, 48));
  EXPECT_EQ(video->Position(), 0);
  TellPause(false);
  EXPECT_TRUE(Hears(VideoNews::Finished));
}

TEST_F(VideoTest, ReportsErrorsAndMayBeClosedInItsOwnCallback) {
  folder.Put("data/page.mp4", "<html>not found</html>");
  for (const char* name : {"outside.mp4", "data/server/upload.mp4"})
    folder.Put(name, folder.Get("data/clip.mp4"));
  for (auto [wrong, why] : {std::pair{"page.mp4", VideoError::DecodeFailed},
                            {"../outside.mp4", VideoError::LoadFailed},
                            {"./server/upload.mp4", VideoError::LoadFailed},
                            {"missing.mp4", VideoError::LoadFailed},
                            {"av://lavfi:color", VideoError::LoadFailed}}) {
    heard.clear();
    video->Open(wrong);
    EXPECT_TRUE(Hears(VideoNews::Error)) << wrong;
    EXPECT_EQ(error, why) << wrong;
  }
  video->told.Add([this](VideoNews news, VideoError) {
    if (news == VideoNews::Ready) Destroy(video->object);
  });
  heard.clear();
  video->Open("clip.mp4");
  ASSERT_TRUE(Hears(VideoNews::Closing));
  EXPECT_EQ(heard, (std::vector{VideoNews::MetaData, VideoNews::Ready, VideoNews::Closing}));
}

TEST_F(VideoTest, AnIncompleteVideoNeverFinishes) {
  const std::string film = TestFilm();
  folder.Put("data/cut.mp4", film.substr(0, film.size() / 3));
  HttpServer server;
  server.Get("/cut.mp4", [&](const httplib::Request&, httplib::Response& response) {
    response.set_content_provider(film.size(), "video/mp4",
                                  [&](size_t from, size_t, httplib::DataSink& sink) {
                                    if (from < film.size() / 3)
                                      sink.write(film.data() + from, film.size() / 3 - from);
                                    return false;
                                  });
  });
  server.Start();
  struct Case {
    std::string address;
    VideoError why;
    double seek = 0;
  };
  for (bool isStepped : {false, true}) {
    SteppedFilms stepped(isStepped);
    for (auto& [address, why, seek] : std::vector<Case>{{"cut.mp4", VideoError::DecodeFailed},
                                                        {"cut.mp4", VideoError::DecodeFailed, 4},
                                                        {server / "cut.mp4", VideoError::LoadFailed},
                                                        {server / "missing.mp4", VideoError::LoadFailed}}) {
      SCOPED_TRACE(fmt::format("{} from {}, stepped: {}", address, seek, isStepped));
      heard.clear();
      video->Open(address);
      video->Seek(seek);
      ASSERT_TRUE(Hears(VideoNews::Error));
      EXPECT_EQ(error, why);
      video->Play();
      Pass(0.2);
      EXPECT_FALSE(video->IsPlaying());
      EXPECT_LT(video->Position(), 3);
      EXPECT_EQ(Count(VideoNews::Error), 1);
      EXPECT_EQ(Count(VideoNews::Finished), 0);
    }
  }
}

TEST_F(VideoTest, StreamsFromAServerAndGivesUpOnAStalledOne) {
  const std::string film = TestFilm();
  std::atomic<bool> isAsked = false, isOver = false;
  HttpServer server;
  server.Get("/film.mp4",
             [&](auto&, httplib::Response& response) { response.set_content(film, "video/mp4"); });
  server.Get("/stalled.mp4", [&](auto&, auto&) {
    isAsked = true;
    while (!isOver) std::this_thread::sleep_for(1ms);
  });
  server.Start();
  RouteDomain("films.test", server / "", {});
  video->Open("http://api.films.test/film.mp4", false);
  EXPECT_TRUE(Hears(VideoNews::FirstFrame));
  video->Seek(4);
  video->Play();
  EXPECT_TRUE(Hears(VideoNews::Finished));
  RouteDomain("", "", {});

  video->Open(server / "stalled.mp4");
  EXPECT_TRUE(PassUntil([&] { return isAsked.load(); }));
  EXPECT_TRUE(video->IsBuffering());
  video->Close();
  AwaitAll();
  isOver = true;
  EXPECT_EQ(Count(VideoNews::Error), 0);
}

// Measures time and memory with a real film.
TEST_F(VideoTest, DISABLED_OpensQuicklyAndLeavesNoMemoryBehind) {
  const std::string film = "film.mp4";
  folder.Put("data/" + film, *ReadFile("build/assets/Res/Levels/Item1/Video/lesson.mp4"));
  std::vector<double> seconds, megabytes;
  for (int i = 1; i <= 50; ++i) {
    const auto begin = std::chrono::steady_clock::now();
    video->Open(film);
    ASSERT_TRUE(Hears(VideoNews::FirstFrame, i));
    seconds.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - begin).count());
    video->Close();
    FinishWorkers();
    megabytes.push_back(double(mallinfo2().uordblks + mallinfo2().hblkhd) / 1e6);
  }
  const double first = seconds[0];
  std::ranges::sort(seconds);
  fmt::print("first picture: {:.2f} s at first, then {:.2f} s; heap {:.1f} MB, at last {:.1f} MB\n", first,
             seconds[25], megabytes.front(), megabytes.back());
  EXPECT_LT(seconds[25], 0.5);
  EXPECT_LT(megabytes.back(), megabytes.front() + 2);
}

TEST_F(VideoTest, FollowsTheSimulatedClock) {
  SteppedFilms stepped;
  folder.Put("data/film.mp4", TestFilm());
  video->Open("film.mp4");
  SteppedVideos::AwaitOpening();
  ASSERT_EQ(Count(VideoNews::FirstFrame), 1);
  Pass(3);
  EXPECT_NEAR(video->Position(), 3, 0.03);
  EXPECT_LT(video->Shown()->At(5, 5).r, 40);
  SteppedVideos::CatchUp();
  EXPECT_NEAR(video->Shown()->At(5, 5).r, 195, 30);
  Pass(1.1);
  EXPECT_EQ(Count(VideoNews::Finished), 1);
}

}  // namespace sprout
