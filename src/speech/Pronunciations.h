#pragma once
// How English words are spoken, in the phones of the CMU dictionary: "cat" is "K AE T".
#include <string>
#include <string_view>
#include <vector>

namespace sprout {

using SpokenWord = std::vector<std::string>;  // its accepted pronunciations

// The words of a sentence in lower case, without punctuation; numbers up to 99 become words.
std::vector<std::string> WordsOf(std::string_view sentence);

// `dictionary` is the text of such a dictionary, a word and its phones on each line. A word that it lacks,
// such as a name, is read by its letters.
SpokenWord Pronounce(std::string_view dictionary, const std::string& word);

}  // namespace sprout
