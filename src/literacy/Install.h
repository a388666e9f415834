#pragma once
// Hands the literacy sub-app to the shared folders.

namespace sprout::literacy {

void Install();
void LoadAhead();  // workers read the two long lists that the login compares with the server's

}  // namespace sprout::literacy
