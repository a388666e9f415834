/*
 * Answers device calls from a table that a settings file or a test fills. Call records the
 * request, looks up the method and then runs a function, sends messages to objects or returns the
 * stored value.
 */
#include "engine/device/SimulatedDevice.h"

#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {
constexpr size_t MostCalls = 1000;
// The words for the network types, in the order of Reachability's values.
constexpr std::array<std::string_view, 3> NetworkWords{"none", "mobile", "wifi"};

bool IsMessage(const Value& value) { return value["object"].AsText() && value["method"].AsText(); }

// True if the answer is a list of messages {object, method, text} to send back. Any other list is returned as
// it is.
bool AreMessages(const Value& answer) {
  // An empty list needs its own test, because all_of is true for it; it is returned as a plain
  // value.
  auto* list = answer.AsList();
  return list && !list->empty() && std::ranges::all_of(*list, IsMessage);
}

void Send(const Value& message) {
  SendToObject(*message["object"].AsText(), *message["method"].AsText(), PlainText(message["text"]));
}

// `given` is null if the setting has another kind; `place` then keeps its value and the result is
// false.
template <class T>
bool TakeOver(const T* given, T& place) {
  if (given) place = *given;
  return given;
}
}  // namespace

Result<void> SimulatedDevice::Load(const std::string& file) {
  const char* const message = "The settings of the simulated device are not usable.";
  auto text = ReadFile(file);
  if (!text) return Error{message, text.error().detail};
  auto wrong = [&](const std::string& detail) { return Error{message, file + ": " + detail}; };
  auto settings = ParseJson(*text, true);
  if (!settings) return wrong(settings.error().detail);
  if (!settings->AsRecord()) return wrong("this is no record");

  // Works on a copy that replaces this device only after the last setting, so an error halfway
  // changes nothing.
  SimulatedDevice next = *this;
  for (auto& [name, value] : *settings->AsRecord()) {
    bool isRight = false;
    if (name == "android") isRight = TakeOver(value.AsBool(), next.android);
    if (name == "package") isRight = TakeOver(value.AsText(), next.package);
    if (name == "version") isRight = TakeOver(value.AsText(), next.version);
    if (name == "network") {
      // A value that is no text is looked up as "", which matches no word. "wifi" is at index 2
      // and so gives Reachability::Wifi.
      auto word = std::ranges::find(NetworkWords, value.AsText() ? *value.AsText() : "");
      isRight = word != NetworkWords.end();
      if (isRight) next.network = static_cast<Reachability>(word - NetworkWords.begin());
    }
    if (auto* given = name == "answers" ? value.AsRecord() : nullptr) {
      isRight = true;
      // Replaces or adds single answers; those for methods that the file doesn't name remain.
      for (auto& [method, answer] : *given) next.answers[method] = answer;
    }
    if (!isRight) return wrong(fmt::format("\"{}\" is unknown or of a wrong kind", name));
  }
  *this = std::move(next);
  return {};
}

Value SimulatedDevice::Call(std::string_view method, std::span<const Value> arguments) {
  // Records the call before the look-up, so that unanswered ones are listed too. The 1001st call
  // pushes out the oldest.
  calls.push_back({std::string(method), {arguments.begin(), arguments.end()}});
  if (calls.size() > MostCalls) calls.pop_front();
  const Value* found = answers.Find(method);
  if (!found) {
    LogOnce(LogKind::Info, fmt::format("the simulated device has no answer to {}", method));
    return {};
  }
  // Copies the answer, because an answer that is a function may change the list of answers.
  Value answer = *found;
  if (auto* function = answer.AsFunction()) return (*function)(arguments);
  if (!AreMessages(answer)) return answer;
  for (auto& message : *answer.AsList()) Send(message);
  return {};
}

}  // namespace sprout
