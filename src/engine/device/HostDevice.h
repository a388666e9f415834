#pragma once
// The interface to the phone's operating system: identifiers, logins, sharing, speech, camera, browser,
// network type, orientation. The application calls its methods by name; answers arrive at a method of a named
// object. On a desktop a simulated device answers.
#include <initializer_list>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Value.h"

namespace sprout {

enum class Reachability { None, Mobile, Wifi };

class HostDevice {
 public:
  virtual ~HostDevice() = default;
  virtual Value Call(std::string_view method, std::span<const Value> arguments = {}) = 0;
  virtual bool IsAndroid() const = 0;
  virtual std::string Package() const = 0;
  virtual std::string Version() const = 0;
  virtual Reachability Network() const = 0;

  // Calls a method of the device and returns its answer as text; empty if there is none.
  static std::string Ask(std::string_view method, std::initializer_list<Value> arguments = {});
  static void TellAndroid(std::string_view method, std::initializer_list<Value> arguments = {});

  static HostDevice& Get();
  static void Set(std::unique_ptr<HostDevice> device);
};

// Delivers the result of a platform call: calls a method of the named object with the result as text. May be
// called from any thread; the method runs at the start of the next frame. If there is no such object, a line
// is logged.
void SendToObject(std::string object, std::string method, std::string text);

}  // namespace sprout
