/*
 * Runs the dictionary screen: a filtered, paged or searched list of characters, and a dialog that
 * leads into a character's lesson. A filter button loads its records into chineseDatas; for the
 * full list, OnTabClick then cuts out a page and adds the cells with numbers. Each of these lists
 * reaches the grid through SetViewData. A tap on a character goes to ShowDialog, which keeps the
 * record in onClickSelectData, and the dialog's buttons open a module with it.
 */
#include "literacy_games/dictionary/ChineseDictionaryBehaviour.h"

#include "engine/core/Words.h"
#include "engine/core/World.h"
#include "engine/files/Preferences.h"
#include "engine/scene/Template.h"
#include "literacy_games/dictionary/ChineseDictionaryItem.h"
#include "navigation/loading/LoadingCtrl.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/characters/ChineseSkipService.h"
#include "progress/stats/StatsService.h"
#include "ui/AudioHelper.h"

namespace sprout {
namespace {

// The button's number is the index here and in highlightX, so both must keep the order of the
// buttons.
constexpr DictionaryView Filters[] = {AllView, MasteredView, LearningView, NewView, SkippedView};
// The key of the stored value that holds the character whose lesson is being opened.
constexpr const char* EnterToPlay = "enterToPlay";

}  // namespace

// The order matters: the cells need studyingWordId, and OnClickBtns opens the page in tabIndex.
// The scroll is scheduled last, because filling the list cancels a waiting scroll. IS_READER keeps
// the title from being spoken again until the child leaves through OnClickX.
void ChineseDictionaryBehaviour::Start() {
  DBManager::Instance().CloseDB();
  if (!std::exchange(IS_READER, true)) AudioHelper::PlayAudio(audioDub, "Chinese/Title");
  studyingWordId = CharacterPages::StudyingWordId();
  tabIndex = CharacterPages::PageOf(studyingWordId);
  OnClickBtns(0);
  firstScroll = After(0.2, [this] { vertical->ScrollTo(CharacterPages::ShareOf(studyingWordId), 1); }, this);
  StatsService::getInstance().ModuleClick(StatsService::Dictionary);
}

// ---- The list of characters ----

void ChineseDictionaryBehaviour::OnClickBtns(int index) {
  // Cleared before loading, because OnTabClick passes it on when it adds the cells with numbers.
  isSearch = false;
  searchIndex->SetActive(false);
  // Any other index only ends the search display and empties the input field; the list stays.
  if (index >= 0 && index < std::ssize(Filters)) {
    btnBG->SetLocalPosition({highlightX.at(index), 0, 0});
    LoadDataByType(Filters[index]);
  }
  inputField->SetText("");
}

void ChineseDictionaryBehaviour::LoadDataByType(int type) {
  // The complete result is kept, so switching tabs needs no new query.
  chineseDatas = ChineseDictionaryService::getInstance().GetChineseDataListByType(type);
  tab->SetActive(type == AllView);
  if (type == AllView) OnTabClick(tabIndex);
  else SetViewData(chineseDatas, CharacterPages::PerRow, type);
}

void ChineseDictionaryBehaviour::OnTabClick(int index) {
  using namespace CharacterPages;
  tabIndex = index;
  SelectTab(*tab, index);
  // Each five characters are followed by a cell with a number, hence six columns. A full page of
  // 200 characters becomes 240 cells.
  SetViewData(WithIndex(Page(chineseDatas, index), index * Size, isSearch), PerRow + 1, AllView);
}

void ChineseDictionaryBehaviour::SetViewData(CharacterPages::Characters list, int columns, int type) {
  // The first scroll was meant for the list shown at the start. If the child picks another one
  // before it runs, it must not move that list.
  firstScroll.Cancel();
  const size_t count = list.size();
  // The grid calls the binder again while scrolling, long after this method has returned, so the
  // binder shares ownership of the list.
  auto shown = std::make_shared<CharacterPages::Characters>(std::move(list));
  vertical->Fill(count, columns, [this, shown, type](Object* cell, int index) {
    const ChineseDictionaryData& data = (*shown)[index];
    auto* item = cell->GetOrAdd<ChineseDictionaryItem>();
    item->studyingWordId = studyingWordId;
    item->SetItemData(type, data, true);
    // Empty records and cells with numbers, whose text starts with "!", open no dialog.
    if (data.word.empty() || data.word.starts_with('!')) return;
    item->OnClickItemAction([this](ChineseDictionaryData tapped) { ShowDialog(tapped); });
  });
}

void ChineseDictionaryBehaviour::SearchChineseTxt() {
  const std::string typed(Trimmed(inputField->text.get()));
  if (typed.empty()) return;
  const auto found = ChineseDictionaryService::getInstance().SearchForChineseData(typed);
  // Without a match, the dialog opens without a character and the current list stays as it was.
  if (!found) return OpenDialog("温馨提示", false);
  isSearch = true;
  chineseDatas = {*found};
  // Keeps the current number of columns, and adds no cell with a number: the found character's id
  // appears in searchIndex instead.
  SetViewData(chineseDatas, vertical->columnCount, NewView);
  tab->SetActive(false);
  searchIndex->SetActive(true);
  searchIndexTxt->text = std::to_string(found->wordId);
}

// ---- The dialog about one character ----

void ChineseDictionaryBehaviour::ShowDialog(const ChineseDictionaryData& data) {
  // A skipped character gets a tip instead of the dialog, whatever its status is. While a tip is
  // open, further taps on skipped characters do nothing.
  if (ChineseSkipService::getInstance().Has(data.wordId)) {
    if (skipTip) return;
    skipTip = Create("Prefabs/ChineseSkip/DialogSkipTip", FindObject("Canvas"));
    return AudioHelper::PlayAudio(audioDub, "Main/has_been_skipped");
  }
  // A character that is still new has no dialog; the child only hears a message.
  if (data.status == NewCharacter) return AudioHelper::PlayAudio(audioDub, "Chinese/unstady");

  onClickSelectData = data;
  OpenDialog(fmt::format("第{}字", data.wordId), true);
  ShowCharacterPicture(*dialogWord, data.word);
  // The left edge moves right by x and the top edge down by y. If both are 0, the area keeps its
  // present place, which after CloseDialog is the default one.
  if (data.x != 0 || data.y != 0) SetCornerOffsets(*dialogText, {data.x, 0}, {0, -data.y});
  dialogImg->SetPicture(Load<Picture>(data.getChineseIcon(true)));
  // A button is visible only if the character has that kind of exercise.
  ren->SetActive(data.recognize != 0);
  xue->SetActive(data.lesson != 0);
  lian->SetActive(data.practise != 0);
  xie->SetActive(data.write != 0);
}

void ChineseDictionaryBehaviour::OpenDialog(std::string title, bool hasCharacter) {
  // Removes an open tip, so that it doesn't stay on the screen together with the dialog.
  if (skipTip) Destroy(skipTip);
  dialog->SetActive(true);
  dialogItem->SetActive(hasCharacter);
  dialogNull->SetActive(!hasCharacter);
  dialogTitle->text = std::move(title);
}

void ChineseDictionaryBehaviour::CloseDialog() {
  dialog->SetActive(false);
  // Puts the area back to its default, because ShowDialog doesn't set it for characters without
  // offsets.
  SetCornerOffsets(*dialogText, {0, 0}, {0, -10});
  Preferences::Set(EnterToPlay, "");
}

void ChineseDictionaryBehaviour::OnClickDialogBtn(int type) {
  using Self = ChineseDictionaryBehaviour;
  // `type` is the index into this table, so the order must match the numbers that the dialog's
  // buttons send.
  static constexpr void (Self::* modules[])(int) = {&Self::Enter2Recognize, &Self::Enter2Study,
                                                    &Self::Enter2Practise, &Self::Enter2Write};
  if (type < 0 || type >= std::ssize(modules)) return;
  // Stored before the module is opened, since that may leave this scene. CloseDialog empties the
  // value again.
  Preferences::Set(EnterToPlay, onClickSelectData.word);
  (this->*modules[type])(onClickSelectData.levelId);
}

void ChineseDictionaryBehaviour::Enter(int levelId, LevelResType module) {
  // Ignores taps while something is loading or an earlier module is still being opened, so two
  // quick taps don't open two modules.
  if (LoadingCtrl::getInstance().IsLoading || (queue && queue->IsRuning)) return;
  queue = EnterSingleModule(levelId, module, this);
}

// ---- Leaving the dictionary ----

void ChineseDictionaryBehaviour::OnClickSkipWord() {
  // Set before the scene is loaded, so the value is in place when the new scene starts.
  ApplicationUtil::skipSceneType = SkipSceneType::Dictionary;
  PackageSceneHelper::LoadChineseSkipScene();
}

void ChineseDictionaryBehaviour::OnClickX() {
  // Lets the title be spoken at the next visit. OnClickSkipWord leaves the flag set, so coming
  // back from there is silent.
  IS_READER = false;
  PackageSceneHelper::LoadMainScene();
}

DESCRIBE(ChineseDictionaryBehaviour, Field(audioDub), Field(vertical), Field(btnBG), Field(tab),
         Field(highlightX), Field(inputField), Field(searchIndex), Field(searchIndexTxt), Field(dialog),
         Field(dialogItem), Field(dialogNull), Field(dialogText), Field(dialogTitle), Field(dialogWord),
         Field(dialogImg), Field(ren), Field(xue), Field(lian), Field(xie), Field(tabIndex),
         Method(OnClickBtns), Method(OnTabClick), Method(SearchChineseTxt), Method(OnClickDialogBtn),
         Method(Enter2Recognize), Method(Enter2Study), Method(Enter2Practise), Method(Enter2Write),
         Method(CloseDialog), Method(OnClickSkipWord), Method(OnClickX), Method(ClearAllChildren));

}  // namespace sprout
