#pragma once
// Loads pictures from files or URLs without storing them. A picture gets the name of its file unless another
// one is given.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteView.h"
#include "engine/ui/Image.h"

namespace sprout::SpritesService {

Asset<Picture> GetOnResources(std::string_view path);  // loads a built-in picture
inline Asset<Picture> GetOnAssetBundle(std::string_view) { return nullptr; }
// True for files, which load at once. For URLs it logs an error.
bool WaitUntilDoneIfPossible(const std::string& request);
// Loads a picture from a file; null if it can't be read. For a URL, the picture is blank.
Asset<Picture> CreateTextureFromDownloadedData(const std::string& request);
// Loads a local file at once; null if it can't be read. For a URL, the picture is blank.
Asset<Picture> GetOnWWW(const std::string& path, const std::string& name = {});
// Shows a picture in `target`: at once for a file, later for a URL, and not at all if `host` is destroyed
// before.
void GetOnHost(Component* host, SpriteView* target, const std::string& path, const std::string& name = {});
void GetOnHost(Component* host, Image* target, const std::string& path, const std::string& name = {});
void GetOnWebService(Component* host, SpriteView* target, const std::string& path,
                     const std::string& name = {});
void GetOnWebService(Component* host, Image* target, const std::string& path, const std::string& name = {});
void Send(const std::string& path, std::function<void(Asset<Picture>)> callback,
          const std::string& name = {});

}  // namespace sprout::SpritesService
