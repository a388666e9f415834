#pragma once
#include <string>
#include <vector>

namespace sprout {

// Draws scenes and templates for phone and pad as they look after a moment, each in a process of its own, so
// that none disturbs another. Returns how many could not be drawn.
int DrawGallery(const std::string& folder, std::vector<std::string> names);
// The main function of such a process.
int DrawScreen(const std::string& name, const std::string& size, const std::string& file);

}  // namespace sprout
