// A screen on which developers can try all scenes for tracing and writing, and all rewards. Each has a
// button. When such a scene ends, this screen opens again.
#include "engine/core/Type.h"
#include "engine/files/Bundles.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/Toggle.h"
#include "writing/characters/OtherSetting.h"
#include "writing/tracing/DrawWord.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

// Start collects the scene names from two bundles, ShowKind makes a button for each name with the
// right prefix, and Open loads a scene after setting up the way back.
class TracingSamples : public Component {
 public:
  Ref<Object> list;
  Ref<Toggle> newWriteVersion;
  Ref<DrawWord> dictionary;

  void Start() override {
    for (const char* path : {"Developer/tracing", "Developer/writing"}) {
      auto bundle = Bundle::Open(FindBuiltIn(path));
      if (!bundle) return LogError("{}", bundle.error().detail);
      for (std::string& scene : (*bundle)->SceneNames()) scenes.push_back(std::move(scene));
      // Start runs again when this screen reopens, and the bundle from last time may still be
      // mounted under this path. It is taken out before the new one goes in.
      Bundle::Unmount((*bundle)->Path());
      Bundle::Mount(*bundle);
    }
    std::ranges::sort(scenes);
    ShowKind("NewVersion");
  }

  // Opens a tracing scene. `kind` is "Dictionary", "Writing" or the name of a template in assets/Tracing.
  void ShowKind(const std::string& kind) {
    while (Object* old = list->Child(0)) Destroy(old);
    dictionary->ResetDrawWord();
    bool draws = kind == "Dictionary";
    // Entries for "Writing" get wide cells: three of 300 take 900 of the 920 units, while six of
    // 96 take 576 of 620.
    list->Get<Grid>()->cell = Vec2{kind == "Writing" ? 300.f : 96.f, kind == "Writing" ? 62.f : 76.f};
    list->SetWidth(kind == "Writing" ? 920 : 620);
    list->SetAnchoredPosition({kind == "Writing" ? 0.f : -150.f, -100});
    // The dictionary has no scenes of its own name and borrows the letters of the "Teaching_"
    // scenes. The prefix is cut off for the label, so "Teaching_A" gives "A".
    std::string start = (draws ? "Teaching" : kind) + "_";
    for (const std::string& scene : scenes) {
      if (!scene.starts_with(start)) continue;
      std::string letters = scene.substr(start.size());
      Object* button = FindTemplate("Developer/LetterButton")->Create(list, "letter_" + letters);
      button->GetBelow<Text>()->text = letters;
      if (draws) button->Get<Button>()->click.Add([this, letters] { dictionary->ButtonClickEvent(letters); });
      else button->Get<Button>()->click.Add([this, scene] { Open(scene); });
    }
  }

 private:
  void Open(const std::string& scene) {
    // `usual` is a copy made before the links are replaced below, so going back also restores
    // them.
    auto back = [usual = TracingLinks::Get()] {
      Scenes::Load("TracingScene");
      TracingLinks::Get() = usual;
    };
    // The toggle belongs to this screen, which the new scene replaces, so its state is read now
    // and kept by value.
    TracingLinks::Get() = {.ChangeScene = back,
                           .IsNewWriteVersion = [isOn = bool(newWriteVersion->on)] { return isOn; },
                           .LoadScene = [back](const std::string&, bool) { back(); }};
    Bundle::SetCurrent(Bundle::WithScene(scene));
    // The task must outlive this component, because it goes on after the scene has changed. For
    // the same reason Show is static and owns copies of its arguments.
    StartGlobalTask(Show(scene, back));
  }

  static Task Show(std::string scene, Action back) {
    SceneLoad load = Scenes::Load(scene);
    while (!load.IsDone()) co_await NextFrame{};
    // The object can be found only once the scene has loaded. Scenes without one return through
    // the links set in Open.
    if (auto* reward = FindFirst<OtherSetting>()) reward->onComplete = back;
  }

  std::vector<std::string> scenes;
};

DESCRIBE(TracingSamples, Field(list), Field(newWriteVersion), Field(dictionary), Method(ShowKind));

}  // namespace sprout
