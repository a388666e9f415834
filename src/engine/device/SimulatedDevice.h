#pragma once
// Simulates an Android phone on a desktop. It gives the answers that its file or a test has set, sends
// nothing unasked, and records every call for tests.
#include <deque>
#include <string>
#include <vector>

#include "engine/core/Result.h"
#include "engine/device/HostDevice.h"

namespace sprout {

class SimulatedDevice : public HostDevice {
 public:
  bool android = true;
  std::string package = "com.wuj.app.chinese";
  std::string version = "1.0";
  Reachability network = Reachability::Wifi;
  // The answers by method: a value to return, a list of records {object, method, text} to send back (the text
  // may also be written as JSON), or a function. A method without an answer returns nothing.
  Record answers{{{"GetUmConfigTag", "ZefChinese"}}};

  // Reads a file with {"android", "package", "version", "network": "none", "mobile" or "wifi", "answers":
  // {method: answer}}. If it has an error, nothing changes.
  Result<void> Load(const std::string& file);

  struct Heard {
    std::string method;
    std::vector<Value> arguments;
  };
  std::deque<Heard> calls;  // the application's last thousand calls to the device

  Value Call(std::string_view method, std::span<const Value> arguments = {}) override;
  bool IsAndroid() const override { return android; }
  std::string Package() const override { return package; }
  std::string Version() const override { return version; }
  Reachability Network() const override { return network; }
};

}  // namespace sprout
