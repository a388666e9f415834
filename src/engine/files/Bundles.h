#pragma once
// A bundle is one file at a fixed path: a zip with scenes, templates, pictures, sounds and texts. Its entries
// are named "Assets/Resources/" + path, its scenes "Scenes/" + name + ".json".
#include <array>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Resource.h"
#include "engine/core/Result.h"

namespace sprout {

class Bundle {
 public:
  static Result<std::shared_ptr<Bundle>> Open(const std::string& path);  // may run on a worker
  ~Bundle();
  const std::string& Path() const;
  Result<std::string> Read(std::string_view entry) const;
  std::string Find(std::string_view entry,
                   std::span<const char* const> endings) const;  // without regard to case
  std::vector<std::string> SceneNames() const;
  std::shared_ptr<Resource> Load(const ResourceKind& kind, std::string_view path);  // shared while it lives
  void Unload();          // all that was taken from it reads as empty; main thread
  bool IsLoaded() const;  // until then

  // One process-wide slot from which assets come before the built-in ones.
  static void SetCurrent(std::shared_ptr<Bundle> bundle);
  static std::shared_ptr<Bundle> Current();

  // Scenes of mounted bundles are found by name; of equal names the one mounted last wins.
  static void Mount(std::shared_ptr<Bundle> bundle);
  static void Unmount(std::string_view path);
  static std::shared_ptr<Bundle> WithScene(std::string_view scene);

 private:
  struct Body;
  std::unique_ptr<Body> body;
};

// A text or bytes as they are in the file.
class TextFile : public Resource {
 public:
  static constexpr std::array Endings{".json", ".txt", ".lua", ".bytes", ".csv"};
  static Result<std::shared_ptr<TextFile>> Decode(std::string bytes, const std::string& path);
  std::string text;
};

}  // namespace sprout
