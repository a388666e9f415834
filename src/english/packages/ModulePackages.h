#pragma once
// The packages of the English sub-app, except those of the lessons: assessments, books, songs, word cards and
// the word-shooting game.
#include "navigation/packages/PackageSource.h"
#include "resources/lists/EnglishLevelResService.h"

namespace sprout {

struct EnglishModules {
  using Record = EnglishModuleResInfo;
  using TimeInfo = EnglishCacheTimeInfo;
  using Transfers = EnglishDownloader;
  static constexpr AppType App = AppType::English;
};

using ModulePackages = ModulePackagesOf<EnglishModules>;

}  // namespace sprout
