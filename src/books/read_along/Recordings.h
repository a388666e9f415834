#pragma once
// The child's own recordings of one book, a sound file for each page. New takes are collected in a temporary
// folder and replace the saved recordings all at once, so that a full disk or a crash never destroys the
// earlier ones.
#include <string>

#include "engine/core/Result.h"

namespace sprout {

class Recordings {
 public:
  explicit Recordings(int bookId) : bookId(bookId) {}

  std::string TakesFolder() const;  // both folders end with "/"
  std::string WorkFolder() const;
  std::string Take(int page) const;
  std::string Saved(int page) const;
  std::string Poster() const { return WorkFolder() + "hbshare.png"; }

  bool HasAllTakes(int pages) const;
  bool HasAllSaved(int pages) const;
  bool IsFinished() const;  // whether the book is listed among those that the child has recorded

  void MarkFinished() const;
  // copies the takes to the saved recordings; after an error nothing has changed
  Result<void> SaveTakes(int pages) const;
  void DropTakes() const;
  void DeleteWork() const;

 private:
  std::string FinishedKey() const { return "finishWord" + std::to_string(bookId); }
  Result<void> Adopt(const std::string& folder) const;  // replaces the saved recordings by `folder`
  int bookId;
};

Result<void> CopyDirectory(const std::string& srcDir, const std::string& tgtDir);
void DeleteDirectory(const std::string& directoryPath);  // deletes the folder's files, but not its subfolders

}  // namespace sprout
