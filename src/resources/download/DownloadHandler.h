#pragma once
// The download of one file. The data is written to "<path>.temp", from which an interrupted transfer is
// resumed. The complete file is then renamed.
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
  // Identifies the package. All callbacks and the message about a stalled transfer receive it.
  std::string ModuleName;
  int ItemId = 0;
  std::string Identify;

  const std::string url, savePath;
  int64_t DownedLength() const { return downedLength; }
  // The length of the reply, without the part loaded before.
  int64_t ContentLength() const { return contentLength; }
  int64_t TotalLength() const { return beginLength + contentLength; }
  float Share() const { return TotalLength() > 0 ? float(double(downedLength) / double(TotalLength())) : 0; }
  std::string FileName() const;
  std::string FileNameTemp() const { return FileName() + ".temp"; }
  std::string DirectoryPath() const;

  // The type of the callbacks below. All of them first get the module and the item; those of the "Identify"
  // functions then get the text that identifies the package. The other arguments depend on the event: the
  // total length, the progress (share, loaded and total bytes), the file's path, or an error message.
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

  void OnDispose();  // stops the download and keeps the loaded part; no callback is called
  void SendNetworkError(std::string message);
  bool IsRunning() const { return isRunning; }
  // True if a part of the file comes from an earlier transfer.
  bool WasResumed() const { return beginLength > 0; }
  // The reply, if the network or the server has ended the transfer.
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
  void HoldUp();  // pauses the transfer until the disk has caught up
  void TakeHead(int status, int64_t length);
  bool TakePiece(std::string piece);
  void End(const WebReply& reply);
  void EndFailed(const WebReply& reply);
  void TakeWhole();  // handles a file that was complete before the request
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
  double& patience;             // seconds without data until a stall; see DownlaodFile
  const bool IsSHowErrorMsg;    // if false, network errors only count as a stall
  bool IsStopDownload = false;  // if true, further data is refused
  bool isRunning = false, hasRestarted = false, takes = false, isHeldUp = false;
  int64_t contentLength = 0, beginLength = 0, downedLength = 0, lengthBefore = 0;
  double begun = 0, silence = 0;  // the time of the request, and the seconds without data so far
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
