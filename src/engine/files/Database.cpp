#include "engine/files/Database.h"

#include <sqlite3.h>

#include <mutex>

#include "engine/core/Log.h"
#include "engine/files/Digest.h"
#include "engine/files/Files.h"

namespace sprout {
namespace {
constexpr int PatienceInMs = 5000;  // how long a database waits while another program is writing to it
constexpr size_t MostStatements = 100;

using Statement = std::unique_ptr<sqlite3_stmt, decltype(&sqlite3_finalize)>;

bool Bind(sqlite3_stmt* statement, int place, const Value& value) {
  switch (value.kind()) {
    case Value::Kind::None:
      return sqlite3_bind_null(statement, place) == SQLITE_OK;
    case Value::Kind::Bool:
      return sqlite3_bind_int(statement, place, *value.AsBool()) == SQLITE_OK;
    case Value::Kind::Int:
      return sqlite3_bind_int64(statement, place, *value.AsInt()) == SQLITE_OK;
    case Value::Kind::Number:
      return sqlite3_bind_double(statement, place, *value.AsNumber()) == SQLITE_OK;
    case Value::Kind::Text: {
      const std::string& text = *value.AsText();
      return sqlite3_bind_text64(statement, place, text.data(), text.size(), SQLITE_TRANSIENT, SQLITE_UTF8) ==
             SQLITE_OK;
    }
    default:
      return false;
  }
}

Value Column(sqlite3_stmt* statement, int place) {
  switch (sqlite3_column_type(statement, place)) {
    case SQLITE_INTEGER:
      return sqlite3_column_int64(statement, place);
    case SQLITE_FLOAT:
      return sqlite3_column_double(statement, place);
    case SQLITE_NULL:
      return {};
    default: {
      auto* bytes = static_cast<const char*>(sqlite3_column_blob(statement, place));
      return std::string(bytes ? bytes : "", sqlite3_column_bytes(statement, place));
    }
  }
}

// True if the file is no intact database. A file that is only locked or not accessible doesn't count as
// damaged.
bool IsDamaged(const std::string& path) {
  sqlite3* file = nullptr;
  bool isWhole = true;
  const auto read = [](void* whole, int, char** texts, char**) {
    *static_cast<bool*>(whole) &= texts[0] && std::string_view(texts[0]) == "ok";
    return 0;
  };
  int code = sqlite3_open_v2(path.c_str(), &file, SQLITE_OPEN_READWRITE, nullptr);
  if (code == SQLITE_OK) code = sqlite3_exec(file, "PRAGMA integrity_check(1)", read, &isWhole, nullptr);
  sqlite3_close_v2(file);
  return !isWhole || code == SQLITE_CORRUPT || code == SQLITE_NOTADB || code == SQLITE_ERROR;
}
}  // namespace

struct Database::Body {
  sqlite3* file = nullptr;
  std::string path;
  std::recursive_mutex lock;  // a transaction holds this mutex until it ends
  int depth = 0;              // the number of nested transactions
  // Prepared statements by their SQL text. They are kept, because preparing one usually takes longer than
  // running it.
  std::unordered_map<std::string, Statement> statements;

  ~Body() {
    statements.clear();
    sqlite3_close_v2(file);
  }
  Error Failure(std::string_view sql) const {
    bool isFull = sqlite3_errcode(file) == SQLITE_FULL;
    return {isFull ? "There is no space left on this device." : "The data could not be read or saved.",
            fmt::format("{}: {} in: {}", path, sqlite3_errmsg(file), sql)};
  }
  Result<void> Execute(const std::string& sql) {
    if (sqlite3_exec(file, sql.c_str(), nullptr, nullptr, nullptr) != SQLITE_OK) return Failure(sql);
    return {};
  }
  Error Wrong(std::string_view sql, std::string_view why) const {
    return {"The data could not be read or saved.", fmt::format("{}: {} in: {}", path, why, sql)};
  }
  Result<sqlite3_stmt*> Prepare(std::string_view sql) {
    const std::string text(sql);
    if (const auto known = statements.find(text); known != statements.end()) return known->second.get();
    sqlite3_stmt* prepared = nullptr;
    const char* rest = nullptr;
    int code = sqlite3_prepare_v2(file, sql.data(), static_cast<int>(sql.size()), &prepared, &rest);
    Statement statement(prepared, &sqlite3_finalize);
    if (code != SQLITE_OK) return Failure(sql);
    std::string_view remainder = sql.substr(rest - sql.data());
    if (!statement || remainder.find_first_not_of(" \t\r\n;") != std::string_view::npos)
      return Wrong(sql, "there must be one statement");
    if (statements.size() >= MostStatements) statements.clear();
    statements.emplace(text, std::move(statement));
    return prepared;
  }
  Result<std::vector<Record>> Run(std::string_view sql, std::span<const Value> values) {
    const auto known = Prepare(sql);
    if (!known) return known.error();
    sqlite3_stmt* prepared = *known;
    // Resets the prepared statement when the function returns, and frees the values that were bound to it.
    const std::unique_ptr<sqlite3_stmt, void (*)(sqlite3_stmt*)> run(prepared, [](sqlite3_stmt* statement) {
      sqlite3_reset(statement);
      sqlite3_clear_bindings(statement);
    });
    int code = SQLITE_OK;
    if (sqlite3_bind_parameter_count(prepared) != static_cast<int>(values.size()))
      return Wrong(sql, fmt::format("{} values are given", values.size()));
    for (size_t i = 0; i < values.size(); ++i)
      if (!Bind(prepared, static_cast<int>(i) + 1, values[i]))
        return Wrong(sql, fmt::format("value {} is {}", i + 1, NameOf(values[i].kind())));

    std::vector<Record> rows;
    while ((code = sqlite3_step(prepared)) == SQLITE_ROW) {
      std::vector<Record::Entry> row;
      row.reserve(sqlite3_column_count(prepared));
      for (int i = 0; i < sqlite3_column_count(prepared); ++i)
        row.push_back({sqlite3_column_name(prepared, i), Column(prepared, i)});
      rows.emplace_back(std::move(row));
    }
    if (code != SQLITE_DONE) return Failure(sql);
    return rows;
  }
};

Result<Database> Database::Open(const std::string& path) {
  bool isBuiltIn = Folders::IsBuiltIn(path);
  if (!isBuiltIn)
    if (auto made = CreateFolder(Paths::Folder(path)); !made && !Paths::Folder(path).empty())
      return made.error();
  Database database;
  database.body = std::make_shared<Body>();
  Body& body = *database.body;
  body.path = path;
  // Read-only files are opened as immutable; else SQLite would create lock files beside them.
  std::string address = isBuiltIn ? "file:" + EscapeUrl(path) + "?immutable=1" : path;
  int flags = isBuiltIn ? SQLITE_OPEN_READONLY | SQLITE_OPEN_URI : SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE;
  if (sqlite3_open_v2(address.c_str(), &body.file, flags, nullptr) != SQLITE_OK) return body.Failure("open");
  sqlite3_busy_timeout(body.file, PatienceInMs);
  auto pages = body.Run("PRAGMA page_count", {});  // counting the pages fails if the file is no database
  if (!pages) return pages.error();
  bool isNew = (*pages)[0]["page_count"] == Value(0);
  if (isNew)  // a new database gets a write-ahead log, which needs only one disk write for each change
    if (auto set = body.Execute("PRAGMA journal_mode=WAL"); !set) return set.error();
  return database;
}

Result<Database> Database::OpenOrRenew(const std::string& path) {
  if (Folders::IsBuiltIn(path) || !IsDamaged(path)) return Open(path);
  LogWarning("{0} is damaged; it is kept as {0}.damaged", path);
  // The journals of the damaged database are moved away first, because SQLite would apply them to the new
  // one.
  for (const char* ending : {"-wal", "-shm", "-journal", ""})
    if (FileExists(path + ending))
      if (auto moved = MoveFile(path + ending, path + ".damaged" + ending); !moved) return moved.error();
  return Open(path);
}

Result<std::vector<Record>> Database::Query(std::string_view sql, std::span<const Value> values) {
  std::lock_guard guard(body->lock);
  return body->Run(sql, values);
}

Result<int> Database::Run(std::string_view sql, std::span<const Value> values) {
  std::lock_guard guard(body->lock);
  int before = sqlite3_total_changes(body->file);
  auto rows = body->Run(sql, values);
  if (!rows) return rows.error();
  return sqlite3_total_changes(body->file) - before;
}

Result<void> Database::Together(const std::function<Result<void>()>& steps) {
  auto held = body;
  std::lock_guard guard(held->lock);
  std::string name = fmt::format("step{}", held->depth);
  if (auto begun = held->Execute("SAVEPOINT " + name); !begun) return begun;
  ++held->depth;
  auto undo = [&] {
    --held->depth;
    // SQLite may already have undone the transaction by itself, for example when the disk is full.
    if (!sqlite3_get_autocommit(held->file)) (void)held->Execute("ROLLBACK TO " + name + "; RELEASE " + name);
  };
  Result<void> done;
  try {
    done = steps();
  } catch (...) {
    undo();
    throw;
  }
  if (done) done = held->Execute("RELEASE " + name);
  if (!done) {
    undo();
    return done;
  }
  --held->depth;
  return {};
}

}  // namespace sprout
