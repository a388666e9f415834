#pragma once
// Divides a limited resource, such as connections, among network addresses. An address can never have more
// than what is left for others. So a single address gets at most half, and something always remains for the
// next one.
#include <cstdint>
#include <map>
#include <mutex>
#include <string>

namespace sprout::server {

class Shares {
 public:
  explicit Shares(int64_t all) : free(all) {}

  bool Take(const std::string& address, int64_t amount = 1) {
    std::lock_guard hold(mutex);
    int64_t& own = taken[address];
    const bool fits = own + amount <= free;
    if (fits) {
      own += amount;
      free -= amount;
    } else if (!own) {
      taken.erase(address);
    }
    return fits;
  }
  void GiveBack(const std::string& address, int64_t amount = 1) {
    std::lock_guard hold(mutex);
    const auto own = taken.find(address);
    free += amount;
    if (!(own->second -= amount)) taken.erase(own);
  }

 private:
  std::mutex mutex;
  int64_t free;
  std::map<std::string, int64_t> taken;
};

}  // namespace sprout::server
