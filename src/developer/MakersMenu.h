#pragma once
// The developers' menu, which opens screens that no button leads to. It is in the scene "MakersScene".
#include <string>
#include <vector>

#include "engine/core/Event.h"

namespace sprout {

struct MakersRow {
  // The row's text. It is also the name of the row's button, so it must not contain "/".
  std::string caption;
  Action open;
  // Why no button in the application leads to this screen; empty if there is one.
  std::string onlyHere{};
};

namespace OnlyHere {
inline constexpr const char *Sample = "Sample", *ForTests = "For tests";
}

// A page of the developers' menu. Define it as a static variable; its constructor adds it to the menu.
struct MakersPage {
  MakersPage(std::string title, std::vector<MakersRow> rows);
};

Action OpensScene(std::string name);
// Returns a function that creates an object from a template, on top of the menu.
Action OpensTemplate(std::string path);

}  // namespace sprout
