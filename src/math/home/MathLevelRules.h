#pragma once
// The rules that decide whether a mathematics level can be opened.
#include <optional>
#include <string_view>

namespace sprout {

struct MathOpening {
  int levelId = 1, studyingLevel = 1;
  bool isBeingMade = false, isCompleted = false;
  bool isFreeOrder = true;
  // How many new levels the child may complete in a day: 1 or 2. Any other value means no limit.
  int levelLimit = 0;
  // `hasDoneOne` is true if the child has completed a new level today, `hasDoneTwo` if there were two or
  // more.
  bool hasDoneOne = false, hasDoneTwo = false;
};

struct MathRefusal {
  std::string_view message, voice;
};

inline std::optional<MathRefusal> RefusalOf(const MathOpening& level) {
  constexpr std::string_view Tomorrow = "level/level_daycomplete";
  if (level.isBeingMade) return MathRefusal{"正在开发中，敬请期待！", {}};
  if (!level.isFreeOrder && level.studyingLevel < level.levelId)
    return MathRefusal{"要先完成上一关，才能继续学习后面的内容", "level/level_previous"};
  if (level.isCompleted) return {};
  if (level.levelLimit == 2 && level.hasDoneTwo)
    return MathRefusal{"一天只能学习两个关卡，明天再来玩吧", Tomorrow};
  if (level.levelLimit == 1 && level.hasDoneOne)
    return MathRefusal{"一天只能学习一个关卡，明天再来玩吧", Tomorrow};
  return {};
}

}  // namespace sprout
