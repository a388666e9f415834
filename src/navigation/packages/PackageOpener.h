#pragma once
// Takes a tap on a test, book or song all the way: download, check, unpack, look for its main file, open.
// Screens derive from it and say what shows meanwhile.
#include <set>

#include "navigation/packages/ActivityOpener.h"
#include "navigation/packages/PackageCard.h"
#include "navigation/packages/PackageSource.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// While a list is fetched, and when there is none to show.
struct ListTexts {
  const char *loading, *failure;
};

// By what the modules differ.
struct PackageKind {
  PackageSource& (*packages)();
  TitleSource titles;
  ListTexts listTexts, packageTexts;
  const char *mainFile = nullptr, *mainFileName = nullptr;         // none: nothing is looked for
  const char* entering = nullptr;                                  // the last status text
  const char *downloadFailure = nullptr, *checkFailure = nullptr;  // without them only the card tells
  bool countsFailedDownloads = false;  // after one, or a pause, nothing opens by itself during that visit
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

  // Each takes the stored list unless the server has a newer one. BindingList follows when both are there.
  void RequestList();
  void RequestResList(bool inAnyCase = false);
  void UseStoredLists() { requestListComplete = requestResComplete = true; }
  virtual void BindingList() {}

  void FollowDownloads();       // else a finished download waits for the next tap
  void BeginLevel(int itemId);  // by the state of its package
  virtual void Open(int itemId) = 0;
  bool IsBusy() const { return downloadNum > 0 || !clickList.empty(); }

  virtual PackageMarks* CardOf(int /*itemId*/) { return nullptr; }

  const PackageKind& kind;
  bool showsProgress = false;         // a box during a download, whose button stops it
  bool showsLoading = true;           // while a list is fetched
  bool reportsFailedRefresh = false;  // also when a stored list will do
  bool isLeaving = false;             // nothing opens any more
  std::set<int> clickList;            // items whose tap is being handled

 private:
  void BeginRequest(const ListTexts& texts);
  void EndRequest(const ListTexts& texts, bool isOk, bool isStored, bool& isComplete);
  void AskForList();
  void DownloadRes(const Package& resInfo);
  void StopDownload(const Package& resInfo);
  void DownloadEnded() const;
  void DownloadComplete(int itemId);
  void DownloadError(int itemId);
  void DownloadFailed(const Package& resInfo,
                      const char* message);  // without its update, the old version opens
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
  std::set<int> begun;  // items whose download was started here
  int downloadNum = 0;  // started here and not yet checked; the last to arrive opens by itself
  int requests = 0;     // that are on their way
  bool requestListComplete = false, requestResComplete = false, playingGame = false, follows = false;
};

}  // namespace sprout
