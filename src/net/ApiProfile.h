#pragma once
// Describes how requests to a back end are built: who sends them, which parameters and headers they have, in
// which order, and how they are signed. ApiClient.cpp builds the requests from this description.
#include <cstdint>
#include <span>
#include <string>

#include "platform/Channels.h"
#include "platform/SubApp.h"

namespace sprout {

struct ApiProfile;

// The data from which the parameters and headers of one request are computed.
struct ApiRequest {
  const ApiProfile& profile;
  std::string url;
  Channel channel;  // the distribution channel of the application; requests are signed with its tag
  LearnerLogin learner;
  int64_t time = 0;
};

// A parameter or a header of a request. If its value is empty, it is left out.
struct ApiField {
  const char* name;
  std::string (*value)(const ApiRequest&);
  // If true, the parameter is not added if the address already contains its name.
  bool unlessMentioned = false;
};

struct ApiProfile {
  const char* service;  // the name of the client in reports about failed requests
  std::function<Channel()> channel;
  std::function<LearnerLogin()> learner;
  std::vector<ApiField> parameters, headers;
  std::string (*sign)(const ApiRequest&);
  double timeout = 20;
  const char* emptyQuery = "?";  // the text with which the query begins if the address has none
  // If true, requests are only sent to servers whose certificate has the known public key.
  bool pinned = true;
  bool reportsUploads = true;
  bool pinsThird = pinned;  // like `pinned`, but for requests to servers of other providers
  // The protocol for POST requests, if it differs from this one. Failed POST requests are not reported then.
  const ApiProfile* poster = nullptr;
  // The name of the client in reports about failed requests to other providers.
  const char* thirdService = service;
};

namespace ApiProfiles {
extern const ApiProfile Chinese, Current, Math, Knowledge, English, Centre, Song, Pinyin, CommonCentre,
    CommonPinyin;
}

}  // namespace sprout
