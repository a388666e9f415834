#include <zip.h>

#include <filesystem>
#include <fstream>
#include <iterator>

#include <nlohmann/json.hpp>

#include "EncryptedZip.h"
#include "Recipe.h"

namespace sprout::pack {
namespace {
using Json = nlohmann::ordered_json;

std::string Bytes(const Json& entries, const std::string& folder);

std::string Content(const Json& entry, const std::string& folder) {
  if (entry.is_string()) return entry;
  if (entry.contains("password")) {
    std::vector<ZipEntry> plain;
    for (auto& [name, inner] : entry.at("zip").items()) plain.push_back({name, Content(inner, folder)});
    return EncryptedZip(plain, entry["password"].get<std::string>());
  }
  if (entry.contains("zip")) return Bytes(entry["zip"], folder);
  std::ifstream file(folder + "/" + entry.at("file").get<std::string>(), std::ios::binary);
  if (!file) throw std::runtime_error("cannot read " + entry.dump());
  return {std::istreambuf_iterator(file), {}};
}

// The bytes of a zip archive. libzip writes into a buffer that it owns, and the bytes are read from there.
std::string Bytes(const Json& entries, const std::string& folder) {
  zip_error_t problem;
  zip_error_init(&problem);
  zip_source_t* target = zip_source_buffer_create(nullptr, 0, 0, &problem);
  zip_source_keep(target);
  zip_t* archive = zip_open_from_source(target, ZIP_TRUNCATE, &problem);
  if (!archive) throw std::runtime_error(zip_error_strerror(&problem));
  std::vector<std::string> contents;
  contents.reserve(entries.size());
  for (auto& [name, entry] : entries.items()) {
    const std::string& bytes = contents.emplace_back(Content(entry, folder));
    zip_source_t* source = zip_source_buffer(archive, bytes.data(), bytes.size(), 0);
    zip_int64_t index = zip_file_add(archive, name.c_str(), source, ZIP_FL_ENC_UTF_8);
    zip_file_set_mtime(archive, zip_uint64_t(index), 946684800, 0);
    if (name.ends_with(".png") || name.ends_with(".mp3") || name.ends_with(".ogg") || name.ends_with(".mp4"))
      zip_set_file_compression(archive, zip_uint64_t(index), ZIP_CM_STORE, 0);
    else zip_set_file_compression(archive, zip_uint64_t(index), ZIP_CM_DEFLATE, 6);
  }
  if (zip_close(archive) != 0) throw std::runtime_error(zip_strerror(archive));
  zip_source_open(target);
  zip_source_seek(target, 0, SEEK_END);
  std::string bytes(size_t(zip_source_tell(target)), '\0');
  zip_source_seek(target, 0, SEEK_SET);
  zip_source_read(target, bytes.data(), bytes.size());
  zip_source_close(target);
  zip_source_free(target);
  return bytes;
}

}  // namespace

Result<void> WriteZip(std::string_view entries, const std::string& folder, const std::string& file) try {
  return Save(file, Bytes(Json::parse(entries), folder));
} catch (const std::exception& problem) {
  return Error{problem.what(), file};
}

}  // namespace sprout::pack
