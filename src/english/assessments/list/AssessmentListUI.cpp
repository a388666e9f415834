// The list of English assessments, with eight on a page. An assessment is locked until the child has played
// its lesson.
#include "engine/scene/Scenes.h"
#include "english/assessments/list/AssessmentLists.h"
#include "english/assessments/list/AssessmentSceneHelper.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "navigation/packages/PackageCard.h"
#include "navigation/packages/PackageListScreen.h"
#include "platform/TextFormats.h"
#include "progress/stats/StatsService.h"
#include "ui/Say.h"

namespace sprout {

// The steps are the card size plus the margin of the first card, so the gaps between cards equal
// that margin: 208 + 27.6 = 235.6 across and 241 + 40 = 281 down.
static constexpr PackageListLook AssessmentLook{
    .app = AppType::English,
    .grid = {.pageTemplate = "EnglishPrefabs/EnglishAssessment/AssessmentListPage",
             .cardTemplate = "EnglishPrefabs/EnglishAssessment/AssessmentListItem",
             .columns = 4,
             .cardSize = {208, 241},
             .firstCard = {27.6f, 40},
             .step = {235.6f, 281}},
    .guide = FirstCardGuide{.firstVisitKey = {{"EN_UserDefaultKey_FirstAssessmentList"}},
                            .maskTemplate = "EnglishPrefabs/EnglishAssessment/GuideMask",
                            .voice = "Audios/Song/hit",
                            .maskOffset = {98, -97.5f},
                            .fingerOffset = {87.4f, -125.5f}},
};

class AssessmentListItem : public PackageCard {
 public:
  // ItemId must be set first, because the name of the built-in cover is made from it: assessment 3
  // uses "Sprites/EnglishAssessment/cover3".
  void InitUI(const EnglishAssessmentInfo& record) {
    ItemId = record.ItemId;
    textTitle->text = record.AssessmentName;
    thumbFilePath = EnglishAssessmentListService::getInstance().GetThumbFilePath(record.Thumb);
    SetImage(record.Thumb, imgThumb, fmt::format("Sprites/EnglishAssessment/cover{}", ItemId));
  }

  // The base class sets the status from the package first; the lock is applied afterwards so that
  // it has the last word. `resInfo` may be null.
  void UpdateBtnStatus(const PackageRecord* resInfo) override {
    const bool isPlayed = EnglishStudyProgressService::getInstance().CompleteGame(ItemId);
    PackageCard::UpdateBtnStatus(resInfo);
    if (!isPlayed) Switch({panelLock, goLock}, {goProgressBg, goDownload});
    // The "on" background needs both a played lesson and a complete package. A card without a
    // package record gets the "off" background.
    imgBg->SetPicture(isPlayed && resInfo && resInfo->IsComplete() ? spriteBgOn : spriteBgOff);
    // Assessment 1 is open even if its lesson hasn't been played, so its lock panel is hidden
    // again. CheckPermissions makes the same exception; keep the two in step.
    if (ItemId == 1) panelLock->SetActive(false);
  }

 private:
  DESCRIBED;
  Ref<Image> imgBg;
  Ref<Object> goLock;
  Asset<Picture> spriteBgOff, spriteBgOn;
};
DESCRIBE(AssessmentListItem, Base(PackageCard), Field(imgBg), Field(goLock), Field(spriteBgOff),
         Field(spriteBgOn));

// Supplies PackageListScreen with what is special about assessments: the number of cards, their
// contents, the unlock rule, and the ways in and out of the list.
class AssessmentListUI : public PackageListScreen {
 public:
  AssessmentListUI() : PackageListScreen(AssessmentPackages, AssessmentLook) {}

 private:
  static const std::vector<EnglishAssessmentInfo>& assessmentList() {
    return EnglishAssessmentListService::getInstance().GetList();
  }
  int CardCount() const override { return int(assessmentList().size()); }
  void CountVisit() const override {
    EnglishStatsService::getInstance().ModuleClick(StatsModule::Assessment);
  }

  // `index` is used without a check as a position in assessmentList(), so it has to be below
  // CardCount().
  PackageCard& Fill(Object& card, int index) const override {
    auto* item = card.Get<AssessmentListItem>();
    item->InitUI(assessmentList()[index]);
    return *item;
  }

  // An assessment has the same number as its lesson, so `itemId` serves both to look up the
  // lesson's progress and to name the lesson in the message.
  bool CheckPermissions(int itemId) const override {
    if (itemId == 1 || EnglishStudyProgressService::getInstance().CompleteGame(itemId)) return true;
    ShowMsg("需要完成第" + ApplicationUtil::GetChineseNum(itemId) + "关，才能解锁这个评测");
    return false;
  }

  // LevelId has to be set before LoadScene, which reads it to pick the package. IsStudy is read
  // later, in ActionBack, where false leads back to this list instead of the study report.
  void Open(int assessmentId) override {
    AssessmentSceneHelper::LevelId = assessmentId;
    AssessmentSceneHelper::IsStudy = false;
    AssessmentSceneHelper::LoadScene("EnglishAssessmentScene", true);
    EnglishStatsService::getInstance().ModuleClick(StatsModule::Assessment, assessmentId);
  }

  // Goes back to the study report if the list was opened from there; otherwise the base class
  // decides.
  void GoBack() const override {
    if (AssessmentSceneHelper::IsStudyForList) Scenes::Load("StudyProgressScene");
    else PackageListScreen::GoBack();
  }
};
DESCRIBE(AssessmentListUI, Base(PackageListScreen));

}  // namespace sprout
