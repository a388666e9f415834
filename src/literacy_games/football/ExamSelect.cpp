// The screen on which the child chooses five learned characters and a mode for the literacy character test.
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "literacy_games/football/ExamRules.h"
#include "literacy_games/football/ExamScreens.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/AudioHelper.h"
#include "ui/lists/PooledGrid.h"

namespace sprout {

// A cell of the character grid. It keeps a copy of its character and only reports taps through
// `ItemAction`; ExamSelect decides whether the character becomes chosen and then sets the mark
// with OnSelect.
class ExamItem : public Component {
 public:
  ChineseDictionaryData dictData;
  std::function<void(ExamItem&)> ItemAction;

  void InitData(const ChineseDictionaryData& data) {
    dictData = data;
    ShowExamWord(wordImg, data.word);
    icon->SetActive(data.status == LearningCharacter);
  }
  void OnSelect(bool isSelect) { select->SetActive(isSelect); }
  void OnClickItem() {
    if (ItemAction) ItemAction(*this);
  }

 private:
  DESCRIBED;
  Ref<Image> wordImg;
  Ref<Object> select, icon;
};

// Keeps the choice in `selectWords` and derives the display from it. Tabs only replace `dataList`,
// so characters chosen on one tab stay chosen on the other. A change to the choice must be
// followed by ShowChosen, which updates the count, the start button and the marks in the grid.
class ExamSelect : public Component {
 public:
  void Start() override;
  void ClickAllBtn();
  void ClickUncompBtn() {
    ShowTab(false, ChineseDictionaryService::getInstance().GetChineseDataListByType(1));
  }
  void OnClickLeftBtn() { SetMode(true); }
  void OnClickRightBtn() { SetMode(false); }
  void OnClickSelectItem(int index);
  void StartGame();
  void OnclickBack() { PackageSceneHelper::LoadMainScene(); }

  // Sorts characters by descending id. Returns a negative number if `first` comes first.
  static int CompareToWordId(const ChineseDictionaryData& first, const ChineseDictionaryData& second) {
    // Two comparisons instead of a subtraction, which could overflow. For ids 7 and 3 this gives 0
    // - 1 = -1, so 7 comes first; equal ids give 0.
    return (second.wordId > first.wordId) - (second.wordId < first.wordId);
  }

 private:
  DESCRIBED;
  void ShowTab(bool isAll, std::vector<ChineseDictionaryData> list);
  void SetMode(bool asksTen);
  void SelectItem(const ChineseDictionaryData& word);
  void ShowChosen();
  bool IsChosen(int wordId) const {
    return std::ranges::count(selectWords, wordId, &ChineseDictionaryData::wordId) > 0;
  }

  // `dataList` has the characters of the open tab, `selectWords` the chosen ones in the order of choosing.
  std::vector<ChineseDictionaryData> dataList, selectWords;
  // The id of the character shown in the slot with the same index in `selectItems`; it only counts
  // while that slot is active. It is needed because `selectWords` closes up after a removal but
  // the slots don't: after choosing A, B, C and removing B, a new D goes into slot 1 but to the
  // end of `selectWords`.
  std::array<int, ExamRules::Words> slotWords{};
  Ref<UIVertical> vertical;
  std::vector<Ref<Object>> selectItems;
  Ref<Text> selectCount, note;
  Ref<Object> startBtn, allBtn, unCompBtn, leftBtn, rightBtn, dialog, empty;
  Ref<AudioSource> audio;
};

void ExamSelect::Start() {
  AudioHelper::PlayAudio(audio, "Exam/select5");
  const int size = ApplicationUtil::IsDeviceForPad() ? 68 : 100;
  // With cells of this size and gaps of 8 design pixels, the grid has ten columns.
  vertical->Init(size, size, 8, 8);
  ClickAllBtn();
  // Any stored value except 0 selects the mode with 10. SetMode also writes the value back, as 1
  // or 0.
  SetMode(Preferences::GetInt(AppConst::ExamSlelectModel) != 0);
  ShowChosen();
}

// Groups the learned characters by level, then appends the groups from the last entry of the
// progress list to the first. Levels 1, 2, 3 thus appear as 3, 2, 1, each group in the order the
// service gave. Characters whose level isn't in the progress list are left out.
void ExamSelect::ClickAllBtn() {
  std::unordered_map<int, std::vector<ChineseDictionaryData>> byLevel;
  for (auto& word : ChineseDictionaryService::getInstance().GetUserStadyDatas())
    byLevel[word.levelId].push_back(word);
  std::vector<ChineseDictionaryData> list;
  for (const auto& level : StudyProgressService::getInstance().GetList() | std::views::reverse)
    std::ranges::copy(byLevel[level.LevelId], std::back_inserter(list));
  ShowTab(true, std::move(list));
}

void ExamSelect::ShowTab(bool isAll, std::vector<ChineseDictionaryData> list) {
  allBtn->SetActive(isAll);
  unCompBtn->SetActive(!isAll);
  // The list must be replaced before InitList, whose callback reads `dataList` by index.
  dataList = std::move(list);
  empty->SetActive(dataList.empty());
  vertical->InitList(int(dataList.size()), [this](Object* entry, int index) {
    auto* item = entry->Get<ExamItem>();
    item->InitData(dataList[index]);
    item->ItemAction = [this](ExamItem& tapped) { SelectItem(tapped.dictData); };
    item->OnSelect(IsChosen(item->dictData.wordId));
  });
}

void ExamSelect::SetMode(bool asksTen) {
  leftBtn->SetActive(asksTen);
  rightBtn->SetActive(!asksTen);
  note->text = asksTen ? "已选预/测模式10次" : "已选单测模式5次";
  Preferences::Set(AppConst::ExamSlelectModel, asksTen ? 1 : 0);
}

void ExamSelect::SelectItem(const ChineseDictionaryData& word) {
  // This check comes first, so with five characters chosen even a tap on one of them shows the
  // notice. It also ensures that a slot is free below, provided that the scene has five slots that
  // start inactive.
  if (selectWords.size() == ExamRules::Words) return ShowExamNotice(dialog, 2);
  if (IsChosen(word.wordId)) return;
  selectWords.push_back(word);
  // An inactive slot is a free one. The first of them is used, so a gap left by a removal is
  // filled before later slots.
  const auto slot = std::ranges::find_if(selectItems, [](auto& item) { return !item->IsActiveItself(); });
  slotWords[slot - selectItems.begin()] = word.wordId;
  (*slot)->SetActive(true);
  ShowExamWord((*slot)->Child(0)->Get<Image>(), word.word);
  ShowChosen();
}

// Frees a slot and drops its character from the choice. The id in `slotWords` stays behind until
// SelectItem overwrites it, which does no harm because IsChosen looks only at `selectWords`.
void ExamSelect::OnClickSelectItem(int index) {
  std::erase_if(selectWords, [&](auto& word) { return word.wordId == slotWords.at(index); });
  selectItems.at(index)->SetActive(false);
  ShowChosen();
}

void ExamSelect::ShowChosen() {
  selectCount->text = std::to_string(selectWords.size());
  startBtn->SetActive(selectWords.size() == ExamRules::Words);
  for (ExamItem* item : vertical->itemParent->GetAllBelow<ExamItem>())
    item->OnSelect(IsChosen(item->dictData.wordId));
}

void ExamSelect::StartGame() {
  if (selectWords.size() != ExamRules::Words) return;
  std::string ids;
  // Each id is followed by a space, so 12, 7, 30, 4 and 9 become "12 7 30 4 9 ". The callback gets
  // its own copy, so later taps can't change the ids of this test.
  for (auto& word : selectWords) ids += std::to_string(word.wordId) + " ";
  AudioHelper::PlayAudio(audio, "Main/click_effect", [self = Ref(this), ids] {
    if (!self) return;
    // The choice is stored before the scene loads, because the test falls back to the last five
    // levels if it finds no ids.
    ExamRules::SelectedWords.Set(ids);
    ApplicationUtil::examEntrance = ExamEntrance::Other;
    PackageSceneHelper::LoadScene(ApplicationUtil::IsDeviceForPad() ? "ExamGameScenePad" : "ExamGameScene",
                                  true);
  });
}

class ExamSelectMain : public Component {
 public:
  void Awake() override {
    Create(ApplicationUtil::IsDeviceForPad() ? "Prefabs/Exam/Canvas2" : "Prefabs/Exam/Canvas1");
  }
};

DESCRIBE(ExamItem, Field(wordImg), Field(select), Field(icon), Method(OnClickItem));
DESCRIBE(ExamSelect, Field(vertical), Field(selectItems), Field(selectCount), Field(note), Field(startBtn),
         Field(allBtn), Field(unCompBtn), Field(leftBtn), Field(rightBtn), Field(dialog), Field(empty),
         Field(audio), Method(ClickAllBtn), Method(ClickUncompBtn), Method(OnClickLeftBtn),
         Method(OnClickRightBtn), Method(OnClickSelectItem), Method(StartGame), Method(OnclickBack),
         Function(CompareToWordId));
DESCRIBE(ExamSelectMain);

}  // namespace sprout
