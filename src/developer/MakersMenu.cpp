#include "developer/MakersMenu.h"

#include <map>

#include "engine/core/World.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "navigation/loading/LoadingCtrl.h"
#include "ui/SwitchTo.h"

namespace sprout {

static std::map<std::string, std::vector<MakersRow>>& Pages() {
  static auto* pages = new std::map<std::string, std::vector<MakersRow>>;
  return *pages;
}

MakersPage::MakersPage(std::string title, std::vector<MakersRow> rows) {
  auto& page = Pages()[title];
  page.insert(page.end(), rows.begin(), rows.end());
}

// The developers' menu. It lists its pages on the left and the rows of the selected page on the right.
class MakersMenu : public Component {
 public:
  void Start() override {
    if (!FindObject("MakersReturn")) Create("Prefabs/Test/MakersReturn")->SetName("MakersReturn");
    for (auto& [name, page] : Pages())
      AddButton("Prefabs/Test/MakersPage", pages, name, [this, name] { ShowPage(name); });
    ShowPage(shown.empty() ? Pages().begin()->first : shown);
  }

  Ref<Object> pages, rows;
  Ref<Text> title;

 private:
  void ShowPage(const std::string& name) {
    shown = name;
    title->text = name;
    while (Object* row = rows->Child(0)) Destroy(row);
    for (const MakersRow& row : Pages()[name]) {
      const bool isReached = row.onlyHere.empty();
      Object* button = AddButton(isReached ? "Prefabs/Test/MakersRow" : "Prefabs/Test/MakersOnlyRow", rows,
                                 row.caption, row.open);
      if (!isReached) button->Child("reason")->Get<Text>()->text = row.onlyHere;
    }
  }
  static Object* AddButton(std::string_view path, Object* parent, const std::string& caption, Action click) {
    Object* button = Create(path, parent);
    button->SetName(caption);
    button->GetBelow<Text>()->text = caption;
    button->Get<Button>()->click.Add(std::move(click));
    return button;
  }

  // The selected page of the menu. It stays selected when the developer returns from another screen.
  static inline std::string shown;
};
DESCRIBE(MakersMenu, Field(pages), Field(rows), Field(title));

// A small button that returns to the developers' menu. It lies on top of every screen that was opened from
// the menu.
class MakersReturn : public Component {
 public:
  void Awake() override { World::Keep(object); }
  void Return() {
    Time::SetScale(1);
    LoadingCtrl::getInstance().RemoveScene();
    LoadingCtrl::getInstance().IsLoading = false;
    // Removes message boxes and loading screens that are still open.
    SwitchTo(AppType::Chinese, UiChange::Always);
    Scenes::Load("MakersScene");
  }
};
DESCRIBE(MakersReturn, Method(Return));

Action OpensScene(std::string name) {
  return [name] { Scenes::Load(name); };
}

Action OpensTemplate(std::string path) {
  return [path] {
    auto* menu = FindFirst<MakersMenu>();
    Create(path, menu ? &*menu->object : nullptr);
  };
}

}  // namespace sprout
