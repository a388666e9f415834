#pragma once
// A skeleton with its pictures, which any number of armatures can show, and the store that finds loaded
// skeletons by name. Armatures keep showing a skeleton that was removed from the store or replaced.
#include <mutex>

#include "engine/core/Convert.h"
#include "engine/core/Frame.h"
#include "engine/draw/Painter.h"
#include "engine/skeleton/SkeletonAtlas.h"
#include "engine/skeleton/SkeletonData.h"

namespace sprout {

class Armature;
class Object;

class Skeleton final : public Resource {
 public:
  Skeleton(std::string name, std::shared_ptr<const SkeletonData> data,
           std::shared_ptr<const SkeletonAtlas> atlas, Asset<Picture> picture);

  const std::shared_ptr<const SkeletonData> data;
  const std::shared_ptr<const SkeletonAtlas> atlas;
  const Asset<Picture> picture;

  // The triangles of a display (a picture or mesh of a slot) in its rest pose. Empty if there is nothing to
  // draw.
  struct Shape {
    std::vector<Vertex> vertices;
    std::vector<uint16_t> triangles;
  };
  const Shape& ShapeOf(const ArmatureData& armature, int slot, int display) const;

 private:
  Shape MakeShape(const DisplayData& display) const;
  // The triangles of all displays, indexed by armature, slot and display.
  std::vector<std::vector<std::vector<Shape>>> shapes;
};

class SkeletonStore {
 public:
  static SkeletonStore& Shared();
  virtual ~SkeletonStore() = default;

  // Reads the skeleton file "PATH.json" once and stores the skeleton under a name, by default the one that
  // the file contains. Returns null and logs a line if the file can't be read. Main thread only.
  std::shared_ptr<const SkeletonData> LoadSkeleton(const std::string& path, const std::string& name = {},
                                                   float scale = 0.01f);
  // Loads a skeleton's pictures from "PATH.json" and "PATH.png" and stores them under a name, by default the
  // one that the JSON file contains. Returns false if that fails.
  bool LoadAtlas(const std::string& path, const std::string& name = {});
  // Loads all skeletons of a level: reads the files before it returns, parses them on workers and then calls
  // `done`.
  struct Wanted {
    std::string path, name;
  };
  void LoadSkeletons(std::vector<Wanted> wanted, Action done);

  // Add, AddAtlas, Remove and Clear may be called from any thread.
  void Add(const std::string& name, std::shared_ptr<const SkeletonData> data);
  void AddAtlas(const std::string& name, std::shared_ptr<const SkeletonAtlas> atlas, Asset<Picture> picture);
  void Remove(const std::string& name);
  void Clear();

  // Finds a skeleton by name or path. The files of a path are PATH_ske.json, PATH_tex.json and PATH_tex.png,
  // or skeleton.json, texture.json and texture.png in the folder PATH. Main thread only.
  std::shared_ptr<Skeleton> Find(const std::string& name);

  // Shows an armature on the given object, or on a new one. An empty armature name means the first. Returns
  // null and logs a line if there is no such skeleton or armature.
  Armature* Build(const std::string& armature, const std::string& dataName, Object* onto = nullptr);

 protected:
  // ReadText and ReadPicture load files from the current bundle or the built-in folder.
  virtual std::optional<std::string> ReadText(const std::string& path, bool mayMiss);
  virtual Asset<Picture> ReadPicture(const std::string& path);

 private:
  struct Entry {
    std::shared_ptr<const SkeletonData> data;
    std::shared_ptr<const SkeletonAtlas> atlas;
    Asset<Picture> picture;
    std::shared_ptr<Skeleton> skeleton;  // created from `data`, `atlas` and `picture` when it is first needed
  };
  std::shared_ptr<const SkeletonData> Known(const std::string& path);

  std::mutex lock;
  std::map<std::string, Entry> entries;
  std::map<std::string, std::shared_ptr<const SkeletonData>> byPath;
};

// In scene files a skeleton is given by its name or path. Copies of an object share it.
template <>
struct Conversion<std::shared_ptr<Skeleton>> {
  static Value To(const std::shared_ptr<Skeleton>& v) { return std::shared_ptr<Resource>(v); }
  static bool From(const Value& value, std::shared_ptr<Skeleton>& to, const Lookup*) {
    if (value.IsNone()) {
      to = nullptr;
      return true;
    }
    if (auto* name = value.AsText()) return (to = SkeletonStore::Shared().Find(*name)) != nullptr;
    return (to = std::dynamic_pointer_cast<Skeleton>(value.AsResource())) != nullptr;
  }
  static std::string Name() { return "the name or path of a skeleton"; }
};

}  // namespace sprout
