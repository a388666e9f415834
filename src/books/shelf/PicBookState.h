#pragma once
// State that the shelf and the two readers hand each other.
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"

namespace sprout {

namespace PicBookKeys {
inline constexpr const char *Book = "PicBook_id", *AutoPage = "PicBookAutoPageOn";
// Where the shelf stood when a book was opened: the tag bar, the section (from 0) and the strip.
inline constexpr const char *TagsX = "PicBook_Cache_Pos", *Section = "PicBook_Cache_Pos_id",
                            *StripX = "PicBook_Cache_Pos_list";
}  // namespace PicBookKeys

namespace PicBookStaticCache {
inline int PicBook_HelloWorld = 0;  // 1: back from a book, so the shelf does not greet
}

// The cover of the text book that is being opened, to be shown until its pages are there.
namespace BookPlayAlbum {
inline Asset<Picture> album;
inline std::string title_content;
std::string MD5(std::string_view value);  // under which an entry of its archive is kept as a file
}  // namespace BookPlayAlbum

class BookHelper : public Component {
 public:
  static inline int BookId = 0;
};

std::string PicBookFolder(int bookId);  // without "/" at its end
std::string PicBookCatalogueFolder();   // with it

inline constexpr const char* BookIsDamaged = "这本绘本打不开，请重新下载";
// Deletes a book that cannot be read, so that the next tap fetches it anew.
void DiscardPicBook(int bookId);

}  // namespace sprout
