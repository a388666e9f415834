/*
 * Holds a set of numbers in memory and writes it to a preference whenever it changes. Open comes
 * first, because it builds the key from the sub-app, the list and the learner.
 */
#include "progress/stores/Unsent.h"

#include "engine/files/Preferences.h"
#include "net/Reply.h"

namespace sprout {

void Unsent::Open(AppType app, std::string_view list) {
  key = fmt::format("Unsent_{}_{}_{}", SubApps::Of(app).name, list, LearnerOf(app).id);
  const auto stored = JsonHelper::getListForJson<int>(Preferences::GetText(key, "[]"));
  // Numbers of the learner before must not remain, even if the stored text can't be read.
  numbers.clear();
  if (stored) numbers.insert(stored->begin(), stored->end());
}

void Unsent::Add(int number) {
  if (numbers.insert(number).second) Save();
}

void Unsent::Remove(int number) {
  if (numbers.erase(number)) Save();
}

void Unsent::Clear() {
  if (numbers.empty()) return;
  numbers.clear();
  Save();
}

void Unsent::Save() const {
  // An empty set has no preference; Open then reads "[]".
  if (numbers.empty()) Preferences::Remove(key);
  else Preferences::Set(key, JsonHelper::toJson(std::vector<int>(numbers.begin(), numbers.end())));
}

}  // namespace sprout
