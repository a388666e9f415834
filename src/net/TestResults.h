#pragma once
// The results of a test, and how many of its spoken answers were scored. The back ends of literacy and
// English take them in the same form.
#include <span>

#include "net/ApiClient.h"

namespace sprout {

struct TestResults {
  using Callback =
      std::function<void(bool isOk, std::string text)>;  // the reply's data, or why there is none

  ApiClient client;
  std::string host;
  int sceneId, userId;

  void SyncApiCount(std::span<const int> counts, Callback callback) const;
  void Save(std::span<const int> results, std::span<const int> counts, Callback callback) const;
  // Without the results below 0, which were not measured.
  static TextPairs ResultFields(std::span<const int> results, std::span<const int> counts);

 private:
  void Post(const char* path, TextPairs fields, Callback callback) const;
};

}  // namespace sprout
