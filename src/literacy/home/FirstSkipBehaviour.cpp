#include "literacy/home/FirstSkipBehaviour.h"

#include "accounts/Membership.h"
#include "literacy_games/dictionary/ChineseDictionaryItem.h"
#include "literacy_games/dictionary/ChineseSkipBehaviour.h"
#include "navigation/PhoneBinding.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "ui/AudioHelper.h"
#include "ui/IdleFinger.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr int Stages[] = {1, 36, 90}, Columns = 6;

void BeginCourse() {
  UserDefaultKey::IsMainFirstSkip.Set(1);
  UserDefaultKey::FirstShowLevel.Set(1);
  PackageSceneHelper::LoadMainScene();
}

}  // namespace

void FirstSkipItem::SetItemData(const ChineseDictionaryData& data, const std::vector<std::string>& skipList) {
  CharacterCell& cell = Take(data);
  cell.ShowCharacter(data.word, data.getFirstSkipIcon(skipList));
  cell.skipImg->SetActive(std::ranges::count(skipList, std::to_string(data.wordId)) > 0);
}

void FirstSkipBehaviour::Awake() {
  audioDub = AudioHelper::SceneVoice();
  chineseDatas = ChineseDictionaryService::getInstance().GetChineseDataListByType(AllView);
}

void FirstSkipBehaviour::Start() {
  ShowDialog1();
  pinyinAnimator->Play("3");
  book0->Play("3");
  for (Animator* book : {book1.get(), book2.get(), book3.get()}) book->Play("1");
  object->Get<IdleFinger>()->findNext = [this] { return NextStep(); };
  ShowHead();
}

// Returns the button that the child should tap next. A finger points at this button, because the child can't
// read its label.
Object* FirstSkipBehaviour::NextStep() const {
  if (Dialog1->IsActive()) return stage == 0 ? book1->object : Dialog1BtnSelect->object;
  if (Dialog2->IsActive()) return Dialog2BtnStarStudys->object;
  return (Dialog3->IsActive() ? Dialog3BtnFinish : Dialog4BtnStarStudys)->object;
}

void FirstSkipBehaviour::ShowHead() {
  const bool isBound = PhoneBinding::IsBound(Membership.Mobile());
  textLoginStatus->SetActive(!isBound);
  headBottom->SetActive(isBound);
}

void FirstSkipBehaviour::ShowPanel(int number) {
  const Ref<Object> panels[] = {Dialog1, Dialog2, Dialog3, Dialog4};
  for (int i = 0; i < std::ssize(panels); ++i) panels[i]->SetActive(i + 1 == number);
  lastTap = Time::Now();
  AudioHelper::PlayAudio(audioDub, fmt::format("MainFirstSkip/dialog{}_hint", number));
}

// Returns whether the child taps too quickly. The "next" buttons of all panels are in the same place, so a
// child that keeps tapping would mark characters as known without having seen them.
bool FirstSkipBehaviour::IsHastyTap() {
  constexpr double Pause = 0.6;  // the shortest pause between two taps, in seconds
  return Time::Now() - std::exchange(lastTap, Time::Now()) < Pause;
}

// ---- Panel 1: three books stand for knowing no, some or many characters ----

void FirstSkipBehaviour::ShowDialog1() {
  skipList.clear();
  stage = 0;
  ShowPanel(1);
  UntickBooks();
}

void FirstSkipBehaviour::Dialog1ClickBook(int index) {
  if (index < 1 || index > std::ssize(Stages)) return;
  AudioHelper::PlayAudio(audioDub, fmt::format("MainFirstSkip/dialog1_stage{}", index),
                         [shake = Dialog1BtnSelect] {
                           if (shake) shake->isEnable = true;
                         });
  UntickBooks();
  stage = Stages[index - 1];
  Animator* books[] = {book1, book2, book3};
  books[index - 1]->Play("2");
}

void FirstSkipBehaviour::UntickBooks() {
  for (Animator* book : {book1.get(), book2.get(), book3.get()})
    if (book->StateName() == "2") book->Play("4");
}

void FirstSkipBehaviour::Dialog1ClickSelect() {
  if (stage == 0) return ShowPanel(1);
  if (stage == Stages[0]) {
    ShowPanel(2);
    Dialog2BtnStarStudys->isEnable = true;
    return;
  }
  ShowDialog3();
  vertical1->Fill(std::min<size_t>(stage, chineseDatas.size()), Columns, [this](Object* cell, int index) {
    auto* item = cell->GetOrAdd<FirstSkipItem>();
    item->SetItemData(chineseDatas[index], skipList);
    item->OnClickSkipAction([this](ChineseDictionaryData data, Object* tapped) { ClickItem(data, tapped); });
  });
}

// ---- Panel 2: beginners start with the first character ----

void FirstSkipBehaviour::Dialog2ClickPreviousStep() {
  vertical1->CleanButton();
  ShowDialog1();
}

void FirstSkipBehaviour::Dialog2ClickStarStudy() { BeginCourse(); }

// ---- Panels 3 and 4: the list of known characters and its summary ----

void FirstSkipBehaviour::ShowDialog3() {
  Dialog2ImgStage2->SetActive(stage == Stages[1]);
  Dialog2ImgStage3->SetActive(stage == Stages[2]);
  ShowPanel(3);
  Dialog3BtnFinish->isEnable = true;
}

void FirstSkipBehaviour::ClickItem(const ChineseDictionaryData& data, Object* cell) {
  ToggleWordId(skipList, data.wordId);
  cell->Get<FirstSkipItem>()->SetItemData(data, skipList);
}

void FirstSkipBehaviour::Dialog3ClickPreviousStep() {
  vertical2->CleanButton();
  ShowDialog1();
}

void FirstSkipBehaviour::Dialog3ClickFinish() {
  if (IsHastyTap()) return;
  chineseDatasSelect = chineseDatas;
  std::erase_if(chineseDatasSelect, [this](const ChineseDictionaryData& data) {
    return std::ranges::count(skipList, std::to_string(data.wordId)) == 0;
  });
  vertical2->Fill(chineseDatasSelect.size(), Columns, [this](Object* cell, int index) {
    cell->GetOrAdd<FirstSkipItem>()->SetItemData(chineseDatasSelect[index], skipList);
  });
  someKnown->SetActive(!chineseDatasSelect.empty());
  noneKnown->SetActive(chineseDatasSelect.empty());
  ShowPanel(4);
  Dialog4BtnStarStudys->isEnable = true;
  After(2, [this] { Dialog4BtnStarStudys->isEnable = false; }, this);
}

void FirstSkipBehaviour::Dialog4ClickStarStudy() {
  if (!IsHastyTap()) SaveSkipWordList(skipList);
}

void FirstSkipBehaviour::SaveSkipWordList(const std::vector<std::string>& list) {
  ShowLoading("正在加载中...");
  // If the server doesn't receive the list of known characters now, the next login sends it, because the
  // device has already saved it.
  ChineseSkipService::getInstance().SaveSkipWordList(JoinWordIds(list),
                                                     [](const ApiIntValueInfo&) { BeginCourse(); });
}

DESCRIBE(FirstSkipItem);
DESCRIBE(FirstSkipBehaviour, Field(Dialog1), Field(Dialog2), Field(Dialog3), Field(Dialog4),
         Field(Dialog2ImgStage2), Field(Dialog2ImgStage3), Field(book0), Field(book1), Field(book2),
         Field(book3), Field(pinyinAnimator), Field(Dialog1BtnSelect), Field(Dialog2BtnStarStudys),
         Field(Dialog3BtnFinish), Field(Dialog4BtnStarStudys), Field(vertical1), Field(vertical2),
         Field(someKnown), Field(noneKnown), Field(textLoginStatus), Field(headBottom),
         Method(Dialog1ClickBook), Method(Dialog1ClickSelect), Method(Dialog2ClickPreviousStep),
         Method(Dialog2ClickStarStudy), Method(Dialog3ClickPreviousStep), Method(Dialog3ClickFinish),
         Method(Dialog4ClickPreviousSte), Method(Dialog4ClickStarStudy));

}  // namespace sprout
