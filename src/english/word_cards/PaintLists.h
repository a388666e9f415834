#pragma once
// The English word cards that a child can paint: the lists of their categories, of the cards, and of their
// packages.
#include "english/packages/ModulePackages.h"
#include "resources/lists/ListService.h"
#include "writing/painting/EngLishPaintCategoryInfo.h"

namespace sprout {

struct EnglishPaintInfo : EnglishListItemInfo {  // A word card. It has the same id as its package.
  std::string PaintName;
  int CategoryId = 0;
  std::string Image;
};

class PaintCategoryService : public EnglishListService<EngLishPaintCategoryInfo>,
                             public Singleton<PaintCategoryService> {
 public:
  PaintCategoryService() : ListService(AppType::English, "PaintCategory") {}
};

class PaintListService : public EnglishListService<EnglishPaintInfo>, public Singleton<PaintListService> {
 public:
  PaintListService();
};

class EnglishPaintResService : public ModulePackages, public Singleton<EnglishPaintResService> {
 public:
  EnglishPaintResService();
};

namespace EnglishPaintDal {
void GetCategory(ListCallback<EngLishPaintCategoryInfo> callback);
void GetList(ListCallback<EnglishPaintInfo> callback);
void GetResList(ListCallback<EnglishModuleResInfo> callback);
}  // namespace EnglishPaintDal

template <>
inline constexpr ListSource SourceOf<PaintCategoryService>{&EnglishCacheTimeInfo::PaintCategoryTime,
                                                           EnglishPaintDal::GetCategory};

template <>
inline constexpr ListSource SourceOf<PaintListService>{&EnglishCacheTimeInfo::PaintListTime,
                                                       EnglishPaintDal::GetList};

}  // namespace sprout
