#pragma once
// Reads zip archives, also those with passwords. All functions may run on workers.
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

class Archive {
 public:
  static Result<Archive> Open(const std::string& path, std::string_view password = {});
  const std::vector<std::string>& Names() const;
  bool Has(std::string_view name) const;
  // Reads an entry of the archive; may be called from any thread.
  Result<std::string> Read(std::string_view name) const;

 private:
  struct Body;
  std::shared_ptr<Body> body;
};

// Unpacks an archive into a new folder, which then replaces the old one. A failure changes nothing. Entries
// that would land outside the folder are refused. `progress` gets the finished share from 0 to 1.
Result<void> Unpack(const std::string& archive, const std::string& folder, std::string_view password = {},
                    const std::function<void(float)>& progress = {});

}  // namespace sprout
