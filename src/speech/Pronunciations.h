#pragma once
// The pronunciations of English words, written in the phones of the CMU dictionary: "cat" is "K AE T".
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

using SpokenWord = std::vector<std::string>;  // all accepted pronunciations of one word

// Splits a sentence into lower-case words without punctuation. Numbers up to 99 are written out.
std::vector<std::string> WordsOf(std::string_view sentence);

// Looks a word up in `dictionary`, a text with a word and its phones on each line. If it is missing, as most
// names are, its pronunciation is guessed from its spelling.
SpokenWord Pronounce(std::string_view dictionary, const std::string& word);

}  // namespace sprout
