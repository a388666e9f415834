#pragma once
// The packages of the pinyin lessons: their kinds, and the record of each on this device.
#include <memory>
#include <string>
#include <vector>

#include "resources/lists/CacheTimes.h"
#include "resources/lists/ResInfo.h"

namespace sprout {

enum class LevelResTypeSpell { None = -1, Game, Spell, Write, Read, Video, Exam, Train };

namespace ResourcesHelper {
std::string GetResName(LevelResTypeSpell resType);  // for people
}

// Pinyin's lists store 2 for complete, where the others store 3.
inline constexpr DownloadStatus PinyinDownloadComplete = DownloadStatus::WaitVerify;

struct LocalLevelResInfo : PackageRecord {
  LevelResTypeSpell ResType = LevelResTypeSpell::Game;
  std::string LevelIdentify() const { return "Level" + std::to_string(LevelId); }
  sprout::DownloadStatus CompleteStatus() const override { return PinyinDownloadComplete; }
};
using PinyinPackageList = std::vector<std::shared_ptr<LocalLevelResInfo>>;

}  // namespace sprout
