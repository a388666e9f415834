#pragma once
// The files of the canvases of the card that is being painted. One worker at a time encodes, writes and
// deletes them, in the order in which it was asked.
#include <string>
#include <string_view>

#include "engine/draw/Picture.h"

namespace sprout {

namespace ConstDrawPath {
inline constexpr std::string_view Directory = "/CacheOfPainting/";
}

// Scrambles the names of the files.
namespace EncryptKey {
inline constexpr std::string_view Original =
    "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-";
inline constexpr std::string_view Replace =
    "qwertyuiopasdfghjklzxcvbnmMNBVCXZLKJHGFDSAPOIUYTREWQ5072948163-_";
std::string Encrypt(std::string value);
std::string DeEncrypt(std::string value);
}  // namespace EncryptKey

namespace PaintingCache {
// Names come from downloaded scenes; only one without separators and ".." may become part of a path.
bool IsPlainName(std::string_view name);
std::string PathOf(const std::string& folder, const std::string& file);  // empty unless both are plain

void Write(const std::string& path, const Picture& picture);  // replaces one that still waits for that path
void Clear();
}  // namespace PaintingCache

}  // namespace sprout
