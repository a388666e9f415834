#pragma once
// Saves the canvases of the word card that is being painted. One worker does all encoding, writing and
// deleting, in the order of the requests.
#include <string>
#include <string_view>

#include "engine/draw/Picture.h"

namespace sprout {

namespace ConstDrawPath {
inline constexpr std::string_view Directory = "/CacheOfPainting/";
}

// Obfuscates the names of the cache's files.
namespace EncryptKey {
inline constexpr std::string_view Original =
    "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-";
inline constexpr std::string_view Replace =
    "qwertyuiopasdfghjklzxcvbnmMNBVCXZLKJHGFDSAPOIUYTREWQ5072948163-_";
std::string Encrypt(std::string value);
std::string DeEncrypt(std::string value);
}  // namespace EncryptKey

namespace PaintingCache {
// Whether a name may become part of a path: no separators and no "..". Names come from downloaded scenes.
bool IsPlainName(std::string_view name);
std::string PathOf(const std::string& folder, const std::string& file);  // empty unless both names are plain

// replaces a picture that still waits to be written to the same path
void Write(const std::string& path, const Picture& picture);
void Clear();
}  // namespace PaintingCache

}  // namespace sprout
