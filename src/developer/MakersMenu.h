#pragma once
// The makers' menu, scene "MakersScene", which only developers see. Some of its rows are shortcuts to
// screens of the application; others open what nothing in the application opens, and say why. Screens that
// were replaced by others have no row. Each feature has one page, in its own file in developer/pages/:
//
//   const MakersPage page("Pinyin", {
//       {"Curtain", OpensTemplate("PinyinPrefabs/Curtain")},
//       {"Old cups", OpensScene("OldCupScene"), "CupScene does its job"},
//       {"Lesson 3", [] { LevelManager::Open(3); }},
//   });
//
// A play script taps the page and then the row: tap("pages/Pinyin"), tap("rows/Curtain").
#include <string>
#include <vector>

#include "engine/core/Event.h"

namespace sprout {

struct MakersRow {
  std::string caption;  // also the name of its button, so it must not contain "/"
  Action open;
  std::string onlyHere{};  // why nothing in the application opens this; empty if something does
};

namespace OnlyHere {
inline constexpr const char *Sample = "Sample", *ForTests = "For tests";
}

// A page of the makers' menu. Define it as a static variable; it adds itself to the menu.
struct MakersPage {
  MakersPage(std::string title, std::vector<MakersRow> rows);
};

Action OpensScene(std::string name);
Action OpensTemplate(std::string path);  // creates the template on top of the menu

}  // namespace sprout
