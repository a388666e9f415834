/*
 * Loads a skeleton in two steps: Read gets the texts and decodes the picture on a worker thread,
 * then Register hands them to the factory. Failures in Read are carried along in SkeletonFiles, so
 * Register alone decides whether loading succeeded.
 */
#include "literacy_games/FolderSkeleton.h"

#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/draw/Picture.h"
#include "engine/files/Files.h"
#include "ui/animation/DragonBonesCache.h"

namespace sprout {
namespace {

struct SkeletonFiles {
  std::string skeleton, atlas;
  Result<std::shared_ptr<Picture>> picture;
};

SkeletonFiles Read(const std::string& folder) {
  const std::string path = folder + "texture.png";
  // A file that can't be read becomes an empty text, which Register treats as a failure.
  return {ReadFile(folder + "skeleton.json").ValueOr(""), ReadFile(folder + "texture.json").ValueOr(""),
          Picture::Decode(ReadFile(path).ValueOr(""), path)};
}

bool Register(SkeletonFiles files, const std::string& folder, const std::string& dataName) {
  if (!files.picture) LogWarning("Error Downloading Texture2D {}", files.picture.error().detail);
  // Checked before the factory is touched, so an incomplete folder leaves nothing registered.
  if (!files.picture || files.skeleton.empty() || files.atlas.empty()) return false;
  const std::string skeleton = folder + "skeleton.json", atlas = folder + "texture.json";
  auto& factory = ZefFactory::zefFactory();
  factory.AddTextAsset(skeleton, std::move(files.skeleton));
  factory.AddTextAsset(atlas, std::move(files.atlas));
  factory.AddTexture2D(folder + "texture.png", *files.picture);
  // The atlas is only loaded if the skeleton was.
  return factory.LoadSkeleton(skeleton, dataName) && factory.LoadAtlas(atlas, dataName);
}

}  // namespace

Awaited<bool> LoadFolderSkeleton(std::string folder, std::string dataName) {
  Awaited<bool> loaded;
  // The closures hold copies, because this function returns before the work is done.
  Work([folder] { return Read(folder); },
       [=](SkeletonFiles files) { loaded(Register(std::move(files), folder, dataName)); });
  return loaded;
}

}  // namespace sprout
