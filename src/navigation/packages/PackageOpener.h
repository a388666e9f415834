#pragma once
// The base class for screens that open a downloadable test, book or song. After a tap, it downloads the
// package, checks and unpacks it, looks for its main file and opens it. The screen decides what the child
// sees in the meantime.
#include <set>

#include "navigation/packages/ActivityOpener.h"
#include "navigation/packages/PackageCard.h"
#include "navigation/packages/PackageSource.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

// The message that is shown while a list is being loaded, and the one for a failure.
struct ListTexts {
  const char *loading, *failure;
};

// Describes one kind of packages, for example songs: where its lists come from, and the texts that the user
// sees.
struct PackageKind {
  PackageSource& (*packages)();
  TitleSource titles;
  ListTexts listTexts, packageTexts;
  // `mainFile` is a file that must exist after unpacking. If it is null, any package is accepted.
  // `mainFileName` is the name of the file in the error message.
  const char *mainFile = nullptr, *mainFileName = nullptr;
  const char* entering = nullptr;  // the text that is logged when the package opens
  // If true, there is a message after a failed download, although the card also shows the failure. Screens
  // without cards always show the message.
  bool tellsFailures = false;
  // If true, a failed or stopped download still counts as running. No package then opens by itself until the
  // screen is left.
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

  // Request the list of titles and the list of packages. If the server has no other list, the stored one is
  // used. When both lists are ready, BindingList is called.
  void RequestList();
  void RequestResList(bool inAnyCase = false);
  void UseStoredLists() { requestListComplete = requestResComplete = true; }
  virtual void BindingList() {}

  // After this call, a package opens as soon as its download has ended. Otherwise the child must tap the card
  // again.
  void FollowDownloads();
  // Continues with a package after a tap: downloads, checks or opens it, depending on its state.
  void BeginLevel(int itemId);
  virtual void Open(int itemId) = 0;
  bool IsBusy() const { return downloadNum > 0 || !clickList.empty(); }

  virtual PackageMarks* CardOf(int /*itemId*/) { return nullptr; }

  const PackageKind& kind;
  bool showsProgress = false;  // if true, a box with a cancel button is shown during a download
  bool showsLoading = true;    // if true, a loading box is shown while a list is being loaded
  // If true, an error is shown when a list can't be loaded, even if a stored list can be used.
  bool reportsFailedRefresh = false;
  bool isLeaving = false;   // true if the screen is being left; no package opens any more then
  std::set<int> clickList;  // the numbers of the items whose last tap is still being handled

 private:
  void BeginRequest(const ListTexts& texts);
  void EndRequest(const ListTexts& texts, bool isOk, bool isStored, bool& isComplete);
  void AskForList();
  void DownloadRes(const Package& resInfo);
  void StopDownload(const Package& resInfo);
  void DownloadEnded() const;
  void DownloadComplete(int itemId);
  void DownloadError(int itemId);
  // Shows an error message after a failed download, unless only the card is to show it. If only an update has
  // failed, the old version opens instead.
  void DownloadFailed(const Package& resInfo, const char* message);
  void CountDown(bool hasArrived);
  void VerifyFile(const Package& resInfo);
  void OnVerified(const Package& resInfo, bool isRight);
  void PlayGame(int itemId, const Package& resInfo);
  void OnQueueComplete(int itemId);
  void OnQueueQuit(int itemId, const std::string& message);
  void SetStatusText(int itemId, const char* text);

  std::shared_ptr<LevelQueue> levelQueue;
  Subscription cancels;
  std::set<int> begun;  // the numbers of the items whose download was started by this screen
  // The number of downloads of this screen that have not been checked yet. A package opens by itself only
  // when this number is 0.
  int downloadNum = 0;
  int requests = 0;  // the number of lists that are being loaded
  bool requestListComplete = false, requestResComplete = false, playingGame = false, follows = false;
};

}  // namespace sprout
