#pragma once
// The preference store: an int, a float or a text for each key. Changes are saved in the background at most
// once a frame, and at pause and exit, to a file that only its owner can read. Reading a missing key, or one
// of another type, returns the default.
#include <cstdint>
#include <string>
#include <string_view>

namespace sprout::Preferences {

int GetInt(std::string_view key, int otherwise = 0);
float GetFloat(std::string_view key, float otherwise = 0);
std::string GetText(std::string_view key, std::string_view otherwise = {});
void Set(std::string_view key, int value);
void Set(std::string_view key, float value);
void Set(std::string_view key, std::string_view value);
inline void Set(std::string_view key, const char* value) { Set(key, std::string_view(value)); }
void Set(std::string_view key, bool) = delete;  // flags are stored as the numbers 0 and 1
bool Has(std::string_view key);
void Remove(std::string_view key);
// Opens a preference file after saving the one that was open. A damaged file is set aside and replaced by the
// last good one. An empty name keeps the preferences in memory only.
void Open(const std::string& file);
void Save();              // saves changes and waits until they are written
void SaveInBackground();  // lets a worker save changes; called in each frame

}  // namespace sprout::Preferences
