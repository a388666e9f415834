#pragma once
// The results of a test, including the number of spoken answers with a score. Literacy's and English's back
// ends receive them in the same format.
#include <span>

#include "net/ApiClient.h"

namespace sprout {

struct TestResults {
  // Receives true and the reply's data, or false and an error message.
  using Callback = std::function<void(bool isOk, std::string text)>;

  ApiClient client;
  std::string host;
  int sceneId, userId;

  void SyncApiCount(std::span<const int> counts, Callback callback) const;
  void Save(std::span<const int> results, std::span<const int> counts, Callback callback) const;
  // Builds the form fields with the results. Results below 0 are left out, because these answers could not be
  // measured.
  static TextPairs ResultFields(std::span<const int> results, std::span<const int> counts);

 private:
  void Post(const char* path, TextPairs fields, Callback callback) const;
};

}  // namespace sprout
