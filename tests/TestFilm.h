#pragma once
// Small films for tests.
#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/video/Video.h"

namespace sprout {

// Four seconds of MP4 that go from black to white, 64 × 48 pixels at 20 frames a second. Its frames are
// noisy, so that half of its bytes hold about half of its time.
inline std::string TestFilm() {
  auto film = ReadFile("tests/data/films/fade.mp4");
  EXPECT_TRUE(film) << "tests run in the project's folder";
  return std::move(film).ValueOr("");
}

// While it exists, films follow the clock of the test's frames.
struct SteppedFilms {
  explicit SteppedFilms(bool isOn = true) { SteppedVideos::isOn = isOn; }
  ~SteppedFilms() { SteppedVideos::isOn = false; }
};

}  // namespace sprout
