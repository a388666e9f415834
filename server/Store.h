#pragma once
// The server's database: accounts, logins, and whatever a learner has done as rows of named lists.
#include <cstdint>
#include <optional>
#include <set>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Value.h"
#include "engine/files/Database.h"

namespace sprout::server {

class Store {
 public:
  // Guests leave `reserve` bytes of the disk to families with a number.
  static Result<Store> Open(const std::string& folder, int64_t reserve);

  // An account is reached by any of its identities: "device:...", "mobile:...", "provider:wechat:...".
  int64_t AccountWith(std::string_view identity);  // 0 when there is none
  int64_t NewAccount();
  void Identify(int64_t account, std::string_view identity);
  std::string MobileOf(int64_t account);
  bool HasProvider(int64_t account);
  void DropNumber(int64_t account);

  static std::string NewToken();
  // One token for each account on each device, the same as long as both exist.
  std::string TokenFor(int64_t account, std::string_view device);
  int64_t AccountWithToken(std::string_view token);
  bool KnowsDevice(int64_t account, std::string_view device);
  int64_t OtherDevices(int64_t account, std::string_view device, int64_t since);  // that have logged in
  void EndLogin(int64_t account, std::string_view device);
  // Of these devices, the one that was unused for longest.
  void EndOldestLogin(int64_t account, std::string_view exceptOn, int64_t since);

  // The rows of a list in the order of their items; `changed` tells when a row got its present value.
  struct Row {
    Value item;  // a number or a text
    Record value;
    int64_t changed;
  };
  std::vector<Row> Rows(int64_t account, std::string_view list);
  bool Has(int64_t account, std::string_view list, const Value& item);
  int64_t Owners(std::string_view list, const Value& item);  // how many accounts have it
  Record Find(int64_t account, std::string_view list, const Value& item);
  void Save(int64_t account, std::string_view list, const Value& item, const Record& value);
  void Remove(int64_t account, std::string_view list, const Value& item);
  void Clear(int64_t account, std::string_view list);
  void Forget(int64_t account, std::string_view list,
              int64_t before);  // rows that have not changed since then

  // Nothing is left of the account but its number, which no other learner gets; nor in the file's free pages.
  void Close(int64_t account);
  std::vector<std::string> DevicesOf(int64_t account);

  // The accounts that have rows of a list, by how many of them have a value in a field.
  struct Standing {
    int64_t account, reached;
    Value last;  // of the list's items
  };
  std::vector<Standing> Ranking(std::string_view list, std::string_view field, int64_t value);
  int64_t Created(int64_t account);

  // The time of a list's last change, never 0 and the same until `digest` differs.
  int64_t ChangeTime(std::string_view list, std::string_view digest);

  // Texts that outlive the program: the port, addresses of files.
  std::string Recall(std::string_view key);
  void Remember(std::string_view key, std::string_view value);
  void ForgetText(std::string_view key);
  void ForgetTexts(std::string_view beginning);  // of their keys
  void ForgetCounts(int64_t today);              // of other days

  // All changes that `steps` makes, or none of them when one fails or a list grows beyond its room.
  Result<void> Together(const std::function<void()>& steps);

 private:
  Store(Database database, std::string folder, int64_t reserve)
      : database(std::move(database)), folder(std::move(folder)), reserve(reserve) {}
  template <class... V>
  std::vector<Record> Ask(std::string_view sql, const V&... values);
  template <class... V>
  void Do(std::string_view sql, const V&... values);

  bool HasRoom(int64_t account, std::string_view list);
  bool HasFreeDisk() const;
  void DropForgottenGuests();

  Database database;
  std::string folder;
  int64_t reserve;
  int64_t lastDrop = 0;  // of forgotten guests
  // Since `Together` began:
  std::set<std::pair<int64_t, std::string>> grown;  // lists that got rows
  std::optional<Error> failure;                     // the first one
  bool isShort = false;                             // only the reserve is left of the disk
  bool hasClosed = false;                           // an account
};

}  // namespace sprout::server
