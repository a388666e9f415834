#pragma once
// The pronunciations of English words, written with the phonetic symbols of the CMU dictionary: "cat" is "K
// AE T".
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

using SpokenWord = std::vector<std::string>;  // all accepted pronunciations of one word

// Splits an English sentence into lower-case words without punctuation. Numbers up to 99 become words, too.
std::vector<std::string> WordsOf(std::string_view sentence);

// Returns the pronunciations of an English word. `dictionary` is a text with a word and its phonetic symbols
// on each line. If the word is missing there, as most names are, its pronunciation is guessed from its
// spelling.
SpokenWord Pronounce(std::string_view dictionary, const std::string& word);

}  // namespace sprout
