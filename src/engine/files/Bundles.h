#pragma once
// A bundle is a zip file with scenes, templates, pictures, sounds and texts. Its scenes are named "Scenes/" +
// name + ".json", and everything else "Assets/Resources/" + path.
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
  // Opens a bundle; may run on a worker.
  static Result<std::shared_ptr<Bundle>> Open(const std::string& path);
  ~Bundle();
  const std::string& Path() const;
  Result<std::string> Read(std::string_view entry) const;
  // Finds an entry of the bundle by its name, ignoring case.
  std::string Find(std::string_view entry, std::span<const char* const> endings) const;
  std::vector<std::string> SceneNames() const;
  // Loads a resource. While somebody uses it, all others get the same copy.
  std::shared_ptr<Resource> Load(const ResourceKind& kind, std::string_view path);
  void Unload();          // makes all handles to the bundle's resources empty; call it on the main thread
  bool IsLoaded() const;  // true until the bundle is unloaded

  // The current bundle of the program. Its resources take precedence over built-in ones with the same name.
  static void SetCurrent(std::shared_ptr<Bundle> bundle);
  static std::shared_ptr<Bundle> Current();

  // Makes the scenes of a bundle available by name. If several bundles have a scene of the same name, the one
  // mounted last wins.
  static void Mount(std::shared_ptr<Bundle> bundle);
  static void Unmount(std::string_view path);
  static std::shared_ptr<Bundle> WithScene(std::string_view scene);

 private:
  struct Body;
  std::unique_ptr<Body> body;
};

// A resource that holds a file's contents unchanged, as text or bytes.
class TextFile : public Resource {
 public:
  static constexpr std::array Endings{".json", ".txt", ".lua", ".bytes", ".csv"};
  static Result<std::shared_ptr<TextFile>> Decode(std::string bytes, const std::string& path);
  std::string text;
};

}  // namespace sprout
