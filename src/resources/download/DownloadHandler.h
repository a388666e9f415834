#pragma once
// One file on its way to this device. What has come lies in "<path>.temp", so that a transfer that was cut
// off goes on from there; at the end that file gets its own name.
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
  // Whom it is for; all callbacks and the event of a stalled transfer carry it.
  std::string ModuleName;
  int ItemId = 0;
  std::string Identify;

  const std::string url, savePath;
  int64_t DownedLength() const { return downedLength; }
  int64_t ContentLength() const { return contentLength; }  // of the reply, without the part before
  int64_t TotalLength() const { return beginLength + contentLength; }
  float Share() const { return TotalLength() > 0 ? float(double(downedLength) / double(TotalLength())) : 0; }
  std::string FileName() const;
  std::string FileNameTemp() const { return FileName() + ".temp"; }
  std::string DirectoryPath() const;

  // Module, item, with "Identify" also that text, and then: the announced length; the share done; the share,
  // the bytes here and those of the whole file; the file's path; what went wrong, for people.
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

  void OnDispose();  // stops it and keeps what has come; nobody is called back
  void SendNetworkError(std::string message);
  bool IsRunning() const { return isRunning; }
  bool WasResumed() const { return beginLength > 0; }  // a part of the file came by an earlier transfer
  const WebReply& Refusal() const { return refusal; }  // when the network or the server has ended it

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
  void HoldUp();  // until the disk has caught up
  void TakeHead(int status, int64_t length);
  bool TakePiece(std::string piece);
  void End(const WebReply& reply);
  void EndFailed(const WebReply& reply);
  void TakeWhole();  // a file that was complete before the request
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
  double& patience;             // of its downloader, see there
  const bool IsSHowErrorMsg;    // else failures of the network only count as a stall
  bool IsStopDownload = false;  // it takes no more data
  bool isRunning = false, hasRestarted = false, takes = false, isHeldUp = false;
  int64_t contentLength = 0, beginLength = 0, downedLength = 0, lengthBefore = 0;
  double begun = 0, silence = 0;  // since when the server has been asked, and how long it may say nothing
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
