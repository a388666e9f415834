#pragma once
// The results of a test, including the number of spoken answers with a score. Literacy's and English's back
// ends receive them in the same format.
#include <span>

#include "net/ApiClient.h"

namespace sprout {

struct TestResults {
  using Callback =
      std::function<void(bool isOk, std::string text)>;  // receives the reply's data, or an error message

  ApiClient client;
  std::string host;
  int sceneId, userId;

  void SyncApiCount(std::span<const int> counts, Callback callback) const;
  void Save(std::span<const int> results, std::span<const int> counts, Callback callback) const;
  // Leaves out results below 0, which were not measured.
  static TextPairs ResultFields(std::span<const int> results, std::span<const int> counts);

 private:
  void Post(const char* path, TextPairs fields, Callback callback) const;
};

}  // namespace sprout
