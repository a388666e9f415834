#include "english/word_cards/PaintLists.h"

#include "platform/AppConst.h"

namespace sprout {

DESCRIBE(EnglishPaintInfo, Base(EnglishListItemInfo), ReplyField(ItemId, draw_id),
         ReplyField(PaintName, name), ReplyField(CategoryId, category_id), ReplyField(Image, image));

PaintListService::PaintListService() : ListService(AppType::English, EnglishAppConst::PaintModuleName) {}

EnglishPaintResService::EnglishPaintResService()
    : ModulePackages(EnglishAppConst::PaintModuleName,
                     {&EnglishCacheTimeInfo::PaintResTime, EnglishPaintDal::GetResList}) {}

void EnglishPaintDal::GetCategory(ListCallback<EngLishPaintCategoryInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/draw/category", std::move(callback));
}
void EnglishPaintDal::GetList(ListCallback<EnglishPaintInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/draw/list", std::move(callback));
}
void EnglishPaintDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  FetchList(EnglishNetworkService(), EnglishAppConst::ApiHost + "v1/draw/package", std::move(callback));
}

}  // namespace sprout
