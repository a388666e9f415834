/*
 * Turns parsed skeletons and atlases into triangles that can be drawn, and keeps loaded ones by
 * name. Skeleton data and atlas can reach a store entry separately and in either order. `Find`
 * joins them into a `Skeleton` when it is first needed, and loads the files itself if the name has
 * no data yet. The `Skeleton` constructor computes the shapes of all displays once, so that
 * `ShapeOf` only looks them up. One mutex guards both maps of the store. It can't be locked twice
 * by a thread, so methods release it before they call others that lock it.
 */
#include "engine/skeleton/Skeleton.h"

#include "engine/core/Log.h"
#include "engine/core/Object.h"
#include "engine/core/Workers.h"
#include "engine/files/Bundles.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

Skeleton::Skeleton(std::string name, std::shared_ptr<const SkeletonData> data,
                   std::shared_ptr<const SkeletonAtlas> atlas, Asset<Picture> picture)
    : data(std::move(data)), atlas(std::move(atlas)), picture(std::move(picture)) {
  // Must be set before the shapes are made, because `MakeShape` puts the name in its warning.
  this->name = std::move(name);
  // `this->` is needed here: the parameter `data` has been moved from and is null.
  for (auto& armature : this->data->armatures) {
    auto& slots = shapes.emplace_back();
    for (auto& slot : armature.slots) {
      auto& displays = slots.emplace_back();
      for (auto& display : slot.displays) displays.push_back(MakeShape(display));
    }
  }
}

const Skeleton::Shape& Skeleton::ShapeOf(const ArmatureData& armature, int slot, int display) const {
  static const Shape none;
  // The armature's index is computed from its address, so it must be an element of this skeleton's
  // own `data`, not a copy. The slot isn't checked, but a display outside the list, such as -1,
  // gives the empty shape.
  auto& displays = shapes[&armature - data->armatures.data()][slot];
  return display >= 0 && display < static_cast<int>(displays.size()) ? displays[display] : none;
}

Skeleton::Shape Skeleton::MakeShape(const DisplayData& display) const {
  Shape shape;
  if (display.kind != DisplayData::Kind::Picture && display.kind != DisplayData::Kind::Mesh) return shape;
  auto* region = atlas ? atlas->Find(display.source) : nullptr;
  if (!region || !picture) {
    LogOnce(LogKind::Warning, fmt::format("skeleton {} has no picture {}", name, display.source));
    return shape;
  }
  auto uv = [&](Vec2 point) { return atlas->ToTexture(*region, point, picture->size()); };
  // The vertices of a mesh were already scaled when the file was parsed. The corners of a picture,
  // below, are still in the skeleton's pixels and are scaled here.
  if (display.mesh) {
    for (size_t i = 0; i < display.mesh->vertices.size(); i++)
      shape.vertices.push_back({display.mesh->vertices[i], uv(display.mesh->uvs[i]), {}});
    shape.triangles = display.mesh->triangles;
    return shape;
  }
  // The lower left corner must come first, because the size of a slot's picture is computed from the order of
  // the corners.
  Vec2 low = Vec2{region->kept.x, region->kept.y} - display.pivot * region->size;
  // The corners run counterclockwise and are measured from the pivot. For a picture of 100 x 50
  // with its pivot in the middle, whose kept part starts at (10, 5), `low` is (10 - 50, 5 - 25) =
  // (-40, -20).
  for (Vec2 corner : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}}) {
    Vec2 at = low + corner * Vec2{region->kept.width, region->kept.height};
    shape.vertices.push_back({at * data->scale, uv(corner), {}});
  }
  shape.triangles = {0, 1, 2, 0, 2, 3};
  return shape;
}

SkeletonStore& SkeletonStore::Shared() {
  // Created at the first call and never destroyed, so it can still be used while other static
  // objects are destroyed at exit.
  static auto& store = *new SkeletonStore;
  return store;
}

std::optional<std::string> SkeletonStore::ReadText(const std::string& path, bool mayMiss) {
  auto file = mayMiss ? TryLoad<TextFile>(path) : Load<TextFile>(path);
  return file ? std::optional(file->text) : std::nullopt;
}
Asset<Picture> SkeletonStore::ReadPicture(const std::string& path) { return Load<Picture>(path); }

namespace {
// Parses a skeleton file or atlas file. Logs an error and returns null if that fails.
template <class Data, class... More>
std::shared_ptr<const Data> ParseOrLog(const std::string& text, const std::string& path, More... more) {
  auto parsed = Data::Parse(text, path, more...);
  if (parsed) return *parsed;
  LogError("{}", parsed.error().detail);
  return nullptr;
}
}  // namespace

std::shared_ptr<const SkeletonData> SkeletonStore::Known(const std::string& path) {
  std::lock_guard guard(lock);
  auto found = byPath.find(path);
  return found == byPath.end() ? nullptr : found->second;
}

std::shared_ptr<const SkeletonData> SkeletonStore::LoadSkeleton(const std::string& path,
                                                                const std::string& name, float scale) {
  // For a known path nothing is read or parsed, so `scale` has no effect and the data keeps the
  // scale of its first loading.
  auto data = Known(path);
  if (!data) {
    auto text = ReadText(path, false);
    if (text) data = ParseOrLog<SkeletonData>(*text, path, scale);
    if (!data) return nullptr;
    // This guard ends with the block, before `Add` takes the same lock.
    std::lock_guard guard(lock);
    byPath[path] = data;
  }
  // Known data is added too, so one file can be stored under several names.
  Add(name.empty() ? data->name : name, data);
  return data;
}

bool SkeletonStore::LoadAtlas(const std::string& path, const std::string& name) {
  auto text = ReadText(path, false);
  auto atlas = text ? ParseOrLog<SkeletonAtlas>(*text, path) : nullptr;
  if (!atlas) return false;
  auto picture = ReadPicture(path);
  // The atlas is stored even if its picture is missing. The result is false then, and the
  // skeleton's shapes stay empty.
  AddAtlas(name.empty() ? atlas->name : name, atlas, picture);
  return picture;
}

void SkeletonStore::LoadSkeletons(std::vector<Wanted> wanted, Action done) {
  struct Job {
    Wanted wanted;
    std::string text;
    std::shared_ptr<const SkeletonData> data;
  };
  // Shared by the functions below, which run after this method has returned. The list doesn't grow
  // once they are started, so references to its elements stay valid.
  auto jobs = std::make_shared<std::vector<Job>>();
  for (auto& each : wanted) {
    auto known = Known(each.path);
    auto text = known ? std::nullopt : ReadText(each.path, false);
    // A file that can't be read gets no job. Data that is already known gets one, because it must
    // still be added under the wanted name.
    if (known || text) jobs->push_back({std::move(each), text.value_or(""), known});
  }
  // A plain number without a lock, so it may only be changed by the second functions, which must
  // all run on the same thread.
  auto left = std::make_shared<size_t>(jobs->size());
  if (jobs->empty()) return RunOnMain(std::move(done));
  for (size_t i = 0; i < jobs->size(); i++)
    RunOnWorker(
        [jobs, i] {
          auto& job = (*jobs)[i];
          // Each worker touches only its own job, so the jobs need no lock.
          if (!job.data) job.data = ParseOrLog<SkeletonData>(job.text, job.wanted.path, 0.01f);
        },
        [this, jobs, i, left, done] {
          auto& job = (*jobs)[i];
          if (job.data) {
            Add(job.wanted.name.empty() ? job.data->name : job.wanted.name, job.data);
            std::lock_guard guard(lock);
            byPath[job.wanted.path] = job.data;
          }
          // Jobs that failed to parse are counted as well; otherwise `done` would never be called
          // after a damaged file.
          if (--*left == 0 && done) done();
        });
}

void SkeletonStore::Add(const std::string& name, std::shared_ptr<const SkeletonData> data) {
  std::lock_guard guard(lock);
  auto& entry = entries[name];
  // Adding the same data again keeps the skeleton that was already built from it.
  if (entry.data == data) return;
  entry.data = std::move(data);
  // Makes `Find` build a new skeleton from the new data. Whoever holds the old one keeps it alive.
  entry.skeleton = nullptr;
}

void SkeletonStore::AddAtlas(const std::string& name, std::shared_ptr<const SkeletonAtlas> atlas,
                             Asset<Picture> picture) {
  std::lock_guard guard(lock);
  // This may create an entry that has no data yet, which `Find` treats as unknown.
  auto& entry = entries[name];
  entry.atlas = std::move(atlas);
  entry.picture = std::move(picture);
  entry.skeleton = nullptr;
}

// Removes a skeleton. Its picture is handed to the main thread, because pictures must be freed there.
void SkeletonStore::Remove(const std::string& name) {
  std::lock_guard guard(lock);
  auto found = entries.find(name);
  if (found == entries.end()) return;
  // Forgets the file's path as well, so that the next loading reads it again. This must come
  // before the entry is moved away, because it compares with the entry's data.
  std::erase_if(byPath, [&](auto& known) { return known.second == found->second.data; });
  RunOnMain([gone = std::make_shared<Entry>(std::move(found->second))] {});
  entries.erase(found);
}

void SkeletonStore::Clear() {
  std::lock_guard guard(lock);
  byPath.clear();
  RunOnMain([gone = std::make_shared<std::map<std::string, Entry>>(std::exchange(entries, {}))] {});
}

std::shared_ptr<Skeleton> SkeletonStore::Find(const std::string& name) {
  auto take = [&]() -> std::shared_ptr<Skeleton> {
    std::lock_guard guard(lock);
    auto found = entries.find(name);
    // An entry with only an atlas counts as missing, so the skeleton's files are still looked for
    // below.
    if (found == entries.end() || !found->second.data) return nullptr;
    auto& entry = found->second;
    if (!entry.skeleton)
      entry.skeleton = std::make_shared<Skeleton>(name, entry.data, entry.atlas, entry.picture);
    return entry.skeleton;
  };
  if (auto known = take()) return known;
  for (auto [skeleton, atlas] : {std::pair{"_ske", "_tex"}, std::pair{"/skeleton", "/texture"}}) {
    // The parsed skeleton file, if LoadSkeletons has already loaded it; otherwise null.
    auto data = Known(name + skeleton);
    // The file may be missing, because two ways of naming it are tried.
    auto text = data ? std::nullopt : ReadText(name + skeleton, true);
    if (text) data = ParseOrLog<SkeletonData>(*text, name + skeleton, 0.01f);
    if (!data) continue;
    Add(name, data);
    // The result is ignored: a skeleton without pictures can still be found and posed. The
    // skeleton is built only after this, so that it gets its atlas.
    LoadAtlas(name + atlas, name);
    return take();
  }
  return nullptr;
}

Armature* SkeletonStore::Build(const std::string& armature, const std::string& dataName, Object* onto) {
  auto skeleton = Find(dataName);
  if (!skeleton || !skeleton->data->Find(armature)) {
    LogWarning("there is no armature {} in the skeleton {}", armature, dataName);
    return nullptr;
  }
  // `armatures[0]` exists, because `SkeletonData::Parse` refuses files without armatures.
  if (!onto) onto = Object::Create(armature.empty() ? skeleton->data->armatures[0].name : armature);
  auto* built = onto->GetOrAdd<Armature>();
  built->Show(std::move(skeleton), armature);
  return built;
}

}  // namespace sprout
