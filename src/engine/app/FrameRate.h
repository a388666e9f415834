#pragma once
// The frame rate: full while a child touches the screen, lower while the child only watches or waits.
#include <algorithm>

namespace sprout {

class FrameRate {
 public:
  // The shortest and longest times between two frames, in seconds.
  static constexpr double Quickest = 1 / 60., Waiting = 1 / 30., Slowest = 1 / 12.;

  void Count(bool hasChanged, double processorSeconds) {
    unchanged = hasChanged ? 0 : unchanged + 1;
    cost += (processorSeconds - cost) / 8;
  }

  double Interval(double secondsWithoutInput, bool showsFilm) const {
    constexpr int Still = 30;                // after so many frames without a change, the frame rate drops
    constexpr double SecondsAfterTouch = 3;  // for so many seconds after a touch, the screen counts as in use
    // The share of one processor core that drawing may use while nobody touches the screen.
    constexpr double Share = 0.09;
    if (secondsWithoutInput < SecondsAfterTouch || showsFilm) return unchanged < Still ? Quickest : Waiting;
    return std::clamp(cost / Share, Waiting, Slowest);
  }

 private:
  int unchanged = 0;
  double cost = 0;  // the average processor time that a frame has taken recently, in seconds
};

}  // namespace sprout
