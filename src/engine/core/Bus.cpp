#include "engine/core/Bus.h"

#include "engine/core/Log.h"

namespace sprout {
namespace {
struct Listening {
  int token;
  Bus::Listener call;
  bool lasts = false;
};
using Listeners = std::vector<std::shared_ptr<Listening>>;
std::map<std::string, Listeners, std::less<>>& listeners() {
  static auto& all = *new std::map<std::string, Listeners, std::less<>>;
  return all;
}
int lastToken = 0;
}  // namespace

void Subscription::Cancel() {
  if (token) Bus::RemoveListener(std::exchange(token, 0));
}

Subscription Subscription::Lasting() && {
  for (auto& [name, all] : listeners())
    for (auto& one : all)
      if (one->token == token) one->lasts = true;
  return std::move(*this);
}

namespace Bus {

int AddListener(std::string_view name, Listener listener) {
  listeners()[std::string(name)].push_back(std::make_shared<Listening>(++lastToken, std::move(listener)));
  return lastToken;
}
void RemoveListener(int token) {
  for (auto& [name, all] : listeners())
    std::erase_if(all, [&](auto& one) {
      if (one->token != token) return false;
      one->call = nullptr;
      return true;
    });
}
void DropListeners(std::string_view exceptPrefix) {
  for (auto& [name, all] : listeners()) {
    if (!exceptPrefix.empty() && name.starts_with(exceptPrefix)) continue;
    for (auto& one : all)
      if (!one->lasts) one->call = nullptr;
    std::erase_if(all, [](auto& one) { return !one->lasts; });
  }
}
void SendValues(std::string_view name, std::span<const Value> arguments) {
  auto found = listeners().find(name);
  if (found == listeners().end()) return;
  Listeners present = found->second;
  for (auto& one : present) {
    Listener call = one->call;  // copies the listener, because it may remove itself while it runs
    if (!call) continue;
    try {
      call(arguments);
    } catch (...) {
      LogException(fmt::format("listener of {}", name));
    }
  }
}

}  // namespace Bus
}  // namespace sprout
