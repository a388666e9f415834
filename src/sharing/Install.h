#pragma once

namespace sprout::sharing {

void Install();

}  // namespace sprout::sharing
