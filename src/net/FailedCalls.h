#pragma once
// Reports failed server calls to the maker, so that faults on users' devices are noticed: the address, the
// error and the circumstances, but no personal data. Nothing is stored or sent before the agreement is
// accepted.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/web/Web.h"

namespace sprout {

struct FailedCall {
  std::string service;  // the name of the client that made the call
  std::string url;
  TextPairs headers, form;
  std::string error;
};

// A row of the maker's error table. Rows with the same time in seconds count as equal.
struct BmobLoggerBean {
  std::string userId, urlApi, responseEror, requestTime, requestBody, requestHeater;
  bool operator==(const BmobLoggerBean& other) const { return requestTime == other.requestTime; }
};

// The client of the service that stores the error table.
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

// Sends reports of failed calls at once. Those that can't be delivered are kept in a file. It belongs to the
// learner and the sub-app that were active when the manager was first used.
class BmobLoggerManager {
 public:
  static BmobLoggerManager& Instance();
  static BmobLoggerManager& GetInstance() { return Instance(); }

  void BmobLoggerReport(const FailedCall& call);
  // Sends the reports that are still waiting; home screens call it when they open.
  void SupplementReportAsync();
  const std::vector<BmobLoggerBean>& GetList() const { return rows; }
  void AddList(const BmobLoggerBean& row);
  Task RemoveList(BmobLoggerBean row);  // removes a row from the waiting ones after two seconds
  void BmobLogger(const BmobLoggerBean& row);
  static std::string GetDateTimeMilliseconds(int64_t milliseconds);  // formats a time for China's time zone

 private:
  BmobLoggerManager();
  Task PostAll(std::vector<BmobLoggerBean> waiting);
  void Save();

  std::string dataFolder, configPath;
  std::vector<BmobLoggerBean> rows;  // the reports that wait to be sent; the file contains the same
  bool isSaving = false, hasChanged = false;
};

// Removes long numbers, such as phone numbers, and the parameters of addresses from a text.
std::string WithoutPersonalData(std::string_view text);

}  // namespace sprout
