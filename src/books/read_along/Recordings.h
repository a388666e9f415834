#pragma once
// The child's recordings of one book, a file for each page. Takes gather in a folder of their own and become
// the saved work all at once, so that neither a full disk nor a kill costs the earlier work.
#include <string>

#include "engine/core/Result.h"

namespace sprout {

class Recordings {
 public:
  explicit Recordings(int bookId) : bookId(bookId) {}

  std::string TakesFolder() const;  // both end with "/"
  std::string WorkFolder() const;
  std::string Take(int page) const;
  std::string Saved(int page) const;
  std::string Poster() const { return WorkFolder() + "hbshare.png"; }

  bool HasAllTakes(int pages) const;
  bool HasAllSaved(int pages) const;
  bool IsFinished() const;  // it is listed among the works

  void MarkFinished() const;
  Result<void> SaveTakes(int pages) const;  // they stay; a failure changes nothing
  void DropTakes() const;
  void DeleteWork() const;

 private:
  std::string FinishedKey() const { return "finishWord" + std::to_string(bookId); }
  Result<void> Adopt(const std::string& folder) const;  // makes it the work
  int bookId;
};

Result<void> CopyDirectory(const std::string& srcDir, const std::string& tgtDir);
void DeleteDirectory(const std::string& directoryPath);  // only the files directly inside it

}  // namespace sprout
