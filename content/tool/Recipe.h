#pragma once
// One file to be made and what it is made of. The text says everything that matters for the
// result, so that its hash tells whether the file must be made again.
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"

namespace sprout::pack {

struct Recipe {
  enum class Kind : char {
    Picture,  // an SVG text becomes a PNG
    Command,  // a shell command writes the file, whose name it finds in $out
    Text,     // the text itself
    Zip,      // entries as JSON: a text, {"file": path} of another recipe's file, or {"zip": entries}
    Copy,     // the path of another recipe's file
    Film,     // drawings, sounds and what each frame shows, as JSON; see Film.cpp
    Mp3,      // the bytes of another sound file
    Tune,     // notes and what gives them their room; see Tune.cpp
  };
  Kind kind;
  std::string path;  // below the target folder
  std::string text;
  std::string note = {};  // for pictures: facts for whoever shows it, such as its nine-slice borders
  float scale = 1;        // for pictures: picture pixels for each design pixel
  std::vector<std::string> needs = {};  // the files of other recipes that go into it
  // Gives a text that is costly to work out, only when the file must be made. Until then `text` is its key.
  std::function<Result<std::string>()> compute = {};
};

std::string Digest(std::string_view text);
std::string Hash(const Recipe& recipe);

// Makes what has changed since the last time, on all cores, and removes files that no recipe names any more.
class Workshop {
 public:
  explicit Workshop(std::string folder);
  // The number of files made, or the first few messages of what failed; the rest is made all the same.
  Result<int> Make(std::vector<Recipe> recipes);

 private:
  Result<void> Record(const std::map<std::string, std::string>& made) const;  // paths with their hashes
  std::string folder, ledger;
};

// Writes a file and makes sure that all of it was taken.
Result<void> Save(const std::string& path, std::string_view bytes);
// Whether a file is there, not empty and, for films and sounds, has its end.
bool IsWhole(const std::string& path);
// ffmpeg and sox report success even when they could not write. So nothing is trusted that was made while a
// disk was nearly full: throws then, which ends the build.
void CheckRoom(const std::string& folder);

// Without time stamps: same entries, same bytes. `folder` is where the files of other recipes are.
Result<void> WriteZip(std::string_view entries, const std::string& folder, const std::string& file);

Result<void> WriteFilm(std::string_view script, const std::string& folder, const std::string& file);

// One channel of `SoundRate` samples a second. Sounds have that many, or a multiple.
constexpr int SoundRate = 24000;
Result<std::vector<float>> ReadSound(const std::string& file);
Result<double> SoundSeconds(const std::string& file);
Result<void> WriteMp3(std::string_view sound, const std::string& file);
Result<void> WriteTune(const std::string& text, const std::string& file);

// As one word of a shell command.
std::string Quoted(const std::string& text);

Result<void> DrawSvg(std::string_view svg, float scale, std::string_view note, const std::string& file);

}  // namespace sprout::pack
