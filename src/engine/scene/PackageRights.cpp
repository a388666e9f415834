/*
 * Answers what packages may contain, use, name, send and fetch, from one shared set of rights that
 * AllowInPackages() replaces as a whole. Before that call everything is refused, except templates
 * outside the built-in folder.
 */
#include "engine/scene/PackageRights.h"

#include <unordered_set>

#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {

using Types = std::unordered_set<const Type*>;
Types components, names;
// These refer to the caller's arrays without copying them, so the arrays must outlive every later
// query.
std::span<const std::string_view> templates, messages;
bool (*isOwnAddress)(std::string_view url) = nullptr;

Types Named(std::span<const std::string_view> list) {
  Types types;
  // An unknown name is logged and left out, so the remaining names still take effect.
  for (std::string_view name : list)
    if (const Type* type = Type::Find(name)) types.insert(type);
    else LogError("there is no {} that packages could use", name);
  return types;
}

}  // namespace

void AllowInPackages(const PackageRights& rights) {
  components = Named(rights.components);
  names = Named(rights.names);
  templates = rights.templates;
  messages = rights.messages;
  isOwnAddress = rights.isOwnAddress;
}

bool ForPackages::MayHave(const Type* component) { return components.contains(component); }
bool ForPackages::MayUse(std::string_view templateFile) {
  // Packages may use all templates that come from packages, which are those outside the built-in folder.
  if (!templateFile.starts_with(Folders::BuiltIn())) return true;
  // The allowed beginnings are relative to the built-in folder, without a leading slash.
  templateFile.remove_prefix(Folders::BuiltIn().size());
  while (templateFile.starts_with('/')) templateFile.remove_prefix(1);
  return std::ranges::any_of(templates, [&](auto beginning) { return templateFile.starts_with(beginning); });
}
bool ForPackages::MayName(const Type* type) { return names.contains(type); }
bool ForPackages::MaySend(std::string_view message) { return std::ranges::count(messages, message) > 0; }
// Without an address check, every address is refused.
bool ForPackages::MayFetch(std::string_view url) { return isOwnAddress && isOwnAddress(url); }

}  // namespace sprout
