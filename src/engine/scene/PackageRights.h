#pragma once
// What packages may use. They may come from anybody, so their scenes and scripts reach nothing of the
// application but what it names here, and objects of their own scenes alone.
#include <span>
#include <string_view>

namespace sprout {

class Type;

constexpr int MostObjects = 20'000;
constexpr int MostComponents = 32;  // on one object

struct PackageRights {
  using Names = std::span<const std::string_view>;
  Names components = {};  // of their scenes and templates, and for their scripts
  Names templates = {};   // built-in ones, by the beginnings of their paths; those have what they need
  Names names = {};       // of namespaces, constants and services for scripts
  Names messages = {};    // that the application hears from scripts
  bool (*isOwnAddress)(std::string_view url) = nullptr;  // on the web; they reach no other
};
void AllowInPackages(const PackageRights& rights);  // whose lists have to last

namespace ForPackages {
bool MayHave(const Type* component);
bool MayUse(std::string_view templateFile);
bool MayName(const Type* type);
bool MaySend(std::string_view message);
bool MayFetch(std::string_view url);

bool HasScene(std::string_view name);  // one that is mounted, and none of the application
}  // namespace ForPackages

}  // namespace sprout
