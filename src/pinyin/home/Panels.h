#pragma once
// Functions that the panels of the pinyin home screen share.
#include <string>
#include <string_view>

#include "engine/core/Object.h"

namespace sprout::pinyin {

Object* OpenPanel(std::string_view path, Object* parent);  // creates a panel that fills the object `parent`

// Opens a server's link in the browser. Links that aren't addresses of web pages are ignored.
void OpenInBrowser(const std::string& url);

// Shows a hint beside `anchor` that a guest should register a phone number before logging out.
void ShowGuestBindTips(Object* anchor, Action showBinding, bool isPad);

}  // namespace sprout::pinyin
