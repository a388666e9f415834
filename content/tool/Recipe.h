#pragma once
// A recipe: one file that the build makes, and everything from which it is made. The hash of the recipe's
// text shows whether the file must be made again.
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Result.h"

namespace sprout::pack {

struct Recipe {
  enum class Kind : char {
    Picture,  // the text is SVG, the file a PNG picture
    Command,  // the text is a shell command, which writes the file $out
    Text,     // the text is the file's content
    Zip,      // an archive; the text lists its entries as JSON: a text, {"file": path} or {"zip": entries}
    Copy,     // the text is the path of another recipe's file, which is copied
    Film,     // the text is JSON with drawings, frames and sounds; see Film.cpp
    Mp3,      // the text is another sound file's content, which is converted to MP3
    Tune,     // the text has the notes, and the command that adds reverb; see Tune.cpp
  };
  Kind kind;
  std::string path;  // relative to the target folder
  std::string text;
  // Facts that a picture file carries for the application, such as its nine-slice borders.
  std::string note = {};
  float scale = 1;                      // pictures only: the PNG's pixels for each unit of the drawing
  std::vector<std::string> needs = {};  // the files of other recipes from which this one is made
  // Computes the recipe's text if that takes long. It is called only when the file must be made; until then
  // `text` is a key that changes whenever the computed text would.
  std::function<Result<std::string>()> compute = {};
};

std::string Digest(std::string_view text);
std::string Hash(const Recipe& recipe);

// Makes the files whose recipes have changed since the last build, on all cores, and removes files that have
// no recipe any more.
class Workshop {
 public:
  explicit Workshop(std::string folder);
  // Returns the number of files made, or the first few errors. An error does not stop the other files from
  // being made.
  Result<int> Make(std::vector<Recipe> recipes);

 private:
  // Saves the hash of each made file's recipe, by path.
  Result<void> Record(const std::map<std::string, std::string>& made) const;
  std::string folder, ledger;
};

// Writes a file, and fails if not all of it could be written.
Result<void> Save(const std::string& path, std::string_view bytes);
// Whether a file exists and is complete: not empty and, for films and sounds, with its end.
bool IsWhole(const std::string& path);
// Throws if the disk is nearly full, which ends the build. ffmpeg and sox report success even when they could
// not write, so files that were made on a nearly full disk cannot be trusted.
void CheckRoom(const std::string& folder);

// Writes a zip archive without time stamps, so that equal entries give equal bytes. `folder` has the files of
// other recipes.
Result<void> WriteZip(std::string_view entries, const std::string& folder, const std::string& file);

Result<void> WriteFilm(std::string_view script, const std::string& folder, const std::string& file);

// Sounds are read as one channel with `SoundRate` samples a second. The file's own rate must be that or a
// multiple of it.
constexpr int SoundRate = 24000;
Result<std::vector<float>> ReadSound(const std::string& file);
Result<double> SoundSeconds(const std::string& file);
Result<void> WriteMp3(std::string_view sound, const std::string& file);
Result<void> WriteTune(const std::string& text, const std::string& file);

// Quotes a text as one word of a shell command.
std::string Quoted(const std::string& text);

Result<void> DrawSvg(std::string_view svg, float scale, std::string_view note, const std::string& file);

}  // namespace sprout::pack
