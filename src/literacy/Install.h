#pragma once
// Registers the literacy sub-app, so that the code which all sub-apps share can use it.

namespace sprout::literacy {

void Install();
// Reads two long lists in the background before the login needs them. The login compares them with the
// server's lists.
void LoadAhead();

}  // namespace sprout::literacy
