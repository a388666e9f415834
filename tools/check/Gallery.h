#pragma once
#include <string>
#include <vector>

namespace sprout {

// Saves a picture of each scene and template, for phones and for tablets, as it looks shortly after it has
// appeared. Each picture is made in its own process, so that they don't affect each other. Returns how many
// pictures couldn't be made.
int DrawGallery(const std::string& folder, std::vector<std::string> names);
// Makes a single picture of a scene or template. DrawGallery starts a process for each call of this function.
int DrawScreen(const std::string& name, const std::string& size, const std::string& file);

}  // namespace sprout
