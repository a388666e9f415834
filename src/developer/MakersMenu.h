#pragma once
// The makers' menu, scene "MakersScene": one place for everything that no button of the application leads to.
// Each feature has one page, in a file of its own in developer/pages/:
//
//   const MakersPage page("Pinyin", {
//       {"Curtain", OpensTemplate("PinyinPrefabs/Curtain")},
//       {"Cups", OpensScene("CupScene")},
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
};

// A static variable, which adds itself to the menu as a DESCRIBE does to the types.
struct MakersPage {
  MakersPage(std::string title, std::vector<MakersRow> rows);
};

Action OpensScene(std::string name);
Action OpensTemplate(std::string path);  // on the menu's canvas, over the menu

}  // namespace sprout
