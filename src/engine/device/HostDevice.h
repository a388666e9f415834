#pragma once
// Everything that a phone's operating system would do: identifiers, logins, sharing, speech, camera, browser,
// network kind, orientation. The application calls it by method name; answers come back to a named object and
// method. On the desktop a simulated device answers.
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

  // Gives the answer as a text, empty when there is none.
  static std::string Ask(std::string_view method, std::initializer_list<Value> arguments = {});
  static void TellAndroid(std::string_view method, std::initializer_list<Value> arguments = {});

  static HostDevice& Get();
  static void Set(std::unique_ptr<HostDevice> device);
};

// An answer of the device: calls the method of any component on the named object with one text. May come from
// any thread; it is delivered at the start of the next frame, and a missing target is logged.
void SendToObject(std::string object, std::string method, std::string text);

}  // namespace sprout
