/*
 * Checks that an overlay whose film is missing still runs its close action, exactly once, and is
 * destroyed.
 */
#include "engine/core/Workers.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"
#include "tests/engine/ui/Screen.h"
#include "video/overlays/OverlayVideo.h"

namespace sprout {
namespace {

class OverlayVideoTest : public ScreenTest {
 protected:
  void TearDown() override {
    // The world goes first and the workers finish after it, while the folder, a member, still
    // exists.
    ScreenTest::TearDown();
    FinishWorkers();
  }
  TestFolder folder;
};

TEST_F(OverlayVideoTest, ClosesEvenIfItCannotBePlayed) {
  Object* overlay = Put("film", {0, 0, 100, 100});
  overlay->SetActive(false);  // the film stays inactive until the test has set its player
  auto* film = overlay->Add<MainGuideVideo>();
  film->videoPlayer = overlay->Add<Video>();
  film->videoPath = "missing.mp4";
  int closed = 0;
  film->videoCloseAction = [&] { ++closed; };
  Ref<Object> shown = overlay;
  overlay->SetActive(true);
  EXPECT_TRUE(PassUntil([&] { return !shown; }));
  // These frames would bring to light a second call of the close action.
  Frames(3);
  EXPECT_EQ(closed, 1);
}

}  // namespace
}  // namespace sprout
