#pragma once
// The lists of words and the rules of the spelling game. They don't depend on the screen.
#include <array>
#include <string>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

// One letter of the syllable that the child spells.
struct Spell_Mode {
  std::string spell;
  // The letter's sound; "none" means that it is spoken together with the next letter.
  std::string spell_audio;
  // How the letter changes when the tone is chosen: "i" loses its dot, and "v" (which stands for ü) is
  // written as u.
  std::string ischange;
};

// A letter card that the child must choose to build the syllable.
struct ChooseCharacter_Mode {
  std::string spell, spell_audio;
  int spell_count = 0;  // how many letters of the syllable the card stands for
};

struct Word_Detail {
  std::string chinese, chineseAudio;
  std::string picture;  // the name of the picture that shows what the word means; may be empty
  int tone_pos = 0;     // the position in the syllable, from 1, of the letter that bears the tone mark
  int tone = 0;
  std::vector<Spell_Mode> spells;
  std::vector<ChooseCharacter_Mode> chooseSpells;
};

struct Word_Mode {
  std::string audioPath;  // the folder of the word list's sounds, with "/" at its end
  std::vector<Word_Detail> words;
};

namespace SpellingRules {

inline constexpr int Cards = 7, MostLetters = 6, Tones = 4;

std::string ListPath(int spellIndex, int levelId);
// Reads a list of words; returns an error if the child couldn't finish one of them.
Result<Word_Mode> ReadList(std::string_view json);

// The screen has six places for letters, numbered from 1. Returns the numbers of the places that an answer
// with `letters` letters uses, from left to right.
std::vector<int> SlotsFor(int letters);
// Returns the numbers of the seven letter cards for a word: the cards that the word needs, and wrong ones.
// The wrong cards are taken in order of their numbers, beginning with `firstOther`.
std::array<int, Cards> Deal(const Word_Detail& word, int firstOther);
// Returns the path of a letter's sound. If the parents have chosen so, the letter o is spoken as "wo".
std::string PartAudio(const Word_Mode& list, const std::string& name);

}  // namespace SpellingRules
}  // namespace sprout
