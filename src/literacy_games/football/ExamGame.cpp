/*
 * Runs the test as a cycle. Start picks the characters, and Init queues the questions. StartGame
 * deals the cards and starts SetQuestion, which lets the child answer; OnClickCard ends that,
 * removes the question and starts IsRight or IsError, which lead back to StartGame. When count has
 * reached Questions(), StartGame shows the result instead. Until the tap, the current question is
 * the front of questionList.
 */
#include "literacy_games/football/ExamGame.h"

#include <sstream>

#include "engine/core/Words.h"
#include "engine/files/Bundles.h"
#include "engine/motion/Tween.h"
#include "lessons/modules/Toolbar.h"
#include "literacy_games/football/ExamScreens.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/lists/ExamDal.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"
#include "ui/Say.h"

namespace sprout {
namespace {

using AudioHelper::PlayAudio;

constexpr Vec2 CardsUp{0, -0.85f}, CardsDown{0, -3};
constexpr Vec2 Spot{2.72f, -1.36f}, Net{0, 0}, LeftPost{-1.64f, 0}, OutOfView{9.59f, 20};
constexpr int CourseCharacters = 1200;

TweenOptions Evenly(float seconds) { return {.time = seconds, .ease = Ease::Linear}; }

// Reads numbers separated by white space and stops at the first text that isn't a number: "12 7 x
// 3" gives 12 and 7.
std::vector<int> ChosenIds() {
  std::istringstream text(ExamRules::SelectedWords.Get());
  return {std::istream_iterator<int>(text), std::istream_iterator<int>()};
}

std::vector<std::string> BuiltInHomophones() {
  std::vector<std::string> groups;
  if (const Asset<TextFile> file = Load<TextFile>("config/homophones"))
    for (std::string_view group : Split(file->text, '\n')) groups.emplace_back(group);
  return groups;
}

// Cuts the list to its last levels before it looks up the ids. A level whose id is 0 is therefore
// left out without an older one taking its place, and the result can be shorter than
// ExamRules::Words.
std::vector<int> LastStudiedIds() {
  const auto levels = StudyProgressService::getInstance().GetListNoExam();
  std::vector<int> ids;
  for (auto& level : std::span(levels).last(std::min<size_t>(levels.size(), ExamRules::Words)))
    if (int id = StudyProgressService::GetWordIdForLevleId(level.LevelId)) ids.push_back(id);
  return ids;
}

// Keeps the order of the ids, but leaves out repeated and unknown ones and those beyond
// ExamRules::Words. The ids 4, 4 and 9 give at most two characters, too few for Start to begin the
// test.
ExamRules::WordList WordsOf(const std::vector<int>& ids) {
  ExamRules::WordList words;
  for (int id : ids) {
    const auto* word = ChineseDictionaryService::getInstance().GetChineseByWordId(id);
    const bool isNew = std::ranges::count(words, id, &ExamRules::Word::wordId) == 0;
    if (word && isNew && words.size() < ExamRules::Words) words.push_back(*word);
  }
  return words;
}

}  // namespace

void ExamGame::Start() {
  // These groups of characters that sound alike are used until the server sends its own.
  tyWords = BuiltInHomophones();
  // The answer may arrive during the test or after the screen is gone, hence the check of `self`.
  // StartGame reads tyWords for each deal, so a late answer affects only later cards.
  ExamDal::GetTYWords([self = Ref(this)](bool, std::string, std::vector<std::string> groups) {
    if (self && !groups.empty()) self->tyWords = std::move(groups);
  });
  isOnlyModel = Preferences::GetInt(AppConst::ExamSlelectModel) == 0;
  // Remembered in a field because the preference is removed on leaving, while ToMain and the
  // result screen still depend on where the characters came from.
  wasSelected = Preferences::Has(ExamRules::SelectedWords);
  wordDatas = WordsOf(wasSelected ? ChosenIds() : LastStudiedIds());
  // Everything after this check relies on a full set of characters: the result screen indexes
  // wordDatas by the remainder of ExamRules::Words.
  if (wordDatas.size() < ExamRules::Words) {
    PlayAudio(audio, "Exam/need5");
    return ShowMsg("学完5个字，再来测一测吧！", [self = Ref(this)] {
      if (self) self->ToMain();
    });
  }
  PlayAudio(audio, "Exam/GameStart");
  PlayAudio(audioBG, "Exam/bg", true);
  Init();
}

void ExamGame::OnDestroy() { Preferences::Remove(ExamRules::SelectedWords); }

void ExamGame::Init() {
  worngDict.clear();
  count = 0;
  countTxt->text = fmt::format("0/{}", Questions());
  for (Object* part : {kuang->object, questionTxt->object, btnLaba.get()}) part->SetActive(false);
  jxxxBtn->SetActive(!wasSelected);
  jxcsBtn->SetActive(wasSelected);
  // The first five questions are shuffled, and the same five characters follow in the order of
  // wordDatas. If isOnlyModel is true, the test ends before the second half is used.
  questionList = ExamRules::RandomList(wordDatas);
  questionList.insert(questionList.end(), wordDatas.begin(), wordDatas.end());
  After(3, [this] { StartGame(); }, this);
  zef->Play("常态", 0);
}

void ExamGame::StartGame() {
  // SetQuestion raises count after this check, so with five questions the sixth call leads to the
  // result and doesn't touch questionList.
  if (count >= Questions()) return ToResult();
  wordList =
      ExamRules::CardsFor(questionList.front(), wordDatas, tyWords,
                          ChineseDictionaryService::getInstance().GetChineseListData(0, CourseCharacters));
  for (int i = 0; i < ExamRules::Cards; ++i) {
    ShowExamWord(cardImgs[i], wordList[i].word);
    cards[i]->Play("1");
  }
  MoveTo(gameCard, CardsUp, Evenly(0.3f));
  StartTask(SetQuestion());
}

Task ExamGame::SetQuestion() {
  co_await Seconds{1};
  questionTxt->text = questionList.front().word;
  questionID = questionList.front().wordId;
  PlayAudio(audioSay, fmt::format("Exam/1200/{}", questionID));
  // No co_await separates this line from ++count below. A tap therefore finds count and questionID
  // both describing this question, and OnClickCard stores them as a pair.
  canThouch = true;
  SetBoll();
  countTxt->text = fmt::format("{}/{}", ++count, Questions());
  co_await ShowQuestion();
}

Task ExamGame::ShowQuestion() {
  // count is already raised here, so with both kinds of questions numbers 1 to 5 are written and 6
  // to 10 spoken.
  const bool isShown = !isOnlyModel && count <= ExamRules::Words;
  kuang->object->SetActive(true);
  questionTxt->object->SetActive(isShown);
  btnLaba->SetActive(!isShown);
  kuang->Play(!isShown ? "4" : count == 1 ? "1" : "2");
  if (isShown) co_return;
  // Only question 6, the first spoken one after the written ones, gets this extra half second of
  // animation.
  if (!isOnlyModel && count == ExamRules::Words + 1) {
    laba->Play("1");
    co_await Seconds{0.5};
  }
  laba->Play("2");
}

void ExamGame::SetBoll() {
  ScaleTo(boll->object, {0.8f, 0.8f}, Evenly(0.1f));
  boll->object->SetPosition(Spot);
  boll->Play("1");
}

// Finds the card by its character, which works because CardsFor keeps the question among the
// cards. The check of canThouch comes first, since questionList can be empty after the last
// answer.
int ExamGame::RightCard() const {
  if (!canThouch) return -1;
  return int(std::ranges::find(wordList, questionList.front().word, &ExamRules::Word::word) -
             wordList.begin());
}

std::vector<std::string> ExamGame::Cards() const {
  std::vector<std::string> words;
  for (const ExamRules::Word& card : wordList) words.push_back(card.word);
  return words;
}

void ExamGame::OnClickCard(int index) {
  if (!canThouch) return;
  // Has to come before canThouch is cleared and the question is erased, because RightCard depends
  // on both.
  const bool isRight = index == RightCard();
  canThouch = false;
  PlayAudio(audioPlay, "Exam/click");
  // The key is the question's number, so a character missed in both halves has two entries, for
  // example under 2 and 7.
  if (!isRight) worngDict.try_emplace(count, questionID);
  questionList.erase(questionList.begin());
  StartTask(isRight ? IsRight(index) : IsError(index));
}

// Plays the part that both outcomes share; IsRight and IsError wait for it before they show their
// own ending. The last wait of 0.6 seconds outlasts the ball's flight of 0.5, so the ball
// disappears only after it has landed. SetBoll brings it back for the next question.
Task ExamGame::Kick(int card, bool isRight) {
  cards.at(card)->Play(isRight ? "3" : "4");
  co_await Seconds{1};
  MoveTo(gameCard, CardsDown, Evenly(0.3f));
  zef->Play("向左踢");
  co_await Seconds{1};
  PlayAudio(audioPlay, "Exam/ti");
  boll->Play("2", 0);
  MoveTo(boll->object, isRight ? Net : LeftPost, Evenly(0.5f));
  ScaleTo(boll->object, {0.6f, 0.6f}, Evenly(0.5f));
  co_await Seconds{0.6};
  boll->object->SetPosition(OutOfView);
  boll->Stop();
}

Task ExamGame::IsRight(int card) {
  co_await Kick(card, true);
  PlayAudio(audioPlay, "Exam/ye");
  men->Play("进网掉下");
  zef->Play("踢中转正开心");
  co_await Seconds{2};
  zef->Play("常态", 0);
  StartGame();
}

Task ExamGame::IsError(int card) {
  co_await Kick(card, false);
  zef->Play("不中，可惜");
  PlayAudio(audioPlay, "Exam/error");
  men->Play("踢到左门框弹走");
  co_await Seconds{0.6};
  men->Play("门框");
  co_await Seconds{0.3};
  zef->Play("常态", 0);
  co_await Seconds{2};
  StartGame();
}

void ExamGame::OnClickLaba() {
  PlayAudio(audioSay, fmt::format("Exam/1200/{}", questionID));
  laba->Play("2");
}

// ForbidPauseScene blocks only pausing, not continuing. The music is started again on continuing
// because OnClickBack plays its spoken question through the same audio source.
void ExamGame::SetPaused(bool paused) {
  if (paused && LevelSceneHelper::ForbidPauseScene) return;
  if (!paused) PlayAudio(audioBG, "Exam/bg", true);
  PauseLesson(paused);
}

void ExamGame::OnClickBack() {
  if (resultPlane->IsActiveItself()) return ToMain();
  back->SetActive(true);
  PlayAudio(audioBG, "Exam/dontGo", false);
  SetPaused(true);
}

void ExamGame::InGame() {
  back->SetActive(false);
  SetPaused(false);
}

void ExamGame::OutGame() {
  // Hides the question and ends the pause before any scene change or parent dialog.
  InGame();
  // The parent is asked only if ExamNeedsParent() holds and the test was entered from the hint
  // dialog. The callback then clears the selection itself, since it doesn't go through ToMain.
  if (!ExamNeedsParent() || ApplicationUtil::examEntrance != ExamEntrance::HintDialog) return ToMain();
  AskParentToSkipExam([] {
    Preferences::Remove(ExamRules::SelectedWords);
    ApplicationUtil::examEntrance = ExamEntrance::Other;
    PackageSceneHelper::LoadMainScene();
  });
}

void ExamGame::ToMain() {
  if (wasSelected) PackageSceneHelper::LoadScene("ExamListScene", false);
  else PackageSceneHelper::LoadMainScene();
  Preferences::Remove(ExamRules::SelectedWords);
}

// Repeats the test with the same characters, as wordDatas and wasSelected stay unchanged.
// StopTasks comes first so that animations still running from the result screen don't continue
// into the new test.
void ExamGame::ReStartGame() {
  StopTasks();
  resultPlane->SetActive(false);
  Init();
}

DESCRIBE(ExamGame, Field(cardImgs), Field(cards), Field(gameCard), Field(btnLaba), Field(back),
         Field(questionTxt), Field(countTxt), Field(kuang), Field(laba), Field(zef), Field(boll), Field(men),
         Field(audio), Field(audioBG), Field(audioSay), Field(audioPlay), Field(resultPlane), Field(plane),
         Field(jxxxBtn), Field(jxcsBtn), Field(person), Field(personTxt), Field(jiangbei), Field(zef2),
         Method(OnClickCard), Method(OnClickLaba), Method(OnClickBack), Method(InGame), Method(OutGame),
         Method(ReStartGame), Method(ToMain), Method(RightCard), Method(Cards));

}  // namespace sprout
