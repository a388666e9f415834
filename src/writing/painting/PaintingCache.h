#pragma once
// Saves what the child paints on a word card. One worker thread encodes, writes and deletes all files, in the
// order of the requests.
#include <string>
#include <string_view>

#include "engine/draw/Picture.h"

namespace sprout {

namespace ConstDrawPath {
inline constexpr std::string_view Directory = "/CacheOfPainting/";
}

// Obfuscates the names of the saved paintings.
namespace EncryptKey {
inline constexpr std::string_view Original =
    "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-";
inline constexpr std::string_view Replace =
    "qwertyuiopasdfghjklzxcvbnmMNBVCXZLKJHGFDSAPOIUYTREWQ5072948163-_";
std::string Encrypt(std::string value);
std::string DeEncrypt(std::string value);
}  // namespace EncryptKey

namespace PaintingCache {
// Whether a name can safely become part of a path: it has no separators and isn't "..". The names come from
// downloaded scenes.
bool IsPlainName(std::string_view name);
// The path of a saved painting; empty if one of the names can't safely be part of a path.
std::string PathOf(const std::string& folder, const std::string& file);

// Saves a picture in the background. An older picture that still waits to be saved to the same path is
// dropped.
void Write(const std::string& path, const Picture& picture);
void Clear();
}  // namespace PaintingCache

}  // namespace sprout
