#pragma once
// Functions that several screens of the English picture books share: they load files of the open book, reward
// the child for reading it, and remember which hints were shown.
#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"
#include "progress/rewards/GoldService.h"

namespace sprout {

inline constexpr PreferenceKey<int> BookTotalPageKey{{"bookTotalPage"}};

namespace BookContent {
// Returns the full path of a file in the open book's folder.
std::string Path(std::string_view name);
// Creates an object from a template of the open book. Returns null if the book doesn't have this template.
Object* Create(std::string_view name, Object* parent);
// Fills a view in which the child can flip from page to page. The template `name` has all pages of the open
// book, side by side. Returns the number of pages; 0 if the book doesn't have this template.
int ShowStrip(std::string_view name, Object* viewport);
}  // namespace BookContent

// Gives the child coins for reading the book and shows a piggy bank. Returns false if this book gives no more
// coins.
bool RewardBook(AddGoldType type);
// Returns true only when it is called for the first time on this device. Used for hints that appear only
// once.
bool IsFirstTime(std::string_view hintKey);

}  // namespace sprout
