#pragma once
// Sends the results of a test to the back end of the literacy or the English sub-app. Both expect the same
// format.
#include <span>

#include "net/ApiClient.h"

namespace sprout {

struct TestResults {
  // The callback receives true and the data of the reply, or false and an error message.
  using Callback = std::function<void(bool isOk, std::string text)>;

  ApiClient client;
  std::string host;
  int sceneId, userId;

  void SyncApiCount(std::span<const int> counts, Callback callback) const;
  void Save(std::span<const int> results, std::span<const int> counts, Callback callback) const;
  // Converts the results to the fields of a form. A result below 0 means that the answer could not be
  // measured; it is left out.
  static TextPairs ResultFields(std::span<const int> results, std::span<const int> counts);

 private:
  void Post(const char* path, TextPairs fields, Callback callback) const;
};

}  // namespace sprout
