/*
 * Checks how pictures and films of a course are requested again after failures, and when the
 * course goes on without them. The tests set the server's reply for a path, let time pass with
 * Run, and then look at callbacks, recorded requests and the objects in the world.
 */
#include "knowledge/api/CourseMedia.h"

#include "knowledge/player/SceneCaches.h"
#include "knowledge/stages/StageModels.h"
#include "knowledge/stages/VideoPerformance.h"
#include "resources/kit/CGObject.h"
#include "tests/net/ApiTest.h"

namespace sprout::PicbookV2 {
namespace {

struct CourseMedia : ApiTest {
  // Removes the object "GameManager", which is created when a message is shown.
  ~CourseMedia() override { CGObject::DestroyImmediate("GameManager"); }
  // Moves in steps of 0.1 seconds and waits before each one, so that a retry due midway is
  // answered before time goes on. The last wait covers what the final step began.
  static void Run(double seconds) {
    for (double passed = 0; passed < seconds; passed += 0.1) {
      AwaitAll();
      Pass(0.1);
    }
    AwaitAll();
  }
  void Answer(const std::string& path, std::string body) {
    // A test may change a reply while requests are still being repeated.
    std::lock_guard guard(lock);
    replies[path] = std::move(body);
  }
  PicBookSecondAlbumInfo* screen = Object::Create("screen")->Add<PicBookSecondAlbumInfo>();
};

TEST_F(CourseMedia, TheFifthFailureShowsAnAlertIfTheReplyAsksForIt) {
  Answer("a.png", "404");
  // The round without an alert must come first: the alert's object stays until the destructor and
  // would break the next round's check that there is none.
  for (const bool alerts : {false, true}) {
    const SummaryModel model{
        SummaryModel::Read(fmt::format(
            R"({{"enable_error_alert": {}, "data": [{{"image": "https://api.sprout.test/a.png"}}]}})",
            alerts)),
        {},
        {}};
    int continued = 0;
    model.ConvertSprite(screen, [&] { ++continued; });
    Run(6);
    // After 6 seconds the course has gone on once without the picture, and the alert is not there
    // yet in either round.
    EXPECT_EQ(continued, 1);
    EXPECT_FALSE(FindObject("GameManager"));
    Run(4);
    EXPECT_EQ(FindObject("GameManager") != nullptr, alerts);
    // Ends the retries of this round, so that they cannot count or show anything in the next.
    screen->StopTasks();
  }
}

TEST_F(CourseMedia, RetriesPicturesAndFilmsUntilTheyArrive) {
  Answer("a.png", "500");
  Answer("a.mp4", "500");
  Asset<Picture> picture;
  std::string film;
  screen->names = {"https://api.sprout.test/a.png"};
  screen->__LoadSprite(0, [&](Asset<Picture> got) { picture = got; });
  screen->StartTask(VideoPerformance::IRequstVideo("https://api.sprout.test/a.mp4",
                                                   [&](std::string bytes) { film = bytes; }));
  Run(1.2);
  // The first request and one retry fit into 1.2 seconds. The replies are changed only then, so
  // success must come from a later retry.
  EXPECT_EQ(AskedFor("a.mp4").size(), 2);
  Answer("a.png", Picture::EncodePng(2, 1, std::vector<Pixel>(2)));
  Answer("a.mp4", "a film");
  Run(2);
  ASSERT_TRUE(picture);
  EXPECT_EQ(picture->width(), 2);
  EXPECT_EQ(film, "a film");
}

}  // namespace
}  // namespace sprout::PicbookV2
