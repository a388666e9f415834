#pragma once
// A zip archive whose entries are stored with AES-256 (method 99, AE-1). libzip draws each salt at random, so
// that devices would fetch an unchanged package anew. Here the salt is a keyed digest of the entry: the same
// entry gives the same bytes, and different entries still never share a key stream.
#include <span>
#include <string>

namespace sprout::pack {

struct ZipEntry {
  std::string name, bytes;
};

std::string EncryptedZip(std::span<const ZipEntry> entries, const std::string& password);

}  // namespace sprout::pack
