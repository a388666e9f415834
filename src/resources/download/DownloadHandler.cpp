#include "resources/download/DownloadHandler.h"

#include "engine/core/Bus.h"
#include "engine/core/Clock.h"
#include "engine/core/Workers.h"
#include "engine/files/Files.h"
#include "resources/FileUtil.h"
#include "resources/download/DownlaodFile.h"

namespace sprout {

DESCRIBE(DownloadHandler, Alias(_DownloadHandler), Alias(_DownloadHandlerSpell), Field(ModuleName),
         Field(ItemId), Field(Identify), Method(DownedLength), Method(FileName), Method(FileNameTemp),
         Method(DirectoryPath), Method(RegisteReceiveTotalLengthBack), Method(RegisteProgressBack),
         Method(RegisteProgressLength), Method(RegisteCompleteBack), Method(RegisteErrorBack),
         Method(RegisteProgressIdentify), Method(RegisteCompleteIdentify), Method(RegisteErrorIdentify),
         Method(OnDispose), Method(SendNetworkError));

namespace {

constexpr double MostPatience = 30;
// A download counts as stalled if it receives fewer bytes than this within `patience` seconds.
constexpr int64_t LeastBytes = 100;
constexpr const char* NetworkError = "网络异常，请重试!";

// The writers of all temporary files, by path. A writer expires when its download has ended and all data is
// written.
auto& writers = *new std::map<std::string, std::weak_ptr<FileWriter>>;

}  // namespace

bool DownloadHandler::IsWriting(const std::string& temporaryFile) {
  const auto found = writers.find(temporaryFile);
  return found != writers.end() && !found->second.expired();
}

std::string DownloadHandler::FileName() const { return Paths::Name(savePath); }
std::string DownloadHandler::DirectoryPath() const { return savePath.substr(0, savePath.rfind('/')); }

// Opens the temporary file. If an earlier download of the same file is still writing its data, the new
// transfer waits for that.
Result<void> DownloadHandler::Open() {
  if (auto opened = AppendFile(Temp(), {}); !opened) return opened;
  std::erase_if(writers, [](auto& writer) { return writer.second.expired(); });
  file = std::make_shared<FileWriter>(Temp());
  isRunning = true;
  auto before = std::exchange(writers[Temp()], file).lock();
  if (!before) {
    Begin();
    return Result<void>();
  }
  Work([before] { return before->Finish(); },
       [self = Ref(this)](const Result<void>&) {
         if (self && self->isRunning) self->Begin();
       });
  return {};
}

void DownloadHandler::Begin() {
  beginLength = downedLength = std::max<int64_t>(FileSize(Temp()), 0);
  lengthBefore = 0;
  begun = Time::RealNow();
  silence = patience;
  watch = Every(silence, [this] { CheckSpeed(); }, this, TimeKind::Real);
  LogInfo("fetches {} from byte {}", url, beginLength);
  call = Send({.url = url,
               .headers = {{"Range", fmt::format("bytes={}-", beginLength)}},
               .receive = [this](std::string piece) { return TakePiece(std::move(piece)); },
               .begin = [this](int status, int64_t length) { TakeHead(status, length); }},
              [self = Ref(this)](const WebReply& reply) {
                if (self) self->End(reply);
              });
}

// Handles the status and the length that the server reports. With status 206, the server continues the file;
// with 200, it sends the whole file again. With any other status, the data is an error page and is ignored.
void DownloadHandler::TakeHead(int status, int64_t length) {
  takes = status == 200 || status == 206;
  if (!takes) return;
  patience = std::clamp(2 * (Time::RealNow() - begun), DownlaodFile::LeastPatience, MostPatience);
  if (status == 200 && beginLength > 0) {
    file->Truncate();
    beginLength = downedLength = 0;
  }
  contentLength = std::max<int64_t>(length, 0);
  // Checks the free disk space in advance, so that enough is left for other files, such as the child's
  // progress.
  if (disk) disk = CheckRoom(Temp(), static_cast<uint64_t>(contentLength));
  onLength.Raise(ModuleName, ItemId, contentLength);
}

bool DownloadHandler::TakePiece(std::string piece) {
  if (piece.empty() || IsStopDownload) {
    LogInfo("没有获取到数据缓存！");
    return false;
  }
  if (!takes) return true;
  const auto size = static_cast<int64_t>(piece.size());
  if (disk) disk = file->Add(std::move(piece));
  if (!disk) return false;
  if (file->IsBehind()) HoldUp();
  downedLength += size;
  onShare.Raise(ModuleName, ItemId, Share());
  onProgress.Raise(ModuleName, ItemId, Share(), downedLength, TotalLength());
  onProgressIdentify.Raise(ModuleName, ItemId, Identify, Share(), downedLength, TotalLength());
  return true;
}

void DownloadHandler::HoldUp() {
  if (std::exchange(isHeldUp, true)) return;
  call.Hold(true);
  Work([file = file] { return file->Finish(); },
       [self = Ref(this)](const Result<void>&) {
         if (!self) return;
         self->isHeldUp = false;
         self->call.Hold(false);
       });
}

void DownloadHandler::End(const WebReply& reply) {
  if (!isRunning) return;
  if (disk && reply.status != 416 && !reply.Good()) return EndFailed(reply);
  watch.Cancel();
  if (!disk) return Fail(disk.error());
  if (reply.status == 416) return TakeWhole();
  Finish();
}

void DownloadHandler::EndFailed(const WebReply& reply) {
  LogWarning("request.isNetworkError url={} status={} {}", url, reply.status, reply.error);
  // The error isn't reported, because CheckSpeed will notice that no data arrives and restart the download.
  if (!IsSHowErrorMsg) return;
  refusal = reply;
  OnDispose();
  SendNetworkError(NetworkError);
}

// Handles status 416, which means that the server has no data after the end of the temporary file. The
// temporary file is either complete, or it belongs to another version and is deleted.
void DownloadHandler::TakeWhole() {
  auto isWhole = [temp = Temp(), path = savePath] {
    const bool isRight = FileUtil::HasContentOf(temp, path);
    if (!isRight) (void)Delete(temp);
    return isRight;
  };
  Work(isWhole, [self = Ref(this)](bool isRight) {
    if (!self || !self->isRunning) return;
    if (isRight) self->Finish();
    else if (std::exchange(self->hasRestarted, true)) self->Fail({NetworkError, self->url});
    else self->Begin();
  });
}

void DownloadHandler::Finish() {
  auto move = [file = file, temp = Temp(), path = savePath] {
    auto moved = file->MoveTo(path);
    if (!moved && !FileExists(temp)) LogInfo("生成文件失败=>下载的文件不存在！");
    return moved;
  };
  Work(move, [self = Ref(this)](const Result<void>& done) {
    if (!self || !self->isRunning) return;
    if (done) self->Complete();
    else self->Fail(done.error());
  });
}

void DownloadHandler::Complete() {
  isRunning = false;
  watch.Cancel();
  const Ref self = this;
  onComplete.Raise(ModuleName, ItemId, savePath);
  if (self) onCompleteIdentify.Raise(ModuleName, ItemId, Identify, savePath);
}

void DownloadHandler::Fail(const Error& error) {
  LogWarning("{}: {}", url, error.detail);
  OnDispose();
  const std::string full = FileUtil::CheckDiskFullException(error);
  if (full.empty()) return SendNetworkError(error.message);
  if (!onError.IsEmpty()) onError.Raise(ModuleName, ItemId, full);
  else onErrorIdentify.Raise(ModuleName, ItemId, Identify, full);
}

void DownloadHandler::SendNetworkError(std::string message) {
  const Ref self = this;
  onError.Raise(ModuleName, ItemId, message);
  if (self) onErrorIdentify.Raise(ModuleName, ItemId, Identify, message);
}

void DownloadHandler::OnDispose() {
  IsStopDownload = true;
  isRunning = false;
  watch.Cancel();
  call.Cancel();
  if (file) file->Abandon();
  file = nullptr;  // a worker still writes the remaining data to the file
}

// Reports a stalled download once, on the message bus. The code that started the download decides whether to
// restart it.
void DownloadHandler::CheckSpeed() {
  if (isHeldUp || downedLength - lengthBefore >= LeastBytes) {
    lengthBefore = downedLength;
    return;
  }
  watch.Cancel();
  patience = std::clamp(2 * silence, patience, MostPatience);
  LogInfo("CheckSpeed 网速太慢 itemId={},time={}", ItemId, Clock::Text(Clock::Unix()));
  Bus::Send(stallEvent, ModuleName, ItemId);
}

}  // namespace sprout
