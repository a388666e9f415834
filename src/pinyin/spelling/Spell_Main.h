#pragma once
// The spelling game, "SpellScene". The child hears a word, builds its syllable from seven cards and chooses
// its tone; then the syllable is read out part by part. There is no score; the activity is complete after
// the last word.
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "pinyin/spelling/SpellingRules.h"

namespace sprout {

class Spell_Main : public Component {
 public:
  // Which word list is played. For a lesson with two spelling activities, `levelId` is the lesson;
  // otherwise it is 0, and `spellIndex` is the activity's number.
  static inline int spellIndex = 1, levelId = 0;

  std::string Wanted() const;  // the name of the object that the child should tap now; empty if there is none

  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  // One of the seven letter cards.
  struct SpellCharacter_Mode {
    Ref<Object> _character, target;  // the card's picture, and the object that reacts to taps
    int _character_type = 0;         // the card's number in AlphabeticList
    bool _isUsed = false;
  };
  // The objects for one letter of the answer.
  struct Slot {
    Ref<Object> letter, red, line, tone, toneRed;
  };

  bool ReadList();
  void FindObjects();
  const Word_Detail& CurrentWord() const { return configInfo.words[size_t(_word_index)]; }
  Asset<Clip> WordAudio() const;
  int WantedCard() const;  // the number of the next right card; 0 if all letters are placed

  // The steps for one word.
  void showChooseCharacter();
  void showChooseSprite(const std::string& _spritePath, size_t _index) const;
  // speaks a part of the syllable and returns the sound's length in seconds
  float showChoosedAudio(const std::string& name) const;
  void showChinese();
  Task showChineseAudio();
  void getLineList();
  void showSpellLine() const;
  void TapCard(SpellCharacter_Mode& card);
  Task chooseRight(int _count);
  void showChoosedSprite(const Slot& slot, const Spell_Mode& part) const;
  void resetBtChoose();
  Task showWrong(Ref<Object> _ob);
  Task showTone(int _tone, int _pos);
  void ChangeSpelling() const;
  Task showRedCard();
  Task ResetWord();
  Task GameEnd();

  void showZefRight() const;
  void zefAnimationEventHandler(const std::string& completed) const;

  Asset<Clip> wrong_audio1, wrong_audio2, wrong_audio3, wrong_audio4, wrong_audio5;

  Word_Mode configInfo;
  int _word_index = 0;
  int _word_cur_index = 1;  // the current word's number, from 1
  // how many cards were chosen, and how many letters they have filled
  size_t _character_finish_index = 0, _choosedCharacter_finish_index = 0;
  bool isTouched = false;  // cards and tone buttons react to taps
  bool chineseAudioPlaying = false;

  Ref<Armature> speaker, zef, qor;
  Ref<Object> toneChooser, wordCard, choiceArea;
  Vec2 wordCardPlace;
  std::array<SpellCharacter_Mode, SpellingRules::Cards> chooseSpellList;
  std::array<Ref<Object>, SpellingRules::Tones> toneButtons;
  std::array<Slot, SpellingRules::MostLetters> slots;
  std::vector<Slot> row;  // the slots that the current word uses
};

}  // namespace sprout
