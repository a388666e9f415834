#pragma once
// The packages of the pinyin lessons, as far as downloads need to know them. The lists themselves belong to
// the pinyin application, which fills in `pinyinPackages`.
#include <functional>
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

struct PinyinPackages {
  std::function<const PinyinPackageList&()> GetList;  // LevelResListServiceSpell
  std::function<void()> SaveConfig;
  std::function<std::string(LevelResTypeSpell)> GetLevelResPath;  // a folder, with "/" at its end
  std::function<std::string(int levelId)> GetLevelName;           // empty for lessons that are not listed
  std::function<std::string(int levelId)> GetTrainLevelName;
  std::function<int()> StudyingLevel;  // the lesson that the child is at, 1 to 20
  std::function<bool()> HasLevels;     // the lessons' own list is here
  // Ask the server; the lists are kept, and the answer says whether they came.
  std::function<void(std::function<void(const CacheTimeInfoPinYin*)>)> FetchTimes;
  std::function<void(std::function<void(bool)>)> FetchLevels, FetchPackages;
};
inline PinyinPackages pinyinPackages;

}  // namespace sprout
