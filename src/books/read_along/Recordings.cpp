/*
 * Keeps a book's takes and its saved recordings in separate folders, with one file per page:
 * p0.wav, p1.wav and so on. `SaveTakes` copies the takes to a third folder and only then replaces
 * the saved ones, so a failed copy leaves the old recordings alone. A preference remembers whether
 * the book has been recorded.
 */
#include "books/read_along/Recordings.h"

#include <filesystem>

#include "engine/files/Files.h"
#include "engine/files/Preferences.h"

namespace sprout {

static std::string PageFile(const std::string& folder, int page) {
  return fmt::format("{}p{}.wav", folder, page);
}

static bool HasPages(const std::string& folder, int pages) {
  for (int page = 0; page < pages; ++page)
    if (!FileExists(PageFile(folder, page))) return false;
  return true;
}

static void Remove(const std::string& path) {
  if (auto gone = Delete(path); !gone) LogWarning("{}", gone.error().detail);
}

// For book 7, "Temp" gives "BookRecordTemp7" in the data folder. There is no "/" at the end;
// `TakesFolder` and `WorkFolder` add it because `PageFile` only joins text.
static std::string FolderOf(const char* kind, int bookId) {
  return Paths::Join(Folders::Data(), fmt::format("BookRecord{}{}", kind, bookId));
}

std::string Recordings::TakesFolder() const { return FolderOf("Temp", bookId) + "/"; }
std::string Recordings::WorkFolder() const { return FolderOf("", bookId) + "/"; }
std::string Recordings::Take(int page) const { return PageFile(TakesFolder(), page); }
std::string Recordings::Saved(int page) const { return PageFile(WorkFolder(), page); }
bool Recordings::HasAllTakes(int pages) const { return HasPages(TakesFolder(), pages); }
bool Recordings::HasAllSaved(int pages) const { return HasPages(WorkFolder(), pages); }
bool Recordings::IsFinished() const { return Preferences::GetInt(FinishedKey()) == 1; }
void Recordings::MarkFinished() const { Preferences::Set(FinishedKey(), 1); }

Result<void> Recordings::SaveTakes(int pages) const {
  if (!HasAllTakes(pages)) return Error{"录音不完整", "a take is missing in " + TakesFolder()};
  const std::string aside = FolderOf("Next", bookId);
  // Files left by an interrupted save would otherwise be mixed with the new ones, since
  // `CopyDirectory` doesn't empty its target.
  Remove(aside);
  Result<void> done = CopyDirectory(TakesFolder(), aside);
  if (done) done = Adopt(aside);
  if (!done) Remove(aside);
  return done;
}

// Replaces the saved recordings of the book. The book is added to the list of recorded books first. In the
// other order, a crash in between could leave recordings of a book that isn't in the list.
Result<void> Recordings::Adopt(const std::string& folder) const {
  const bool wasFinished = IsFinished();
  MarkFinished();
  // Written at once only if the mark is new, because it must be stored before the folder is
  // replaced.
  if (!wasFinished) Preferences::Save();
  Result<void> done = ReplaceFolder(folder, FolderOf("", bookId));
  // After a failure the mark returns to its earlier value, so a book recorded before stays in the
  // list.
  if (!done) Preferences::Set(FinishedKey(), int(wasFinished));
  return done;
}

void Recordings::DropTakes() const { Remove(FolderOf("Temp", bookId)); }

void Recordings::DeleteWork() const {
  Preferences::Set(FinishedKey(), 0);
  DeleteDirectory(WorkFolder());
}

static std::string Comparable(const std::string& folder) {
  // The "/" at the end keeps "BookRecord1" from counting as the parent of "BookRecord12". Lower
  // case makes paths that differ only in case equal.
  std::string path = (std::filesystem::absolute(folder) / "").lexically_normal().string();
  for (char& letter : path) letter = char(std::tolower(static_cast<unsigned char>(letter)));
  return path;
}

Result<void> CopyDirectory(const std::string& srcDir, const std::string& tgtDir) {
  // Copying a folder into itself could go on without end, as the copy would become part of the
  // source. Equal paths are refused too.
  if (Comparable(tgtDir).starts_with(Comparable(srcDir)))
    return Error{"父目录不能拷贝到子目录！", tgtDir + " lies in " + srcDir};
  // A missing source counts as success, and no target folder is created.
  if (!FolderExists(srcDir)) return {};
  Result<void> done = CreateFolder(tgtDir);
  for (const std::string& name : ListFolder(srcDir)) {
    // Stops at the first error. Files copied so far stay, and the caller has to remove them.
    if (!done) break;
    const std::string from = Paths::Join(srcDir, name), to = Paths::Join(tgtDir, name);
    done = FolderExists(from) ? CopyDirectory(from, to) : CopyFile(from, to);
  }
  return done;
}

// Deletes only the files directly in the folder; subfolders and the folder itself stay. A failure
// is logged, and the rest is still deleted.
void DeleteDirectory(const std::string& directoryPath) {
  for (const std::string& name : ListFolder(directoryPath))
    if (const std::string path = Paths::Join(directoryPath, name); !FolderExists(path)) Remove(path);
}

}  // namespace sprout
