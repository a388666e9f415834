#pragma once
// Data that the shelf of Chinese picture books and the two readers for these books share.
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

namespace PicBookKeys {
inline constexpr const char *Book = "PicBook_id", *AutoPage = "PicBookAutoPageOn";
// Preference keys that store how far the shelf was scrolled when a book was opened: the bar with the
// categories, the section of the shelf (from 0), and the shelf itself.
inline constexpr const char *TagsX = "PicBook_Cache_Pos", *Section = "PicBook_Cache_Pos_id",
                            *StripX = "PicBook_Cache_Pos_list";
}  // namespace PicBookKeys

namespace PicBookStaticCache {
// 1 when the child returns from a book, so that the shelf doesn't speak its greeting again.
inline int PicBook_HelloWorld = 0;
}  // namespace PicBookStaticCache

// The cover picture of the book that is being opened. It is shown until the pages are loaded.
namespace BookPlayAlbum {
inline Asset<Picture> album;
inline std::string title_content;
// Returns an MD5 digest. The files that are unpacked from a book's archive are named by it.
std::string MD5(std::string_view value);
}  // namespace BookPlayAlbum

class BookHelper : public Component {
 public:
  static inline int BookId = 0;
};

// Returns the folder of a picture book, without "/" at the end.
std::string PicBookFolder(int bookId);
// Returns the folder of the catalogue, with "/" at the end.
std::string PicBookCatalogueFolder();

inline constexpr const char* BookIsDamaged = "这本绘本打不开，请重新下载";
// Deletes a damaged picture book, so that the next tap on it downloads it again.
void DiscardPicBook(int bookId);

}  // namespace sprout
