#pragma once
// Registers the literacy sub-app, so that the code which all sub-apps share can use it.

namespace sprout::literacy {

void Install();
// Reads the lists of all levels and of their packages in the background. The login needs them soon, to
// compare them with the server's lists.
void LoadAhead();

}  // namespace sprout::literacy
