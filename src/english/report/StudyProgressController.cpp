// The buttons of the English study report. They open the lists of right and wrong answers, show in which
// lesson a word is taught, repeat an assessment, and share a poster.
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/ScrollView.h"
#include "english/assessments/list/AssessmentLists.h"
#include "english/assessments/list/AssessmentSceneHelper.h"
#include "english/report/StudyDal.h"
#include "english/report/achievementHC.h"
#include "navigation/SubAppEntry.h"
#include "platform/TextFormats.h"
#include "sharing/Share.h"
#include "ui/Say.h"

namespace sprout {

// Handles one thing at a time with three guards: `isLeaving` once another scene is being loaded,
// `isShare` while the poster is open, and `clickList` while a tapped assessment is being prepared.
// The base class does that preparation and calls Open at its end.
class StudyProgressController : public PackageOpener {
 public:
  StudyProgressController() : PackageOpener(AssessmentPackages) { showsProgress = true; }
  void OnClick(Object* button);

 private:
  DESCRIBED;
  template <class Record>
  ListCallback<Record> WhenLoaded(void (StudyProgressController::*take)(const std::vector<Record>&));
  void GoBack();

  void OpenDialog(const std::string& name);
  void List_Screen(const std::vector<StudyDetailInfo>& list);
  void ShowTab(bool isGood);
  void LoadList(const std::vector<StudyDetailInfo>& list);
  void BtOnClick(Object* button);
  void OpenTipDialog(int content_id);
  void ShowTips(const std::vector<TipInfo>& tips);
  void Close(Object* dialog);

  void EnterAssessment(int assessmentId);
  // Returns whether a test that the child has tapped is being opened.
  bool enterAssessment() const { return !clickList.empty(); }
  void Open(int assessmentId) override;

  Task BeginSharing();
  Task SharePoster(bool toMoments);
  void EndSharing();

  Ref<Object> detailDialog, tipDialog, shareDialog, listContent, ShareObj;
  Ref<Text> Detail_Good_Num, Detail_Bad_Num, Game_Scene, Book_Scene, Test_Scene;
  Ref<Image> preview;
  // The answers from the last reply. The rows on the screen refer to them by index, so a list may
  // change only if its rows are built anew.
  std::vector<StudyDetailInfo> good_list, bad_list;
  // The buttons that the tip dialog shows now, without duplicates. Close hides them and empties
  // the list.
  std::vector<Object*> TipBts;
  // `isGood_Detail` tells which of the two lists the rows belong to. While `isShare` is set, the
  // back button closes the poster instead of the report.
  bool isGood_Detail = true, isShare = false;
};

// Chooses the action by the button's name, so the names here, with their odd spellings, must match
// those in the scene. A close button must be a direct child of its dialog, because its parent is
// what gets closed.
void StudyProgressController::OnClick(Object* button) {
  const std::string& name = button->Name();
  if (name.ends_with("_Click")) OpenDialog(name);
  else if (name == "Good_Button" || name == "Bad_Button") ShowTab(name == "Good_Button");
  else if (name == "Cloes_Button") Close(button->Parent());
  else if (name == "Output_button") StartTask(BeginSharing());
  else if (name == "wx" || name == "wxpyq") StartTask(SharePoster(name == "wxpyq"));
  else if (name == "Bcak_Button") isShare ? EndSharing() : GoBack();
  else if (name == "Assessment_Button" && !std::exchange(isLeaving, true)) {
    // Must be set before the scene is loaded, so that the list can find it there. The condition
    // above has already set `isLeaving`, so a second tap loads nothing.
    AssessmentSceneHelper::IsStudyForList = true;
    Scenes::Load("EnglishAssessmentListScene");
  }
}

// Closes the study report. If it was opened from the English home screen, the child must return there and not
// to the parents' page, because nobody has passed the parental gate.
void StudyProgressController::GoBack() {
  if (std::exchange(isLeaving, true)) return;
  if (AssessmentSceneHelper::isReportFromHome) OpenHomeOf(AppType::English);
  else Scenes::Load("EnglishSettingScene");
}

// Returns a callback for the server's reply. It hides the loading box, and then passes the received records
// to `take` or shows the error.
template <class Record>
ListCallback<Record> StudyProgressController::WhenLoaded(
    void (StudyProgressController::*take)(const std::vector<Record>&)) {
  // Runs while the arguments of the request are evaluated, so the loading box is up before the
  // request starts.
  ShowLoading("数据加载中");
  return [self = Ref(this), take](const ApiModelListInfo<Record>& list) {
    // Comes before the check of `self`, as the box would otherwise stay if the report was closed
    // in the meantime.
    HideLoading();
    if (!self) return;
    if (list) (self.get()->*take)(list.Data);
    else ShowMsg("数据加载失败: " + list.ErrMsg);
  };
}

void StudyProgressController::OpenDialog(const std::string& name) {
  // The button's name carries both choices. Without "Read" the listening test is meant, and
  // without "Word" the sentences.
  const bool isRead = name.find("Read") != name.npos, isWord = name.find("Word") != name.npos;
  detailDialog->Child("Title")->Get<Text>()->text = isRead ? "口 头 评 测" : "听 力 评 测";
  StudyDal::GetDetail(isRead ? "read" : "listen", isWord ? "word" : "sentence",
                      WhenLoaded(&StudyProgressController::List_Screen));
}

// Opens the dialog only now that the answers are there; after a failed request it stays as it was.
// Results of 0, 2 and 0 give two right answers and one wrong one. The right answers are shown
// first.
void StudyProgressController::List_Screen(const std::vector<StudyDetailInfo>& list) {
  good_list.clear();
  bad_list.clear();
  for (const StudyDetailInfo& item : list) (item.result == 0 ? good_list : bad_list).push_back(item);
  Detail_Good_Num->text = fmt::format("{}个", good_list.size());
  Detail_Bad_Num->text = fmt::format("{}个", bad_list.size());
  detailDialog->SetActive(true);
  ShowTab(true);
}

void StudyProgressController::ShowTab(bool isGood) {
  // Must change together with the rows, because BtOnClick uses it to choose the list for a row's
  // index.
  isGood_Detail = isGood;
  detailDialog->FindBelow("Good_Button")->Get<Image>()->SetEnabled(isGood);
  detailDialog->FindBelow("Bad_Button")->Get<Image>()->SetEnabled(!isGood);
  LoadList(isGood ? good_list : bad_list);
}

void StudyProgressController::LoadList(const std::vector<StudyDetailInfo>& list) {
  constexpr float Width = 770, RowHeight = 88, Margin = 25;
  // Loops over a copy, so that destroying a row can't disturb the loop if it changes the list of
  // children.
  for (Object* row : std::vector(listContent->Children())) Destroy(row);
  // Three rows need a height of 88 * 3 + 25 = 289.
  listContent->SetSize({Width, RowHeight * float(list.size()) + Margin});
  listContent->GetAbove<ScrollView>()->SetVertical(1);
  for (size_t i = 0; i < list.size(); ++i) {
    Object* row = Create("EnglishPrefabs/StudyProgressScene/List_0", listContent);
    // The name is the index in the list, from 0, and BtOnClick reads it back. The number that the
    // child sees starts at 1.
    row->SetName(std::to_string(i));
    // The rows go downwards from the margin: row 0 is at -25, row 2 at -25 - 176 = -201.
    row->SetLocalPosition({Width / 2, -Margin - RowHeight * float(i), 0});
    row->Child(1)->Get<Text>()->text = list[i].content;
    row->Child(2)->Get<Text>()->text = std::to_string(i + 1);
    for (Object* button : {row->Child("Re_Button"), row->Child("Tip_Button")})
      button->Get<Button>()->click.Add([this, button] { BtOnClick(button); });
  }
}

void StudyProgressController::BtOnClick(Object* button) {
  // The button must sit directly below its row, whose name is the index. A name that isn't a
  // number, or an index outside the list, throws an exception.
  const StudyDetailInfo& item =
      (isGood_Detail ? good_list : bad_list).at(std::stoi(button->Parent()->Name()));
  if (button->Name() == "Re_Button") EnterAssessment(item.level_id);
  else OpenTipDialog(item.content_id);
}

void StudyProgressController::OpenTipDialog(int content_id) {
  StudyDal::GetTip(content_id, WhenLoaded(&StudyProgressController::ShowTips));
}

void StudyProgressController::ShowTips(const std::vector<TipInfo>& tips) {
  struct Place {
    Text* label;
    const char* beginning;
  };
  const std::map<std::string, Place> places{{"game", {Game_Scene, "英语课程第"}},
                                            {"book", {Book_Scene, "绘本第"}},
                                            {"test", {Test_Scene, "能力评测第"}}};
  // Hides the buttons of the previous tips and empties `TipBts`; otherwise they would be shown
  // again among the new ones.
  Close(tipDialog);
  for (const TipInfo& tip : tips) {
    if (!places.contains(tip.module)) continue;
    const auto [label, beginning] = places.at(tip.module);
    label->text = fmt::format("{}{}集", beginning, ApplicationUtil::GetChineseNum(tip.scene_id));
    // Several tips can name the same part. Its button is then listed once, and its label keeps the
    // last lesson.
    if (std::ranges::count(TipBts, label->object->Parent()) == 0) TipBts.push_back(label->object->Parent());
  }
  constexpr float Step = 180;
  // Centres the row of buttons around 0, the first one at the right: three stand at 180, 0 and
  // -180, two at 90 and -90, and a single one at 0.
  float x = Step * float(std::ssize(TipBts) - 1) / 2;
  for (Object* button : TipBts) {
    button->SetActive(true);
    button->SetAnchoredPosition({x, 0});
    x -= Step;
  }
  tipDialog->SetActive(true);
}

void StudyProgressController::Close(Object* dialog) {
  dialog->SetActive(false);
  if (dialog != tipDialog.get()) return;
  for (Object* button : std::exchange(TipBts, {})) button->SetActive(false);
}

void StudyProgressController::EnterAssessment(int assessmentId) {
  // Ignores taps while an earlier one is being handled, so two assessments can't be prepared at
  // once.
  if (enterAssessment()) return;
  // Lets the assessment open by itself after its download; without this call the child would have
  // to tap again.
  FollowDownloads();
  BeginLevel(assessmentId);
}

void StudyProgressController::Open(int assessmentId) {
  // These values are set before LoadScene, so that they are in place when the assessment's scene
  // starts.
  AssessmentSceneHelper::LevelId = assessmentId;
  AssessmentSceneHelper::IsStudy = true;
  AssessmentSceneHelper::LoadScene("EnglishAssessmentScene", true);
}

Task StudyProgressController::BeginSharing() {
  if (std::exchange(isShare, true)) co_return;
  ShareObj = Create("EnglishPrefabs/EnglishBookList/Progress_ScreenshotsCamera");
  shareDialog->SetActive(true);
  // Keeps the preview hidden until the poster has its numbers and is rendered.
  preview->SetEnabled(false);
  // A reference of its own, because `ShareObj` may already hold a newer poster when the wait ends.
  // If this poster is destroyed during the wait, the reference becomes empty and the task stops.
  const Ref poster(ShareObj->Child(0)->Get<achievementHC>());
  co_await Until{[poster] { return !poster || poster->IsFilled(); }};
  if (!poster) co_return;
  preview->SetPicture(poster->Render());
  preview->SetEnabled(true);
}

// Shares the poster of the study report. Does nothing if the poster was already closed, for example after two
// quick taps.
Task StudyProgressController::SharePoster(bool toMoments) {
  const Ref poster(ShareObj->Child(0)->Get<achievementHC>());
  co_await Until{[poster] { return !poster || poster->IsFilled(); }};
  if (!poster) co_return;
  // Writes the picture file first, since the share calls below get only its path.
  poster->CaptureCamera();
  // The Share component belongs to the report's object and not to the poster, so it outlives
  // EndSharing.
  auto* share = object->GetOrAdd<Share>();
  if (toMoments) share->wxpyqShareBtnClick(Share::LocalPicture, poster->OutputPath(), "", "", "");
  else share->wxpyShareBtnClick(Share::LocalPicture, poster->OutputPath(), "", "", "");
  EndSharing();
}

// Destroying the poster also ends a task that still waits for it. Resetting `isShare` allows a new
// poster and gives the back button its usual effect again.
void StudyProgressController::EndSharing() {
  Destroy(ShareObj);
  shareDialog->SetActive(false);
  isShare = false;
}

DESCRIBE(StudyProgressController, Field(detailDialog), Field(tipDialog), Field(shareDialog),
         Field(listContent), Field(Detail_Good_Num), Field(Detail_Bad_Num), Field(Game_Scene),
         Field(Book_Scene), Field(Test_Scene), Field(preview), Method(OnClick));

}  // namespace sprout
