#include "engine/core/Resource.h"

#include "engine/core/Log.h"

namespace sprout {

std::shared_ptr<Resource> LoadResource(const ResourceKind&, std::string_view path, bool mayMiss) {
  if (!mayMiss) LogOnce(LogKind::Warning, fmt::format("there is no {}", path));
  return nullptr;
}

}  // namespace sprout
