/*
 * Takes a tapped book from download to reader. BeginLevel stops other downloads of the same book,
 * clears leftovers and queues the steps for its package; Open then locks the shelf and starts
 * OpenBook, which picks the reader by the folders it finds. The reader gets its cover and page
 * title through static members of BookPlayAlbum, so these are set before the scene is loaded. A
 * book can have several cells, and what concerns the book as a whole is applied to all cells with
 * its id.
 */
#include "books/shelf/PicBookItemElement.h"

#include "books/shelf/BookResService.h"
#include "books/shelf/PicBookItemManager.h"
#include "books/shelf/PicBookState.h"
#include "engine/files/Archive.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/AppConst.h"
#include "resources/kit/EngineDownloadUtil.h"
#include "resources/queues/LevelBGDownload.h"
#include "ui/Say.h"

namespace sprout {
namespace {

struct Cover {
  Asset<Picture> picture;
  int pages = 0;
};

// Fails only if the archive can't be opened. If the first page is missing or can't be decoded, the
// result is still valid, with a null picture. The page count is the number of names that contain
// ".jpg".
Result<Cover> ReadCover(const std::string& folder) {
  const Result<Archive> archive = Archive::Open(folder + "/res0.dat");
  if (!archive) return archive.error();
  Cover cover;
  for (const std::string& name : archive->Names()) cover.pages += name.find(".jpg") != name.npos;
  const std::string file = folder + "/" + BookPlayAlbum::MD5("1.jpg");
  // The first page is written next to the archive because ReadPicture works on files.
  if (auto bytes = archive->Read("1.jpg"); bytes && WriteFile(file, *bytes))
    cover.picture = PicBookIndex::ReadPicture(file);
  return cover;
}

void OpenTextBook(Asset<Picture> cover) {
  if (cover) cover->name = "1";
  BookPlayAlbum::album = std::move(cover);
  PackageSceneHelper::LoadScene("BookPlayScenev3", false);
}

}  // namespace

void PicBookItemElement::SetNeedDownload(bool value) {
  needDownload = value;
  badge->SetActive(value);
}

void PicBookItemElement::SetThumbnail(Asset<Picture> picture) {
  thumbnail->picture = picture ? picture : placeholder;
}

// Switches off parts of the cell and leaves the cell's own object active. Moving away also drops
// the cover picture. Coming near doesn't bring it back; the caller has to set it again.
void PicBookItemElement::SetNear(bool isNear) {
  object->Child(0)->SetActive(isNear);
  look->SetActive(isNear);
  if (!isNear) SetThumbnail(nullptr);
}

void PicBookItemElement::OnClick() {
  if (playEffect) playEffect();
  BeginLevel();
}

void PicBookItemElement::BeginLevel() {
  LevelBGDownload::getInstance().StopDownload();
  // Stops earlier downloads of this book. It can have two cells on the shelf, since featured books also
  // appear in their category.
  for (auto* cell : FindAll<PicBookItemElement>()) {
    if (cell->id != id) continue;
    cell->StopFetching();
    cell->downloadBar->SetActive(false);
  }
  auto& packages = BookResService::getInstance();
  const auto package = packages.GetResInfo(id);
  // Without package information there is nothing to download. A new list is requested, but the
  // book isn't opened when it arrives, so the child has to tap again.
  if (!package) {
    ReRequestResInfo();
    return ShowMsg("未获取到场景资源信息");
  }
  // Without a folder, only the package's record is dropped. A folder whose package still waits for
  // its download is discarded together with the record, unless the wait is for an update: then the
  // book keeps its files. In all other cases both stay.
  if (!FolderExists(PicBookFolder(id))) {
    package->Forget();
  } else if (package->DownloadStatus == DownloadStatus::WaitDownload && !package->UpdateLevel) {
    DiscardPicBook(id);
    package->Forget();
  }
  auto queue = std::make_shared<BatchDownloadQueue>();
  const auto showProgress = [this, size = package->SizeByte](DownloadStep& step) {
    downloadBar->SetActive(true);
    // Shows the full size before the first progress report arrives.
    Progress(0, 0, size);
    // A report can arrive after the cell was destroyed, so the callback holds a reference that it
    // can test.
    step.ActionProgress = [self = Ref(this)](std::string, int, std::string, float share, int64_t done,
                                             int64_t all) {
      if (self) self->Progress(share, done, all);
    };
  };
  const std::string identify(AppConst::ChineseSidePackageName);
  for (auto& step : StepsFor({{packages, package, identify, packages.GetItemPath(id)}}, showProgress))
    queue->AddItem(step);
  Fetch(this, queue);
}

void PicBookItemElement::ReRequestResInfo() { BookResService::getInstance().RequestResList(); }

// A megabyte is a million bytes here: 2500000 of 10000000 bytes are shown as "2.5/10.0MB".
void PicBookItemElement::Progress(float share, int64_t downloaded, int64_t total) {
  downloadProgress->SetFill(share);
  downloadText->text = fmt::format("{:.1f}/{:.1f}MB", double(downloaded) / 1e6, double(total) / 1e6);
}

// Only this cell's bar is hidden, since BeginLevel already hid those of the book's other cells.
// The badge must go from all of them.
void PicBookItemElement::ShowReady() {
  downloadBar->SetActive(false);
  for (auto* cell : FindAll<PicBookItemElement>())
    if (cell->id == id) cell->SetNeedDownload(false);
}

void PicBookItemElement::Open() {
  auto* shelf = object->GetAbove<PicBookItemManager>();
  // Does nothing if the child is already leaving the shelf, for example because another book is opening.
  if (shelf->IsLeaving()) return;
  // OpenBook reads this entry to find the folder, so it has to be stored before the task starts.
  Preferences::Set(PicBookKeys::Book, id);
  shelf->RememberPlace(categoryId);
  if (playEffect) playEffect();
  // Besides blocking further taps, this keeps InitData from rebuilding the shelf, which would
  // destroy this cell while its book opens.
  shelf->SetLeaving(true);
  StartTask(OpenBook());
}

// A folder "Mobile" or "Pad" marks a book for BookPlayScene; other books are archives for
// BookPlayScenev3. The archive is read during the half second of waiting, so the child waits for
// the longer of the two, not for their sum: a read of 0.3 seconds adds nothing.
Task PicBookItemElement::OpenBook() {
  const std::string folder = PicBookFolder(Preferences::GetInt(PicBookKeys::Book));
  const bool isPageBook = FolderExists(folder + "/Mobile") || FolderExists(folder + "/Pad");
  Awaited<Result<Cover>> read;
  if (!isPageBook) Work([folder] { return ReadCover(folder); }, read);
  co_await Seconds{0.5};
  if (isPageBook) {
    LogInfo("旧包, 进入BookPlayScene");
    co_return PackageSceneHelper::LoadScene("BookPlayScene", false);
  }
  LogInfo("新包, 进入BookPlayScenev3");
  const Result<Cover> cover = co_await read;
  // Reached when the archive can't be opened. The book is discarded and marked for download, and
  // the shelf is unlocked again, since otherwise it would ignore further taps on books.
  if (!cover) {
    LogWarning("{}", cover.error().detail);
    DiscardPicBook(id);
    SetNeedDownload(true);
    object->GetAbove<PicBookItemManager>()->SetLeaving(false);
    co_return ShowMsg(BookIsDamaged);
  }
  // The title starts at the first page, for example "1/24".
  BookPlayAlbum::title_content = fmt::format("1/{}", cover->pages);
  OpenTextBook(cover->picture);
}

// Unlike OpenBook, this leaves the page title as it is.
Task PicBookItemElement::newLoad(std::string uri) {
  Awaited<Asset<Picture>> cover;
  EngineDownloadUtil::DownLoadTexture(this, std::move(uri), cover);
  OpenTextBook(co_await cover);
}

DESCRIBE(PicBookItemElement, Field(id), Field(categoryId), Field(look), Field(downloadBar), Field(badge),
         Field(downloadText), Field(downloadProgress), Field(thumbnail), Field(placeholder),
         Field(needDownload), Method(OnClick), Method(BeginLevel));

}  // namespace sprout
