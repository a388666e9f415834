#pragma once
// Downloads a package, starts anew when the transfer stalls, and checks what has come by its name.
#include <functional>
#include <string>

#include "engine/core/Bus.h"
#include "resources/download/DownlaodFile.h"
#include "resources/queues/PackageStep.h"

namespace sprout {

struct WebReply;

// By what the applications' steps differ.
struct DownloadKind {
  const char* name;       // in reports
  const char* damaged;    // begins the message about a file with wrong content
  int mostRestarts = -1;  // without a limit
  double pause = 0;       // before a restart; 0 is the next frame
  bool showsPanel = true;
  bool logsAddress = false;
  bool clearsLevel = true;  // a failed transfer is reported, and a literacy level begins from nothing again
  const char* closedGate = "";  // when no grown-up agreed
};

class DownloadStep : public PackageStep {
 public:
  using Progress = std::function<void(std::string module, int itemId, std::string identify, float share,
                                      int64_t downloaded, int64_t total)>;

  DownloadStep(const DownloadKind& kind, std::shared_ptr<PackageRecord> res, bool canSkin,
               std::string_view stallEvent);
  void Begin() override;
  void Stop() override;  // a file that is being checked is still marked as complete

  std::string Identify;     // tells packages of one level apart
  Progress ActionProgress;  // instead of the panel
  std::string Msg;          // stands for the level's number on the panel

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
  void Refuse(std::string message);  // a grown-up said no, which holds for the whole queue
  // On the panel, behind what is being fetched.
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

// Steps of a LevelQueue, which show the panel.
class DownloadQueueItem : public DownloadStep {
 public:
  DownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};
class EnglishDownloadQueueItem : public DownloadStep {
 public:
  EnglishDownloadQueueItem(std::shared_ptr<PackageRecord> res, bool canSkin, bool showShip = false);

 protected:
  std::string LevelNumber() const override;  // in Chinese numerals
};
// Steps of a BatchDownloadQueue, whose owner shows what it likes.
class BatchDownloadItem : public DownloadStep {
 public:
  BatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};
class EnglishBatchDownloadItem : public DownloadStep {
 public:
  EnglishBatchDownloadItem(std::shared_ptr<PackageRecord> res, bool canSkin);
};

}  // namespace sprout
