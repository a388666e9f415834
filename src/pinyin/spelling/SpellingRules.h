#pragma once
// The word lists of the spelling game, and its rules, which don't depend on the screen.
#include <array>
#include <string>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

// One letter of the answer.
struct Spell_Mode {
  std::string spell;
  std::string spell_audio;  // "none" means that the letter is spoken together with the next one
  std::string ischange;     // once the tone is chosen, "i" loses its dot, and "v" (for ü) is written as u
};

// A card that the child has to choose.
struct ChooseCharacter_Mode {
  std::string spell, spell_audio;
  int spell_count = 0;  // how many letters of the answer the card fills
};

struct Word_Detail {
  std::string chinese, chineseAudio;
  std::string picture;  // shows what the word means; may be empty
  int tone_pos = 0;     // the position of the letter with the tone mark, from 1
  int tone = 0;
  std::vector<Spell_Mode> spells;
  std::vector<ChooseCharacter_Mode> chooseSpells;
};

struct Word_Mode {
  std::string audioPath;  // the path that is put before the name of each sound
  std::vector<Word_Detail> words;
};

namespace SpellingRules {

inline constexpr int Cards = 7, MostLetters = 6, Tones = 4;

std::string ListPath(int spellIndex, int levelId);
Result<Word_Mode> ReadList(std::string_view json);  // returns an error if a word couldn't be finished

// Returns the slots for an answer of `letters` letters, from left to right. Slots are numbered from 1.
std::vector<int> SlotsFor(int letters);
// Returns the numbers of the seven cards: those that the word needs, and wrong ones, which are counted up
// from `firstOther`.
std::array<int, Cards> Deal(const Word_Detail& word, int firstOther);
// Returns the path of a sound. The letter o is spoken as "wo" if the parents have chosen that.
std::string PartAudio(const Word_Mode& list, const std::string& name);

}  // namespace SpellingRules
}  // namespace sprout
