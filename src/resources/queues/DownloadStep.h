#pragma once
// A queue's step that downloads a package, restarts stalled transfers, and checks the file by the hash in its
// name.
#include <functional>
#include <string>

#include "engine/core/Bus.h"
#include "resources/download/DownlaodFile.h"
#include "resources/queues/PackageStep.h"

namespace sprout {

struct WebReply;

// The differences between the steps of the sub-apps.
struct DownloadKind {
  const char* name;       // the step's name in error reports
  const char* damaged;    // the start of the message about a damaged file
  int mostRestarts = -1;  // the greatest number of restarts; -1: no limit
  double pause = 0;       // seconds before a restart; 0: in the next frame
  bool showsPanel = true;
  bool logsAddress = false;
  // If true, a failed transfer is reported, and a literacy level is downloaded again from the beginning.
  bool clearsLevel = true;
  const char* closedGate = "";  // the message if no adult has agreed
};

class DownloadStep : public PackageStep {
 public:
  using Progress = std::function<void(std::string module, int itemId, std::string identify, float share,
                                      int64_t downloaded, int64_t total)>;

  DownloadStep(const DownloadKind& kind, std::shared_ptr<PackageRecord> res, bool canSkin,
               std::string_view stallEvent);
  void Begin() override;
  // Stops the download; a file that is being checked is still marked as complete afterwards.
  void Stop() override;

  std::string Identify;     // distinguishes the packages of one level
  Progress ActionProgress;  // receives the progress instead of the panel
  std::string Msg;          // replaces the level's number on the panel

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
  void Refuse(std::string message);  // ends the step after an adult has refused, and thereby the whole queue
  // The second part of the panel's text: that the download is running, and whether the network is slow.
  std::string Stage() const {
    return reloadDownloadTimes > 0 ? "正在下载，" + std::string(SlowNetwork) : "正在下载中...";
  }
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

// Download steps for a LevelQueue, which show the progress panel.
class DownloadQueueItem : public DownloadStep {
 public:
  DownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};
class EnglishDownloadQueueItem : public DownloadStep {
 public:
  EnglishDownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin, bool showShip = false);

 protected:
  std::string LevelNumber() const override;  // the level's number in Chinese numerals
};
// Download steps for a BatchDownloadQueue, which leave the display to its owner.
class BatchDownloadItem : public DownloadStep {
 public:
  BatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};
class EnglishBatchDownloadItem : public DownloadStep {
 public:
  EnglishBatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};

}  // namespace sprout
