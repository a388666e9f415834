#pragma once
// The makers' menu, scene "MakersScene". It has two kinds of rows: short ways to what the application opens
// as well, and what nothing in the application leads to, each with the reason. A screen whose job another one
// does gets no button. Each feature has one page, in a file of its own in developer/pages/:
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
  std::string caption;  // also the name of its button, so without "/"
  Action open;
  std::string onlyHere{};  // why nothing in the application leads there; empty if something does
};

namespace OnlyHere {
inline constexpr const char *Sample = "Sample", *ForTests = "For tests";
}

// A static variable, which adds itself to the menu as a DESCRIBE does to the types.
struct MakersPage {
  MakersPage(std::string title, std::vector<MakersRow> rows);
};

Action OpensScene(std::string name);
Action OpensTemplate(std::string path);  // on the menu's canvas, over the menu

}  // namespace sprout
