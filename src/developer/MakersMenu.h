#pragma once
// The developers' menu, which the documentation calls the makers' menu. It is in the scene "MakersScene".
// Some of its rows are shortcuts to screens of the application. Others open screens or templates to which no
// button in the application leads, and say why. Each feature has a page in the menu, in its own file in
// developer/pages/:
//
//   const MakersPage page("Pinyin", {
//       {"Curtain", OpensTemplate("PinyinPrefabs/Curtain")},
//       {"Old cups", OpensScene("OldCupScene"), "CupScene does its job"},
//       {"Lesson 3", [] { LevelManager::Open(3); }},
//   });
//
// A test script opens a row by tapping on the page and then on the row: tap("pages/Pinyin"),
// tap("rows/Curtain").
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
