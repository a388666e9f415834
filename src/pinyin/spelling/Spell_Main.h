#pragma once
// The spelling game, "SpellScene": the child hears a word, builds its syllable from seven cards and picks its
// tone; then it is read out part by part. Nothing is scored; the last word completes the activity.
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "pinyin/spelling/SpellingRules.h"

namespace sprout {

class Spell_Main : public Component {
 public:
  // Which list is played: that of a lesson with two activities, or with levelId 0 a single activity's.
  static inline int spellIndex = 1, levelId = 0;

  std::string Wanted() const;  // the name of what is to be tapped now; empty while nothing is

  void Start() override;
  void Update() override;

 private:
  DESCRIBED;
  // One of the seven cards.
  struct SpellCharacter_Mode {
    Ref<Object> _character, target;  // its face, and what is tapped
    int _character_type = 0;         // its number in the AlphabeticList
    bool _isUsed = false;
  };
  // The place of one letter in the answer.
  struct Slot {
    Ref<Object> letter, red, line, tone, toneRed;
  };

  bool ReadList();
  void FindObjects();
  const Word_Detail& CurrentWord() const { return configInfo.words[size_t(_word_index)]; }
  Asset<Clip> WordAudio() const;
  int WantedCard() const;  // 0 when all letters are there

  // A turn.
  void showChooseCharacter();
  void showChooseSprite(const std::string& _spritePath, size_t _index) const;
  float showChoosedAudio(const std::string& name) const;  // of a part; gives its length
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
  int _word_cur_index = 1;                                                 // how many words have come
  size_t _character_finish_index = 0, _choosedCharacter_finish_index = 0;  // cards picked, letters filled
  bool isTouched = false;                                                  // cards and tones take taps
  bool chineseAudioPlaying = false;

  Ref<Armature> speaker, zef, qor;
  Ref<Object> toneChooser, wordCard, choiceArea;
  Vec2 wordCardPlace;
  std::array<SpellCharacter_Mode, SpellingRules::Cards> chooseSpellList;
  std::array<Ref<Object>, SpellingRules::Tones> toneButtons;
  std::array<Slot, SpellingRules::MostLetters> slots;
  std::vector<Slot> row;  // those of the present word
};

}  // namespace sprout
