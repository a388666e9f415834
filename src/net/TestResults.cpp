/*
 * Posts lists of numbers as form fields, together with the learner and the scene they belong to,
 * and reduces the back end's reply to one flag and one text for the callback.
 */
#include "net/TestResults.h"

namespace sprout {

void TestResults::Post(const char* path, TextPairs fields, Callback callback) const {
  fields.emplace_back("user_id", std::to_string(userId));
  fields.emplace_back("scene_id", std::to_string(sceneId));
  // The lambda holds the callback but not this object. On failure the text is the envelope's error
  // message instead of the data.
  client.PostAPI(host + path, std::move(fields), [callback = std::move(callback)](const ApiReply& reply) {
    if (!callback) return;
    const Envelope envelope = OpenReply(reply);
    callback(bool(envelope), envelope ? JsonDataConverter::GetString(reply.Json(), "data") : envelope.ErrMsg);
  });
}

void TestResults::SyncApiCount(std::span<const int> counts, Callback callback) const {
  TextPairs fields;
  for (int count : counts) fields.emplace_back("data[]", std::to_string(count));
  Post("v1/test/sync-api-count", std::move(fields), std::move(callback));
}

// Index i stays the position in the input even when a negative value is left out. Results {1, -1}
// with counts {2, 0} give data[0][result]=1, data[0][api]=2 and data[1][api]=0.
TextPairs TestResults::ResultFields(std::span<const int> results, std::span<const int> counts) {
  TextPairs fields;
  for (auto [name, values] : {std::pair{"result", results}, std::pair{"api", counts}})
    for (size_t i = 0; i < values.size(); ++i)
      if (values[i] >= 0)
        fields.emplace_back(fmt::format("data[{}][{}]", i, name), std::to_string(values[i]));
  return fields;
}

void TestResults::Save(std::span<const int> results, std::span<const int> counts, Callback callback) const {
  Post("v1/test/save-result", ResultFields(results, counts), std::move(callback));
}

}  // namespace sprout
