#pragma once
// Shared by the screens of an English picture book: the content of the open book's bundle, its
// reward, and hints that come once.
#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"
#include "progress/rewards/GoldService.h"

namespace sprout {

inline constexpr PreferenceKey<int> BookTotalPageKey{{"bookTotalPage"}};

namespace BookContent {
std::string Path(std::string_view name);                // below the book's folder in its bundle
Object* Create(std::string_view name, Object* parent);  // none when the book lacks that template
// Makes a template of pages side by side the content of a paging view. Gives their number, 0 without any.
int ShowStrip(std::string_view name, Object* viewport);
}  // namespace BookContent

bool RewardBook(AddGoldType type);           // shows the piggy bank, unless there is nothing to earn
bool IsFirstTime(std::string_view hintKey);  // true once on a device

}  // namespace sprout
