/*
 * Runs the search for asset and scene names over single lines of code and counts the names that
 * match none of the three known files.
 */
#include "tools/check/Literals.h"

#include <gtest/gtest.h>

namespace sprout {

TEST(Literals, FindsMisspeltAssetsAndScenes) {
  const Literals literals({"Scenes/MainScene.json", "Prefabs/Exam/Result.json", "Audios/Main/hi_1.mp3"});
  const struct {
    const char* code;
    bool isMissing;
  } cases[] = {
      {R"(Create("Prefabs/exam/Result");)", false},
      {R"(Create("Prefabs/Exam/Resul");)", true},
      {R"(Create("MathPrefabs/Map");)", true},
      {R"(Play("Main/hi_1", "Main/hi_" + number, fmt::format("Main/hi_{}", 1));)", false},
      {R"(Play("Main/ho_" + number);)", true},
      {R"(Open("MainScene");)", false},
      {R"(Open("MianScenePad");)", true},
      {R"(Scenes::Load("Books");)", true},
      {R"(Find("Panel/title", "SceneBg", "v1/user");  // "OldScene")", false},
      {R"(Send("NextScene");  // not an asset)", false},
  };
  // A case has at most one missing name, so the flag doubles as the count. "Main/hi_" passes as
  // the beginning of Main/hi_1, but "Main/ho_" begins nothing.
  for (auto& [code, isMissing] : cases) EXPECT_EQ(literals.MissingIn(code).size(), size_t(isMissing)) << code;
}

}  // namespace sprout
