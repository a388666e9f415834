#pragma once
// Takes a tap on an assessment or a song all the way: download, check, unpack, look for its main file, open.
// Screens derive from it and say what shows meanwhile.
#include <set>

#include "english/home/EnglishActivity.h"
#include "english/packages/ModulePackages.h"
#include "resources/queues/LevelQueue.h"

namespace sprout {

class PackageCard;

// While a list is fetched, and when there is none to show.
struct ListTexts {
  const char *loading, *failure;
};

// By what assessments and songs differ.
struct PackageKind {
  ModulePackages& (*packages)();
  bool (*isListEmpty)();                         // of the titles and pictures
  void (*fetchList)(std::function<void(bool)>);  // and stores them
  EnglishChangeTime listTime;
  ListTexts listTexts, packageTexts;
  const char *mainFile, *mainFileName;
  const char* entering;                // the last status text
  bool countsFailedDownloads = false;  // after one, or a pause, nothing opens by itself during that visit
};

class PackageOpener : public EnglishActivity {
 public:
  explicit PackageOpener(const PackageKind& kind) : kind(kind) {}
  void EnterLevel(int itemId) override { BeginLevel(itemId); }
  void OnDestroy() override;

 protected:
  using Package = std::shared_ptr<EnglishModuleResInfo>;
  ModulePackages& Packages() const { return kind.packages(); }

  // Each takes the stored list unless the server has a newer one. BindingList follows when both are there.
  void RequestList();
  void RequestResList(bool inAnyCase = false);
  void UseStoredLists() { requestListComplete = requestResComplete = true; }
  virtual void BindingList() {}

  void FollowDownloads();       // else a finished download waits for the next tap
  void BeginLevel(int itemId);  // by the state of its package
  virtual void Open(int itemId) = 0;

  virtual PackageCard* CardOf(int /*itemId*/) { return nullptr; }
  virtual void DownloadBegan() {}
  virtual void DownloadEnded() {}

  const PackageKind& kind;
  bool showsLoading = true;           // while a list is fetched
  bool reportsFailedRefresh = false;  // also when a stored list will do
  bool isLeaving = false;             // nothing opens any more
  std::set<int> clickList;            // items whose tap is being handled

 private:
  void BeginRequest(const ListTexts& texts);
  void EndRequest(const ListTexts& texts, bool isOk, bool isStored, bool& isComplete);
  void AskForList();
  void DownloadRes(const Package& resInfo);
  void DownloadComplete(int itemId);
  void DownloadError(int itemId);
  void CountDown(bool hasArrived);
  void VerifyFile(const Package& resInfo);
  void Verified(const Package& resInfo, bool isRight);
  void PlayGame(int itemId, const Package& resInfo);
  void OnQueueComplete(int itemId);
  void OnQueueQuit(int itemId, const std::string& message);
  void SetStatusText(int itemId, const char* text);

  std::shared_ptr<EnglishLevelQueue> levelQueue;
  int downloadNum = 0;  // started here and not yet checked; the last to arrive opens by itself
  int requests = 0;     // that are on their way
  bool requestListComplete = false, requestResComplete = false, playingGame = false, follows = false;
};

// A PackageKind's fetchList, for a list service and its request.
template <class Service, auto Request, EnglishChangeTime ChangeTime>
void FetchListInto(std::function<void(bool)> then) {
  Request([then = std::move(then)](auto list) {
    const bool isOk = list && LevelSceneHelper::appType == AppType::English;
    if (isOk) {
      EnglishCacheTimeService::getInstance().SetFetched(ChangeTime);
      Service::getInstance().SetList(std::move(list.Data));
    }
    then(isOk);
  });
}

}  // namespace sprout
