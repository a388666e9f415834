#pragma once
// Shared by the panels of the pinyin home.
#include <string>
#include <string_view>

#include "engine/core/Object.h"

namespace sprout::pinyin {

Object* OpenPanel(std::string_view path, Object* parent);  // stretched over it

// Addresses come from servers; only those of web pages are opened.
void OpenInBrowser(const std::string& url);

// Asks a guest to bind a phone before logging out, beside `anchor`.
void ShowGuestBindTips(Object* anchor, Action showBinding, bool isPad);

}  // namespace sprout::pinyin
