/*
 * Runs the spelling game, in which the child taps the letter cards of a word in order, chooses its
 * tone and then sees and hears the whole syllable. A word passes through showChooseCharacter,
 * TapCard and chooseRight for each step, then showTone, showRedCard and ResetWord, which goes on
 * to the next word or to GameEnd. `_character_finish_index` counts the steps done and
 * `_choosedCharacter_finish_index` the slots filled. TapCard clears `isTouched`, and the task it
 * starts sets it again. `row` holds the slots of the current word and must be rebuilt before
 * letters are shown.
 */
#include "pinyin/spelling/Spell_Main.h"

#include "engine/core/Clock.h"
#include "engine/core/World.h"
#include "engine/draw/SpriteView.h"
#include "engine/files/Files.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Pointer.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/spelling/AlphabeticList.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "ui/IdleFinger.h"

namespace sprout {
namespace {

// Some objects of the scene are grouped. A group is scaled to a tenth, so the objects in it are scaled up by
// ten.
constexpr float GroupScale = 0.1f, MemberScale = 10;
constexpr float PartSeconds = 1.1f;
// How much higher a tone mark must be above ü than above other letters, because of the dots.
constexpr float AboveDots = 2.4f;

const AlphabeticList& Alphabet() { return AlphabeticList::getInstance(); }

// Objects are hidden by scale 0, which IsShown tests. The tweens are stopped first, or a running
// ScaleTo would make the object visible again.
void hideObject(Object* object) {
  StopTweens(object);
  object->SetLocalScale(0);
}
void showObject(Object* object, float scale) { object->SetLocalScale({scale, scale, 0}); }
bool IsShown(const Object& object) { return object.LocalScale().x != 0; }

// Undoes showWrong, whose fade may still be running and would lower the alpha again.
void MakeOpaque(Object* object) {
  StopTweens(object);
  object->groupAlpha = 1;
}

void SetPicture(Object* object, const std::string& path) {
  object->Get<SpriteView>()->picture = Load<Picture>(path);
}
void SetCard(Object* object, std::string_view name) {
  SetPicture(object, AlphabeticList::_imagePath + std::string(name));
}
void SetText(std::string_view objectName, std::string text) {
  FindObject(objectName)->Get<Text>()->text = std::move(text);
}

// Plays a sound and returns its length in seconds.
float Play(const Asset<Clip>& clip) {
  PlayOneShot(clip);
  // A missing clip counts as 0 seconds, so a task that waits for it goes on at once.
  return clip ? float(clip->Length()) : 0;
}

void GoToList() {
  GameManagerSpell::Provide().HideBtnBack();
  AndroidHelper::LoadScene("SpellListScene");
}

}  // namespace

void Spell_Main::Start() {
  GameManagerSpell::Provide().ShowBtnBack();
  FindObjects();
  // If there is no list, `row` stays empty and Update therefore ignores taps.
  if (!ReadList()) return GameManagerSpell::Provide().ShowMsg("未获取到拼一拼资源信息", GoToList);
  _word_index = Chance::Int(0, int(configInfo.words.size()) - 2);
  speaker->Play("1");
  zef->Play("1");
  qor->Play("5");
  for (Armature* mascot : {zef.get(), qor.get()})
    mascot->complete.Add([this](std::string name) { zefAnimationEventHandler(name); });
  object->Get<IdleFinger>()->findNext = [this] { return FindObject(Wanted()); };
  showChooseCharacter();
}

bool Spell_Main::ReadList() {
  const std::string path = SpellingRules::ListPath(spellIndex, levelId);
  auto list = SpellingRules::ReadList(ReadFile(FindBuiltIn(path + ".json")).ValueOr(""));
  if (list) configInfo = std::move(*list);
  else LogWarning("{}: {}", path, list.error().detail);
  return bool(list);
}

void Spell_Main::FindObjects() {
  auto numbered = [](std::string_view name, size_t index) {
    return FindObject(fmt::format("{}{}", name, index + 1));
  };
  speaker = Ref(FindObject("speaker"))->Get<Armature>();
  zef = Ref(FindObject("spell_zef"))->Get<Armature>();
  qor = Ref(FindObject("spell_qor"))->Get<Armature>();
  choiceArea = FindObject("spell_character_bg");
  toneChooser = FindObject("choose_tones");
  hideObject(toneChooser);
  wordCard = FindObject("Chinese");
  wordCardPlace = wordCard->Position();
  wordCard->SetActive(false);
  for (size_t i = 0; i < toneButtons.size(); ++i) toneButtons[i] = numbered("choose_tone_", i);
  for (size_t i = 0; i < chooseSpellList.size(); ++i)
    chooseSpellList[i] = {numbered("choose_spell_", i), numbered("bt_spell_", i)};
  for (size_t i = 0; i < slots.size(); ++i) {
    Object* letter = numbered("spell_", i);
    Object* tone = numbered("spell_tone_", i);
    slots[i] = {letter, letter->Child("spell_red"), numbered("character_line", i), tone,
                tone->Child("spell_tone_red")};
    for (Object* part : {letter, slots[i].red.get(), tone, slots[i].toneRed.get()}) hideObject(part);
    slots[i].line->SetActive(false);
  }
}

Asset<Clip> Spell_Main::WordAudio() const {
  return Load<Clip>(configInfo.audioPath + CurrentWord().chineseAudio);
}

// Returns the number of the card that the next step needs. After the last step it is 0, which
// isn't a card number, as these start at 1.
int Spell_Main::WantedCard() const {
  const auto& steps = CurrentWord().chooseSpells;
  if (_character_finish_index >= steps.size()) return 0;
  return Alphabet().changeAlphabeticList(steps[_character_finish_index].spell);
}

// Returns the name of the object to tap next, which IdleFinger asks for: the right tone once the
// chooser is shown (toneButtons[2] for tone 3), otherwise an unused card with the wanted letters.
// It is empty while taps are ignored.
std::string Spell_Main::Wanted() const {
  if (!isTouched) return {};
  if (IsShown(*toneChooser)) return toneButtons[size_t(CurrentWord().tone - 1)]->Name();
  for (const auto& card : chooseSpellList)
    if (!card._isUsed && card._character_type == WantedCard()) return card.target->Name();
  return {};
}

void Spell_Main::showChooseCharacter() {
  showChinese();
  getLineList();
  showObject(choiceArea, GroupScale);
  wordCard->SetActive(false);
  showSpellLine();
  const auto _choose_list = SpellingRules::Deal(CurrentWord(), Chance::Int(1, 12));
  // Turns the dealt cards round: with a rotation of 2 the first goes to index 2, and those that
  // run past the end continue at 0.
  const auto rotation = size_t(Chance::Int(0, SpellingRules::Cards));
  for (size_t place = 0; place < _choose_list.size(); ++place) {
    const size_t index = (rotation + place) % _choose_list.size();
    SpellCharacter_Mode& card = chooseSpellList[index];
    card._character_type = _choose_list[place];
    card._isUsed = false;
    showChooseSprite(Alphabet().getChooseImageContentByIndex(_choose_list[place]).value_or(""), index);
  }
  isTouched = true;
}

void Spell_Main::showChooseSprite(const std::string& _spritePath, size_t _index) const {
  SetPicture(chooseSpellList[_index]._character, _spritePath);
}

float Spell_Main::showChoosedAudio(const std::string& name) const {
  return Play(Load<Clip>(SpellingRules::PartAudio(configInfo, name)));
}

void Spell_Main::showChinese() {
  const Word_Detail& word = CurrentWord();
  SetText("chinese_word", word.chinese);
  SetText("totalNum", std::to_string(configInfo.words.size()));
  SetText("curNum", std::to_string(_word_cur_index));
  FindObject("word_picture")->Get<SpriteView>()->picture =
      word.picture.empty() ? Asset<Picture>() : Load<Picture>(word.picture);
  StartTask(showChineseAudio());
}

Task Spell_Main::showChineseAudio() {
  // A call while the word is being spoken returns at once, so tapping the speaker repeatedly
  // doesn't overlap the sound.
  if (std::exchange(chineseAudioPlaying, true)) co_return;
  speaker->Play("2");
  co_await Seconds{Play(WordAudio())};
  speaker->Play("1");
  chineseAudioPlaying = false;
}

// Other methods use one index for both `row` and the word's `spells`, so there must be a slot for
// each part. The slot numbers start at 1.
void Spell_Main::getLineList() {
  row.clear();
  for (int number : SpellingRules::SlotsFor(int(CurrentWord().spells.size())))
    row.push_back(slots[size_t(number - 1)]);
}

void Spell_Main::showSpellLine() const {
  for (const Slot& slot : row) slot.line->SetActive(true);
}

void Spell_Main::Update() {
  const FlatShape* hit = Pointer::WentDownOnWorld() && !row.empty() ? Shapes::At(Pointer::World()) : nullptr;
  if (!hit) return;
  if (hit->object == speaker->object) StartTask(showChineseAudio());
  if (!isTouched) return;
  for (SpellCharacter_Mode& card : chooseSpellList)
    if (hit->object == card.target.get() && !card._isUsed) return TapCard(card);
  const Word_Detail& word = CurrentWord();
  for (size_t i = 0; i < toneButtons.size(); ++i)
    if (hit->object == toneButtons[i].get())
      StartTask(int(i) + 1 == word.tone ? showTone(word.tone, word.tone_pos) : showWrong(toneButtons[i]));
}

void Spell_Main::TapCard(SpellCharacter_Mode& card) {
  isTouched = false;
  card._isUsed = true;
  // Compared by number, so of two cards with the same letters either is right. A wrong card stays
  // used until resetBtChoose.
  if (card._character_type != WantedCard()) {
    StartTask(showWrong(card.target));
    return;
  }
  hideObject(card.target);
  StartTask(chooseRight(CurrentWord().chooseSpells[_character_finish_index].spell_count));
}

// A step can fill several slots. With steps of 1 and 2 slots the counters are 1 and 1 after the
// first card, then 2 and 3, and the word is filled because `row` has 3 slots.
Task Spell_Main::chooseRight(int _count) {
  const Word_Detail& word = CurrentWord();
  showZefRight();
  const std::string& sound = word.chooseSpells[_character_finish_index++].spell_audio;
  const float length = showChoosedAudio(sound);
  for (int i = 0; i < _count; ++i) {
    const size_t next = _choosedCharacter_finish_index++;
    showChoosedSprite(row[next], word.spells[next]);
  }
  const bool isFilled = _choosedCharacter_finish_index == row.size();
  if (isFilled) hideObject(choiceArea);
  resetBtChoose();
  // Waits for two thirds of the sound: 0.9 seconds give a pause of 0.6 before the tones appear or
  // the next tap counts.
  co_await Seconds{2 * length / 3};
  if (isFilled) showObject(toneChooser, GroupScale);
  isTouched = true;
}

void Spell_Main::showChoosedSprite(const Slot& slot, const Spell_Mode& part) const {
  SetPicture(slot.letter, Alphabet().getImageContentByName(part.spell));
  SetPicture(slot.red, Alphabet().getRedImageByName(part.spell));
  ScaleTo(slot.letter, {1, 1}, {.time = 1, .ease = Ease::OutElastic});
  slot.line->SetActive(false);
}

void Spell_Main::resetBtChoose() {
  for (SpellCharacter_Mode& card : chooseSpellList) {
    // The right cards were hidden by TapCard and stay used. Wrong cards are only faded, so they
    // become usable and opaque again.
    if (IsShown(*card.target)) card._isUsed = false;
    MakeOpaque(card.target);
  }
}

Task Spell_Main::showWrong(Ref<Object> _ob) {
  // The fade isn't undone here: a card stays pale until the next right card, a tone button until
  // the next word.
  FadeTo(_ob, 0.1f, {.time = 0.5f});
  const Asset<Clip> sounds[] = {wrong_audio1, wrong_audio2, wrong_audio3, wrong_audio4, wrong_audio5};
  co_await Seconds{Play(sounds[Chance::Int(0, std::size(sounds))])};
  co_await showChineseAudio();
  isTouched = true;
}

Task Spell_Main::showTone(int _tone, int _pos) {
  showZefRight();
  ChangeSpelling();
  const Slot& slot = row[size_t(_pos - 1)];
  const Spell_Mode& marked = CurrentWord().spells[size_t(_pos - 1)];
  // ü loses its dots if `ischange` is "v", because ChangeSpelling then shows u; the mark is raised
  // only if the dots remain.
  const bool hasDots = marked.spell == "v" && marked.ischange != "v";
  SetCard(slot.tone, fmt::format("spell_tone_{}", _tone));
  SetCard(slot.toneRed, fmt::format("spell_red_tone_{}", _tone));
  slot.tone->SetLocalPosition({slot.tone->LocalPosition().x, hasDots ? AboveDots : 0, 0});
  ScaleTo(slot.tone, {MemberScale, MemberScale}, {.time = 0.5f, .ease = Ease::OutBack});
  hideObject(toneChooser);

  wordCard->SetActive(true);
  wordCard->GetBelow<Text>()->text = CurrentWord().chinese;
  Play(WordAudio());
  wordCard->SetPosition(wordCardPlace + Vec2{0, 1});
  MoveTo(wordCard, wordCardPlace, {.time = 1});
  co_await Seconds{1};
  StartTask(showRedCard());
}

// An i with `ischange` "i" gets the picture spell_i_none; its red picture has no dot already.
// Another i needs the red picture spell_red_i, and a v with `ischange` "v" becomes u in both
// colours. Other parts stay as they are.
void Spell_Main::ChangeSpelling() const {
  for (size_t i = 0; i < row.size(); ++i) {
    const Spell_Mode& part = CurrentWord().spells[i];
    if (part.spell == "i" && part.ischange == "i") {
      SetCard(row[i].letter, "spell_i_none");
    } else if (part.spell == "i" || (part.spell == "v" && part.ischange == "v")) {
      const std::string letter = part.spell == "i" ? "i" : "u";
      SetCard(row[i].letter, "spell_" + letter);
      SetCard(row[i].red, "spell_red_" + letter);
    }
  }
}

// Colours each part of the syllable red while it is spoken, and at the end the whole syllable.
Task Spell_Main::showRedCard() {
  const Word_Detail& word = CurrentWord();
  std::vector<Ref<Object>> lit;
  for (size_t i = 0; i < row.size(); ++i) {
    showObject(lit.emplace_back(row[i].red), 1);
    if (word.tone_pos == int(i) + 1) showObject(lit.emplace_back(row[i].toneRed), 1);
    // A part without a sound stays red and is hidden only together with the next spoken one. `lit`
    // is never emptied, so at the end it holds the overlays of the whole syllable.
    if (word.spells[i].spell_audio == "none") continue;
    showChoosedAudio(word.spells[i].spell_audio);
    co_await Seconds{PartSeconds};
    for (Object* overlay : lit) hideObject(overlay);
  }
  co_await Seconds{0.2};
  Play(WordAudio());
  for (Object* overlay : lit) showObject(overlay, 1);
  co_await Seconds{PartSeconds};
  StartTask(ResetWord());
}

Task Spell_Main::ResetWord() {
  const int words = int(configInfo.words.size());
  // _word_index starts at random and wraps round, so it can't show the end; _word_cur_index counts
  // the words instead. With 5 words and a start at 2 the order is 2, 3, 4, 0, 1.
  if (_word_cur_index == words) {
    StartTask(GameEnd());
    co_return;
  }
  isTouched = false;
  _character_finish_index = _choosedCharacter_finish_index = 0;
  // Must happen while `row` still holds the old word's slots, because getLineList replaces it, and
  // letters in slots that the new word doesn't use would stay visible.
  for (const Slot& slot : row)
    for (Object* part : {slot.red.get(), slot.tone.get(), slot.toneRed.get(), slot.letter.get()})
      hideObject(part);
  for (Object* button : toneButtons) MakeOpaque(button);
  for (SpellCharacter_Mode& card : chooseSpellList) {
    showObject(card.target, MemberScale);
    card._character->SetActive(true);
    card._isUsed = false;
  }
  _word_index = (_word_index + 1) % words;
  ++_word_cur_index;
  // showChooseCharacter calls this again 0.1 seconds later; chineseAudioPlaying then suppresses
  // the second sound if the first still plays.
  showChinese();
  co_await Seconds{0.1};
  showChooseCharacter();
}

Task Spell_Main::GameEnd() {
  LogInfo("Game end");
  auto& progress = ProgressService::getInstance();
  if (levelId < 1) progress.UpdateProgressForIndex(spellIndex, LevelResTypeSpell::Spell, 100);
  else progress.UpdateProgressForLevel(levelId, LevelResTypeSpell::Spell, 100, 0);
  co_await Seconds{1};
  GoToList();
}

void Spell_Main::showZefRight() const {
  zef->Play("3");
  qor->Play("7");
}

void Spell_Main::zefAnimationEventHandler(const std::string& completed) const {
  if (completed == "3" || completed == "4") zef->Play("1");
  if (completed == "7" || completed == "8") qor->Play("5");
}

DESCRIBE(Spell_Main, Global(spellIndex), Global(levelId), Field(wrong_audio1), Field(wrong_audio2),
         Field(wrong_audio3), Field(wrong_audio4), Field(wrong_audio5), Method(Wanted));

}  // namespace sprout
