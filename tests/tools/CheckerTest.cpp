/*
 * Builds a small project in a temporary folder, runs the checker over it and compares the reported
 * faults with an expected list, one by one and in order. Faults arrive through a callback that
 * appends them to a vector, so the order of the reports is part of the test. An expected entry
 * pairs the file at the start of a message with a piece of text that must occur in it.
 */
#include "tools/check/Checker.h"

#include "engine/core/Json.h"
#include "engine/core/World.h"
#include "engine/draw/Window.h"
#include "engine/files/Archive.h"
#include "platform/BuildSettings.h"
#include "tests/TestFolder.h"

namespace sprout {

// Each file has one error, except for "data.json", "fine.json" and "part.json".
TEST(Checker, ReportsFileObjectAndFieldOfEachError) {
  // Level scripts can read the numbers of the distribution channels from these settings.
  UseBuildSettings(*ParseJson(*ReadFile("assets/config/build.json"), true));
  TestFolder folder;
  ASSERT_TRUE(Window::Open({.title = "test", .visible = false}));
  // The click in part.json names "title", which only fine.json has. No fault is expected for it,
  // because fine.json uses the part.
  const std::pair<const char*, const char*> Files[] = {
      {"a.json", R"({"children": [{"name": "b", "Image": {"picture": "none"}}]})"},
      {"broken.json", R"({"children": )"},
      {"data.json", R"({"list": [1, 2]})"},
      {"fine.json", R"({"children": [{"name": "title", "Text": {}}], "use": "part"})"},
      {"part.json", R"({"Button": {}, "on": {"click": "title/Text.SetEnabled"}})"},
      {"Scenes/S.json", R"({"objects": [{"name": "c", "Nobody": {}}]})"},
      {"Scenes/T.json", R"({"objects": [{"name": "d", "Button": {}, "on": {"click": "x/Button.Go"}}]})"},
      {"Scenes/U.json", R"({"objects": [{"name": "e", "pad": {"Text": {"size": "big"}}}]})"},
  };
  for (auto& [name, text] : Files) folder.Put(std::string("builtin/") + name, text);
  // The scripts define Card while the scene below asks for Crad, which gives the last expected
  // fault.
  folder.Put("builtin/Res/1/dll/ZefProject.dll", "Card = class('Card')");
  folder.Put("level/Scenes/play.json",
             R"({"objects": [{"name": "f", "ZefScriptBehaviour": {"scriptName": "Crad"}}]})");
  ASSERT_TRUE(Pack(folder / "level", folder / "play"));
  // The packed level lies among the built-in resources, so its fault begins with Res/1/play and
  // not with the scene's path.
  folder.Put("builtin/Res/1/resource_android/play", folder.Get("play"));

  std::vector<std::string> faults;
  Checker checker([&](const std::string& fault) { faults.push_back(fault); });
  checker.CheckBuiltIn();
  const std::pair<const char*, const char*> Expected[] = {
      {"broken.json", "unexpected end"},
      {"Scenes/S.json", "c: there is no component \"Nobody\""},
      {"Scenes/T.json", "d: on click: \"x\" was not found"},
      {"Scenes/U.json", "e: Text.size: must be a number"},
      {"a.json", "b: Image.picture: there is no \"none\""},
      {"Res/1/play", "f: the level's scripts have no class Crad"},
  };
  // Must stop the test on a mismatch, since the loop uses the index of a fault for Expected too.
  ASSERT_EQ(faults.size(), std::size(Expected)) << fmt::format("{}", fmt::join(faults, "\n"));
  for (size_t i = 0; i < faults.size(); ++i) {
    EXPECT_TRUE(faults[i].starts_with(Expected[i].first)) << faults[i];
    EXPECT_NE(faults[i].find(Expected[i].second), faults[i].npos) << faults[i];
  }
}

}  // namespace sprout
