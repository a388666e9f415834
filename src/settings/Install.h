#pragma once

namespace sprout::settings {

void Install();

}  // namespace sprout::settings
