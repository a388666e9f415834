#pragma once
// Hands the knowledge courses to the shared folders.

namespace sprout::knowledge {

void Install();

}  // namespace sprout::knowledge
