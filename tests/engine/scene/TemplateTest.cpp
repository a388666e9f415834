#include "engine/scene/Template.h"

#include <gtest/gtest.h>

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/draw/Window.h"
#include "engine/files/Files.h"
#include "engine/scene/PackageRights.h"
#include "engine/scene/Scenes.h"
#include "tests/TestFolder.h"
#include "tests/Waiting.h"

namespace sprout {

class TemplatePart : public Component {
 public:
  void Press(int number) { pressed = number; }
  Event<> click;
  Ref<Object> title;
  std::string text;
  float size = 1;
  int pressed = 0;
};
DESCRIBE(TemplatePart, Field(click), Field(title), Field(text), Field(size), Method(Press));

class TemplateGhost : public Component {
 public:
  void OnDestroy() override {
    World::SetActive(nullptr);
    Object::Create("Ghost");
    Scenes::Load("One", {.beside = true});
  }
};
DESCRIBE(TemplateGhost);

struct TemplateTest : testing::Test {
  TestFolder folder;
  std::vector<std::string> problems;

  void SetUp() override {
    // An earlier test may have left the window with the size of a tablet.
    if (Window::IsOpen()) Window::Resize(400, 200);
    SetProblemListener([this](std::string problem) { problems.push_back(problem); });
  }
  void TearDown() override {
    SetProblemListener(nullptr);
    World::Clear();
  }
  void Write(const std::string& name, std::string_view text) { folder.Put("builtin/" + name, text); }
};

TEST_F(TemplateTest, CopiesOtherTemplatesWithChanges) {
  Write("ui/Button.json", R"json({"with": {"caption": "", "color": "red"}, "rect": {"size": [100, 50]},
    "TemplatePart": {"text": "${color} button", "title": "caption"},
    "children": [{"name": "caption", "TemplatePart": {"text": "$caption"}}]})json");
  Write("ui/Box.json", R"json({ // comments are fine
    "TemplatePart": {"title": "btnOk"}, "rect": {"size": [600, 300]},
    "children": [{"name": "btnOk", "use": "ui/Button", "with": {"caption": "好"}, "rect": {"right": 20, "bottom": 10},
                  "change": {"caption": {"TemplatePart": {"size": 3}, "pad": {"scale": 0.5}}},
                  "on": {"click": "TemplatePart.Press(7)"}}],
    "pad": {"scale": 0.8}})json");
  Object* box = Create("ui/Box");
  ASSERT_TRUE(box);
  EXPECT_EQ(problems, std::vector<std::string>{});
  EXPECT_EQ(box->Name(), "Box(Clone)");
  Object* button = box->Child("btnOk");
  auto* part = button->Get<TemplatePart>();
  EXPECT_EQ(box->Get<TemplatePart>()->title.get(), button);
  EXPECT_EQ(part->text, "red button");
  EXPECT_EQ(part->title.get(), button->Child("caption"));
  EXPECT_EQ(button->Child("caption")->Get<TemplatePart>()->text, "好");
  EXPECT_EQ(button->Child("caption")->Get<TemplatePart>()->size, 3);
  EXPECT_EQ(button->LocalPosition(), Vec3(300 - 20 - 50, -150 + 10 + 25));
  part->click.Raise();
  EXPECT_EQ(part->pressed, 7);
  EXPECT_EQ(button->Child("caption")->LocalScale().x, 1);
  Object* onPad = Create("ui/BoxPad");
  EXPECT_EQ(onPad->LocalScale().x, 0.8f);
  EXPECT_EQ(onPad->FindBelow("caption")->LocalScale().x, 0.5f);
}

TEST_F(TemplateTest, AddsTemplatesBelowTheOneThatItUses) {
  Write("ui/Part.json", R"json({"with": {"text": ""}, "TemplatePart": {"text": "$text"}})json");
  Write("ui/Row.json",
        R"json({"children": [{"name": "row", "children": [{"use": "ui/Part", "name": "a"}]}]})json");
  Write("Wide.json", R"json({"use": "ui/Row", "change": {"row": {"children": [
    {"name": "b", "use": "ui/Part", "with": {"text": "added"}}]}}})json");
  Object* row = Create("Wide")->Child("row");
  EXPECT_EQ(problems, std::vector<std::string>{});
  ASSERT_EQ(row->ChildCount(), 2);
  EXPECT_EQ(row->Child("b")->Get<TemplatePart>()->text, "added");
}

TEST_F(TemplateTest, PassesValuesToTheTemplateThatItUses) {
  Write("ui/Panel.json", R"json({"with": {"look": "plain"}, "TemplatePart": {"text": "$look"}})json");
  Write("ui/Box.json", R"json({"use": "ui/Panel", "with": {"look": "soft", "title": "none"},
    "children": [{"name": "title", "TemplatePart": {"text": "$title"}}]})json");
  Write("Own.json", R"json({"use": "ui/Box", "with": {"title": "own"}})json");
  Write("Both.json", R"json({"children": [{"name": "box", "use": "ui/Box", "with": {"look": "bold"}}]})json");
  Object *own = Create("Own"), *box = Create("Both")->Child("box");
  EXPECT_EQ(problems, std::vector<std::string>{});
  EXPECT_EQ(own->Get<TemplatePart>()->text, "soft");
  EXPECT_EQ(own->Child("title")->Get<TemplatePart>()->text, "own");
  EXPECT_EQ(box->Get<TemplatePart>()->text, "bold");
  EXPECT_EQ(box->Child("title")->Get<TemplatePart>()->text, "none");
}

TEST_F(TemplateTest, ReportsFileObjectAndFieldOfAnErrorAndContinues) {
  Write("Bad.json", R"json({"children": [
    {"name": "a", "TemplatePart": {"size": "big", "title": "nobody", "colour": 1, "text": "kept"}, "Nonsense": {}},
    {"name": "b", "TemplatePart": {}, "on": {"click": "TemplatePart.Push", "swipe": "a/TemplatePart.Press(1)"}}]})json");
  Object* bad = Create("Bad");
  ASSERT_TRUE(bad);
  EXPECT_EQ(bad->Child("a")->Get<TemplatePart>()->text, "kept");
  ASSERT_EQ(problems.size(), 6u);
  for (auto& problem : problems) EXPECT_NE(problem.find("Bad.json: "), std::string::npos) << problem;
  EXPECT_NE(problems[1].find("a: TemplatePart.size: must be a number"), std::string::npos) << problems[1];
  Write("Broken.json", R"json({"children": [)json");
  EXPECT_EQ(Create("Broken"), nullptr);
}

TEST_F(TemplateTest, CannotUseFilesOfTheDataFolder) {
  folder.Put("data/Works/voice.wav", "private");
  Write("Prying.json", R"json({"with": {"file": "Works/voice.wav"}, "TemplatePart": {},
    "on": {"click": "TemplatePart.Press(\"${file}\")"}, "children": [{"Video": {"path": "$file"}}]})json");
  Write("ByAddress.json", fmt::format(R"({{"use": "Prying", "with": {{"file": "file://{}?x"}}}})",
                                      folder / "data/Works/%76oice.wav"));
  for (const char* file : {"Prying", "ByAddress"}) {
    problems.clear();
    Object* prying = Create(file);
    ASSERT_TRUE(prying);
    EXPECT_TRUE(prying->Child(0)->Components().empty());
    ASSERT_EQ(problems.size(), 2u);
    for (auto& problem : problems) EXPECT_NE(problem.find("foreign file"), std::string::npos) << problem;
  }
}

TEST_F(TemplateTest, LimitsTheNumberOfWaitingScenes) {
  Write("Scenes/One.json", R"json({"objects": [{"name": "One"}]})json");
  int served = 0;
  int token = Scenes::ActiveChanged.Add([&](std::string) { ++served; });
  for (int i = 0; i < 100'000; ++i) Scenes::Load("One");
  PassUntil([&] { return !Scenes::IsBusy() || served > 100; });
  Scenes::ActiveChanged.Remove(token);
  EXPECT_GT(served, 0);
  EXPECT_LT(served, 100);
}

TEST_F(TemplateTest, RefusesTemplatesThatUseThemselves) {
  Write("ui/A.json", R"json({"children": [{"name": "a", "use": "ui/B"}, {"name": "b", "use": "ui/B"}]})json");
  Write("ui/B.json", R"json({"children": [{"name": "a", "use": "ui/A"}, {"name": "b", "use": "ui/A"}]})json");
  ASSERT_TRUE(Create("ui/A"));
  ASSERT_TRUE(!problems.empty() && problems.size() < 20) << "they would grow without end";
  EXPECT_NE(problems[0].find("uses itself"), std::string::npos) << problems[0];
}

TEST_F(TemplateTest, RefusesTemplatesThatAreTooLarge) {
  // Each case is a chain of templates that use the next one: twice, with a doubled text, or deeply nested.
  const struct {
    std::string kind, text;
    int count;
  } Cases[] = {
      {"Twice", R"({"children": [{"use": "$next"}, {"use": "$next"}]})", 30},
      {"Text", R"({"with": {"a": "x"}, "TemplatePart": {"text": "$a"},
                  "children": [{"use": "$next", "with": {"a": "${a}${a}"}}]})",
       40},
      {"Deep", R"({"children": [{"children": [{"children": [{"use": "$next"}]}]}]})", 400},
  };
  for (auto& [kind, text, count] : Cases) {
    for (int i = 0; i < count; ++i) {
      std::string one = text;
      for (size_t at; (at = one.find("$next")) != one.npos;)
        one.replace(at, 5, fmt::format("{}{}", kind, i + 1));
      Write(fmt::format("{}{}.json", kind, i), one);
    }
    Write(fmt::format("{}{}.json", kind, count), R"({"with": {"a": ""}})");
  }
  for (auto& each : Cases) EXPECT_THROW(Create(each.kind + "0"), std::length_error) << each.kind;
}

TEST_F(TemplateTest, PackagesUseOnlyAllowedComponentsAndObjects) {
  static constexpr std::string_view Allowed[] = {"TemplatePart"};
  static constexpr std::string_view Templates[] = {"ui/Part", "ui/Holder"};
  AllowInPackages({.components = Allowed, .templates = Templates});
  Write("ui/Part.json", R"({"TemplatePart": {"text": "built in"}, "TemplateGhost": {}})");
  Write("ui/Secret.json", R"({"TemplatePart": {}})");
  Write("ui/Holder.json", R"({"with": {"parts": []}, "children": "$parts"})");
  Object* keeper = Object::Create("keeper");
  auto* kept = keeper->Add<TemplatePart>();
  World::Keep(keeper);
  auto scene = Template::Decode(R"json({"children": [
    {"name": "a", "TemplatePart": {"title": "/keeper"}, "TemplateGhost": {},
     "on": {"click": ["/keeper/TemplatePart.Press(7)", "TemplatePart.Press(8)"]}},
    {"name": "b", "use": "ui/Part"},
    {"name": "c", "use": "ui/Holder", "with": {"parts": [{"name": "d", "TemplateGhost": {}},
                                                             {"name": "e", "use": "ui/Secret"}]}}]})json",
                                "Scenes/Strange.json");
  ASSERT_TRUE(scene);
  Object* root = (*scene)->Create();
  for (const char* name : {"a", "c/d"}) EXPECT_FALSE(root->Child(name)->Get<TemplateGhost>()) << name;
  EXPECT_TRUE(root->Child("c/e")->Components().empty()) << "no template for packages";
  EXPECT_TRUE(root->Child("b")->Get<TemplateGhost>()) << "a built-in template has what it needs";
  EXPECT_EQ(root->Child("b")->Get<TemplatePart>()->text, "built in");
  auto* part = root->Child("a")->Get<TemplatePart>();
  part->click.Raise();
  EXPECT_EQ(part->pressed, 8);
  EXPECT_EQ(kept->pressed, 0) << "it survives all scenes";
  EXPECT_FALSE(part->title);
  ASSERT_FALSE(problems.empty());
  EXPECT_NE(problems[0].find("packages have no TemplateGhost"), std::string::npos) << problems[0];
}

TEST_F(TemplateTest, ScenesLoadInOrderAndTheOldOneIsDestroyedFirst) {
  Write("Scenes/One.json", R"json({"objects": [{"name": "Shared"}, {"name": "OnlyOne"}]})json");
  Write("Scenes/Last.json", R"json({"objects": [{"name": "Last", "TemplateGhost": {}}]})json");
  Write("Scenes/Two.json", R"json({"objects": [{"name": "Shared"}]})json");
  std::vector<std::string> active;
  int token = Scenes::ActiveChanged.Add([&](std::string name) { active.push_back(name); });
  Scenes::Load("One");
  Scenes::Load("Missing");
  Scenes::Load("Two");
  PassUntil([] { return !Scenes::IsBusy(); });
  EXPECT_EQ(active, (std::vector<std::string>{"One", "Two"}));
  EXPECT_EQ(FindObject("OnlyOne"), nullptr);
  EXPECT_TRUE(FindObject("Shared"));

  SceneLoad held = Scenes::Load("OnePad", {.beside = true, .hold = true});
  PassUntil([&] { return held.IsRead(); });
  RunFrame(0.01);
  EXPECT_FALSE(Scenes::IsLoaded("OnePad"));
  held.Release();
  PassUntil([&] { return held.IsDone(); });
  EXPECT_EQ(Scenes::ActiveName(), "Two");
  EXPECT_TRUE(FindObject("OnlyOne"));
  Scenes::Unload("OnePad");
  PassUntil([] { return !Scenes::IsBusy(); });
  EXPECT_EQ(FindObject("OnlyOne"), nullptr);

  // A scene that was loaded in advance, but is not shown yet, does not block other scenes. It is discarded
  // when the active scene is replaced.
  held = Scenes::Load("One", {.hold = true});
  Scenes::Load("OnePad", {.beside = true});
  EXPECT_TRUE(PassUntil([] { return Scenes::IsLoaded("OnePad"); }));
  EXPECT_FALSE(held.IsDone());
  Scenes::Load("Two");
  held.Release();
  EXPECT_TRUE(PassUntil([] { return !Scenes::IsBusy(); }));
  EXPECT_TRUE(held.IsDone() && held.Failed());
  EXPECT_EQ(active.back(), "Two");
  EXPECT_EQ(std::ranges::count(active, "One"), 1);

  // An object that creates objects and loads a scene while it is destroyed.
  Scenes::Load("Last");
  Scenes::Load("Two");
  PassUntil([] { return !Scenes::IsBusy(); });
  EXPECT_EQ(Scenes::ActiveName(), "Two");
  EXPECT_TRUE(Scenes::IsLoaded("One"));
  EXPECT_EQ(World::Scenes().size(), 3u) << "with the survivors";
  EXPECT_FALSE(FindObject("Ghost"));
  Scenes::ActiveChanged.Remove(token);
}

}  // namespace sprout
