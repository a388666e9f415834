#include "books/shelf/PicBookItemElement.h"

#include "books/kit/EngineDownloadUtil.h"
#include "books/shelf/BookResService.h"
#include "books/shelf/PicBookItemManager.h"
#include "books/shelf/PicBookState.h"
#include "engine/files/Archive.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "navigation/packages/PackageFailure.h"
#include "platform/AppConst.h"
#include "resources/queues/LevelBGDownload.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

struct Cover {
  Asset<Picture> picture;
  int pages = 0;
};

Result<Cover> ReadCover(const std::string& folder) {
  const Result<Archive> archive = Archive::Open(folder + "/res0.dat");
  if (!archive) return archive.error();
  Cover cover;
  for (const std::string& name : archive->Names()) cover.pages += name.find(".jpg") != name.npos;
  const std::string file = folder + "/" + BookPlayAlbum::MD5("1.jpg");
  if (auto bytes = archive->Read("1.jpg"); bytes && WriteFile(file, *bytes))
    cover.picture = PicBookIndex::ReadPicture(file);
  return cover;
}

void OpenTextBook(Asset<Picture> cover) {
  if (cover) cover->name = "1";
  BookPlayAlbum::album = std::move(cover);
  PackageSceneHelper::LoadScene("BookPlayScenev3", false);
}

void SaveConfig() { BookResService::getInstance().SaveConfig(); }

}  // namespace

void PicBookItemElement::SetNeedDownload(bool value) {
  needDownload = value;
  badge->SetActive(value);
}

void PicBookItemElement::SetThumbnail(Asset<Picture> picture) {
  thumbnail->picture = picture ? picture : placeholder;
}

void PicBookItemElement::SetNear(bool isNear) {
  object->Child(0)->SetActive(isNear);
  look->SetActive(isNear);
  if (!isNear) SetThumbnail(nullptr);
}

void PicBookItemElement::OnClick() {
  if (playEffect) playEffect();
  BeginLevel();
}

void PicBookItemElement::MakeQueue() {
  levelQueue = std::make_shared<BatchDownloadQueue>();
  levelQueue->OnQueueComplete.Add([self = Ref(this)](int) {
    if (self) self->OnQueueComplete();
  });
  levelQueue->OnQueueQuit.Add([self = Ref(this)](int levelId, std::string errMsg) {
    if (self) self->OnQueueQuit(levelId, errMsg);
  });
}

void PicBookItemElement::StopQueue() {
  if (levelQueue && levelQueue->IsRuning) levelQueue->Stop();
  SetCounted(false);
}

void PicBookItemElement::SetCounted(bool counts) {
  if (std::exchange(isCounted, counts) != counts && CountBookDownload) CountBookDownload(counts ? 1 : -1);
}

void PicBookItemElement::BeginLevel() {
  LevelBGDownload::getInstance().StopDownload();
  for (auto* cell : FindAll<PicBookItemElement>()) {  // a featured book stands on the shelf twice
    if (cell->id != id) continue;
    cell->StopQueue();
    cell->downloadBar->SetActive(false);
  }
  MakeQueue();
  levelQueue->LevelId = id;
  totalSize = downloadSize = 0;

  auto& packages = BookResService::getInstance();
  const auto package = packages.GetResInfo(id);
  if (!package) {
    ReRequestResInfo();
    return GameManager::Instance().ShowMsg("未获取到场景资源信息");
  }
  if (!FolderExists(PicBookFolder(id))) {
    package->DownloadStatus = DownloadStatus::WaitDownload;
    package->IsUnZiped = false;
  } else if (package->DownloadStatus == DownloadStatus::WaitDownload) {
    DiscardPicBook(id);
    package->IsUnZiped = false;
  }

  const std::string zip = packages.GetDownloadSavePath(package->LevelFile);
  if (!package->IsComplete()) {
    package->SavePath = zip;
    auto download = std::make_shared<BatchDownloadItem>(package, false);
    download->ActionSaveConfig = SaveConfig;
    download->Identify = AppConst::ChineseSidePackageName;
    download->ActionProgress = [self = Ref(this)](std::string module, int itemId, std::string, float share,
                                                  int64_t done, int64_t all) {
      if (self) self->Progress(module, itemId, share, done, all);
    };
    levelQueue->AddItem(download);
    totalSize += package->SizeByte;
    SetDownloading();
  }
  auto unzip = std::make_shared<BatchUnZipItem>(package, false, zip, packages.GetItemPath(id));
  unzip->ActionSaveConfig = SaveConfig;
  levelQueue->AddItem(unzip);
  SetCounted(true);  // first, since the queue may end at once
  levelQueue->Start();
}

void PicBookItemElement::ReRequestResInfo() { BookResService::getInstance().RequestResList(); }

void PicBookItemElement::SetDownloading() {
  downloadBar->SetActive(true);
  Progress(std::string(AppConst::ChinesePicBookName), id, 0, 0, 0);
}

void PicBookItemElement::Progress(const std::string& moduleName, int itemId, float progress,
                                  int64_t downloadLength, int64_t totalLength) {
  if (moduleName != AppConst::ChinesePicBookName || itemId != id) return;
  const auto done = double(downloadLength + downloadSize),
             all = double(totalSize > 0 ? totalSize : totalLength);
  downloadProgress->SetFill(all > 0 ? float(done / all) : 0);
  downloadText->text = fmt::format("{:.1f}/{:.1f}MB", done / 1e6, all / 1e6);
  if (progress == 1) downloadSize += totalLength;
}

void PicBookItemElement::OnQueueComplete() {
  SetCounted(false);
  SetDownloadComplete();
}

void PicBookItemElement::OnQueueQuit(int levelId, const std::string& errMsg) {
  if (levelId != id) return;
  SetCounted(false);
  ShowPackageFailure(errMsg, TextAnchor::MiddleCenter);
}

void PicBookItemElement::SetDownloadComplete() {
  downloadBar->SetActive(false);
  for (auto* cell : FindAll<PicBookItemElement>())
    if (cell->id == id) cell->SetNeedDownload(false);
  auto* shelf = object->GetAbove<PicBookItemManager>();
  if (shelf->IsLeaving()) return;  // for another book, or the map
  Preferences::Set(PicBookKeys::Book, id);
  shelf->RememberPlace(categoryId);
  if (playEffect) playEffect();
  shelf->SetLeaving(true);
  StartTask(OpenBook());
}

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
  if (!cover) {
    LogWarning("{}", cover.error().detail);
    DiscardPicBook(id);
    SetNeedDownload(true);
    object->GetAbove<PicBookItemManager>()->SetLeaving(false);
    co_return GameManager::Instance().ShowMsg(BookIsDamaged);
  }
  BookPlayAlbum::title_content = fmt::format("1/{}", cover->pages);
  OpenTextBook(cover->picture);
}

Task PicBookItemElement::newLoad(std::string uri) {
  Awaited<Asset<Picture>> cover;
  EngineDownloadUtil::DownLoadTexture(this, std::move(uri), cover);
  OpenTextBook(co_await cover);
}

DESCRIBE(PicBookItemElement, Field(id), Field(categoryId), Field(look), Field(downloadBar), Field(badge),
         Field(downloadText), Field(downloadProgress), Field(thumbnail), Field(placeholder),
         Field(needDownload), Method(OnClick), Method(BeginLevel));

}  // namespace sprout
