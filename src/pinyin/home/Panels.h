#pragma once
// Functions that the panels of the pinyin home share.
#include <string>
#include <string_view>

#include "engine/core/Object.h"

namespace sprout::pinyin {

Object* OpenPanel(std::string_view path, Object* parent);  // creates a panel that fills `parent`

// Opens a link that came from a server, but only if it is the address of a web page.
void OpenInBrowser(const std::string& url);

// Shows a hint beside `anchor`: a guest should bind a phone number before logging out.
void ShowGuestBindTips(Object* anchor, Action showBinding, bool isPad);

}  // namespace sprout::pinyin
