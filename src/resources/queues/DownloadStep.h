#pragma once
// A step of a queue that downloads a package. If the download stalls, it is restarted. At the end, the file
// is checked by the hash in its name.
#include <functional>
#include <string>

#include "engine/core/Bus.h"
#include "resources/download/DownlaodFile.h"
#include "resources/queues/PackageStep.h"

namespace sprout {

struct WebReply;

// The settings in which the download steps of the sub-apps differ.
struct DownloadKind {
  const char* name;       // the name of the step in error reports
  const char* damaged;    // the beginning of the error message for a damaged file
  int mostRestarts = -1;  // how often a stalled download is restarted at most; −1 means without limit
  double pause = 0;  // the seconds to wait before a stalled download is restarted; 0 means in the next frame
  bool showsPanel = true;
  bool logsAddress = false;
  // If true, a failed download is reported to the developers, and a literacy level is then downloaded again
  // from the beginning.
  bool clearsLevel = true;
  const char* closedGate = "";  // the error message if no adult has allowed the download
};

class DownloadStep : public PackageStep {
 public:
  using Progress = std::function<void(std::string module, int itemId, std::string identify, float share,
                                      int64_t downloaded, int64_t total)>;

  DownloadStep(const DownloadKind& kind, std::shared_ptr<PackageRecord> res, bool canSkin,
               std::string_view stallEvent);
  void Begin() override;
  // Stops the download. If the complete file is just being checked, the check still finishes and marks the
  // package as downloaded.
  void Stop() override;

  std::string Identify;  // tells apart the packages that belong to the same level
  // If set, this function receives the progress, and the progress panel isn't updated.
  Progress ActionProgress;
  std::string Msg;  // if set, the progress panel shows this text instead of the level's number

 protected:
  virtual void AskPermission();
  virtual Result<DownloadHandler*> StartTransfer();
  virtual DownlaodFile& Service() const;
  virtual void ShowPanel();
  virtual void ShowProgress(float share, int64_t downloaded, int64_t total);
  virtual void ShowCheck() {}
  virtual std::string SavePath() const { return resInfo->SavePath; }
  virtual void Save() { SaveConfig(); }
  virtual std::string DamagedText() const;
  virtual std::string StartFailedText(const Error& error) const;
  virtual std::string FailedText(const std::string& message, const WebReply&) const {
    return "下载失败，" + message;
  }
  virtual std::string LevelNumber() const { return std::to_string(resInfo->LevelId); }

  static bool IsInUse(const Error& error) { return error.message.starts_with("Sharing violation on path"); }
  void Transfer();
  void GiveUp(std::string message);
  // Ends the step and its whole queue after an adult has refused the download.
  void Refuse(std::string message);
  // The second part of the text on the progress panel. It says that the download is running and, after a
  // restart, that the network is slow.
  std::string Stage() const {
    return HasRestarted() ? "正在下载，" + std::string(SlowNetwork) : "正在下载中...";
  }
  bool HasRestarted() const { return reloadDownloadTimes > 0; }
  bool IsStopped() const { return isStopped; }

 private:
  void Start();
  void Join();
  void Register(DownloadHandler& handler);
  void Tell(float share, int64_t downloaded, int64_t total);
  void Check();
  void Settle(bool isRight);
  void TransferFailed(const std::string& message);
  void StopTransfer();
  void Restart();

  const DownloadKind& kind;
  bool isDownloading = false, isStopped = false;
  int reloadDownloadTimes = 0;
  Ref<DownloadHandler> transfer;
  Timer restart;
  Subscription stalls;
};

// Download steps for a LevelQueue. They show the progress panel.
class DownloadQueueItem : public DownloadStep {
 public:
  DownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};
class EnglishDownloadQueueItem : public DownloadStep {
 public:
  EnglishDownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin, bool showShip = false);

 protected:
  std::string LevelNumber() const override;  // returns the number of the level in Chinese numerals
};
// Download steps for a BatchDownloadQueue. They show nothing themselves; the code that owns the queue shows
// the progress.
class BatchDownloadItem : public DownloadStep {
 public:
  BatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};
class EnglishBatchDownloadItem : public DownloadStep {
 public:
  EnglishBatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};

}  // namespace sprout
