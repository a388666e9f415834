#include "Store.h"

#include <openssl/rand.h>

#include <ctime>
#include <random>

#include "Call.h"
#include "Limits.h"
#include "Server.h"
#include "engine/core/Json.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"

namespace sprout::server {
namespace {

constexpr std::string_view FirstTables[] = {
    "create table if not exists accounts(id integer primary key, created integer not null)",
    "create table if not exists identities(name text primary key, account integer not null) without rowid",
    "create table if not exists logins(token text primary key, account integer not null, "
    "device text not null, unique(account, device)) without rowid",
    "create table if not exists lists(account integer, list text, item, value text not null, "
    "changed integer not null, primary key(account, list, item)) without rowid",
    "create table if not exists changes(list text primary key, digest text not null, time integer not null)",
    "create table if not exists texts(name text primary key, value text not null)",
};
constexpr std::string_view DevicesInUse[] = {
    "create index identities_of on identities(account)",
    "alter table logins add column used integer not null default 0",
};
constexpr std::string_view FolderMayMove[] = {
    // The name of an uploaded file is enough to find it. All other files are now stored by their path in the
    // content folder, which is also in the key of the text with their hash.
    "delete from texts where name like 'file %'",
    "insert or replace into texts select 'file ' || substr(value, 1, instr(value, ' ') - 1), "
    "substr(name, length('hash of ') + 1) from texts where name like 'hash of %'",
};
constexpr std::string_view LatestAccounts[] = {
    // The account that has logged in last on a device gets the identity "latest:" and the device's name.
    "insert or replace into identities select 'latest:' || substr(name, length('device:') + 1), account "
    "from identities where name like 'device:%'",
    "insert or replace into identities select 'latest:' || device, account from "
    "(select device, account, max(used) from logins where used > 0 group by device)",
    // Earlier versions also stored something for clients without a login, which then all of them got.
    "delete from lists where account = 0",
};
constexpr std::string_view DatedTexts[] = {
    // Rate limits are now records with a time, so that they can be forgotten. The other texts are no longer
    // used.
    "delete from texts where name like 'accounts from %' or name like 'messages for address %' or name like "
    "'wrong codes from %' or name = 'day of counts' or value = ''",
};
// The steps that bring an older database to the current version. Each version adds something to the one
// before. A step that was released must never be changed. Databases from before the first version number
// already have the first tables and count as version 0.
constexpr std::span<const std::string_view> Versions[] = {FirstTables, DevicesInUse, FolderMayMove,
                                                          LatestAccounts, DatedTexts};

const Value& First(const std::vector<Record>& rows) {
  static const Value none;
  return rows.empty() ? none : rows[0].begin()->value;
}
int64_t FirstInt(const std::vector<Record>& rows) {
  const int64_t* found = First(rows).AsInt();
  return found ? *found : 0;
}
std::string FirstText(const std::vector<Record>& rows) {
  const std::string* found = First(rows).AsText();
  return found ? *found : "";
}

Record ParseRecord(const Value& text) {
  auto parsed = ParseJson(text.AsText() ? *text.AsText() : "");
  return parsed && parsed->AsRecord() ? *parsed->AsRecord() : Record();
}

// One list of each learner. "cross join" lets SQLite look it up for one account after the other; otherwise it
// would read all lists of all learners.
constexpr std::string_view ListOfEach = "accounts cross join lists on account = id and list = ?";

}  // namespace

std::string Store::NewToken() {
  unsigned char bytes[16];
  RAND_bytes(bytes, sizeof bytes);
  return Hex({reinterpret_cast<char*>(bytes), sizeof bytes});
}

Result<Store> Store::Open(const std::string& folder, int64_t keptFromGuests) {
  auto database = Database::OpenOrRenew(Paths::Join(folder, "server.db"));
  if (!database) return database.error();
  Store store(*database, folder, keptFromGuests);
  store.Ask("pragma journal_mode = wal");
  store.Ask("pragma secure_delete = on");
  store.Ask("pragma synchronous = normal");
  const auto version = static_cast<size_t>(FirstInt(store.Ask("pragma user_version")));
  if (store.failure) return *store.failure;
  if (version > std::size(Versions))
    return Error{DataIsNewer,
                 folder + " was used by a later version of this program; get that version with git pull"};
  if (version == std::size(Versions)) return store;
  auto updated = store.Together([&] {
    for (const auto& steps : std::span(Versions).subspan(version))
      for (std::string_view sql : steps) store.Ask(sql);
    store.Ask(fmt::format("pragma user_version = {}", std::size(Versions)));
  });
  if (!updated) return updated.error();
  return store;
}

template <class... V>
std::vector<Record> Store::Ask(std::string_view sql, const V&... values) {
  const std::vector<Value> list{Value(values)...};
  auto rows = database.Query(sql, list);
  if (rows) return std::move(*rows);
  if (!failure) failure = rows.error();
  return {};
}

template <class... V>
void Store::Do(std::string_view sql, const V&... values) {
  const std::vector<Value> list{Value(values)...};
  auto done = database.Run(sql, list);
  if (!done && !failure) failure = done.error();
}

Result<void> Store::Together(const std::function<void()>& steps) {
  failure.reset();
  grown.clear();
  isShort = !CheckRoom(folder, static_cast<uint64_t>(keptFromGuests));
  hasClosed = false;
  auto done = database.Together([&]() -> Result<void> {
    if (isShort) DropForgottenGuests();
    steps();
    for (const auto& [account, list] : grown)
      if (!HasRoom(account, list))
        return Error{"保存的内容太多", fmt::format("the list \"{}\" has no more room", list)};
    if (failure) return *failure;
    return {};
  });
  // Clears the database's write-ahead log, because it still contains the data of the account that was closed.
  if (done && hasClosed) Ask("pragma wal_checkpoint(truncate)");
  if (done) ForgetOldTexts();
  return done;
}

// Deletes texts that are needed only for a day. Their time is in the future if the clock was set back since.
void Store::ForgetOldTexts() {
  const int64_t now = time(nullptr);
  if (std::abs(now - lastForgotten) < 3600) return;
  lastForgotten = now;
  Do("delete from texts where case when json_valid(value) then abs(coalesce(json_extract(value, '$.at'), "
     "json_extract(value, '$.day') * 86400) - ?) > 86400 end",
     now);
}

bool Store::HasRoom(int64_t account, std::string_view list) {
  constexpr std::string_view Size =
      "select sum(length(item) + length(value) + 32) from lists where account = ?";
  const int64_t size = FirstInt(Ask(fmt::format("{} and list = ?", Size), account, list));
  // A short list is accepted at once, because adding up the sizes of all the learner's lists takes longer.
  if (size <= LargestList / 10) return true;
  return size <= LargestList && FirstInt(Ask(Size, account)) <= LargestAccount;
}

// Deletes guest accounts that were not used for a long time and have no progress.
void Store::DropForgottenGuests() {
  const int64_t now = time(nullptr), latest = now - DeviceInUseSeconds;
  if (now < lastDrop + 86400) return;  // deletes guests at most once a day
  lastDrop = now;
  for (const Record& row :
       Ask("select id from accounts where created between 1 and ? and not exists(select 1 from lists where "
           "account = id) and not exists(select 1 from logins where account = id and used > ?) and not "
           "exists(select 1 from identities where account = id and substr(name, 1, 7) not in "
           "('device:', 'latest:'))",
           latest, latest))
    Close(IntOf(*row.Find("id")));
}

int64_t Store::AccountWith(std::string_view identity) {
  return FirstInt(Ask("select account from identities where name = ?", identity));
}

int64_t Store::NewAccount() {
  // The number is random, because devices name files after the learner's number. It must not be one that was
  // given to another learner by another server, or by this one after the backup that it now uses was made.
  // Clients can only handle user ids of 31 bits, which are ten times as large.
  std::random_device random;
  std::uniform_int_distribution<int64_t> numbers(1000, 199'999'999);
  int64_t account = numbers(random);
  while (FirstInt(Ask("select count(*) from accounts where id = ?", account))) account = numbers(random);
  Do("insert into accounts(id, created) values(?, ?)", account, time(nullptr));
  return account;
}

void Store::Identify(int64_t account, std::string_view identity) {
  Do("insert or replace into identities(name, account) values(?, ?)", identity, account);
}

std::string Store::MobileOf(int64_t account) {
  return FirstText(
      Ask("select substr(name, 8) from identities where account = ? and name like 'mobile:%'", account));
}

bool Store::HasProvider(int64_t account) {
  return FirstInt(
      Ask("select count(*) from identities where account = ? and name like 'provider:%'", account));
}

void Store::DropNumber(int64_t account) {
  Do("delete from identities where account = ? and name like 'mobile:%'", account);
}

std::string Store::TokenFor(int64_t account, std::string_view device) {
  Do("insert into logins(token, account, device, used) values(?, ?, ?, ?) on conflict(account, device) do "
     "update set used = excluded.used",
     NewToken(), account, device, time(nullptr));
  Identify(account, fmt::format("latest:{}", device));
  return FirstText(Ask("select token from logins where account = ? and device = ?", account, device));
}

int64_t Store::AccountWithToken(std::string_view token) {
  return token.empty() ? 0 : FirstInt(Ask("select account from logins where token = ?", token));
}

bool Store::KnowsDevice(int64_t account, std::string_view device) {
  return FirstInt(Ask("select count(*) from logins where account = ? and device = ?", account, device)) > 0;
}

int64_t Store::OtherDevices(int64_t account, std::string_view device, int64_t since) {
  return FirstInt(Ask("select count(*) from logins where account = ? and device <> ? and used > ?", account,
                      device, since));
}

void Store::EndLogin(std::string_view token, int64_t lastUsed) {
  // A login from the future was made before the clock was set back.
  Do("delete from logins where token = ? and not (used > ? and used <= ?)", token, lastUsed, time(nullptr));
}

void Store::EndOldestLogin(int64_t account, std::string_view exceptOn, int64_t since) {
  Do("delete from logins where token = (select token from logins where account = ? and device <> ? and "
     "used > ? order by used limit 1)",
     account, exceptOn, since);
}

std::vector<Store::Row> Store::Rows(int64_t account, std::string_view list) {
  std::vector<Row> rows;
  for (const Record& row :
       Ask("select item, value, changed from lists where account = ? and list = ? order by item", account,
           list))
    rows.push_back({*row.Find("item"), ParseRecord(*row.Find("value")), IntOf(*row.Find("changed"))});
  return rows;
}

bool Store::Has(int64_t account, std::string_view list, const Value& item) {
  return FirstInt(
      Ask("select count(*) from lists where account = ? and list = ? and item = ?", account, list, item));
}

std::vector<std::string> Store::OwnKeys(int64_t account, std::string_view list) {
  std::vector<std::string> keys;
  for (const Record& row : Ask(fmt::format("select item from lists where account = ? and list = ? and item "
                                           "not in (select item from {} and id <> ?)",
                                           ListOfEach),
                               account, list, list, account))
    keys.push_back(PlainText(*row.Find("item")));
  return keys;
}

Record Store::Find(int64_t account, std::string_view list, const Value& item) {
  return ParseRecord(
      First(Ask("select value from lists where account = ? and list = ? and item = ?", account, list, item)));
}

void Store::Save(int64_t account, std::string_view list, const Value& item, const Record& value) {
  const std::string text = WriteJson(value);
  if (isShort && MobileOf(account).empty() && text.size() > WriteJson(Find(account, list, item)).size() &&
      !failure)
    failure = Error{"保存的内容太多", "the rest of the disk is for families with a number"};
  grown.emplace(account, list);
  Do("insert into lists(account, list, item, value, changed) values(?, ?, ?, ?, ?) on conflict do update set "
     "value = excluded.value, changed = excluded.changed where value <> excluded.value",
     account, list, item, text, time(nullptr));
}

void Store::Remove(int64_t account, std::string_view list, const Value& item) {
  Do("delete from lists where account = ? and list = ? and item = ?", account, list, item);
}

std::vector<Store::Standing> Store::Ranking(std::string_view list, std::string_view field, int64_t value) {
  std::vector<Standing> ranking;
  for (const Record& row :
       Ask(fmt::format("select id, sum(json_extract(value, ?) = ?) as reached, max(item) as last from {} "
                       "group by id order by reached desc, created, id",
                       ListOfEach),
           fmt::format("$.{}", field), value, list))
    ranking.push_back({IntOf(*row.Find("id")), IntOf(*row.Find("reached")), *row.Find("last")});
  return ranking;
}

int64_t Store::Created(int64_t account) {
  return FirstInt(Ask("select created from accounts where id = ?", account));
}

std::vector<std::string> Store::DevicesOf(int64_t account) {
  std::vector<std::string> devices;
  for (const Record& row : Ask("select device from logins where account = ?", account))
    devices.push_back(*row.Find("device")->AsText());
  return devices;
}

void Store::Close(int64_t account) {
  hasClosed = true;
  for (const char* table : {"identities", "logins", "lists"})
    Do(fmt::format("delete from {} where account = ?", table), account);
  Do("update accounts set created = 0 where id = ?", account);
}

void Store::Clear(int64_t account, std::string_view list) {
  Do("delete from lists where account = ? and list = ?", account, list);
}

void Store::Forget(int64_t account, std::string_view list, int64_t before) {
  Do("delete from lists where account = ? and list = ? and changed < ?", account, list, before);
}

int64_t Store::ChangeTime(std::string_view list, std::string_view digest) {
  const int64_t added = 1 + std::stoi(std::string(digest.substr(0, 4)), nullptr, 16);
  Do("insert into changes(list, digest, time) values(?, ?, ?) on conflict do update set "
     "digest = excluded.digest, time = max(time + ?, excluded.time) where digest <> excluded.digest",
     list, digest, time(nullptr) + added, added);
  return FirstInt(Ask("select time from changes where list = ?", list));
}

std::string Store::Recall(std::string_view key) {
  return FirstText(Ask("select value from texts where name = ?", key));
}

void Store::Remember(std::string_view key, std::string_view value) {
  Do("insert into texts(name, value) values(?, ?) on conflict do update set "
     "value = excluded.value where value <> excluded.value",
     key, value);
}

void Store::ForgetText(std::string_view key) { Do("delete from texts where name = ?", key); }

void Store::ForgetTexts(std::string_view beginning) {
  Do("delete from texts where substr(name, 1, length(?)) = ?", beginning, beginning);
}

}  // namespace sprout::server
