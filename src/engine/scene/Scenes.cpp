#include "engine/scene/Scenes.h"

#include <deque>

#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/Workers.h"
#include "engine/draw/Camera.h"
#include "engine/files/Bundles.h"
#include "engine/files/Files.h"
#include "engine/scene/PackageRights.h"
#include "engine/scene/Template.h"

namespace sprout {

// Marks objects that survive scene changes and whose layout fits only one shape of the window, such as the
// toolbar of mathematics levels. While such an object exists, new scenes keep the size of the previous scene.
class KeepsSceneSize : public Component {};
DESCRIBE(KeepsSceneSize);

struct SceneLoad::Body {
  std::string name;
  Scenes::Options options;
  bool unload = false, read = false, done = false, failed = false;
  std::shared_ptr<Template> file;
  bool IsHeld() const { return options.hold && !failed; }
};
bool SceneLoad::IsRead() const { return body && body->read; }
bool SceneLoad::IsDone() const { return body && body->done; }
bool SceneLoad::Failed() const { return body && body->failed; }
float SceneLoad::Progress() const { return !body ? 0 : body->done ? 1 : body->read ? 0.9f : 0; }
void SceneLoad::Release() {
  if (body) body->options.hold = false;
}

namespace Scenes {

Event<std::string, bool> Loaded;
Event<std::string> ActiveChanged;

namespace {
std::deque<std::shared_ptr<SceneLoad::Body>> requests;
// The greatest number of waiting scene changes; only a faulty script would request more.
constexpr size_t MostRequests = 32;

bool HasRoom() {
  if (requests.size() >= MostRequests) LogOnce(LogKind::Error, "too many scenes are asked for at once");
  return requests.size() < MostRequests;
}

// Removes the ending "Pad" from a scene's name. "NamePad" can stand for the tablet layout of the scene
// "Name".
std::string_view Plain(std::string_view name) {
  return name.ends_with("Pad") ? name.substr(0, name.size() - 3) : name;
}

std::string FileOf(std::string_view name) {
  for (std::string_view candidate : {name, Plain(name)})
    if (std::string found = FindBuiltIn(fmt::format("Scenes/{}.json", candidate)); !found.empty())
      return found;
  return {};
}

struct Source {
  std::shared_ptr<Bundle> bundle;
  std::string path;
  std::string WholePath() const { return bundle ? bundle->Path() + "/" + path : path; }
};
// Finds a scene's file. Packages can't replace a scene of the application.
Source Locate(std::string_view name) {
  if (std::string file = FileOf(name); !file.empty()) return {nullptr, file};
  for (std::string_view candidate : {name, Plain(name)})
    if (auto bundle = Bundle::WithScene(candidate)) return {bundle, fmt::format("Scenes/{}.json", candidate)};
  return {};
}

void Read(std::shared_ptr<SceneLoad::Body> request) {
  Source source = Locate(request->name);
  if (source.path.empty()) {
    request->read = request->failed = true;
    return LogError("there is no scene {}", request->name);
  }
  Work(
      [source, layout = LayoutFor(Window::NextSize())]() -> Result<std::shared_ptr<Template>> {
        auto bytes = source.bundle ? source.bundle->Read(source.path) : ReadFile(source.path);
        if (!bytes) return bytes.error();
        auto file = Template::Decode(std::move(*bytes), source.WholePath());
        try {
          if (file) (*file)->Prepare(layout);
        } catch (const std::length_error& error) {
          return Error{"无法打开", error.what()};
        }
        return file;
      },
      [request](Result<std::shared_ptr<Template>> file) {
        request->read = true;
        if (file) request->file = *file;
        else request->failed = true;
        if (!file) LogError("the scene {} cannot be read: {}", request->name, file.error().detail);
      });
}

Scene* Find(std::string_view name) {
  auto& scenes = World::Scenes();
  for (size_t i = scenes.size(); i-- > 0;)
    if (!scenes[i]->survives && scenes[i]->name == name) return scenes[i];
  return nullptr;
}

void Activate(Scene* scene) {
  World::SetActive(scene);
  ActiveChanged.Raise(scene->name);
}

void Show(SceneLoad::Body& request) {
  // Removes the old scenes until none is left, because their objects may create new ones in other scenes
  // while they are destroyed.
  while (!request.options.beside && World::Scenes().size() > 1) World::Remove(World::Scenes()[1]);
  if (!request.options.beside && !FindFirst<KeepsSceneSize>(true)) {
    Window::BeginScene();
    RefitCanvases();  // fits the canvases of surviving objects to the new scene's size
  }
  Scene* before = request.options.beside ? World::Active() : nullptr;
  Scene* scene = World::Add(request.name);
  World::SetActive(scene);
  request.file->name = request.name;
  request.file->CreateAll();
  request.done = true;
  if (before) World::SetActive(before);
  else ActiveChanged.Raise(request.name);
  Loaded.Raise(request.name, request.options.beside);
}

// Handles one request a frame, so that no frame has to load two scenes.
void ServeOne() {
  auto next = std::ranges::find_if(requests, [](auto& request) { return !request->IsHeld(); });
  if (next == requests.end() || (!(*next)->unload && !(*next)->read)) return;
  auto request = *next;
  requests.erase(next);
  if (request->failed) {
    request->done = true;
  } else if (request->unload) {
    Scene* scene = Find(request->name);
    if (!scene) return LogWarning("the scene {} is not loaded", request->name);
    bool wasActive = scene == World::Active();
    World::Remove(scene);
    if (wasActive && World::Scenes().size() > 1) Activate(World::Scenes().back());
  } else {
    Show(*request);
  }
}
FrameWork serving(Phase::Scenes, 0, ServeOne);
}  // namespace

SceneLoad Load(std::string_view name, Options options) {
  if (!options.beside)
    std::erase_if(requests, [](auto& earlier) {
      if (earlier->IsHeld()) earlier->done = earlier->failed = true;
      return earlier->done;
    });
  auto request = std::make_shared<SceneLoad::Body>();
  request->name = name;
  request->options = options;
  if (!HasRoom()) {
    request->read = request->done = request->failed = true;
    return {request};
  }
  requests.push_back(request);
  Read(request);
  return {request};
}
void Unload(std::string_view name) {
  if (!HasRoom()) return;
  auto request = std::make_shared<SceneLoad::Body>();
  request->name = name;
  request->unload = true;
  requests.push_back(request);
}
bool Exists(std::string_view name) { return !Locate(name).path.empty(); }
const std::string& ActiveName() { return World::Active()->name; }
bool SetActive(std::string_view name) {
  Scene* scene = Find(name);
  if (scene) Activate(scene);
  return scene != nullptr;
}
bool IsLoaded(std::string_view name) { return Find(name) != nullptr; }
std::vector<Object*> Roots(std::string_view name) {
  Scene* scene = name.empty() ? World::Active() : Find(name);
  return scene ? scene->roots : std::vector<Object*>{};
}
bool IsBusy() { return !requests.empty(); }

}  // namespace Scenes

bool ForPackages::HasScene(std::string_view name) { return Scenes::Locate(name).bundle != nullptr; }
}  // namespace sprout
