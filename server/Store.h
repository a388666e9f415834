#pragma once
// The server's database. It contains accounts, logins, and the learners' data, which is divided into lists
// with names.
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
  // Opens the database. When less than `keptFromGuests` bytes of the disk are free, only accounts with a
  // phone number can store data.
  static Result<Store> Open(const std::string& folder, int64_t keptFromGuests);

  // Finds an account by its device, phone number or login provider. `identity` begins with "device:",
  // "mobile:" or "provider:wechat:".
  int64_t AccountWith(std::string_view identity);  // returns the number of the account; 0 if there is none
  int64_t NewAccount();
  void Identify(int64_t account, std::string_view identity);
  std::string MobileOf(int64_t account);
  bool HasProvider(int64_t account);
  void DropNumber(int64_t account);

  static std::string NewToken();
  // Returns the login token of an account on a device. It is created at the login and stays the same until
  // the device logs out.
  std::string TokenFor(int64_t account, std::string_view device);
  int64_t AccountWithToken(std::string_view token);
  bool KnowsDevice(int64_t account, std::string_view device);
  // Returns on how many other devices the account was used since the time `since`.
  int64_t OtherDevices(int64_t account, std::string_view device, int64_t since);
  // Deletes the login with this token, unless the device has logged in again after the time `lastUsed`.
  void EndLogin(std::string_view token, int64_t lastUsed);
  // Logs the account out on the device that hasn't used it for longest, but not on the device `exceptOn`.
  void EndOldestLogin(int64_t account, std::string_view exceptOn, int64_t since);

  // A row in a learner's list. Lists are sorted by `item`. `changed` is the time at which the row was last
  // changed.
  struct Row {
    Value item;  // the row's key in the list, a number or a text
    Record value;
    int64_t changed;
  };
  std::vector<Row> Rows(int64_t account, std::string_view list);
  bool Has(int64_t account, std::string_view list, const Value& item);
  // Returns the keys in a learner's list that are in no other learner's list of this name.
  std::vector<std::string> OwnKeys(int64_t account, std::string_view list);
  Record Find(int64_t account, std::string_view list, const Value& item);
  void Save(int64_t account, std::string_view list, const Value& item, const Record& value);
  void Remove(int64_t account, std::string_view list, const Value& item);
  void Clear(int64_t account, std::string_view list);
  // Deletes the rows of a list that weren't changed since the time `before`.
  void Forget(int64_t account, std::string_view list, int64_t before);

  // Deletes an account with all its data. Its number is kept, so that no other learner gets the same.
  void Close(int64_t account);
  std::vector<std::string> DevicesOf(int64_t account);

  // A learner in a ranking. `reached` is the number of rows in the learner's list in which `field` has the
  // value `value`, such as completed lessons.
  struct Standing {
    int64_t account, reached;
    Value last;  // the greatest `item` in the learner's list
  };
  std::vector<Standing> Ranking(std::string_view list, std::string_view field, int64_t value);
  int64_t Created(int64_t account);

  // Returns when a list of the content folder was last changed, which is when its `digest` was first seen. Up
  // to 18 hours are added, which depend on the digest. So different lists have different times, even on two
  // servers whose clocks began at the same moment. Each change makes the time greater.
  int64_t ChangeTime(std::string_view list, std::string_view digest);

  // These functions store texts that the server needs after a restart, such as its port. A text is deleted
  // after a day if it is a JSON object with the field `at`, a time, or `day`, the number of a day. Everything
  // about phone numbers and network addresses must be stored like this.
  std::string Recall(std::string_view key);
  void Remember(std::string_view key, std::string_view value);
  void ForgetText(std::string_view key);
  // Deletes all stored texts whose keys begin with `beginning`.
  void ForgetTexts(std::string_view beginning);

  // Runs `steps` as one database transaction. If a step fails or a list gets too long, the database stays
  // unchanged.
  Result<void> Together(const std::function<void()>& steps);

 private:
  Store(Database database, std::string folder, int64_t keptFromGuests)
      : database(std::move(database)), folder(std::move(folder)), keptFromGuests(keptFromGuests) {}
  template <class... V>
  std::vector<Record> Ask(std::string_view sql, const V&... values);
  template <class... V>
  void Do(std::string_view sql, const V&... values);

  void ForgetOldTexts();
  bool HasRoom(int64_t account, std::string_view list);
  void DropForgottenGuests();

  Database database;
  std::string folder;
  int64_t keptFromGuests;
  int64_t lastDrop = 0;       // when unused guest accounts were last deleted
  int64_t lastForgotten = 0;  // when old texts were last deleted
  // The following fields describe the current transaction:
  std::set<std::pair<int64_t, std::string>> grown;  // the lists that have become longer in this transaction
  std::optional<Error> failure;                     // the first error in this transaction
  // True if the disk is so full that only the lists of accounts with a phone number may still grow.
  bool isShort = false;
  bool hasClosed = false;  // true if an account was closed in this transaction
};

}  // namespace sprout::server
