// The pinyin dictionary. It has a button for each letter or syllable. A tap on the button plays the sound and
// shows an explanation. Then the child traces the letters, or sees them in large type.
#include "engine/core/Type.h"
#include "engine/files/Bundles.h"
#include "net/Reply.h"
#include "pinyin/PinyinState.h"
#include "pinyin/dictionary/WordInformation.h"
#include "pinyin/papers/TestInformation.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/AndroidHelper.h"
#include "writing/tracing/DrawWord.h"

namespace sprout {

// A button in the pinyin dictionary, which shows one entry.
class WordButton : public Component {
 public:
  void InitButton(const WordInformation& wordInfo);

  // These three values together are the button's key; BindButtons compares them with the entries
  // from the configuration file.
  WordType typeIndex = WordType::YunMu;
  int lineIndex = 0, index = 0;
};

// Shows one dictionary entry at a time. A tap on a WordButton calls Mark and then WordButtonEvent,
// which restarts the sound and shows the entry either on `drawWord` for tracing or in `wordText`
// as large type. The sound and the pulsing text run as separate tasks. Both are stopped when
// another entry is chosen, so that a task of the old entry can't change the display of the new
// one.
class MainManager : public Component {
 public:
  void WordButtonEvent(const WordInformation& wordInfo);
  void Mark(Object* button);
  void OnToneButtonClick();
  void OnMistakeButtonClick();
  void OnAudioButtonClick();
  void Start() override;

 private:
  DESCRIBED;
  void BindButtons(const WordDictionaryDataSpell& dictionary);
  void ShowWordText(const std::string& word);
  void ResetWordText();
  void ResetAudioPlay();
  Task PlayWordAudio();
  Task PulseWordText();
  static void OpenVideo(ApplicationUtilSpell::SingleVideoTypeSpell type);

  Ref<DrawWord> drawWord;
  Ref<Text> remarksText, unitText, wordText;
  Ref<Armature> speaker;
  // `chosenMark` marks the chosen button; `invitation` is the hint on the empty writing pad.
  Ref<Object> chosenMark, invitation;
  // Seconds that the text takes to shrink, and again to grow back.
  float textScaleTime = 1;

  // The entry that was chosen last, or -1 before the first tap.
  int m_CurrentWordIndex = -1;
  bool m_IsPlayingAudio = false;
  Asset<Clip> m_CurrentWordAudio;
  std::map<std::string, Asset<Clip>> m_ClipDictionary;
  TaskHandle sound, pulse;
};

DESCRIBE(WordInformation, Field(index), Field(writeEnable), Field(word), Field(remarks));
DESCRIBE(LineListInformation, Field(lineIndex), Field(lineData));
DESCRIBE(TypeListInformation, Field(type), Field(wordData));
DESCRIBE(WordDictionaryDataSpell, Field(data));
DESCRIBE(WordButton, Field(typeIndex), Field(lineIndex), Field(index));
DESCRIBE(MainManager, Field(drawWord), Field(remarksText), Field(unitText), Field(wordText), Field(speaker),
         Field(chosenMark), Field(invitation), Field(textScaleTime), Field(m_IsPlayingAudio),
         Method(OnToneButtonClick), Method(OnMistakeButtonClick), Method(OnAudioButtonClick));

// Plays the greeting of the dictionary. The sounds of the entries use the same audio source, so the first of
// them stops the greeting.
void MainManager::Start() {
  GameManagerSpell::Provide().ShowBtnBack();
  Ref(object->Get<AudioSource>())->Play(Load<Clip>("Audios/main/main_dictionary"));
  // Without the file, the buttons get no click handler. If its text can't be read, an empty
  // dictionary has the same effect.
  if (auto file = Load<TextFile>("config/DictionaryConfig/WordInformation"))
    BindButtons(JsonHelper::getModel<WordDictionaryDataSpell>(file->text).ValueOr({}));
}

void MainManager::BindButtons(const WordDictionaryDataSpell& dictionary) {
  const std::vector<WordButton*> buttons = object->GetAllBelow<WordButton>(true);
  for (auto& group : dictionary.data)
    for (auto& line : group.wordData)
      for (auto& entry : line.lineData) {
        // Type, line and index all have to match. An entry without a button is skipped.
        auto button = std::ranges::find_if(buttons, [&](const WordButton* other) {
          return other->typeIndex == group.type && other->lineIndex == line.lineIndex &&
                 other->index == entry.index;
        });
        if (button != buttons.end()) (*button)->InitButton(entry);
      }
}

void WordButton::InitButton(const WordInformation& wordInfo) {
  // The entry is copied into the handler, because the dictionary it comes from is a temporary that
  // is gone once Start has ended.
  object->Get<Button>()->click.Add([this, wordInfo] {
    MainManager& dictionary = *object->GetAbove<MainManager>();
    dictionary.Mark(object);
    dictionary.WordButtonEvent(wordInfo);
  });
}

void MainManager::Mark(Object* button) {
  // A single mark moves from button to button, so the previous button loses it without further
  // work.
  chosenMark->SetParent(button);
  chosenMark->SetActive(true);
}

void MainManager::WordButtonEvent(const WordInformation& wordInfo) {
  // Stores the new index and compares the old one in a single step. A second tap on the same entry
  // stops here; the audio button is there to repeat the sound.
  if (std::exchange(m_CurrentWordIndex, wordInfo.index) == wordInfo.index) return;
  // Each sound is loaded once per word. A load without a result is kept too and isn't tried again.
  auto [cached, isNew] = m_ClipDictionary.try_emplace(wordInfo.word);
  if (isNew) cached->second = LoadPinyinClip("Audios/DictionaryAudios/" + wordInfo.word);
  m_CurrentWordAudio = cached->second;
  // Has to follow the assignment of the clip, which the new task reads.
  ResetAudioPlay();

  invitation->SetActive(false);
  remarksText->text = wordInfo.remarks;
  unitText->text = fmt::format("{0} {0} {0}", wordInfo.word);
  // Clears both ways of showing an entry, because the previous one may have used the other.
  ResetWordText();
  drawWord->ResetDrawWord();
  if (wordInfo.writeEnable) drawWord->ButtonClickEvent(wordInfo.word);
  else ShowWordText(wordInfo.word);
}

void MainManager::ResetAudioPlay() {
  // Without this, the old task would wake up during the new sound and set the speaker and the flag
  // back too early.
  sound.Stop();
  sound = StartTask(PlayWordAudio());
}

Task MainManager::PlayWordAudio() {
  // Also silences the greeting or the previous entry if the new entry has no clip.
  object->Get<AudioSource>()->Stop();
  if (m_CurrentWordAudio) {
    m_IsPlayingAudio = true;
    object->Get<AudioSource>()->Play(m_CurrentWordAudio);
    speaker->Play("2", 0);
    co_await Seconds{m_CurrentWordAudio->Length()};
  }
  // Reached with or without a clip. This also clears a flag that a stopped task has left set.
  m_IsPlayingAudio = false;
  speaker->Play("1", 1);
}

void MainManager::OnAudioButtonClick() {
  LogInfo("播放音效");
  // Taps during playback are ignored, so the sound doesn't start over. A newly chosen entry calls
  // ResetAudioPlay directly and does interrupt it.
  if (!m_IsPlayingAudio) ResetAudioPlay();
}

void MainManager::ShowWordText(const std::string& word) {
  wordText->text = word;
  pulse = StartTask(PulseWordText());
}

Task MainManager::PulseWordText() {
  co_await Seconds{0.5};
  for (float passed = 0; passed < 2 * textScaleTime; passed += Time::Delta()) {
    // The scale goes from 1 to 0.8 and back. With a `textScaleTime` of 1, it is 1 at the start,
    // 0.8 after one second and 0.9 after one and a half.
    wordText->object->SetLocalScale(Lerp(0.8f, 1, std::abs(passed / textScaleTime - 1)));
    co_await NextFrame{};
  }
  // The last frame of the loop usually ends just short of full size, so the exact value is set
  // here.
  wordText->object->SetLocalScale(1);
}

void MainManager::ResetWordText() {
  // The task has to stop first, or its next frame would overwrite the scale that is reset below.
  pulse.Stop();
  wordText->text = "";
  wordText->object->SetLocalScale(1);
}

void MainManager::OnToneButtonClick() {
  LogInfo("标调变调");
  OpenVideo(ApplicationUtilSpell::Dictionary1);
}

void MainManager::OnMistakeButtonClick() {
  LogInfo("易错拼音");
  OpenVideo(ApplicationUtilSpell::Dictionary2);
}

void MainManager::OpenVideo(ApplicationUtilSpell::SingleVideoTypeSpell type) {
  // Has to be set before the scene is opened, because the call below doesn't pass the type.
  ApplicationUtilSpell::singleVideoType = type;
  AndroidHelper::LoadSceneSpell("SingleVideoScene", false);
}

}  // namespace sprout
