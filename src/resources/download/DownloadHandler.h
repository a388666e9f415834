#pragma once
// The download of one file. The received data is stored in "<path>.temp". An interrupted download is
// continued from there. When the file is complete, it gets its final name.
#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Event.h"
#include "engine/core/Frame.h"
#include "engine/web/Web.h"
#include "resources/download/FileWriter.h"

namespace sprout {

class DownloadHandler : public Entity {
 public:
  // `ModuleName`, `ItemId` and `Identify` tell which package is being downloaded. They are passed to all
  // callbacks and to the message about a stalled download.
  std::string ModuleName;
  int ItemId = 0;
  std::string Identify;

  const std::string url, savePath;
  int64_t DownedLength() const { return downedLength; }
  // The number of bytes in the server's reply. If the download was resumed, the part that was loaded before
  // isn't included.
  int64_t ContentLength() const { return contentLength; }
  int64_t TotalLength() const { return beginLength + contentLength; }
  float Share() const { return TotalLength() > 0 ? float(double(downedLength) / double(TotalLength())) : 0; }
  std::string FileName() const;
  std::string FileNameTemp() const { return FileName() + ".temp"; }
  std::string DirectoryPath() const;

  // The type of all callbacks below. They receive the name of the module and the number of the item.
  // Callbacks of functions that end with "Identify" also receive the package's text `Identify`. What follows
  // depends on the event: the total number of bytes, the progress (the share, the loaded bytes and the total
  // bytes), the path of the file, or an error message.
  template <class... A>
  using Back = std::function<void(std::string, int, A...)>;
  void RegisteReceiveTotalLengthBack(Back<int64_t> back) { Add(onLength, std::move(back)); }
  void RegisteProgressBack(Back<float> back) { Add(onShare, std::move(back)); }
  void RegisteProgressLength(Back<float, int64_t, int64_t> back) { Add(onProgress, std::move(back)); }
  void RegisteCompleteBack(Back<std::string> back) { Add(onComplete, std::move(back)); }
  void RegisteErrorBack(Back<std::string> back) { Add(onError, std::move(back)); }
  void RegisteProgressIdentify(Back<std::string, float, int64_t, int64_t> back) {
    Add(onProgressIdentify, std::move(back));
  }
  void RegisteCompleteIdentify(Back<std::string, std::string> back) {
    Add(onCompleteIdentify, std::move(back));
  }
  void RegisteErrorIdentify(Back<std::string, std::string> back) { Add(onErrorIdentify, std::move(back)); }

  void OnDispose();  // stops the download without calling any callback; the loaded part is kept
  void SendNetworkError(std::string message);
  bool IsRunning() const { return isRunning; }
  // Returns whether a download still writes to this temporary file.
  static bool IsWriting(const std::string& temporaryFile);
  // True if the first part of the file comes from an earlier, interrupted download.
  bool WasResumed() const { return beginLength > 0; }
  // The server's reply or the network error that has ended the download.
  const WebReply& Refusal() const { return refusal; }

 private:
  friend class DownlaodFile;
  DownloadHandler(std::string url, std::string savePath, std::string_view stallEvent, bool isSilent,
                  double& patience)
      : url(std::move(url)),
        savePath(std::move(savePath)),
        stallEvent(stallEvent),
        patience(patience),
        IsSHowErrorMsg(!isSilent) {}
  Result<void> Open();
  void Begin();
  void HoldUp();  // pauses the download until the disk has written the received data
  void TakeHead(int status, int64_t length);
  bool TakePiece(std::string piece);
  void End(const WebReply& reply);
  void EndFailed(const WebReply& reply);
  // Handles a temporary file that may already be complete, so that the server has no more data for it.
  void TakeWhole();
  void Finish();
  void Complete();
  void Fail(const Error& error);
  void CheckSpeed();

  template <class Event, class Call>
  static void Add(Event& event, Call&& call) {
    if (call) event.Add(std::forward<Call>(call));
  }
  std::string Temp() const { return savePath + ".temp"; }

  const std::string_view stallEvent;
  // The seconds without data after which the download counts as stalled; see DownlaodFile::patience.
  double& patience;
  // If false, a network error isn't reported; the download counts as stalled instead.
  const bool IsSHowErrorMsg;
  bool IsStopDownload = false;  // true once the download was stopped; data that still arrives is refused
  bool isRunning = false, hasRestarted = false, takes = false, isHeldUp = false;
  int64_t contentLength = 0, beginLength = 0, downedLength = 0, lengthBefore = 0;
  // The time when the request was sent, and the seconds between two checks whether the download has stalled.
  double begun = 0, silence = 0;
  Result<void> disk;
  std::shared_ptr<FileWriter> file;
  WebCall call;
  WebReply refusal;
  Timer watch;

  Event<std::string, int, int64_t> onLength;
  Event<std::string, int, float> onShare;
  Event<std::string, int, float, int64_t, int64_t> onProgress;
  Event<std::string, int, std::string> onComplete, onError;
  Event<std::string, int, std::string, float, int64_t, int64_t> onProgressIdentify;
  Event<std::string, int, std::string, std::string> onCompleteIdentify, onErrorIdentify;
};
using _DownloadHandler = DownloadHandler;
using _DownloadHandlerSpell = DownloadHandler;

}  // namespace sprout
