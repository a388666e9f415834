#pragma once
// The lists (JSON files) and other files that the server offers to clients. In a list, "~/NAME" stands for
// the address of the file NAME, which contains a hash of the file's contents.
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "Call.h"

namespace sprout::server {

class Catalogue {
 public:
  // `port` is the server's port; if it has changed, lists that contain addresses of files count as
  // changed. A file in the subfolder "content" of `dataFolder` replaces the file with the same name in
  // `contentFolder`.
  Catalogue(std::string contentFolder, const std::string& dataFolder, std::string port, Store& store);

  // Returns a list as JSON text; "[]" if it doesn't exist. Addresses of files still begin with "~/", which is
  // replaced when the reply is sent.
  std::shared_ptr<const std::string> List(BackEnd backEnd, std::string_view path);
  Value::List Rows(BackEnd backEnd, std::string_view path);
  Record Settings(BackEnd backEnd);
  // Returns when the list or a file that it names was last changed; see Store::ChangeTime.
  int64_t ChangeTime(BackEnd backEnd, std::string_view path);

  // Stores an uploaded file and returns its address. The file is never sent as a web page, so that nobody can
  // publish pages here.
  Result<std::string> Keep(Call& call, int64_t account, const Upload& file);
  // Deletes the files that an account has uploaded, except for those that another account has uploaded, too.
  void DropUploads(int64_t account);
  // Returns the path of the file that has this name on the server; empty if there is none.
  std::string PathOf(std::string_view servedName);

 private:
  using Stamps = std::map<std::string, std::string>;  // files, and when each was last written
  struct Loaded {
    std::string stamp;
    std::shared_ptr<const std::string> text;
    std::string digest;
    Stamps files;                                       // the files that the list names
    std::chrono::steady_clock::time_point looked = {};  // when these files were last looked at
  };
  const Loaded& Load(BackEnd backEnd, std::string_view path);
  bool HasSameFiles(Loaded& list) const;
  std::string Find(std::string_view path) const;
  void Publish(Value& value, Stamps& files);
  std::string Serve(const std::string& path, Stamps& files);
  bool HasRoomFor(int64_t size);

  const std::string contentFolder, ownFolder, uploadFolder, port;
  Store& store;
  std::map<std::string, Loaded> lists;
  // The paths of the files that `lists` name, by their names on the server. The database has them, too,
  // unless it couldn't store them, for example because the disk was full.
  std::map<std::string, std::string, std::less<>> paths;
  // The total size of all uploaded files in bytes. Empty until it is needed for the first time.
  std::optional<int64_t> uploaded;
};

// Returns a list. Its name is the part of the path after "v1/".
Answer GetList(Call& call);
// Returns the rows of a list in which one field has the requested value. The endpoint's `about` is the
// field's name.
Answer GetListPart(Call& call);
// Returns the rows of a list in which one field contains the keyword. The endpoint's `about` is the field's
// name.
Answer SearchList(Call& call);
// Returns for each list of the back end when it was last changed.
Answer GetChangeTimes(Call& call);

}  // namespace sprout::server
