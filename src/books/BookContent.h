#pragma once
// Functions that the screens of an English picture book share: loading content from the open book's bundle,
// its reward, and hints that are shown once.
#include "engine/core/Object.h"
#include "platform/PreferenceKey.h"
#include "progress/rewards/GoldService.h"

namespace sprout {

inline constexpr PreferenceKey<int> BookTotalPageKey{{"bookTotalPage"}};

namespace BookContent {
std::string Path(std::string_view name);                // the full path of a file in the open book's folder
Object* Create(std::string_view name, Object* parent);  // null if the book doesn't have this template
// Creates a template with all pages side by side as the content of a paging view. Returns the number of
// pages, 0 if there is no such template.
int ShowStrip(std::string_view name, Object* viewport);
}  // namespace BookContent

bool RewardBook(AddGoldType type);  // shows the piggy bank; returns false if there is nothing to earn
bool IsFirstTime(std::string_view hintKey);  // true only at the first call on this device

}  // namespace sprout
