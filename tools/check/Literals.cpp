/*
 * Compares the string literals in the C++ sources with the installed files and prints those that
 * name a scene or asset without a file. CheckLiterals drives the work: it reads the list of
 * exceptions, indexes the installed files once, then has each source file cut into literals, which
 * are judged by their spelling and by the code directly before and after them. The index is in
 * lower case, so differences in case aren't reported. The sources and the list are found relative
 * to the working directory.
 */
#include "tools/check/Literals.h"

#include <filesystem>

#include "engine/core/Words.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {
namespace fs = std::filesystem;

constexpr char NotBuilt[] = "tools/check/not-built.txt";

// Returns whether a text looks like the name of a scene, such as "MainScene" or "MainScenePadSpell".
// "SceneBg" and "MainNewSceneMask" don't.
bool LooksLikeScene(std::string_view text) {
  if (text.empty() || !std::isupper(uint8_t(text[0]))) return false;
  if (!std::ranges::all_of(text, [](uint8_t sign) { return std::isalnum(sign); })) return false;
  // Strips one ending per call until none is left: "MainScenePadSpell" becomes "MainScenePad",
  // then "MainScene", which passes. A text that is nothing but an ending, such as "Pad", shrinks
  // to an empty text and fails the first test.
  for (std::string_view variant : {"Spell", "Pad", "Common", "New", "KDV", "Know"})
    if (text.ends_with(variant)) return LooksLikeScene(text.substr(0, text.size() - variant.size()));
  return text.ends_with("Scene") && text != "Scene";
}

std::vector<std::string> LinesOf(std::string_view text) {
  std::vector<std::string> lines;
  for (size_t start = 0, end; start < text.size(); start = end + 1) {
    end = std::min(text.find('\n', start), text.size());
    lines.emplace_back(text.substr(start, end - start));
  }
  return lines;
}

// The folder must be given without a slash at its end, because one character more than its length
// is cut off: "src/app/A.cpp" becomes "app/A.cpp". Sorting keeps the messages in the same order on
// each run, since the iterator promises none.
std::vector<std::string> PathsBelow(const std::string& folder) {
  std::vector<std::string> paths;
  for (auto& entry : fs::recursive_directory_iterator(folder))
    if (entry.is_regular_file()) paths.push_back(entry.path().string().substr(folder.size() + 1));
  std::ranges::sort(paths);
  return paths;
}

}  // namespace

Literals::Literals(const std::vector<std::string>& builtInFiles) {
  for (const std::string& file : builtInFiles) {
    files.insert(LowerCase(file));
    files.insert(LowerCase(file.substr(0, file.size() - Paths::Ending(file).size())));
  }
}

bool Literals::HasFile(const std::string& path) const {
  // A scene or template for tablets may have no file of its own, because the file for phones can also contain
  // its layout.
  for (std::string_view pad : {"_pad", "_Pad", "Pad"})
    if (path.ends_with(pad) && HasFile(path.substr(0, path.size() - pad.size()))) return true;
  return files.contains(LowerCase(path)) || files.contains(LowerCase(path + "_ske"));
}

bool Literals::HasBeginning(const std::string& path) const {
  // Names with the same beginning stand together in the sorted set, so looking at the first one
  // that isn't smaller is enough.
  auto next = files.lower_bound(LowerCase(path));
  return next != files.end() && next->starts_with(LowerCase(path));
}

bool Literals::LeadsNowhere(std::string_view before, std::string_view text, std::string_view after) const {
  if (before.ends_with("+ ") || text.find_first_of(" :") != text.npos) return false;
  // If the literal is only the start of a path, as in "ui/star" + number or "ui/star{}", some file
  // must begin with "ui/star". Otherwise a whole file or folder must match.
  const bool goesOn = after.starts_with(" +") || after.starts_with(") +") || text.ends_with('/') ||
                      text.find('{') != text.npos;
  const std::string path(text.substr(0, text.find('{')));
  auto has = [&](const std::string& full) {
    return goesOn ? HasBeginning(full) : HasFile(full) || HasBeginning(full + "/");
  };
  const size_t slash = path.find('/');
  if (slash == path.npos)
    return (before.ends_with("Scenes::Load(") || LooksLikeScene(text)) && !has("Scenes/" + path);

  // Returns whether a text with slashes is the path of a picture, sound or template. Paths of objects and
  // URLs contain slashes, too, but begin differently. Paths of sounds are written without "Audios/".
  const std::string top = path.substr(0, slash + 1);
  // An unknown first folder is taken for the path of an object: "Canvas/Button" is skipped unless
  // an installed file begins with "Canvas/" or "Audios/Canvas/".
  const bool isAsset =
      top.ends_with("Prefabs/") || top == "ui/" ||
      (std::isupper(uint8_t(top[0])) && (HasBeginning(top) || HasBeginning("Audios/" + top)));
  return isAsset && !has(path) && !has("Audios/" + path);
}

std::vector<Literals::Missing> Literals::MissingIn(std::string_view source) const {
  std::vector<Missing> missing;
  int number = 0;
  for (std::string_view line : LinesOf(source)) {
    ++number;
    if (line.starts_with("#include") || line.find("not an asset") != line.npos) continue;
    for (size_t at = 0; at < line.size() && !line.substr(at).starts_with("//"); ++at) {
      // Steps over the character literal of a quotation mark, which would otherwise count as the
      // start of a string.
      if (line.substr(at).starts_with("'\"'")) at += 2;
      if (line[at] != '"') continue;
      const size_t start = at++;
      while (at < line.size() && line[at] != '"') at += line[at] == '\\' ? 2 : 1;
      if (at >= line.size()) break;
      std::string_view text = line.substr(start + 1, at - start - 1);
      if (LeadsNowhere(line.substr(0, start), text, line.substr(at + 1)))
        missing.push_back({number, std::string(text)});
    }
  }
  return missing;
}

int CheckLiterals() {
  auto list = ReadFile(NotBuilt);
  if (!list) {
    fmt::print("{}; run check in the project's top folder\n", list.error().detail);
    return 1;
  }
  std::set<std::string> excused;
  for (const std::string& line : LinesOf(*list))
    if (!line.empty() && line[0] != '#') excused.insert(line);
  std::set<std::string> unused = excused;

  const Literals literals(PathsBelow(Folders::BuiltIn()));
  int faults = 0;
  for (const std::string& file : PathsBelow("src")) {
    if (!file.ends_with(".cpp") && !file.ends_with(".h")) continue;
    for (auto& [line, name] : literals.MissingIn(ReadFile("src/" + file).ValueOr(""))) {
      // Comes before the test for exceptions, so that `unused` keeps just those lines that no
      // missing name has needed.
      unused.erase(name);
      if (excused.contains(name)) continue;
      fmt::print("src/{}:{}: there is no \"{}\"; if nobody has to build this scene, add it to {}\n", file,
                 line, name, NotBuilt);
      ++faults;
    }
  }
  // These leftovers are printed as a reminder, but don't raise the returned number.
  for (const std::string& name : unused)
    fmt::print("{}: delete the line {}, since the code no longer needs it\n", NotBuilt, name);
  return faults;
}

}  // namespace sprout
