/*
 * Lowercases, trims and splits text byte by byte, changing only ASCII letters; Trimmed and Split
 * return views, so the given text must outlive them.
 */
#include "engine/core/Words.h"

namespace sprout {

std::string LowerCase(std::string_view text) {
  std::string lower(text);
  for (char& c : lower)
    if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
  return lower;
}

std::string_view Trimmed(std::string_view text) {
  constexpr std::string_view Space = " \t\r\n\v\f";
  size_t first = text.find_first_not_of(Space);
  return first == text.npos ? std::string_view()
                            : text.substr(first, text.find_last_not_of(Space) + 1 - first);
}

// Empty pieces are kept: "a,,b" gives "a", "", "b", and "a," gives "a", "". Empty text gives no
// pieces.
std::vector<std::string_view> Split(std::string_view text, char separator) {
  std::vector<std::string_view> pieces;
  for (size_t at = 0, end; !text.empty() && at <= text.size(); at = end + 1) {
    end = std::min(text.find(separator, at), text.size());
    pieces.push_back(text.substr(at, end - at));
  }
  return pieces;
}

}  // namespace sprout
