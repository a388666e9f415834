/*
 * Answers a request for a photo with a window in which the user walks through folders and taps a
 * picture. Opening it stores who asked and enters a first folder, which a job reads before the
 * list is filled. A tap enters a subfolder, or has the picture cropped in another job and the
 * resulting path sent to the object that asked. Closing the window without a choice sends nothing.
 */
#include "host/DevicePhotos.h"

#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/device/HostDevice.h"
#include "engine/draw/PictureFile.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/PooledList.h"
#include "platform/DataConverter.h"

namespace sprout {
namespace {

struct Entry {
  std::string name;
  bool isFolder;
};

// Without the variable HOME, "/" serves as the user's folder. If none of the three folders exists,
// that folder itself is returned unchecked.
std::string FirstFolder() {
  const std::string home = getenv("HOME") ? getenv("HOME") : "/";
  for (const std::string& folder :
       {Paths::Join(Folders::Data(), "Photos"), Paths::Join(home, "Pictures"), Paths::Join(home, "图片")})
    if (FolderExists(folder)) return folder;
  return home;
}

// Lists the subfolders of a folder, followed by its pictures.
std::vector<Entry> EntriesOf(const std::string& folder) {
  std::vector<Entry> entries;
  for (std::string& name : ListFolder(folder)) {
    const bool isFolder = FolderExists(Paths::Join(folder, name));
    const bool isPicture = std::ranges::count(Picture::Endings, Paths::Ending(name));
    if (!name.starts_with('.') && (isFolder || isPicture)) entries.push_back({std::move(name), isFolder});
  }
  std::ranges::stable_partition(entries, &Entry::isFolder);
  return entries;
}

// Prepares a photo to be a profile picture, as a phone does: cuts out the square in its middle and scales it
// down. Returns the path of the new file, or `path` if the file is no picture.
std::string Cropped(const std::string& path) {
  constexpr int Side = 400;
  constexpr int64_t LargestFile = 64 << 20;
  // Files above 64 MiB are returned uncropped, without being read into memory.
  if (FileSize(path) > LargestFile) return path;
  auto bytes = ReadFile(path);
  if (!bytes) return path;
  auto photo = ReadPictureFile(*bytes, MostInPhoto);
  if (!photo) return path;
  const int width = photo->width, height = photo->height, side = std::min(width, height);
  // A photo of 1200 by 800 has side 800, so the square starts at (200, 0).
  const auto square = Picture::FromPixels(width, height, std::move(photo->pixels))
                          ->Part({(width - side) / 2, (height - side) / 2, side, side});
  // The file name is fixed, so the next photo replaces this one. If writing fails, the caller gets
  // the original's path.
  const std::string file = Paths::Join(Folders::Data(), "Device/photo.jpg");
  return WriteFile(file, square->Scaled(Side, Side)->EncodeJpeg()) ? file : path;
}

}  // namespace

class PhotoChooser : public Component {
 public:
  std::string receiver, method;
  void Enter(std::string to);
  void GoUp() { Enter(Paths::Folder(folder).empty() ? "/" : Paths::Folder(folder)); }
  void Close() { Destroy(object); }

 private:
  DESCRIBED;
  void Bind(Object& row, int index);
  void Choose(Entry entry);
  Ref<PooledList> list;
  Ref<Text> place;
  Ref<Object> nothing;
  std::string folder;
  std::vector<Entry> entries;
};

void PhotoChooser::Enter(std::string to) {
  Work([to] { return EntriesOf(to); },
       [self = Ref(this), to](std::vector<Entry> found) {
         // The window may have been closed while the folder was being read. The folder and its
         // entries change together below, so Choose joins a name with the folder it was found in.
         if (!self) return;
         self->folder = to;
         self->place->text = to;
         self->entries = std::move(found);
         self->nothing->SetActive(self->entries.empty());
         self->list->bind = [self](Object& row, int index) { self->Bind(row, index); };
         self->list->SetCount(int(self->entries.size()));
         self->list->View()->SetVertical(1);
       });
}

void PhotoChooser::Bind(Object& row, int index) {
  const Entry& entry = entries[index];
  row.SetName(entry.name);
  row.Child("title")->Get<Text>()->text = entry.name;
  row.Child("icon")->SetActive(!entry.isFolder);
  row.Child("folderIcon")->SetActive(entry.isFolder);
  // Set replaces the handler for the row's earlier entry. The entry is copied, because the vector
  // is replaced when another folder opens.
  row.Get<Button>()->click.Set([this, entry] { Choose(entry); });
}

void PhotoChooser::Choose(Entry entry) {
  const std::string path = Paths::Join(folder, entry.name);
  if (entry.isFolder) return Enter(path);
  Work([path] { return Cropped(path); },
       [receiver = receiver, method = method](std::string photo) { SendToObject(receiver, method, photo); });
  Close();
}

static Value ShowPhotoWindow(std::span<const Value> arguments) {
  // Finds the window by the name it gets below, so a second call does nothing while it is open.
  if (arguments.size() < 2 || FindObject("PhotoChooser")) return {};
  Object* window = Create("Prefabs/Device/PhotoChooser");
  window->SetName("PhotoChooser");
  auto* chooser = window->Get<PhotoChooser>();
  chooser->receiver = DataConverter::ToString(arguments[0]);
  chooser->method = DataConverter::ToString(arguments[1]);
  chooser->Enter(FirstFolder());
  return {};
}

void AddPhotoAnswers(Record& answers) {
  if (!answers.Find("ShowPhotoWindow")) answers["ShowPhotoWindow"] = Value::Function(ShowPhotoWindow);
}

DESCRIBE(PhotoChooser, Field(list), Field(place), Field(nothing), Method(GoUp), Method(Close));

}  // namespace sprout
