// The result screens of the syllable training. Each word has a row that shows the possible answers and marks
// the child's choice.
#include "engine/core/Type.h"
#include "net/Reply.h"
#include "pinyin/training/SpellTrainResultService.h"
#include "pinyin/training/SpellTrainingRecored.h"
#include "pinyin/training/TrainLevelManager.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "ui/AudioHelper.h"

namespace sprout {

// The common base class of the two result screens of the syllable training.
class TrainResultScreen : public Component {
 public:
  void OnClickBack() { TrainLevelManager::getInstance().GoBackSecondaryScene(); }
  void OnGoToMain() { OnClickBack(); }
  void OnTrainAgain() { TrainLevelManager::getInstance().PlayAgain(); }

 protected:
  DESCRIBED;
  // Reads the training's result. If it can't be read, shows a message and returns nothing.
  template <class Model>
  static std::optional<Model> Read();
  template <class Model, class Fill>
  void Show(const std::optional<Model>& result, Fill fill);
  Object* Option(Object& row, int index, int chosen, bool isWrong) const;

  std::string wordTemplate;
  Asset<Picture> wrongPicture;
  Ref<Object> content;
  Ref<Image> titleImage;
};

// The result screen for training levels with letter cards. Each letter has its own box, and tone marks are
// pictures.
class SpellTrainResult : public TrainResultScreen {
 public:
  void Start() override;

 private:
  void FillRow(Object& row, const TrainingWord& word) const;
  static void FillLetters(Object& parent, const TrainingLetter& syllable, const std::string& answer);
};

// The result screen for training levels whose possible answers are texts. In each word, the letters that the
// child had to find are coloured.
class SpellTrainResultBehaviour : public TrainResultScreen {
 public:
  void Start() override;

 private:
  void FillRow(Object& row, const TrainingWordModel& word) const;
};

DESCRIBE(TrainResultScreen, Field(wordTemplate), Field(wrongPicture), Field(content), Field(titleImage),
         Method(OnClickBack), Method(OnGoToMain), Method(OnTrainAgain));
DESCRIBE(SpellTrainResult, Base(TrainResultScreen));
DESCRIBE(SpellTrainResultBehaviour, Base(TrainResultScreen));

namespace {

constexpr Color Red{0.8862745f, 0, 0.0039216f, 1};
// How much higher a tone mark must be above ü than above other letters, because of the dots.
constexpr float TONE_Y_CHANGE = 8;
// In the results the letters are counted from 1, in the rows on the screen from 0.
constexpr int TONE_POS_OFFSET = 1;

float LetterWidth(char letter) {
  static constexpr std::array<float, 26> lettersDictionary{
      33, 28, 29, 28, 28, 25, 29, 31, 12, 20, 34, 12, 47, 31, 29, 28, 29, 23, 23, 23, 32, 30, 43, 27, 30, 30};
  return lettersDictionary.at(letter - 'a');
}

// Returns an object inside a result row. Throws an exception if the word has more letters or options than the
// row has places for.
Object& Part(Object& parent, const std::string& path) {
  Object* part = parent.Child(path);
  if (!part) throw std::out_of_range("a row has no " + path);
  part->SetActive(true);
  return *part;
}

}  // namespace

template <class Model>
std::optional<Model> TrainResultScreen::Read() {
  const std::string& json = TrainLevelManager::getInstance().TrainingResult;
  const char* fault = json.empty() || json == "{}" ? "获取训练结果数据失败！" : nullptr;
  auto result = JsonHelper::getModel<Model>(json);
  if (!fault && !result) fault = ParseJson(json) ? "数据转换失败！" : "数据转换绑定异常！";
  if (!fault) return *result;
  GameManagerSpell::Provide().ShowMsg(fault);
  return {};
}

template <class Model, class Fill>
void TrainResultScreen::Show(const std::optional<Model>& result, Fill fill) {
  titleImage->picture = TrainTitlePicture(TrainLevelManager::LEVELID);
  if (!result) return;
  if (!TrainConstants::IS_GEN_RESULT_TEST_DATA &&
      !std::exchange(TrainLevelManager::getInstance().isRecorded, true)) {
    auto& service = SpellTrainResultService::getInstance();
    const SpellTrainResultService::Counts counts{result->rightCount, result->errCount};
    if constexpr (std::is_same_v<Model, TrainingResult>) service.UpLoadTrainResult(counts, false);
    else service.UpLoadTrainResultModel(counts, false);
  }
  try {
    for (int number = 1; auto& word : result->details) {
      Object* row = Create(wordTemplate, content);
      row->SetName(fmt::format("word{}", number));
      row->Child("number")->template GetBelow<Text>()->text = std::to_string(number++);
      fill(*row, word);
    }
  } catch (const std::out_of_range& error) {
    LogError("Binding data fail.....{}", error.what());
    GameManagerSpell::Provide().ShowMsg("数据转换绑定异常！");
  }
}

Object* TrainResultScreen::Option(Object& row, int index, int chosen, bool isWrong) const {
  Object& option = Part(row, fmt::format("select{}", index));
  if (index != chosen) return &option;
  Object& mark = Part(option, "result/Image");
  if (isWrong) mark.Get<Image>()->picture = wrongPicture;
  return &option;
}

void SpellTrainResult::Start() {
  Show(TrainConstants::IS_GEN_RESULT_TEST_DATA ? SampleTrainingResult() : Read<TrainingResult>(),
       [this](Object& row, const TrainingWord& word) { FillRow(row, word); });
}

void SpellTrainResult::FillRow(Object& row, const TrainingWord& word) const {
  const auto [pinyin, character] = SplitWord(word.word);
  row.Child("trainingword/word/text")->Get<Text>()->text = character;
  FillLetters(*row.Child("trainingword"), {pinyin, word.tone, word.tone_pos, word.need_change_letter},
              word.answer_letters);
  for (int i = 0; auto& option : word.selectLetters)
    FillLetters(*Option(row, i++, word.selectIndex, word.isRight == 1), option, "");
}

void SpellTrainResult::FillLetters(Object& parent, const TrainingLetter& syllable,
                                   const std::string& answer) {
  const size_t asked = answer.empty() ? answer.npos : syllable.letters.find(answer);
  for (size_t k = 0; k < syllable.letters.size(); ++k) {
    const std::string letter(1, syllable.letters[k]);
    Object& box = Part(parent, fmt::format("letter{}", k));
    box.SetWidth(LetterWidth(letter[0]));
    box.Get<Text>()->text = letter == "v" ? "ü" : letter;
    if (k >= asked && k - asked < answer.size()) box.Get<Text>()->color = Red;
    if (syllable.tone <= 0 || static_cast<int>(k) != syllable.tone_pos - TONE_POS_OFFSET) continue;

    auto* tone = Part(box, "tone").Get<Image>();
    tone->picture = Load<Picture>(fmt::format("Sprites/Train/tone_{}", syllable.tone));
    if (answer.find(letter) != answer.npos) tone->color = Red;
    if (letter == syllable.need_change_letter) Part(box, "mask");
    else if (letter == "v") tone->object->SetLocalPosition({0, TONE_Y_CHANGE});
  }
}

void SpellTrainResultBehaviour::Start() {
  const auto result = Read<TrainingResultModel>();
  if (result)
    AudioHelper::PlayAudio(object->Get<AudioSource>(),
                           result->errCount ? "Train/hasWrong" : "Train/allRight");
  Show(result, [this](Object& row, const TrainingWordModel& word) { FillRow(row, word); });
}

// Shows a word's pinyin and its character, each with a text object of its own. Both objects contain the whole
// text, so that they line up, but each hides the part that the other one shows.
void SpellTrainResultBehaviour::FillRow(Object& row, const TrainingWordModel& word) const {
  const auto [pinyin, character] = SplitWord(word.word);
  Object* texts = row.Child("trainingword");
  texts->Child(0)->Get<Text>()->text =
      fmt::format("{} <color=#00000000>{}</color>", MarkedPinyin(word), character);
  texts->Child(1)->Get<Text>()->text =
      fmt::format("<color=#00000000>{}</color> <size=35>{}</size>", pinyin, character);
  for (int i = 0; auto& option : word.selectStrs)
    Option(row, i++, word.selectIndex, word.isRight == 1)->Child("letter0")->Get<Text>()->text = option;
}

}  // namespace sprout
