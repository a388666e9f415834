// Rows of the developers' menu for the English word cards. Each card opens from a copy of its package that is
// part of the application.
#include "developer/MakersMenu.h"
#include "engine/files/Files.h"
#include "lessons/LoadHotPatchCtrl.h"
#include "navigation/loading/LoadControllers.h"
#include "ui/GameManager.h"
#include "writing/painting/CourseScript.h"
#include "writing/painting/PaintingLinks.h"

namespace sprout {
namespace {

void Begin(std::shared_ptr<BaseLoadCtrl> load) {
  load->LoadSceneType = LoadingType::Loading2;
  LoadingCtrl::getInstance().RemoveScene();
  LoadingCtrl::getInstance().AddScene(std::move(load));
  LoadingCtrl::getInstance().GoLoading();
}

void LoadCard(const std::string& word, int id, Action back) {
  std::string folder = fmt::format("{}/Developer/Cards/{}/resource_android/", Folders::BuiltIn(), word);
  auto load = std::make_shared<LoadHotPatchCtrl>();
  load->ModuleName = "Paint";
  load->LevelId = id;
  load->AssetPath = folder + "levelresources";
  load->SceneName = "scene_1";
  load->ScenePath = folder + load->SceneName;
  load->ActionBack = back;
  load->ActionReset = [=] { LoadCard(word, id, back); };
  Begin(load);
}

void OpenCard(const std::string& word, int id) {
  auto back = [usual = PaintingLinks::Get()] {
    PaintingLinks::Get() = usual;
    GameManager::Instance().HideBtnBack();
    auto load = std::make_shared<LoadBackSceneCtrl>();
    load->BackSceneName = "MakersScene";
    load->ClearResources = true;
    Begin(load);
  };
  PaintingLinks::Get() = {.LevelId = [id] { return id; }, .Complete = back};
  LoadCard(word, id, back);
}

std::vector<MakersRow> Rows() {
  std::vector<MakersRow> rows;
  for (std::string word :
       {"pig", "cat", "fish", "duck", "apple", "pear", "cherry", "carrot", "car", "boat", "house", "kite"})
    rows.push_back({word, [word, id = int(rows.size()) + 1] { OpenCard(word, id); }});
  rows.push_back({"Forget the guide", [] { PaintCourseKey.Set(0); }, OnlyHere::ForTests});
  rows.push_back({"Scratch and scribble", OpensScene("ScribbleScene"), OnlyHere::Sample});
  rows.push_back({"Test canvas", OpensScene("SelfMadePaintScene"), OnlyHere::Sample});
  rows.push_back({"Textures and buttons", OpensScene("TextureScene"), OnlyHere::Sample});
  return rows;
}

const MakersPage page("Word cards", Rows());

}  // namespace
}  // namespace sprout
