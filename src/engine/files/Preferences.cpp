#include "engine/files/Preferences.h"

#include <atomic>
#include <mutex>

#include "engine/core/Frame.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/files/Saving.h"

namespace sprout::Preferences {
namespace {
using Held = std::variant<int, float, std::string>;

struct Hash : std::hash<std::string_view> {
  using is_transparent = void;
};
using Entries = std::unordered_map<std::string, Held, Hash, std::equal_to<>>;

// The preferences in memory. The thread that saves has its own copy, which `changes` keeps up to date. So
// saving a single change doesn't copy thousands of entries.
struct State {
  std::mutex lock;
  Entries entries;
  // Changed keys and their new values; no value means that the key was removed.
  std::vector<std::pair<std::string, std::optional<Held>>> changes;
  std::atomic<bool> isChanged = false;

  std::mutex writing;  // if both mutexes are needed, `writing` is always locked before `lock`
  std::map<std::string, Held> written;
  std::string file;

  bool isBusy = false;  // true while a worker saves the preferences; used only on the main thread
};
State& state() {
  static State& one = *new State;
  return one;
}

const FrameWork savesOnceAFrame(Phase::Save, 0, SaveInBackground);

std::string LastGood(const std::string& file) { return file + ".last"; }

std::optional<Entries> Parse(const std::string& text) {
  auto value = ParseJson(text);
  const Record* record = value ? value->AsRecord() : nullptr;
  if (!record) return std::nullopt;
  Entries entries;
  for (auto& [key, held] : *record) {
    const int64_t* whole = held.AsInt();
    if (whole && std::in_range<int>(*whole)) entries[key] = static_cast<int>(*whole);
    else if (held.kind() == Value::Kind::Number) entries[key] = static_cast<float>(*held.AsNumber());
    else if (auto* words = held.AsText()) entries[key] = *words;
    else if (!held.IsNone()) return std::nullopt;
  }
  return entries;
}

std::string Text(const std::map<std::string, Held>& entries) {
  std::vector<Record::Entry> list;
  list.reserve(entries.size());
  for (auto& [key, held] : entries)
    list.push_back({key, std::visit([](auto& value) { return Value(value); }, held)});
  return WriteJson(Record(std::move(list)));
}

void Change(State& all, std::string key, std::optional<Held> value) {
  all.changes.emplace_back(std::move(key), std::move(value));
  all.isChanged = true;
}

// Loads the preference file, or the last good copy if it is damaged. Damaged files are renamed, so that they
// can be examined.
Entries Load(const std::string& file) {
  for (const std::string& name : {file, LastGood(file)}) {
    auto text = ReadFile(name);
    auto entries = text ? Parse(*text) : std::nullopt;
    if (entries && name != file) LogWarning("the preferences come from {}", name);
    if (entries) return std::move(*entries);
    if (!FileExists(name)) continue;
    LogError("the preferences in {} are damaged; they are kept as {}.damaged", name, name);
    if (auto moved = MoveFile(name, name + ".damaged"); !moved) LogError("{}", moved.error().detail);
  }
  return {};
}

template <class T>
T Get(std::string_view key, T otherwise) {
  std::lock_guard guard(state().lock);
  auto found = state().entries.find(key);
  const T* held = found == state().entries.end() ? nullptr : std::get_if<T>(&found->second);
  return held ? *held : std::move(otherwise);
}

void Put(std::string_view key, Held value) {
  State& all = state();
  std::lock_guard guard(all.lock);
  auto found = all.entries.find(key);
  if (found != all.entries.end() && found->second == value) return;
  Change(all, std::string(key), value);
  if (found == all.entries.end()) all.entries.emplace(key, std::move(value));
  else found->second = std::move(value);
}

Saving::Content TakeChanges() {
  State& all = state();
  std::lock_guard guard(all.lock);
  all.isChanged = false;
  const auto text = [&all, changes = std::exchange(all.changes, {})] {
    std::lock_guard writing(all.writing);
    for (auto& [key, value] : changes)
      if (value) all.written[key] = *value;
      else all.written.erase(key);
    return Text(all.written);
  };
  const auto failed = [](const Error& error) {
    LogWarning("the preferences are not saved yet: {}", error.detail);
  };
  return {text, failed, LastGood(all.file), true};
}

void AskForSaving() {
  if (state().isChanged && !state().file.empty()) Saving::Soon(state().file, TakeChanges);
}
}  // namespace

int GetInt(std::string_view key, int otherwise) { return Get(key, otherwise); }
float GetFloat(std::string_view key, float otherwise) { return Get(key, otherwise); }
std::string GetText(std::string_view key, std::string_view otherwise) {
  return Get(key, std::string(otherwise));
}
void Set(std::string_view key, int value) { Put(key, value); }
void Set(std::string_view key, float value) { Put(key, value); }
void Set(std::string_view key, std::string_view value) { Put(key, std::string(value)); }

bool Has(std::string_view key) {
  std::lock_guard guard(state().lock);
  return state().entries.contains(key);
}
void Remove(std::string_view key) {
  State& all = state();
  std::lock_guard guard(all.lock);
  auto found = all.entries.find(key);
  if (found == all.entries.end()) return;
  all.entries.erase(found);
  Change(all, std::string(key), std::nullopt);
}

void Open(const std::string& file) {
  Save();
  Saving::AskBeforeEach(AskForSaving);
  Entries entries = file.empty() ? Entries() : Load(file);
  State& all = state();
  std::scoped_lock guard(all.writing, all.lock);
  all.file = file;
  all.written = {entries.begin(), entries.end()};
  // If the preferences come from the last good copy, because their file is missing, they are saved again at
  // once.
  all.isChanged = !entries.empty() && !FileExists(file);
  all.entries = std::move(entries);
  all.changes.clear();
}

void Save() { Saving::Finish(); }

void SaveInBackground() {
  State& all = state();
  if (!all.isChanged || all.file.empty() || all.isBusy) return;
  all.isBusy = true;
  Saving::After([&all] { all.isBusy = false; });
}

}  // namespace sprout::Preferences
