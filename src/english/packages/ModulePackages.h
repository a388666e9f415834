#pragma once
// The packages of the English modules beside the lessons: assessments, books, songs, word cards, word
// shooting.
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
