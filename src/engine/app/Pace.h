#pragma once
// How soon the next frame is due: at once under a child's finger, and more slowly while the child only waits.
#include <algorithm>

namespace sprout {

class Pace {
 public:
  static constexpr double Quickest = 1 / 60., Waiting = 1 / 30., Slowest = 1 / 12.;  // seconds

  void Count(bool hasChanged, double processorSeconds) {
    unchanged = hasChanged ? 0 : unchanged + 1;
    cost += (processorSeconds - cost) / 8;
  }

  double Interval(double secondsWithoutInput, bool showsFilm) const {
    constexpr int Still = 30;        // frames without a change
    constexpr double Answering = 3;  // seconds for which the screen may still be answering a touch
    constexpr double Share = 0.09;   // of one core
    if (secondsWithoutInput < Answering || showsFilm) return unchanged < Still ? Quickest : Waiting;
    return std::clamp(cost / Share, Waiting, Slowest);
  }

 private:
  int unchanged = 0;
  double cost = 0;  // of the last frames, on average
};

}  // namespace sprout
