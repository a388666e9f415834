// Lists every letter in every kind of tracing scene. Each opens from a bundle and ends back here.
#include "engine/core/Type.h"
#include "engine/files/Bundles.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"
#include "writing/demos/DrawWord.h"
#include "writing/tracing/TracingProfile.h"

namespace sprout {

class TracingSamples : public Component {
 public:
  Ref<Object> list;
  Ref<Toggle> newWriteVersion;
  Ref<DrawWord> dictionary;

  void Start() override {
    auto bundle = Bundle::Open(FindBuiltIn("Developer/tracing"));
    if (!bundle) return LogError("{}", bundle.error().detail);
    scenes = (*bundle)->SceneNames();
    std::ranges::sort(scenes);
    Bundle::Unmount((*bundle)->Path());
    Bundle::Mount(*bundle);
    ShowKind("NewVersion");
  }

  // The name of a template in assets/Tracing, or "Dictionary".
  void ShowKind(const std::string& kind) {
    while (Object* old = list->Child(0)) Destroy(old);
    dictionary->ResetDrawWord();
    bool draws = kind == "Dictionary";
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
    auto back = [usual = TracingLinks::Get()] {
      Scenes::Load("TracingScene");
      TracingLinks::Get() = usual;
    };
    TracingLinks::Get() = {.ChangeScene = back,
                           .IsNewWriteVersion = [isOn = bool(newWriteVersion->on)] { return isOn; },
                           .LoadScene = [back](const std::string&, bool) { back(); }};
    Scenes::Load(scene);
  }

  std::vector<std::string> scenes;
};

DESCRIBE(TracingSamples, Field(list), Field(newWriteVersion), Field(dictionary), Method(ShowKind));

}  // namespace sprout
