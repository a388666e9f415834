#pragma once
// Loads pictures from files or from the web without storing them on the device. If `name` is empty, a picture
// is named after its file.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteView.h"
#include "engine/ui/Image.h"

namespace sprout::SpritesService {

Asset<Picture> GetOnResources(std::string_view path);  // loads a built-in picture
inline Asset<Picture> GetOnAssetBundle(std::string_view) { return nullptr; }
// Returns whether the picture `request` can be loaded immediately. This is so for the path of a file. For a
// URL, the result is false and an error is logged.
bool WaitUntilDoneIfPossible(const std::string& request);
// Loads a picture from a file. If the file can't be read, the result is null. For a URL, the result is a
// blank picture.
Asset<Picture> CreateTextureFromDownloadedData(const std::string& request);
// Loads a picture from a local file. If the file can't be read, the result is null. For a URL, the result is
// a blank picture.
Asset<Picture> GetOnWWW(const std::string& path, const std::string& name = {});
// Shows a picture in `target`. A picture from a file is shown immediately, one from the web as soon as it is
// loaded. If `host` is destroyed before that, the picture is not shown.
void GetOnHost(Component* host, SpriteView* target, const std::string& path, const std::string& name = {});
void GetOnHost(Component* host, Image* target, const std::string& path, const std::string& name = {});
void GetOnWebService(Component* host, SpriteView* target, const std::string& path,
                     const std::string& name = {});
void GetOnWebService(Component* host, Image* target, const std::string& path, const std::string& name = {});
void Send(const std::string& path, std::function<void(Asset<Picture>)> callback,
          const std::string& name = {});

}  // namespace sprout::SpritesService
