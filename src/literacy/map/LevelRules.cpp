#include "literacy/map/LevelRules.h"

namespace sprout {

LevelAnswer MayOpen(const LevelRequest& r) {
  if (r.isKnown) return LevelAnswer::Known;
  if (r.level < 2) return LevelAnswer::Open;
  if (!r.isReleased) return LevelAnswer::NotReleased;
  if (r.learnsInOrder && r.studying < r.level) return LevelAnswer::NotYet;
  int most = r.limit == 1 ? 5 : r.limit == 2 ? 10 : 0;
  if (!most || r.isTest || r.isLearned || r.doneToday < most) return LevelAnswer::Open;
  return LevelAnswer::EnoughForToday;
}

const char* MapPages::GetPageLeveleNum(int page) {
  static constexpr const char* labels[Count] = {"1-100",   "100-200",  "201-300",   "301-400",
                                                "401-500", "501-600",  "601-700",   "701-800",
                                                "801-900", "901-1000", "1001-1100", "1101-1200"};
  return labels[page < 0 || page >= Count ? 0 : page];
}

}  // namespace sprout
