#pragma once
// The server's database: accounts, logins, and the learners' data as rows of named lists.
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
  // Guests can't use the last `reserve` bytes of the disk; they are kept for accounts with a phone number.
  static Result<Store> Open(const std::string& folder, int64_t reserve);

  // Finds an account by one of its identities: "device:…", "mobile:…" or "provider:wechat:…".
  int64_t AccountWith(std::string_view identity);  // returns the account's number, or 0 if there is none
  int64_t NewAccount();
  void Identify(int64_t account, std::string_view identity);
  std::string MobileOf(int64_t account);
  bool HasProvider(int64_t account);
  void DropNumber(int64_t account);

  static std::string NewToken();
  // The login token of an account on a device. It stays the same until the login ends.
  std::string TokenFor(int64_t account, std::string_view device);
  int64_t AccountWithToken(std::string_view token);
  bool KnowsDevice(int64_t account, std::string_view device);
  // The number of other devices that have logged in since then.
  int64_t OtherDevices(int64_t account, std::string_view device, int64_t since);
  void EndLogin(int64_t account, std::string_view device);
  // Ends the login on the other device that was unused for longest.
  void EndOldestLogin(int64_t account, std::string_view exceptOn, int64_t since);

  // A row of a list; `changed` is the time of its last change. Lists are sorted by item.
  struct Row {
    Value item;  // the row's key, a number or a text
    Record value;
    int64_t changed;
  };
  std::vector<Row> Rows(int64_t account, std::string_view list);
  bool Has(int64_t account, std::string_view list, const Value& item);
  int64_t Owners(std::string_view list, const Value& item);  // the number of accounts whose list has the item
  Record Find(int64_t account, std::string_view list, const Value& item);
  void Save(int64_t account, std::string_view list, const Value& item, const Record& value);
  void Remove(int64_t account, std::string_view list, const Value& item);
  void Clear(int64_t account, std::string_view list);
  // Removes rows that were last changed before that time.
  void Forget(int64_t account, std::string_view list, int64_t before);

  // Deletes an account with all its data. Only its number remains, so that no other learner gets the same.
  void Close(int64_t account);
  std::vector<std::string> DevicesOf(int64_t account);

  // A learner's place in a ranking. `reached` is the number of rows in which the field has the wanted value.
  struct Standing {
    int64_t account, reached;
    Value last;  // the greatest item of the learner's list
  };
  std::vector<Standing> Ranking(std::string_view list, std::string_view field, int64_t value);
  int64_t Created(int64_t account);

  // The time of the last change to a list of the catalogue, which is when its `digest` changed. Never 0.
  int64_t ChangeTime(std::string_view list, std::string_view digest);

  // Texts that are kept between runs, such as the port and the addresses of files.
  std::string Recall(std::string_view key);
  void Remember(std::string_view key, std::string_view value);
  void ForgetText(std::string_view key);
  void ForgetTexts(std::string_view beginning);  // removes all texts whose keys begin like this
  void ForgetCounts(int64_t today);              // removes the daily counters of earlier days

  // Runs `steps` as one transaction. If a step fails or a list exceeds its limit, nothing is changed.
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
  int64_t lastDrop = 0;  // the time when forgotten guests were last deleted
  // The state of the current transaction:
  std::set<std::pair<int64_t, std::string>> grown;  // the lists to which the transaction has added rows
  std::optional<Error> failure;                     // the first error of the transaction
  bool isShort = false;    // true if the disk has no more free space than the reserve
  bool hasClosed = false;  // true if the transaction has closed an account
};

}  // namespace sprout::server
