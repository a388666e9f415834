#pragma once
// Pictures straight from a file or an address; nothing is kept. Each is named after its file unless told.
#include <functional>
#include <string>

#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteView.h"
#include "engine/ui/Image.h"

namespace sprout::SpritesService {

Asset<Picture> GetOnResources(std::string_view path);  // a built-in one
inline Asset<Picture> GetOnAssetBundle(std::string_view) { return nullptr; }
// A file can be waited for; for an address that is an error in the log.
bool WaitUntilDoneIfPossible(const std::string& request);
// The picture of a file, none when it cannot be read; a blank one for an address.
Asset<Picture> CreateTextureFromDownloadedData(const std::string& request);
// At once, from a file on this device; none when it cannot be read. An address gives a blank picture.
Asset<Picture> GetOnWWW(const std::string& path, const std::string& name = {});
// A file is there at once, an address later, unless `host` is gone by then.
void GetOnHost(Component* host, SpriteView* target, const std::string& path, const std::string& name = {});
void GetOnHost(Component* host, Image* target, const std::string& path, const std::string& name = {});
void GetOnWebService(Component* host, SpriteView* target, const std::string& path,
                     const std::string& name = {});
void GetOnWebService(Component* host, Image* target, const std::string& path, const std::string& name = {});
void Send(const std::string& path, std::function<void(Asset<Picture>)> callback,
          const std::string& name = {});

}  // namespace sprout::SpritesService
