/*
 * Turns the JSON text of a word list into checked words, then works out which places, cards and
 * sounds a word uses. ReadList is the gate: Deal doesn't test its word again and relies on the
 * limits checked there. The functions keep no state of their own.
 */
#include "pinyin/spelling/SpellingRules.h"

#include "engine/files/Files.h"
#include "net/Reply.h"
#include "pinyin/spelling/AlphabeticList.h"
#include "platform/PreferenceKeys.h"

namespace sprout {

DESCRIBE(Spell_Mode, Field(spell), Field(spell_audio), Field(ischange));
DESCRIBE(ChooseCharacter_Mode, Field(spell), Field(spell_audio), Field(spell_count));
DESCRIBE(Word_Detail, Field(chinese), Field(chineseAudio), Field(picture), Field(tone_pos), Field(tone),
         Field(spells), Field(chooseSpells));
DESCRIBE(Word_Mode, Field(audioPath), Field(words));

namespace SpellingRules {

// Since `tone_pos` must lie between 1 and the number of letters, a word without letters fails too.
// A word that passes has one to six cards, so Deal finds a layout for it.
static bool CanBeFinished(const Word_Detail& word) {
  const int letters = int(word.spells.size());
  int filled = 0;
  for (const auto& step : word.chooseSpells) {
    // Tests each count by itself, because the sum alone would accept counts of 3 and -1 for a word
    // of two letters.
    if (step.spell_count < 1 || step.spell_count > MostLetters) return false;
    filled += step.spell_count;
  }
  return filled == letters && letters <= MostLetters && word.tone >= 1 && word.tone <= Tones &&
         word.tone_pos >= 1 && word.tone_pos <= letters;
}

std::string ListPath(int spellIndex, int levelId) {
  return levelId < 1 ? fmt::format("config/spell_chapter_{}", spellIndex)
                     : fmt::format("config/spell_chapter_level_{}", levelId);
}

Result<Word_Mode> ReadList(std::string_view json) {
  auto list = JsonHelper::getModel<Word_Mode>(json);
  // `all_of` is true for an empty list, so that case needs its own test.
  if (list && (list->words.empty() || !std::ranges::all_of(list->words, CanBeFinished)))
    return Error{"This word list cannot be played.", "it is empty, or a word's parts do not add up"};
  return list;
}

std::vector<int> SlotsFor(int letters) {
  // Removing the higher numbers keeps the order on the screen: three letters give 1, 2, 3, and
  // four give 4, 1, 2, 3.
  std::vector<int> slots{6, 4, 1, 2, 3, 5};
  std::erase_if(slots, [letters](int slot) { return slot > letters; });
  return slots;
}

std::array<int, Cards> Deal(const Word_Detail& word, int firstOther) {
  // The places of the seven cards, with one layout for each number of cards that a word needs. A digit stands
  // for a needed card: 0 is the one to choose first. "-" stands for a wrong card.
  static constexpr std::string_view Layouts[] = {"0------", "1-----0", "2--1--0",
                                                 "3-21-0-", "43-21-0", "54-3210"};
  std::vector<int> own;
  for (const auto& step : word.chooseSpells)
    own.push_back(AlphabeticList::getInstance().changeAlphabeticList(step.spell));
  int other = firstOther;
  auto nextOther = [&] {
    while (std::ranges::count(own, other)) ++other;
    return other++;
  };
  std::array<int, Cards> cards{};
  // If a word needs cards 5 and 7 and `firstOther` is 5, the cards are 7, 6, 8, 9, 10, 11, 5.
  std::ranges::transform(Layouts[own.size() - 1], cards.begin(),
                         [&](char step) { return step == '-' ? nextOther() : own[size_t(step - '0')]; });
  return cards;
}

std::string PartAudio(const Word_Mode& list, const std::string& name) {
  if (AppConstSpell::UserDefault_SettingOSpeakMode.Get(0) == 1 && name.size() >= 3 && name.ends_with("_o")) {
    static constexpr const char* Endings[] = {".ogg", ".mp3"};
    // Keeps the last three characters, so "ab_o" becomes "b_o". Without a built-in sound of that
    // name, the list's own sound is used.
    const std::string spoken = "Audios/common/letter/" + name.substr(name.size() - 3);
    if (!FindBuiltIn(spoken, Endings).empty()) return spoken;
  }
  return list.audioPath + name;
}

}  // namespace SpellingRules
}  // namespace sprout
