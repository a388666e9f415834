/*
 * Holds the current LoginFlow without owning it: the caller of Use keeps it alive until replacing
 * it.
 */
#include "accounts/LoginQueues.h"

#include <stdexcept>

namespace sprout {

static LoginFlow* installed = nullptr;

LoginFlow& LoginFlow::Get() {
  if (!installed) throw std::logic_error("no LoginFlow is installed");
  return *installed;
}
LoginFlow* LoginFlow::Use(LoginFlow* flow) { return std::exchange(installed, flow); }

}  // namespace sprout
