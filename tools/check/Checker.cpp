#include "tools/check/Checker.h"

#include <filesystem>

#include "engine/core/Json.h"
#include "engine/core/Words.h"
#include "engine/core/Workers.h"
#include "engine/draw/Window.h"
#include "engine/files/Archive.h"
#include "engine/files/Bundles.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "engine/script/ScriptDomain.h"
#include "lessons/script/ILScriptBehaviour.h"
#include "lessons/script/ZefScriptBehaviour.h"

namespace sprout {
namespace {
namespace fs = std::filesystem;

constexpr Area Sizes[] = {{0, 0, 1559, 720}, {0, 0, 1024, 768}};

std::vector<std::string> FilesBelow(const std::string& folder, std::string_view ending) {
  std::vector<std::string> files;
  if (fs::exists(folder))
    for (auto& entry : fs::recursive_directory_iterator(folder))
      if (entry.is_regular_file() && entry.path().string().ends_with(ending)) files.push_back(entry.path());
  std::ranges::sort(files);
  return files;
}

// Returns whether a JSON file is a template of an object. Other JSON files are word lists, settings and
// skeleton animations.
bool IsTemplate(const Value& file) {
  static constexpr std::string_view Own[] = {"objects", "children", "use", "rect", "on"};
  if (!file.AsRecord() || file.AsRecord()->Find("SubTexture")) return false;
  return std::ranges::any_of(*file.AsRecord(), [](auto& entry) {
    return std::ranges::find(Own, entry.name) != std::end(Own) || std::isupper(uint8_t(entry.name[0]));
  });
}

// Returns a file name in lower case and without ".json", because the application also finds its files by such
// names.
std::string Plain(std::string name) {
  if (name.ends_with(".json")) name.resize(name.size() - 5);
  return LowerCase(name);
}
void FindParts(const Value& value, std::set<std::string>& parts) {
  if (value.AsList())
    for (const Value& item : *value.AsList()) FindParts(item, parts);
  if (!value.AsRecord()) return;
  for (auto& [key, item] : *value.AsRecord()) {
    if (key == "use" && item.AsText()) parts.insert(Plain(*item.AsText()));
    else FindParts(item, parts);
  }
}

std::string BelowBuiltIn(const std::string& path) { return path.substr(Folders::BuiltIn().size() + 1); }

}  // namespace

std::vector<std::string> AllScreens() {
  std::vector<std::string> screens;
  for (auto& path : FilesBelow(Folders::BuiltIn(), ".json")) {
    auto parsed = ParseJson(ReadFile(path).ValueOr(""), true);
    std::string name = BelowBuiltIn(path);
    if (parsed && IsTemplate(*parsed)) screens.push_back(name.substr(0, name.rfind('.')));
  }
  return screens;
}

Checker::Checker(std::function<void(const std::string&)> tell) : tell(std::move(tell)) {
  SetProblemListener([this](std::string problem) { Complain(problem); });
  WatchLog([this, unless = std::weak_ptr(alive)](const LogLine& line) {
    if (unless.expired()) return;
    // Ignores log messages with "is not usable". The checks of the scenes report the same problem, and also
    // where it is.
    if (line.kind > LogKind::Warning || line.text.find("is not usable") != line.text.npos)
      Complain(line.text);
  });
}
Checker::~Checker() { SetProblemListener({}); }

void Checker::Complain(const std::string& fault) {
  if (!told.insert(fault).second) return;
  ++faults;
  tell(fault.starts_with(Folders::BuiltIn()) ? BelowBuiltIn(fault) : fault);
}

void Checker::CheckBuiltIn() {
  std::map<std::string, std::string> templates;
  // Templates that are used inside another template. They are checked only there, because they may refer to
  // objects of the outer template.
  std::set<std::string> parts;
  for (auto& path : FilesBelow(Folders::BuiltIn(), ".json")) {
    std::string bytes = ReadFile(path).ValueOr(""), name = BelowBuiltIn(path);
    auto parsed = ParseJson(bytes, true);
    if (!parsed) Complain(name + ": " + parsed.error().detail);
    if (!parsed || !IsTemplate(*parsed)) continue;
    FindParts(*parsed, parts);
    templates[name] = std::move(bytes);
  }
  for (auto& [name, bytes] : templates)
    if (!parts.contains(Plain(name))) CheckTemplate(bytes, Paths::Join(Folders::BuiltIn(), name));
  for (auto& path : FilesBelow(Folders::BuiltIn(), "/ZefProject.dll")) {
    std::string folder = Paths::Folder(Paths::Folder(path));
    CheckModule(folder, folder);
  }
  // Waits until all pictures are loaded, since errors in them appear only then.
  FinishWorkers();
  DeliverLog();
}

void Checker::CheckTemplate(std::string bytes, const std::string& name) {
  auto file = Template::Decode(std::move(bytes), name);
  if (!file) return Complain(file.error().detail);
  ++checked;
  bool isScene = (*file)->source.AsRecord()->Find("objects");
  for (const Area& size : Sizes) {
    Window::Resize(size.width, size.height);
    Building neverWoken;
    // Creates the objects of the scene or template, with the layout for the current size of the window (phone
    // or tablet).
    std::vector<Object*> roots = isScene ? (*file)->CreateAll() : std::vector{(*file)->Create()};
    for (Object* root : roots) {
      CheckScripts(*root, name);
      Destroy(root);
    }
  }
  World::Clear();
}

void Checker::CheckScripts(Object& root, const std::string& file) {
  if (!scripts) return;
  root.Visit(
      [&](Object& object) {
        auto* behaviour = object.Get<ZefScriptBehaviour>();
        if (behaviour && !behaviour->scriptName.empty() && !scripts->HasClass(behaviour->scriptName))
          Complain(fmt::format("{}: {}: the level's scripts have no class {}", file, object.Path(),
                               behaviour->scriptName));
      },
      true);
}

// Checks an unpacked module of a level. Its folder "dll" has the scripts, and "resource_android" has the
// scenes with their pictures and sounds.
void Checker::CheckModule(const std::string& folder, const std::string& name) {
  std::shared_ptr<ScriptDomain> domain;
  if (auto text = ReadFile(folder + "/dll/ZefProject.dll")) {
    domain = ScriptDomain::Create();
    AddScriptBase(*domain);
    if (auto run = domain->Run(*text, name + "/dll/ZefProject.dll"); !run) Complain(run.error().detail);
  }
  std::vector<std::shared_ptr<Bundle>> withScenes;
  for (const std::string& file : ListFolder(folder + "/resource_android")) {
    // Skips config.txt, which is no bundle: it contains the names of the level's scenes.
    if (file == "config.txt") continue;
    auto bundle = Bundle::Open(Paths::Join(folder + "/resource_android", file));
    if (!bundle) Complain(name + "/" + file + ": " + bundle.error().detail);
    else if ((*bundle)->SceneNames().empty()) Bundle::SetCurrent(*bundle);
    else withScenes.push_back(*bundle);
  }
  scripts = domain.get();
  for (auto& bundle : withScenes)
    for (const std::string& scene : bundle->SceneNames())
      if (auto bytes = bundle->Read("Scenes/" + scene + ".json"))
        CheckTemplate(std::move(*bytes), name + "/" + scene);
  scripts = nullptr;
  Bundle::SetCurrent(nullptr);
}

void Checker::CheckPackages(const std::string& folder) {
  std::string unpacked = Folders::Data() + "/package";
  for (auto& path : FilesBelow(folder, ".zip")) {
    std::string name = path.substr(folder.size() + 1);
    if (auto done = Unpack(path, unpacked); !done) Complain(name + ": " + done.error().detail);
    else CheckModule(unpacked, name);
  }
  FinishWorkers();
  DeliverLog();
}

}  // namespace sprout
