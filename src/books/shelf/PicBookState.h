#pragma once
// State that is passed between the shelf and the two readers.
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

namespace PicBookKeys {
inline constexpr const char *Book = "PicBook_id", *AutoPage = "PicBookAutoPageOn";
// Preference keys for the shelf's scroll position when a book was opened: the tag bar, the section (from 0)
// and the shelf itself.
inline constexpr const char *TagsX = "PicBook_Cache_Pos", *Section = "PicBook_Cache_Pos_id",
                            *StripX = "PicBook_Cache_Pos_list";
}  // namespace PicBookKeys

namespace PicBookStaticCache {
inline int PicBook_HelloWorld = 0;  // 1 after returning from a book; then the shelf plays no greeting
}

// The cover of the text book that is being opened. It is shown until the pages are ready.
namespace BookPlayAlbum {
inline Asset<Picture> album;
inline std::string title_content;
std::string MD5(std::string_view value);  // names the files that are extracted from a book's archive
}  // namespace BookPlayAlbum

class BookHelper : public Component {
 public:
  static inline int BookId = 0;
};

std::string PicBookFolder(int bookId);  // the folder of a book, without a "/" at the end
std::string PicBookCatalogueFolder();   // the folder of the catalogue, with a "/" at the end

inline constexpr const char* BookIsDamaged = "这本绘本打不开，请重新下载";
// Deletes a damaged book, so that the next tap downloads it again.
void DiscardPicBook(int bookId);

}  // namespace sprout
