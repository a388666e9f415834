#pragma once
// What downloaded packages may use. Since a package may come from anybody, its scenes and scripts can use
// only the parts of the application that are listed here, and only objects of their own scenes.
#include <span>
#include <string_view>

namespace sprout {

class Type;

constexpr int MostObjects = 20'000;
constexpr int MostComponents = 32;  // the greatest number of components on one object

struct PackageRights {
  using Names = std::span<const std::string_view>;
  Names components = {};  // components that packages may use in their scenes, templates and scripts
  // The beginnings of paths of built-in templates that packages may use. These templates may contain any
  // component.
  Names templates = {};
  Names names = {};     // namespaces, constants and services that scripts may use
  Names messages = {};  // messages that scripts may send to the application
  // Returns true for URLs that packages may use.
  bool (*isOwnAddress)(std::string_view url) = nullptr;
};
// Sets what packages may use. The lists are not copied, so they must stay valid.
void AllowInPackages(const PackageRights& rights);

namespace ForPackages {
bool MayHave(const Type* component);
bool MayUse(std::string_view templateFile);
bool MayName(const Type* type);
bool MaySend(std::string_view message);
bool MayFetch(std::string_view url);

// True if a mounted package has the scene and the application has none of that name.
bool HasScene(std::string_view name);
}  // namespace ForPackages

}  // namespace sprout
