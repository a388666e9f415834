#pragma once
// A skeleton with its pictures, ready to be shown by any number of armatures; and the store in which loaded
// ones are found by name. What is removed from the store or replaced there lives on in the armatures that
// show it.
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

  // The triangles of a display, as it is drawn at rest around its own place. Without triangles when there is
  // nothing to draw.
  struct Shape {
    std::vector<Vertex> vertices;
    std::vector<uint16_t> triangles;
  };
  const Shape& ShapeOf(const ArmatureData& armature, int slot, int display) const;

 private:
  Shape MakeShape(const DisplayData& display) const;
  std::vector<std::vector<std::vector<Shape>>> shapes;  // by armature, slot and display
};

class SkeletonStore {
 public:
  static SkeletonStore& Shared();
  virtual ~SkeletonStore() = default;

  // Main thread. Reads "PATH.json" once and keeps it under the data's name, by default the one in the file.
  // None, and a line in the log, when it can't be read.
  std::shared_ptr<const SkeletonData> LoadSkeleton(const std::string& path, const std::string& name = {},
                                                   float scale = 0.01f);
  // The same for "PATH.json" and "PATH.png" with the pictures.
  bool LoadAtlas(const std::string& path, const std::string& name = {});
  // Reads the files now, parses them on workers and then calls back: for all that a level will show.
  struct Wanted {
    std::string path, name;
  };
  void LoadSkeletons(std::vector<Wanted> wanted, Action done);

  // Any thread.
  void Add(const std::string& name, std::shared_ptr<const SkeletonData> data);
  void AddAtlas(const std::string& name, std::shared_ptr<const SkeletonAtlas> atlas, Asset<Picture> picture);
  void Remove(const std::string& name);
  void Clear();

  // Main thread. By data name, or by the path of a skeleton whose files are PATH_ske.json, PATH_tex.json and
  // PATH_tex.png, or lie in the folder PATH as skeleton.json, texture.json and texture.png.
  std::shared_ptr<Skeleton> Find(const std::string& name);

  // An armature on a new object of its name, or on the given one in place of what it showed. An empty
  // armature name means the first. None, and a line in the log, when there is no such data or armature.
  Armature* Build(const std::string& armature, const std::string& dataName, Object* onto = nullptr);

 protected:
  // Where texts and pictures come from: the current bundle and the built-in folder.
  virtual std::optional<std::string> ReadText(const std::string& path, bool mayMiss);
  virtual Asset<Picture> ReadPicture(const std::string& path);

 private:
  struct Entry {
    std::shared_ptr<const SkeletonData> data;
    std::shared_ptr<const SkeletonAtlas> atlas;
    Asset<Picture> picture;
    std::shared_ptr<Skeleton> skeleton;  // made of the above at first use
  };
  std::shared_ptr<const SkeletonData> Known(const std::string& path);

  std::mutex lock;
  std::map<std::string, Entry> entries;
  std::map<std::string, std::shared_ptr<const SkeletonData>> byPath;
};

// In scene files a skeleton is named like in the store; copies of an object share it.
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
