/*
 * Holds the one current device, which is a NoDevice until Set replaces it, and forwards calls to
 * it. Answers that come later travel the other way: SendToObject queues them for the main thread,
 * where the receiver is looked up by name.
 */
#include "engine/device/HostDevice.h"

#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/Workers.h"
#include "engine/core/World.h"

namespace sprout {
namespace {

// The default device, for desktop computers: every call returns an empty value.
class NoDevice : public HostDevice {
  Value Call(std::string_view, std::span<const Value>) override { return {}; }
  bool IsAndroid() const override { return false; }
  std::string Package() const override { return {}; }
  std::string Version() const override { return "1.0"; }
  Reachability Network() const override { return Reachability::Wifi; }
};

std::unique_ptr<HostDevice>& Present() {
  static std::unique_ptr<HostDevice> device = std::make_unique<NoDevice>();
  return device;
}

}  // namespace

std::string HostDevice::Ask(std::string_view method, std::initializer_list<Value> arguments) {
  return PlainText(Get().Call(method, std::span(arguments.begin(), arguments.size())));
}
void HostDevice::TellAndroid(std::string_view method, std::initializer_list<Value> arguments) {
  if (Get().IsAndroid()) Get().Call(method, std::span(arguments.begin(), arguments.size()));
}

HostDevice& HostDevice::Get() { return *Present(); }
void HostDevice::Set(std::unique_ptr<HostDevice> device) {
  // Null brings back a NoDevice, so Get has a device to return. The previous device is destroyed
  // here, which ends references obtained from Get.
  Present() = device ? std::move(device) : std::make_unique<NoDevice>();
}

void SendToObject(std::string object, std::string method, std::string text) {
  RunOnMain([object = std::move(object), method = std::move(method), text = std::move(text)] {
    Object* target = FindObject(object);
    // An empty text is first passed as an argument; if no component takes it, the method is tried
    // without arguments.
    if (!CallOnObject(target, method, {text}) && !(text.empty() && CallOnObject(target, method)))
      LogWarning("the device's answer finds no {}.{}", object, method);
  });
}

}  // namespace sprout
