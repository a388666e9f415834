#pragma once
// The word lists of the spelling game, and its rules apart from the screen.
#include <array>
#include <string>
#include <vector>

#include "engine/core/Result.h"

namespace sprout {

// A letter of the answer.
struct Spell_Mode {
  std::string spell;
  std::string spell_audio;  // "none": it is read together with the next one
  std::string ischange;     // when the tone is set, "i" loses its dot and "v" is written as u
};

// A card that has to be picked.
struct ChooseCharacter_Mode {
  std::string spell, spell_audio;
  int spell_count = 0;  // how many letters of the answer it fills
};

struct Word_Detail {
  std::string chinese, chineseAudio;
  std::string picture;  // of what the word means; may be left out
  int tone_pos = 0;     // the letter with the mark, from 1
  int tone = 0;
  std::vector<Spell_Mode> spells;
  std::vector<ChooseCharacter_Mode> chooseSpells;
};

struct Word_Mode {
  std::string audioPath;  // stands before the name of each sound
  std::vector<Word_Detail> words;
};

namespace SpellingRules {

inline constexpr int Cards = 7, MostLetters = 6, Tones = 4;

std::string ListPath(int spellIndex, int levelId);
Result<Word_Mode> ReadList(std::string_view json);  // refuses one with a word that could not be finished

// The slots of an answer of so many letters, from left to right; they count from 1.
std::vector<int> SlotsFor(int letters);
// The numbers on the cards: the word's own, and others in a rising run from `firstOther` on.
std::array<int, Cards> Deal(const Word_Detail& word, int firstOther);
// Some teachers say o as "wo".
std::string PartAudio(const Word_Mode& list, const std::string& name);

}  // namespace SpellingRules
}  // namespace sprout
