// Two versions of the buttons above the literacy sub-app's map that the built-in templates do not use.
#include "literacy/map/StageSwitch.h"

#include "tests/Waiting.h"
#include "tests/platform/TestDevice.h"

namespace sprout {
namespace {

struct StageSwitchTest : DeviceTest {
  StageSwitchTest() {
    World::SetActive(World::Add("scene"));
    Object::Create("Audio Source")->Add<AudioSource>();
  }
  ~StageSwitchTest() override { World::Clear(); }
  static Ref<Object> Make(const char* json) {
    Object* made = (*Template::Decode(json, Folders::BuiltIn() + "/switch.json"))->Create();
    Pass(0.1);
    return made;
  }
};

TEST_F(StageSwitchTest, OpensItsPanelAndHidesTheShortcuts) {
  const Ref<Object> made = Make(R"({ "name": "switch",
    "LevelSwitchNew": { "progress1": "bar", "btnSwitchMove": "mark", "buttons": "strip", "levelHint": "label",
      "textLevelNum": "label", "stageOther": "panel", "SwitchMovingObj": "strip", "imgClickDown": "down",
      "imgClickUp": "up" },
    "children": [
      { "name": "bar", "Image": {} }, { "name": "mark" }, { "name": "label", "Text": {} },
      { "name": "strip", "children": [ { "name": "1", "at": [3, 0] } ] },
      { "name": "panel", "active": false }, { "name": "down" }, { "name": "up", "active": false } ] })");
  auto* stages = made->Get<LevelSwitchNew>();
  EXPECT_EQ(made->Child("label")->Get<Text>()->text.get(), "1-100");
  EXPECT_EQ(made->Child("mark")->LocalPosition().x, 3);

  stages->ClickStageOther();
  stages->ClickStageOther();
  EXPECT_TRUE(made->Child("panel")->IsActive()) << "a tap while it grows does not count";
  Pass(0.5);
  stages->ClickStageOther();
  EXPECT_FALSE(made->Child("panel")->IsActive());

  stages->ClickShowMovingObj();
  EXPECT_FALSE(made->Child("strip")->IsActive() || made->Child("down")->IsActive());
  EXPECT_TRUE(made->Child("up")->IsActive());

  stages->ClickStageSwitch(2);
  Pass(0.1);
  EXPECT_FALSE(made);
}

TEST_F(StageSwitchTest, MovesItsMarkAndLabelWithFourButtons) {
  const Ref<Object> made = Make(R"({ "name": "switch",
    "LevelSwitch": { "btnSwitch": "mark", "btnSwitchs": "buttons", "btnTexts": "labels" },
    "children": [
      { "name": "mark" },
      { "name": "buttons",
        "children": [ { "name": "1", "at": [1, 0] }, { "name": "2", "at": [2, 0] } ] },
      { "name": "labels",
        "children": [ { "name": "1", "active": false }, { "name": "2", "active": false } ] } ] })");
  auto* stages = made->Get<LevelSwitch>();
  EXPECT_TRUE(made->Child("labels/1")->IsActive());
  stages->ClickEvent(0);  // the map already shows this stage
  stages->ClickEvent(8);  // this stage has no button
  Pass(5);
  ASSERT_TRUE(made);
  EXPECT_EQ(made->Child("mark")->Position().x, 1);
  EXPECT_FALSE(made->Child("labels/1")->IsActive()) << "the label goes when nothing happens";

  stages->ClickEvent(1);
  Pass(0.6);
  EXPECT_EQ(made->Child("mark")->Position().x, 2);
  EXPECT_TRUE(made->Child("labels/2")->IsActive());
  Pass(0.6);
  EXPECT_FALSE(made);
}

}  // namespace
}  // namespace sprout
