#pragma once
// Registers the literacy sub-app with the folders that all sub-apps share.

namespace sprout::literacy {

void Install();
void LoadAhead();  // reads two long lists in the background, which the login compares with the server's

}  // namespace sprout::literacy
