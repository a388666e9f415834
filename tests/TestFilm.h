#pragma once
// Small films for tests.
#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/video/Video.h"

namespace sprout {

// An MP4 film of four seconds that fades from black to white, 64 × 48 pixels, 20 frames a second. Noise makes
// all frames equally large, so a file that is cut in half still has about half of its frames.
inline std::string TestFilm() {
  auto film = ReadFile("tests/data/films/fade.mp4");
  EXPECT_TRUE(film) << "tests run in the project's folder";
  return std::move(film).ValueOr("");
}

// While this object exists, films play in the simulated time of the test instead of real time.
struct SteppedFilms {
  explicit SteppedFilms(bool isOn = true) { SteppedVideos::isOn = isOn; }
  ~SteppedFilms() { SteppedVideos::isOn = false; }
};

}  // namespace sprout
