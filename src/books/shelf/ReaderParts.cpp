/*
 * Covers the ways out of a book: the question whether to leave, the panel at the end, and the
 * return to the shelf after an error, along with the stored setting for turning pages
 * automatically.
 */
#include "books/shelf/ReaderParts.h"

#include "books/shelf/PicBookState.h"
#include "engine/core/World.h"
#include "platform/ApplicationUtil.h"
#include "resources/FileUtil.h"
#include "resources/kit/CGObject.h"
#include "ui/Say.h"
#include "ui/animation/AnimatorLitePlugin.h"

namespace sprout::ReaderParts {

// Counts as on until a value has been stored.
bool IsAutoPageOn() { return Preferences::GetInt(PicBookKeys::AutoPage, 1) == 1; }
void StoreAutoPage(bool isOn) { Preferences::Set(PicBookKeys::AutoPage, isOn ? 1 : 0); }

void ShowBackPanel(bool value, std::optional<Standstill>& standstill) {
  Object* canvas = FindObject("CanvasBack");
  if (!canvas) return;
  if (ApplicationUtil::IsDeviceForPad()) canvas->Child("option")->SetLocalScale({0.65f, 0.65f, 1});
  // `standstill` has a value just while the question is shown. Showing it twice keeps the existing
  // pause instead of starting another.
  if (!value) standstill.reset();
  else if (!standstill) standstill.emplace();
  for (const char* name : {"Panel", "option"}) canvas->Child(name)->SetActive(value);
}

void GoToShelf() {
  // The time scale is global, so a changed one would carry over to the shelf.
  Time::SetScale(1);
  CGObject::LoadScene("BookList");
}

void ShowEndPanel(Object* panel, Object* figure, Asset<Clip> sound) {
  panel->Child("Option")->SetLocalScale({0.75f, 0.75f, 1});
  panel->SetActive(true);
  AnimatorLitePluginUtil::Play(figure, "idle");
  CGObject::PlaySingleAudio("completed_lesson_mp3", std::move(sound));
}

void GiveUp(int bookId, const Error& error) {
  LogWarning("book {}: {}", bookId, error.detail);
  BookPlayAlbum::album = nullptr;
  const std::string full = FileUtil::CheckDiskFullException(error);
  // An empty text means that the error wasn't a full disk.
  if (full.empty()) DiscardPicBook(bookId);
  PicBookStaticCache::PicBook_HelloWorld = 1;
  GoToShelf();
  ShowMsg(full.empty() ? BookIsDamaged : full);
}

}  // namespace sprout::ReaderParts
