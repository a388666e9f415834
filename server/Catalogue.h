#pragma once
// The lists and files in the content folder that the back ends offer. A list is a JSON file with an array of
// rows; texts that begin with "~/" name files of the folder and are replaced by their addresses. A file's
// address contains the hash of its contents, so that clients can check what they have received.
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "Call.h"

namespace sprout::server {

class Catalogue {
 public:
  // If `place` differs from the last run, the addresses of files have changed, so lists that contain some
  // count as changed. Files in the folder "content" of the data folder replace those in the content folder.
  Catalogue(std::string contentFolder, const std::string& dataFolder, std::string place, Store& store);

  // The list as JSON text; "[]" if it doesn't exist. Addresses begin with "~/" until the reply is sent.
  std::shared_ptr<const std::string> List(BackEnd backEnd, std::string_view path);
  Value::List Rows(BackEnd backEnd, std::string_view path);
  Record Settings(BackEnd backEnd);
  int64_t ChangeTime(BackEnd backEnd, std::string_view path);

  // Stores an uploaded file and returns its address. Uploads are never served as web pages.
  Result<std::string> Keep(Call& call, int64_t account, const Upload& file);
  // Deletes the account's uploads, except for files that other accounts have uploaded, too.
  void DropUploads(int64_t account);
  // The path of a served file; empty if there is none of that name.
  std::string PathOf(std::string_view servedName);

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
  std::optional<int64_t> uploaded;  // the total size of all uploads in bytes, once it was computed
};

Answer GetList(Call& call);         // returns the list that the path after "v1/" names
Answer GetListPart(Call& call);     // returns the rows whose field `about` has the value given in the request
Answer SearchList(Call& call);      // returns the rows whose field `about` contains the keyword
Answer GetChangeTimes(Call& call);  // the times of the last changes to this back end's lists

}  // namespace sprout::server
