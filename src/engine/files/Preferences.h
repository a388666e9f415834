#pragma once
// One int, float or text per key, kept in memory and saved once a frame at most, at pause and at the end,
// into a file that only its owner can read. A read of another type gives the default, as does an absent key.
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
void Set(std::string_view key, bool) = delete;  // flags are stored as 0 and 1, say which
bool Has(std::string_view key);
void Remove(std::string_view key);
void RemoveAll();
// Saves the preferences that were open first. A damaged file is kept aside, and the last good one takes its
// place. Without a name, they are kept in memory only.
void Open(const std::string& file);
void Save();              // writes when something has changed, and returns when that is done
void SaveInBackground();  // the same by a worker; the frame calls it

}  // namespace sprout::Preferences
