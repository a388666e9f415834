/*
 * Maps each path in lower case to its real spelling, which Find returns.
 */
#include "engine/files/NameIndex.h"

#include "engine/core/Log.h"
#include "engine/core/Words.h"
#include "engine/files/Files.h"

namespace sprout {

void NameIndex::Add(std::string path) {
  std::string& known = paths[LowerCase(path)];
  if (!known.empty()) LogWarning("two files differ in case only: {} and {}", known, path);
  // The smaller path wins, so the result doesn't depend on the order of adding.
  if (known.empty() || path < known) known = std::move(path);
}

std::string NameIndex::Find(std::string_view path, std::span<const char* const> endings) const {
  std::string key = LowerCase(path);
  auto find = [&](const std::string& name) {
    auto found = paths.find(name);
    return found == paths.end() ? std::string() : found->second;
  };
  if (endings.empty()) return find(key);
  // The key is in lower case, so the endings must be, too.
  if (std::ranges::any_of(endings, [&](std::string_view ending) { return key.ends_with(ending); })) {
    std::string exact = find(key);
    if (!exact.empty()) return exact;
    // With ".png" among the endings, "a.jpg" becomes "a" and then finds "a.png", if ".jpg" is
    // listed as well.
    key.resize(key.rfind('.'));
  }
  for (std::string_view ending : endings)
    if (std::string found = find(key + std::string(ending)); !found.empty()) return found;
  return {};
}

}  // namespace sprout
