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
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/draw/category", Typed(std::move(callback)));
}
void EnglishPaintDal::GetList(ListCallback<EnglishPaintInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/draw/list", Typed(std::move(callback)));
}
void EnglishPaintDal::GetResList(ListCallback<EnglishModuleResInfo> callback) {
  EnglishNetworkService().CallAPI(EnglishAppConst::ApiHost + "v1/draw/package", Typed(std::move(callback)));
}

}  // namespace sprout
