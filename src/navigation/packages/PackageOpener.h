#pragma once
// Handles a tap on a test, book or song: downloads the package, checks and unpacks it, looks for its main
// file, and opens it. Screens derive from this class and decide what is shown meanwhile.
#include <set>

#include "navigation/packages/ActivityOpener.h"
#include "navigation/packages/PackageCard.h"
#include "navigation/packages/PackageSource.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// The messages while a list is being downloaded, and if that fails.
struct ListTexts {
  const char *loading, *failure;
};

// What differs between the kinds of packages.
struct PackageKind {
  PackageSource& (*packages)();
  TitleSource titles;
  ListTexts listTexts, packageTexts;
  // the file that must exist after unpacking; null: any package is accepted
  const char *mainFile = nullptr, *mainFileName = nullptr;
  const char* entering = nullptr;  // status text when the package opens
  // error messages; null: only the card shows the error
  const char *downloadFailure = nullptr, *checkFailure = nullptr;
  // if a download fails or is paused, nothing opens automatically until the screen is left
  bool countsFailedDownloads = false;
};

class PackageOpener : public ActivityOpener {
 public:
  explicit PackageOpener(const PackageKind& kind) : kind(kind) {}
  void EnterLevel(int itemId) override { BeginLevel(itemId); }
  void OnDestroy() override;

 protected:
  using Package = std::shared_ptr<PackageRecord>;
  PackageList& Packages() const { return kind.packages().List(); }
  Package RecordOf(int itemId) const { return kind.packages().RecordOf(itemId); }
  MultiDownloader& Transfers() const { return kind.packages().Transfers(); }

  // Request the lists of titles and packages. Stored lists are used unless the server has newer ones.
  // BindingList is called when both are ready.
  void RequestList();
  void RequestResList(bool inAnyCase = false);
  void UseStoredLists() { requestListComplete = requestResComplete = true; }
  virtual void BindingList() {}

  void FollowDownloads();       // opens packages when their download ends; otherwise that takes another tap
  void BeginLevel(int itemId);  // downloads, checks or opens the item, depending on its package's state
  virtual void Open(int itemId) = 0;
  bool IsBusy() const { return downloadNum > 0 || !clickList.empty(); }

  virtual PackageMarks* CardOf(int /*itemId*/) { return nullptr; }

  const PackageKind& kind;
  bool showsProgress = false;         // shows a box during a download, with a button to cancel
  bool showsLoading = true;           // shows a loading panel while a list is being downloaded
  bool reportsFailedRefresh = false;  // shows an error even if there is a stored list to use
  bool isLeaving = false;             // the screen is being left, so nothing opens any more
  std::set<int> clickList;            // items whose tap is still being handled

 private:
  void BeginRequest(const ListTexts& texts);
  void EndRequest(const ListTexts& texts, bool isOk, bool isStored, bool& isComplete);
  void AskForList();
  void DownloadRes(const Package& resInfo);
  void StopDownload(const Package& resInfo);
  void DownloadEnded() const;
  void DownloadComplete(int itemId);
  void DownloadError(int itemId);
  // Reports a failed download; a failed update opens the old version instead.
  void DownloadFailed(const Package& resInfo, const char* message);
  void CountDown(bool hasArrived);
  void VerifyFile(const Package& resInfo);
  void OnVerified(const Package& resInfo, bool isRight);
  void PlayGame(int itemId, const Package& resInfo);
  void OnQueueComplete(int itemId);
  void OnQueueQuit(int itemId, const std::string& message);
  void SetStatusText(int itemId, const char* text);
  void TellFailure(const char* message) const;

  std::shared_ptr<LevelQueue> levelQueue;
  Subscription cancels;
  std::set<int> begun;  // items whose download was started by this screen
  // downloads that were started by this screen and aren't checked yet; only the last one opens automatically
  int downloadNum = 0;
  int requests = 0;  // number of lists that are being downloaded
  bool requestListComplete = false, requestResComplete = false, playingGame = false, follows = false;
};

}  // namespace sprout
