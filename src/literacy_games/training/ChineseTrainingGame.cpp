/*
 * Plays a level, question by question, and then shows and saves its result. StartLevel takes the
 * level from TrainItemData, and CountDown or Restart sets isStart, which lets the time run in
 * Update. A tap or the end of the time leads to CloseQuestion, whose Transition either shows the
 * next question or saves the result and opens the end panel. isStart and isSelected together
 * decide whether a tap counts. Right answers are collected in rightWordIds, and any other
 * character of the level counts as wrong.
 */
#include "literacy_games/training/ChineseTrainingGame.h"

#include <cmath>

#include "engine/core/Clock.h"
#include "engine/scene/Scenes.h"
#include "literacy_games/training/TrainingService.h"
#include "platform/ApplicationUtil.h"
#include "platform/GoldTypes.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {

using namespace TrainingRules;

static void PlayOnce(Armature* armature) {
  armature->object->SetActive(true);
  armature->Play("1", 1);
}

// ---- Starting a level ----

void ChineseTrainingGame::StartLevel() {
  Time::SetScale(1);
  curScenelevel = TrainItemData::level;
  datas = TrainItemData::datas;
  Chance::Shuffle(datas);
  // The characters must be in place and shuffled by now, because ResetPlay already shows the first
  // question through Gameing.
  ResetPlay();
  startBG->SetActive(true);
  startBtn->SetActive(!datas.empty());
  armatureTimer->object->SetActive(false);
  levelTxts[0]->text = levelTxts[2]->text = fmt::format("第{}关", curScenelevel);
  loading->SetActive(true);
  After(2, [this] { loading->SetActive(false); }, this);
}

void ChineseTrainingGame::ResetPlay() {
  // Ends a countdown or transition that is still running; otherwise it would go on to change the
  // state that is set below.
  StopTasks();
  rightWordIds.clear();
  level = 0;
  timer = 0;
  isStart = isSelected = false;
  ends.at(0)->SetActive(false);
  armatureEnding->object->SetActive(false);
  ShowTime();
  Gameing();
}

void ChineseTrainingGame::StartGame() {
  if (!startBtn->IsActiveItself()) return;
  // Hiding the button makes the check above reject a second tap, which would start a second
  // countdown.
  startBtn->SetActive(false);
  StartTask(CountDown());
}

Task ChineseTrainingGame::CountDown() {
  PlayOnce(armatureTimer);
  for (int digit = 3; digit >= 0; --digit) {
    AudioHelper::PlayAudio(audioSay, "ChineseTraining/" + std::to_string(digit));
    if (digit == 0) armatureSound->object->SetActive(true);
    // The digits 3 and 2 last 0.8 seconds, 1 and 0 last 0.5, so the first question starts after
    // about 2.6 seconds.
    co_await Seconds{digit > 1 ? 0.8 : 0.5};
  }
  SayWord();
  startBG->SetActive(false);
  isStart = true;
}

// ---- Questions ----

void ChineseTrainingGame::Gameing() {
  if (level >= std::ssize(datas)) return;
  curWord = datas[level];
  // While a level is being set up, isStart is false and the word stays unspoken until CountDown or
  // Restart says it.
  if (isStart) SayWord();
  wordQuestion = DrawChoices(datas, curWord, curScenelevel);
  for (size_t i = 0; i < words.size(); ++i) {
    selectBGs[i]->SetActive(false);
    wordBGs[i]->object->SetActive(i < wordQuestion.size());
    if (i < wordQuestion.size()) words[i]->text = wordQuestion[i].word;
  }
  levelTxts[1]->text = fmt::format("{}/{}", level + 1, datas.size());
}

void ChineseTrainingGame::SayWord() {
  AudioHelper::PlayAudio(audioSay, "Exam/1200/" + std::to_string(curWord.wordId));
  PlayOnce(armatureSound);
}

void ChineseTrainingGame::OnClickSpeaker() {
  if (isStart) SayWord();
}

void ChineseTrainingGame::Update() {
  // False if another dialog has replaced the question whether to leave the game.
  const bool isAsking = GameManager::Instance().HavePopupCanvas();
  if (backPlane->IsActive() && !isAsking) OnClickCancle();
  if (!isStart) return;
  // A question that runs out of time is closed without adding its character to rightWordIds, so it
  // counts as wrong.
  if (timer > endTime) return CloseQuestion();
  timer += Time::Delta();
  ShowTime();
}

void ChineseTrainingGame::ShowTime() {
  progress->SetFill(1 - timer / endTime);
  // Rounds up: 1.2 seconds into the question, 3.8 are left and 4 is shown. 0 appears only when the
  // time is over.
  timerTxt->text = std::to_string(std::max(static_cast<int>(std::ceil(endTime - timer)), 0));
}

void ChineseTrainingGame::OnClickWord(int index) {
  // Checking isStart alone is not enough: Transition sets it 0.2 seconds before it clears
  // isSelected, so that a late tap can't answer the new question.
  if (isSelected || !isStart || index < 0 || index >= std::ssize(wordQuestion)) return;
  if (wordQuestion[index].word == curWord.word) {
    selectBGs[index]->SetActive(true);
    rightWordIds.insert(curWord.wordId);
    AudioHelper::PlayAudio(audioSay, "ChineseTraining/right");
  } else {
    AudioHelper::PlayAudio(audioSay, "ChineseTraining/error");
    wordBGs[index]->PlayAt("error", 0);
  }
  CloseQuestion();
}

void ChineseTrainingGame::CloseQuestion() {
  isStart = false;
  isSelected = true;
  timer = 0;
  ShowTime();
  StartTask(Transition());
}

Task ChineseTrainingGame::Transition() {
  const bool isLast = level + 1 == std::ssize(datas);
  // Saves the result before the closing animation, since the child can leave during it.
  if (isLast) SaveResult();
  co_await Seconds{1};
  if (isLast) {
    AudioHelper::PlayAudio(audioSay, "ChineseTraining/lihua");
    PlayOnce(armatureEnding);
    co_await Seconds{1.5};
    ShowResult();
    co_return;
  }
  // Must be set before Gameing, which speaks the new word only if isStart is true. The time for
  // the new question also runs from here.
  isStart = true;
  ++level;
  Gameing();
  co_await Seconds{0.2};
  isSelected = false;
}

// ---- The result of a level ----

void ChineseTrainingGame::SaveResult() {
  using namespace ApplicationUtil;
  SetGoldNumTemp(GoldTypeChineseTraining, GoldNum05, curScenelevel);
  const TrainProgress result = ResultOfPlay(curScenelevel, TrainItemData::star, datas, rightWordIds);
  // Keeps a star won now, so that playing the level again without leaving the game can't lose it
  // in ResultOfPlay.
  TrainItemData::star = result.starStatus;
  TrainingService::getInstance().Add(result);
}

void ChineseTrainingGame::ShowResult() {
  const size_t rightCount = rightWordIds.size();
  ends[0]->SetActive(true);
  ends[1]->SetActive(rightCount < datas.size());
  ends[2]->SetActive(rightCount == datas.size());
  endTxts[0]->text = std::to_string(rightCount);
  endTxts[1]->text = std::to_string(datas.size() - rightCount);
  nextBtn->SetActive(!NextCharacters().empty());

  std::ranges::sort(datas, {}, &ChineseDictionaryInfo::wordId);
  for (size_t i = 0; i < endWords.size(); ++i) {
    const bool isWrong = i < datas.size() && !rightWordIds.contains(datas[i].wordId);
    endWords[i]->text = i < datas.size() ? datas[i].word : "";
    endWords[i]->color = Color{isWrong ? 1.f : 0.f, 0, 0, 1};
    endEorWords[i]->SetActive(isWrong);
  }
}

// Level n starts at offset (n - 1) * 10, so after level 3 the next characters start at offset 30.
// An incomplete level at the end of the dictionary counts as none.
Characters ChineseTrainingGame::NextCharacters() const {
  Characters next = ChineseDictionaryService::getInstance().GetChineseListData(curScenelevel * WordsPerLevel,
                                                                               WordsPerLevel);
  return curScenelevel < Levels && next.size() == WordsPerLevel ? next : Characters();
}

void ChineseTrainingGame::OnClickNext() {
  Characters next = NextCharacters();
  if (next.empty()) return;
  TrainItemData::datas = std::move(next);
  TrainItemData::level = curScenelevel + 1;
  // A level that was played without winning the star is NeverPlayed here, too. ResultOfPlay only
  // asks whether there was a star, so the saved result is the same.
  TrainItemData::star = TrainItemData::starredLevels.contains(TrainItemData::level) ? WithStar : NeverPlayed;
  StartLevel();
}

void ChineseTrainingGame::OnClickReStart() {
  TrainItemData::datas = datas;
  TrainItemData::level = curScenelevel;
  StartLevel();
}

void ChineseTrainingGame::Restart() {
  if (datas.empty()) return;
  // ResetPlay leaves isStart false, so Gameing stays silent and the word is spoken once, by the
  // call below.
  ResetPlay();
  startBG->SetActive(false);
  SayWord();
  isStart = true;
}

// ---- Leaving the game ----

void ChineseTrainingGame::ShowBackPlane() {
  backPlane->SetActive(true);
  // Wraps a method as an answer for the dialog. The Ref is checked when the answer comes, so that
  // nothing is called on a screen that is gone.
  auto answer = [self = Ref(this)](void (ChineseTrainingGame::*act)()) {
    return [self, act] {
      if (self) (self.get()->*act)();
    };
  };
  GameManager::Instance().AskToLeave({"确定要退出练习吗？", "ChineseTraining/leave"},
                                     answer(&ChineseTrainingGame::OnClickBack),
                                     answer(&ChineseTrainingGame::OnClickCancle));
}

void ChineseTrainingGame::OnClickCancle() {
  Time::SetScale(1);
  backPlane->SetActive(false);
}

void ChineseTrainingGame::OnClickBack() { Scenes::Load("ChineseTraining"); }

DESCRIBE(ChineseTrainingGame, Field(selectBGs), Field(wordBGs), Field(words), Field(endWords),
         Field(levelTxts), Field(ends), Field(endTxts), Field(endEorWords), Field(progress), Field(timerTxt),
         Field(startBG), Field(startBtn), Field(nextBtn), Field(loading), Field(backPlane), Field(audioSay),
         Field(armatureSound), Field(armatureTimer), Field(armatureEnding), Field(isStart), Field(isSelected),
         Method(CurrentWord), Method(StartGame), Method(Gameing), Method(OnClickWord), Method(OnClickSpeaker),
         Method(ShowBackPlane), Method(OnClickCancle), Method(OnClickBack), Method(OnClickNext),
         Method(OnClickReStart), Method(Restart));

}  // namespace sprout
