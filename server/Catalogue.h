#pragma once
// The lists and files that the back ends hand out, from the content folder. A list is a JSON file with an
// array of rows; a text in it that begins with "~/" names a file of the folder and becomes its address. A
// file is served under the hash of its content, so that clients can check what they received.
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "Call.h"

namespace sprout::server {

class Catalogue {
 public:
  // `place` is what the addresses of files depend on: when it differs, lists with addresses count as changed.
  // Files in the data folder's "content" stand before the same file of the content folder.
  Catalogue(std::string contentFolder, const std::string& dataFolder, std::string place, Store& store);

  // As JSON; "[]" when the folder has no such list. Addresses still begin with "~/", here and in all answers.
  std::shared_ptr<const std::string> List(BackEnd backEnd, std::string_view path);
  Value::List Rows(BackEnd backEnd, std::string_view path);
  Record Settings(BackEnd backEnd);
  int64_t ChangeTime(BackEnd backEnd, std::string_view path);

  // Keeps an account's file and gives its address, under which it is never served as a page.
  Result<std::string> Keep(Call& call, int64_t account, const Upload& file);
  void DropUploads(int64_t account);                // but for files that somebody else has sent, too
  std::string PathOf(std::string_view servedName);  // empty when nothing is served under that name

 private:
  struct Loaded {
    std::string stamp;
    std::shared_ptr<const std::string> text;
    std::string digest;
  };
  const Loaded& Load(BackEnd backEnd, std::string_view path);
  std::string Find(std::string_view path) const;
  void Publish(Value& value);
  std::string Serve(const std::string& path);
  bool HasRoomFor(int64_t size);

  const std::string contentFolder, ownFolder, uploadFolder, place;
  Store& store;
  std::map<std::string, Loaded> lists;
  std::optional<int64_t> uploaded;  // bytes in the folder of uploads, once they were counted
};

Answer GetList(Call& call);         // its path below "v1/" names the list
Answer GetListPart(Call& call);     // only rows with the same value in the field that `about` names
Answer SearchList(Call& call);      // only rows in whose field `about` the keyword stands
Answer GetChangeTimes(Call& call);  // of all lists of this back end that have a key for it

}  // namespace sprout::server
