#pragma once
// Reports failed server requests to the developers, so that they notice faults on users' devices. A report
// contains the address, the error and the circumstances, but no personal data. Nothing is stored or sent
// before the user has accepted the privacy agreement.
#include <functional>
#include <string>
#include <vector>

#include "engine/core/Task.h"
#include "engine/web/Web.h"

namespace sprout {

struct FailedCall {
  std::string service;  // the name of the client that has sent the request
  std::string url;
  TextPairs headers, form;
  std::string error;
};

// A report, which is a row in the developers' table of errors. Two reports with the same time count as equal.
struct BmobLoggerBean {
  std::string userId, urlApi, responseEror, requestTime, requestBody, requestHeater;
  bool operator==(const BmobLoggerBean& other) const { return requestTime == other.requestTime; }
};

// Sends requests to the service that stores the developers' table of errors.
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

// Sends reports about failed requests. If a report can't be sent, it is kept in a file and sent later. The
// file belongs to the learner and the sub-app that were active when this class was first used.
class BmobLoggerManager {
 public:
  static BmobLoggerManager& Instance();
  static BmobLoggerManager& GetInstance() { return Instance(); }

  void BmobLoggerReport(const FailedCall& call);
  // Sends the reports that could not be sent before. Home screens call it when they open.
  void SupplementReportAsync();
  const std::vector<BmobLoggerBean>& GetList() const { return rows; }
  void AddList(const BmobLoggerBean& row);
  // Removes a sent report from the list of unsent ones, two seconds later.
  Task RemoveList(BmobLoggerBean row);
  void BmobLogger(const BmobLoggerBean& row);
  // Converts a time in milliseconds to text, in China's time zone.
  static std::string GetDateTimeMilliseconds(int64_t milliseconds);

 private:
  BmobLoggerManager();
  Task PostAll(std::vector<BmobLoggerBean> waiting);
  void Save();

  std::string dataFolder, configPath;
  std::vector<BmobLoggerBean> rows;  // the reports that are still to be sent; they are also stored in a file
  bool isSaving = false, hasChanged = false;
};

// Hides long numbers, such as phone numbers, and the parameters of addresses in a text.
std::string WithoutPersonalData(std::string_view text);

}  // namespace sprout
