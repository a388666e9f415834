#pragma once
// Limits for the scenes, templates and scripts of packages. More is a mistake, or meant to harm.
#include <span>
#include <string_view>

namespace sprout {

constexpr int MostObjects = 20'000;
constexpr int MostComponents = 32;  // on one object

// The components that their scenes and templates may name; the list has to last. Built-in templates that they
// use may have any.
void AllowInPackages(std::span<const std::string_view> components);

}  // namespace sprout
