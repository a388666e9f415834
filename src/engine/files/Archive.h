#pragma once
// Zip archives, also with passwords. All functions may run on workers.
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
  static Result<Archive> FromBytes(std::string bytes, std::string_view password = {});
  const std::vector<std::string>& Names() const;
  bool Has(std::string_view name) const;
  Result<std::string> Read(std::string_view name) const;  // safe to call from several threads

 private:
  struct Body;
  std::shared_ptr<Body> body;
};

// Unpacks beside the old folder and swaps the new one in; nothing changes when it fails. An entry that would
// leave the folder is refused. `progress` hears the share done, from 0 to 1.
Result<void> Unpack(const std::string& archive, const std::string& folder, std::string_view password = {},
                    const std::function<void(float)>& progress = {});
// Packs the files below a folder, in the order of their names and without time stamps: same files, same
// bytes.
Result<void> Pack(const std::string& folder, const std::string& archive, std::string_view password = {});

}  // namespace sprout
