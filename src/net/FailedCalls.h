#pragma once
// Calls that failed are told to the maker, so that faults in the field are seen: which address, which error,
// under which circumstances, but never who or what. Nothing is kept or sent before the agreement was
// accepted.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/web/Web.h"

namespace sprout {

struct FailedCall {
  std::string service;  // the client that made it
  std::string url;
  TextPairs headers, form;
  std::string error;
};

// A row of the table in which the maker reads them. Those of the same second count as one.
struct BmobLoggerBean {
  std::string userId, urlApi, responseEror, requestTime, requestBody, requestHeater;
  bool operator==(const BmobLoggerBean& other) const { return requestTime == other.requestTime; }
};

// The client of the service that keeps that table.
class BmobNetworkService {
 public:
  using Callback = std::function<void(bool ok, std::string text)>;
  static void IRequestByJsonBodyPost(std::string url, std::string json, Callback callback);
  static void PostAPI(std::string url, TextPairs form, Callback callback);
  static void CallAPI(std::string url, Callback callback);
  static bool IsResponseValid(const WebReply& reply) { return reply.Good() && !reply.body.empty(); }

 private:
  static void AddHeader(WebRequest& request);
  static void Ask(WebRequest request, Callback callback);
};

// Sends rows at once; what cannot be delivered waits in a file of the learner and sub-app of its first use.
class BmobLoggerManager {
 public:
  static BmobLoggerManager& Instance();
  static BmobLoggerManager& GetInstance() { return Instance(); }

  void BmobLoggerReport(const FailedCall& call);
  void SupplementReportAsync();  // sends what has been waiting; home screens ask for it when they open
  const std::vector<BmobLoggerBean>& GetList() const { return rows; }
  void AddList(const BmobLoggerBean& row);
  Task RemoveList(BmobLoggerBean row);  // after two seconds
  void BmobLogger(const BmobLoggerBean& row);
  static std::string GetDateTimeMilliseconds(int64_t milliseconds);  // in China, whatever the device's zone

 private:
  BmobLoggerManager();
  Task PostAll(std::vector<BmobLoggerBean> waiting);
  void Save();

  std::string dataFolder, configPath;
  std::vector<BmobLoggerBean> rows;  // as in the file
  bool isSaving = false, hasChanged = false;
};

// A text without long numbers, such as those of phones, and without what addresses in it carry.
std::string WithoutPersonalData(std::string_view text);

}  // namespace sprout
