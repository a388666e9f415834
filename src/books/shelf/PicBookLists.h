#pragma once
// The server's replies with the catalogue of the Chinese picture books. The field `data` is used even if the
// reply has an error code. It is empty if the request failed.
#include "net/Reply.h"

namespace sprout {

// A category or a book in the server's reply.
struct ListData {
  int huiben_id = 0, rank = 0, elite = 0, category_id = 0;
  std::string name, image;
};

struct PackageData {
  int package_id = 0, huiben_id = 0, size_byte = 0;
  std::string ver, file;
};

template <class Row>
struct CatalogueReply {
  int err_code = 0;
  std::vector<Row> data;

  explicit CatalogueReply(const ApiReply& reply) {
    if (!reply.ok) return;
    err_code = JsonDataConverter::GetInt(reply.Json(), "err_code");
    if (const Value::List* rows = reply.Json()["data"].AsList())
      for (const Value& row : *rows) ReadModel(data.emplace_back(), row);
  }
};
using ListModel = CatalogueReply<ListData>;
using PackageModel = CatalogueReply<PackageData>;

}  // namespace sprout
