// The list of math tests, eight on a page. A tap fetches a test's package, checks and unpacks it, and opens
// it.
#include "math/packages/MathLists.h"
#include "math/packages/MathQueues.h"
#include "math/progress/MathStudyProgressService.h"
#include "math/tests/list/ExamListItem.h"
#include "math/tests/list/ExamSceneHelper.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/TextFormats.h"
#include "progress/stats/StatsService.h"
#include "resources/download/DownloadHelper.h"
#include "ui/GameManager.h"
#include "ui/Pages.h"

namespace sprout {

// Two lists are fetched side by side, the tests and their packages, and the pages are built once
// both are usable. A tap runs through ActionClickItem to BeginLevel, which looks at the package's
// status and checks, opens, pauses or fetches it. The downloader's callbacks lead a finished fetch
// through VerifyFile and Verified, which may call BeginLevel again. PlayGame then queues the
// unpacking and a file check, and OnQueueComplete changes the scene.
class ExamListUI : public Component {
 public:
  void OnClickBack();
  void Start() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  using Package = std::shared_ptr<MathModuleResInfo>;
  static constexpr int pageSize = 8;
  static ExamListResService& Packages() { return ExamListResService::getInstance(); }
  static void SaveConfig() { Packages().SaveConfig(); }

  void RequestExamList();
  void RequestResList(bool inAnyCase = false);
  void ListCame(bool& isComplete, bool isUsable, const char* failure);
  void BindingList();
  void pageChanged(int index) { pageControl->pageChanged(index); }
  ExamListItem* ItemOf(int itemId) {
    return dicExamItem.contains(itemId) ? dicExamItem[itemId].get() : nullptr;
  }

  void ActionClickItem(int itemId);
  static bool CheckPermissions(int itemId);
  void BeginLevel(int examId);
  void DownloadRes(const Package& resInfo);
  void DownloadProgress(const std::string& moduleName, int itemId, float progress, int64_t done,
                        int64_t total);
  void DownloadComplete(const std::string& moduleName, int itemId);
  void DownloadError(const std::string& moduleName, int itemId);
  void VerifyFile(const Package& resInfo);
  void Verified(const Package& resInfo, bool isRight);
  void PlayGame(int assessmentId, const Package& resInfo);
  void OnQueueComplete(int examId);
  void OnQueueQuit(int examId, const std::string& message);

  Ref<Object> scrollContent, guideMask, DrTip;
  Ref<PageControl> pageControl;
  Ref<PageView> pageView;

  std::shared_ptr<MathLevelQueue> levelQueue;
  std::vector<MathExamListInfo> examList;
  std::map<int, Ref<ExamListItem>> dicExamItem;
  std::set<int> clickList;    // tests whose tap is being handled
  std::set<int> downloading;  // started here and not yet checked; the last to arrive opens by itself
  // The first two say that a list is usable, not just that its request has ended. playingGame
  // admits one queue at a time. canTouch is set once the items exist and cleared on leaving; apart
  // from taps it also holds back late messages and tests that would open by themselves.
  bool requestListComplete = false, requestResComplete = false, playingGame = false, canTouch = false;
};

void ExamListUI::Start() {
  pageView->OnPageChanged = [this](int index) { pageChanged(index); };
  auto& downloader = MathDownloader::getInstance();
  downloader.CompleteCallback = std::bind_front(&ExamListUI::DownloadComplete, this);
  downloader.ProgressCallback = std::bind_front(&ExamListUI::DownloadProgress, this);
  downloader.ErrorCallback = [this](std::string module, int itemId, std::string) {
    DownloadError(module, itemId);
  };
  RequestExamList();
  RequestResList();
  StatsService::getInstance().ModuleClick(StatsService::Exam);
}

// The callbacks set in Start hold a bare `this`, while the downloader is a singleton that outlives
// the page, so they must be cleared here.
void ExamListUI::OnDestroy() {
  auto& downloader = MathDownloader::getInstance();
  downloader.CompleteCallback = nullptr;
  downloader.ProgressCallback = nullptr;
  downloader.ErrorCallback = nullptr;
}

void ExamListUI::OnClickBack() {
  MathDownloader::getInstance().StopAll();
  // With canTouch off and `downloading` empty, an error that still comes in shows no message, and
  // a check or a queue that ends now opens no test.
  canTouch = false;
  downloading.clear();
  PackageSceneHelper::LoadScene("MathMainScene", true);
}

void ExamListUI::RequestExamList() {
  const auto fetch = [](ListCallback<MathExamListInfo> callback) {
    GameManager::Instance().ShowLoading("正在获取同步测试列表");
    MathExamDal::GetList(std::move(callback));
  };
  requestListComplete = false;
  MathLists::Refresh<MathExamListInfo>(
      &MathCacheTimeInfo::ExamTime, MathExamListService::getInstance().GetList().empty(), fetch,
      [](const auto& list) { MathExamListService::getInstance().SetList(list); },
      [this, self = Ref(this)](bool isOk) {
        // The loading display belongs to GameManager and not to this page, so it is taken down
        // even when the page is gone.
        if (!self) return GameManager::Instance().HideLoading();
        examList = MathExamListService::getInstance().GetList();
        // A failed request still counts as usable if an earlier list is there to be shown.
        ListCame(requestListComplete, isOk || !examList.empty(), "获取同步测试列表信息失败");
      });
}

// inAnyCase has the same effect as an empty list; the "重新获取" button in BeginLevel uses it when a
// test has no package record.
void ExamListUI::RequestResList(bool inAnyCase) {
  const auto fetch = [](ListCallback<MathModuleResInfo> callback) {
    GameManager::Instance().ShowLoading("正在获取同步测试资源信息");
    MathExamDal::GetResList(std::move(callback));
  };
  requestResComplete = false;
  MathLists::Refresh<MathModuleResInfo>(
      &MathCacheTimeInfo::ExamResTime, Packages().GetList().empty() || inAnyCase, fetch,
      [](const auto& list) { Packages().UpdateList(list); },
      [this, self = Ref(this)](bool isOk) {
        if (!self) return GameManager::Instance().HideLoading();
        ListCame(requestResComplete, isOk || !Packages().GetList().empty(), "获取同步测试资源信息失败");
      });
}

// isComplete refers to one of the two request flags. Either list may come first: the first call
// ends at the check in BindingList, and the second builds the pages. After a failure the flag
// stays false, so the other list alone builds nothing.
void ExamListUI::ListCame(bool& isComplete, bool isUsable, const char* failure) {
  isComplete = isUsable;
  if (isUsable) return BindingList();
  GameManager::Instance().HideLoading();
  GameManager::Instance().ShowMsg(failure);
}

// Builds all pages anew, so it may run again after the packages have been requested once more.
void ExamListUI::BindingList() {
  constexpr Vec2 Page{970, 565}, Item{206, 252};
  constexpr float Gap = 29.2f;
  if (!requestListComplete || !requestResComplete) return;
  GameManager::Instance().HideLoading();
  if (examList.empty()) return;
  // The loop walks a copy, because destroying a page may change the list of children itself.
  for (Object* page : std::vector(scrollContent->Children())) Destroy(page);
  dicExamItem.clear();
  // Rounds up: 16 tests give 15 / 8 + 1 = 2 pages, 17 give 16 / 8 + 1 = 3. The formula needs at
  // least one test, which the check above ensures.
  const int pages = (int(examList.size()) - 1) / pageSize + 1;
  scrollContent->SetSize({Page.x * float(pages), Page.y});
  Object* page = nullptr;
  for (int i = 0; i < std::ssize(examList); ++i) {
    const int slot = i % pageSize;
    if (slot == 0) {
      page = Create("MathPrefabs/ExamList/ExamListPage", scrollContent);
      page->SetName(fmt::format("page{}", i / pageSize));
      page->SetInset(Edge::Left, Page.x * float(i / pageSize), Page.x);
      page->SetInset(Edge::Top, 0, Page.y);
    }
    Object* made = Create("MathPrefabs/ExamList/ExamListItem", page);
    made->SetName(fmt::format("Item{}", i));
    // Four items and five gaps fill the page exactly: 4 × 206 + 5 × 29.2 = 970. Slot 5 is in
    // column 1 of the lower row, at 29.2 + 235.2 = 264.4 from the left and 332 from the top.
    made->SetInset(Edge::Left, Gap + float(slot % 4) * (Item.x + Gap), Item.x);
    made->SetInset(Edge::Top, slot < 4 ? 40 : 332, Item.y);
    auto* item = made->Get<ExamListItem>();
    item->InitUI(examList[i], std::to_string(i + 1));
    item->actionClick = [this](int itemId) { ActionClickItem(itemId); };
    item->UpdateBtnStatus(Packages().GetResInfo(item->ItemId).get());
    dicExamItem.emplace(item->ItemId, item);
  }
  pageView->BindingData();
  pageControl->BindingPage(pages);
  pageChanged(pageView->currentPageIndex);
  canTouch = true;
}

void ExamListUI::ActionClickItem(int itemId) {
  // insert fails while an earlier tap on the same test is being handled, so a double tap does
  // nothing. Each way through that leaves the child on the list must erase the id again, or the
  // item stays dead.
  if (!canTouch || !clickList.insert(itemId).second) return;
  // The first tap that gets here ends the guide, even if the test turns out to be locked.
  pageView->object->Get<ScrollView>()->SetEnabled(true);
  for (Object* guide : {guideMask, DrTip})
    if (guide) Destroy(guide);
  if (CheckPermissions(itemId)) BeginLevel(itemId);
  else clickList.erase(itemId);
}

bool ExamListUI::CheckPermissions(int itemId) {
  if (AreAllExamsOpen() || MathStudyProgressService::getInstance().CompleteGame(itemId)) return true;
  GameManager::Instance().ShowMsg("需要学习完第" + ApplicationUtil::GetChineseNum(itemId) +
                                  "关，才能解锁这个测试关卡");
  return false;
}

// The branches that return keep the id in clickList, since their work goes on after this call:
// Verified or OnQueueQuit releases it. The others fall through to the erase at the end, which is
// why a running download can be tapped again to pause it.
void ExamListUI::BeginLevel(int examId) {
  const Package resInfo = Packages().GetResInfo(examId);
  const Ref<ExamListUI> self(this);
  if (!resInfo) {
    const auto fetchAgain = [self] {
      if (self) self->RequestResList(true);
    };
    GameManager::Instance().ShowConfirmBox("未获取到资源信息", fetchAgain, {}, TextAnchor::MiddleCenter,
                                           "重新获取", "取消");
  } else if (resInfo->DownloadStatus == DownloadStatus::WaitVerify) {
    return VerifyFile(resInfo);
  } else if (resInfo->IsComplete()) {
    return PlayGame(examId, resInfo);
  } else if (resInfo->DownloadStatus == DownloadStatus::Downloading) {
    MathDownloader::getInstance().Stop(resInfo);
    // A paused download must not count as running, or Verified would wait for it and not open the
    // test that arrives last.
    downloading.erase(examId);
    if (auto* item = ItemOf(examId)) item->SetDownloadPause();
  } else {
    // Permission may be given long after this call, when the page is gone, hence the check of
    // `self`. If it is there already, the download starts at once.
    const auto asked = [self, resInfo](bool passed) {
      if (passed && self) self->DownloadRes(resInfo);
    };
    if (DownloadHelper::CheckPermissions(asked)) DownloadRes(resInfo);
  }
  clickList.erase(examId);
}

void ExamListUI::DownloadRes(const Package& resInfo) {
  // Entered before the transfer starts, so that an error or an end that comes at once finds the id
  // here.
  downloading.insert(resInfo->LevelId);
  resInfo->SavePath = Packages().GetDownloadSavePath(resInfo->LevelFile);
  Packages().CreateResPath(resInfo->LevelId);
  if (auto* item = ItemOf(resInfo->LevelId)) item->SetDownloading();
  MathDownloader::getInstance().Add(resInfo);
  MathDownloader::getInstance().StartDownload();
}

void ExamListUI::DownloadProgress(const std::string& moduleName, int itemId, float progress, int64_t done,
                                  int64_t total) {
  // The same itemId can occur in another module, so each of the three callbacks compares the
  // module's name first.
  if (moduleName == Packages().ModuleName && ItemOf(itemId))
    ItemOf(itemId)->SetProgress(progress, done, total);
}

void ExamListUI::DownloadComplete(const std::string& moduleName, int itemId) {
  if (moduleName != Packages().ModuleName || !ItemOf(itemId)) return;
  ItemOf(itemId)->SetDownloadComplete();
  // Blocks taps on the test while its file is checked; Verified releases it.
  clickList.insert(itemId);
  VerifyFile(Packages().GetResInfo(itemId));
}

void ExamListUI::DownloadError(const std::string& moduleName, int itemId) {
  if (moduleName != Packages().ModuleName) return;
  if (auto* item = ItemOf(itemId)) item->SetDownloadError();
  clickList.erase(itemId);
  // Only a download started on this page, and not paused or abandoned since, is worth a message.
  if (downloading.erase(itemId) && canTouch) GameManager::Instance().ShowMsg("下载失败，网络异常，请重试!");
}

// Has the archive checked and hands the result to Verified. The check captures just the path, by
// value, so it touches neither the page nor the record. A file that fails is deleted, in keeping
// with the status WaitDownload that Verified then sets; if deleting fails, that is only logged.
void ExamListUI::VerifyFile(const Package& resInfo) {
  if (auto* item = ItemOf(resInfo->LevelId)) item->SetLoading();
  const auto check = [zip = Packages().GetDownloadSavePath(resInfo->LevelFile)] {
    if (FileUtil::CheckZipMd5(zip)) return true;
    if (auto gone = Delete(zip); !gone) LogWarning("{}", gone.error().detail);
    return false;
  };
  Work(check, [self = Ref(this), resInfo](bool isRight) {
    if (self) self->Verified(resInfo, isRight);
  });
}

void ExamListUI::Verified(const Package& resInfo, bool isRight) {
  const int examId = resInfo->LevelId;
  resInfo->DownloadStatus = isRight ? DownloadStatus::DownloadComplete : DownloadStatus::WaitDownload;
  // The local version moves on only with a file that has passed the check.
  if (isRight) resInfo->LocalVersion = resInfo->Version;
  if (auto* item = ItemOf(examId)) {
    if (isRight) item->UpdateBtnStatus(resInfo.get());
    else item->SetDownloadError();
  }
  SaveConfig();
  clickList.erase(examId);
  downloading.erase(examId);
  if (!isRight && canTouch) GameManager::Instance().ShowMsg("下载失败，文件不完整，请重试!");
  // Both sets are cleared of the id before this line, as BeginLevel relies on it. With tests 3 and
  // 5 under way, 3 passes first and stays closed because 5 is still in the set; when 5 passes, the
  // set is empty and 5 opens. A test that was only waiting for its check opens in the same way if
  // nothing else is being fetched.
  if (isRight && downloading.empty() && canTouch) BeginLevel(examId);
}

void ExamListUI::PlayGame(int assessmentId, const Package& resInfo) {
  // If a queue is running already, this tap is dropped and its id released.
  if (std::exchange(playingGame, true)) {
    clickList.erase(assessmentId);
    return;
  }
  LoadingCtrl::getInstance().RemoveScene();
  levelQueue = std::make_shared<MathLevelQueue>();
  levelQueue->LevelId = assessmentId;
  levelQueue->OnQueueComplete.Add([self = Ref(this), assessmentId] {
    if (self) self->OnQueueComplete(assessmentId);
  });
  levelQueue->OnQueueQuit.Add([self = Ref(this), assessmentId](std::string message) {
    if (self) self->OnQueueQuit(assessmentId, message);
  });
  const auto add = [&](std::shared_ptr<PackageStep> step) {
    step->ActionSaveConfig = SaveConfig;
    levelQueue->AddItem(std::move(step));
  };
  // Unpacking goes in first, because the next step looks for the "levelresources" bundle, the same
  // path that ExamSceneHelper::LoadScene loads from.
  add(std::make_shared<MathUnZipResQueueItem>(resInfo, false,
                                              Packages().GetDownloadSavePath(resInfo->LevelFile),
                                              Packages().GetItemPath(assessmentId)));
  add(std::make_shared<MathFileExistQueueItem>(
      resInfo, false, Packages().GetAssetBundleFilePath(assessmentId, "levelresources"), "同步测试资源"));
  levelQueue->Start();
}

void ExamListUI::OnQueueComplete(int examId) {
  if (!canTouch) return;  // the child is on the way home
  for (const MathExamListInfo& exam : examList)
    if (exam.LevelId == examId) ExamSceneHelper::LevelId = exam.Level();
  // LoadScene builds its paths from ItemId, so the id must be set before the call.
  ExamSceneHelper::ItemId = examId;
  ExamSceneHelper::LoadScene("scene_1", true);
  playingGame = false;
  canTouch = false;  // a download that ends now must not open a second test
  StatsService::getInstance().ModuleClick(StatsService::Exam, examId);
}

// Ends a queue that did not get through. An empty message ends it silently, and a missing network
// has an alert of its own. The test can then be tapped again, and its item is redrawn from the
// record.
void ExamListUI::OnQueueQuit(int examId, const std::string& message) {
  playingGame = false;
  if (message == MathAppConst::NoNetworkAlertMsg) GameManager::Instance().ShowNetworkAlert(message);
  else if (!message.empty()) GameManager::Instance().ShowMsg(message, {}, TextAnchor::MiddleLeft);
  clickList.erase(examId);
  if (auto* item = ItemOf(examId)) item->UpdateBtnStatus(Packages().GetResInfo(examId).get());
}

DESCRIBE(ExamListUI, Field(scrollContent), Field(pageControl), Field(pageView), Field(guideMask),
         Field(DrTip), Field(canTouch), Method(OnClickBack));

}  // namespace sprout
