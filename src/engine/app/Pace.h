#pragma once
// The frame rate: full while a child touches the screen, lower while the child only watches or waits.
#include <algorithm>

namespace sprout {

class Pace {
 public:
  // Seconds between two frames.
  static constexpr double Quickest = 1 / 60., Waiting = 1 / 30., Slowest = 1 / 12.;

  void Count(bool hasChanged, double processorSeconds) {
    unchanged = hasChanged ? 0 : unchanged + 1;
    cost += (processorSeconds - cost) / 8;
  }

  double Interval(double secondsWithoutInput, bool showsFilm) const {
    constexpr int Still = 30;        // so many frames without a change count as standing still
    constexpr double Answering = 3;  // seconds after a touch in which the screen may still react to it
    constexpr double Share = 0.09;   // the share of one processor core that drawing may use
    if (secondsWithoutInput < Answering || showsFilm) return unchanged < Still ? Quickest : Waiting;
    return std::clamp(cost / Share, Waiting, Slowest);
  }

 private:
  int unchanged = 0;
  double cost = 0;  // average processor seconds of the last frames
};

}  // namespace sprout
