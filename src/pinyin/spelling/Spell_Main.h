#pragma once
// The spelling game. The child hears a word, builds its syllable from seven letter cards and chooses the
// tone. Then the syllable is spoken, part by part. There is no score; the game is complete after the last
// word.
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "pinyin/spelling/SpellingRules.h"

namespace sprout {

class Spell_Main : public Component {
 public:
  // These two numbers choose the words for the spelling game. `levelId` selects all words of a lesson that
  // has two spelling activities. If it is 0, `spellIndex` selects the words of a single activity.
  static inline int spellIndex = 1, levelId = 0;

  // Returns the name of the object that the child should tap next; empty if there is none.
  std::string Wanted() const;

  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  // One of the seven letter cards in the spelling game.
  struct SpellCharacter_Mode {
    Ref<Object> _character, target;  // `_character` shows the card's picture; `target` receives the taps
    int _character_type = 0;         // the number of the letter card; see AlphabeticList
    bool _isUsed = false;
  };
  // The objects that show one letter of the answer.
  struct Slot {
    Ref<Object> letter, red, line, tone, toneRed;
  };

  bool ReadList();
  void FindObjects();
  const Word_Detail& CurrentWord() const { return configInfo.words[size_t(_word_index)]; }
  Asset<Clip> WordAudio() const;
  // Returns the number of the card that the child should tap next; 0 if the syllable is complete.
  int WantedCard() const;

  // The steps of the spelling game for one word, in their order.
  void showChooseCharacter();
  void showChooseSprite(const std::string& _spritePath, size_t _index) const;
  // speaks a part of the syllable, and returns the length of the sound in seconds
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
  int _word_cur_index = 1;  // the number of the word that the child is spelling now, from 1
  // `_character_finish_index` is the number of letter cards that the child has chosen for the current word.
  // `_choosedCharacter_finish_index` is the number of letters that these cards have added to the answer; a
  // card can have several letters.
  size_t _character_finish_index = 0, _choosedCharacter_finish_index = 0;
  bool isTouched = false;  // true if the letter cards and the tone buttons react to taps
  bool chineseAudioPlaying = false;

  Ref<Armature> speaker, zef, qor;
  Ref<Object> toneChooser, wordCard, choiceArea;
  Vec2 wordCardPlace;
  std::array<SpellCharacter_Mode, SpellingRules::Cards> chooseSpellList;
  std::array<Ref<Object>, SpellingRules::Tones> toneButtons;
  std::array<Slot, SpellingRules::MostLetters> slots;
  std::vector<Slot> row;  // the places on the screen where the letters of the current word appear
};

}  // namespace sprout
