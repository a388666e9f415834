#pragma once
#include <string>
#include <vector>

namespace sprout {

// Saves pictures of scenes and templates for phones and pads, taken shortly after they have appeared. Each is
// drawn in its own process, so that they don't affect each other. Returns the number of failures.
int DrawGallery(const std::string& folder, std::vector<std::string> names);
// Draws a single picture; the main function of each process that DrawGallery starts.
int DrawScreen(const std::string& name, const std::string& size, const std::string& file);

}  // namespace sprout
