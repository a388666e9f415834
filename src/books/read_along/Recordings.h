#pragma once
// The recordings of a child who reads a picture book aloud: a sound file for each page. New recordings are
// collected in a temporary folder. Then they replace the saved ones all at once, so that a full disk or a
// crash never destroys the earlier ones.
#include <string>

#include "engine/core/Result.h"

namespace sprout {

class Recordings {
 public:
  explicit Recordings(int bookId) : bookId(bookId) {}

  // The folder of new recordings and the folder of saved ones. Both paths end with "/".
  std::string TakesFolder() const;
  std::string WorkFolder() const;
  std::string Take(int page) const;
  std::string Saved(int page) const;
  std::string Poster() const { return WorkFolder() + "hbshare.png"; }

  bool HasAllTakes(int pages) const;
  bool HasAllSaved(int pages) const;
  // Whether the book is in the list of books that the child has recorded.
  bool IsFinished() const;

  void MarkFinished() const;
  // Replaces the saved recordings by copies of the new ones. If this fails, the saved recordings stay as they
  // are.
  Result<void> SaveTakes(int pages) const;
  void DropTakes() const;
  void DeleteWork() const;

 private:
  std::string FinishedKey() const { return "finishWord" + std::to_string(bookId); }
  // Replaces the saved recordings by the files in `folder`.
  Result<void> Adopt(const std::string& folder) const;
  int bookId;
};

Result<void> CopyDirectory(const std::string& srcDir, const std::string& tgtDir);
// Deletes the files in a folder, but not its subfolders.
void DeleteDirectory(const std::string& directoryPath);

}  // namespace sprout
