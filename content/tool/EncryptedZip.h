#pragma once
// Writes a zip archive whose entries are encrypted with AES-256 (method 99, AE-1) and not compressed. libzip
// draws each salt at random, so every build would give other bytes and devices would download unchanged
// packages again. Here the salt is a keyed digest of the entry: equal entries give equal bytes, and different
// entries never share a key stream.
#include <span>
#include <string>

namespace sprout::pack {

struct ZipEntry {
  std::string name, bytes;
};

std::string EncryptedZip(std::span<const ZipEntry> entries, const std::string& password);

}  // namespace sprout::pack
