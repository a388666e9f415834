/*
 * Builds the paths of the catalogue and of single books below the save directory for Chinese, and
 * deletes a book's folder.
 */
#include "books/shelf/PicBookState.h"

#include "platform/AppConst.h"
#include "platform/PathHelper.h"
#include "resources/kit/CGObject.h"
#include "resources/kit/EngineStringEncryptUtil.h"

namespace sprout {

std::string BookPlayAlbum::MD5(std::string_view value) { return EngineStringEncryptUtil::GetMD532(value); }

std::string PicBookFolder(int bookId) {
  return fmt::format("{}{}/Item{}", PathHelper::GetSaveDirectory(AppType::Chinese),
                     AppConst::ChinesePicBookName, bookId);
}

std::string PicBookCatalogueFolder() { return PathHelper::GetSaveDirectory(AppType::Chinese) + "Huiben/"; }

// A failed deletion is only logged, so the caller can't tell whether the folder is gone.
void DiscardPicBook(int bookId) {
  if (auto gone = Delete(PicBookFolder(bookId)); !gone) LogWarning("{}", gone.error().detail);
}

DESCRIBE(BookHelper, Global(BookId));

}  // namespace sprout
