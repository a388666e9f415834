#pragma once
// Hands the literacy sub-app to the shared folders.

namespace sprout::literacy {

void Install();
void LoadAhead();  // workers read the lists that the map asks for at its first frame

}  // namespace sprout::literacy
