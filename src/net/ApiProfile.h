#pragma once
// Describes the protocol of a back end: how the caller identifies itself, the parameters and headers of each
// request in their order, and the signature. ApiClient.cpp builds requests from it.
#include <cstdint>
#include <span>
#include <string>

#include "platform/Channels.h"
#include "platform/SubApp.h"

namespace sprout {

struct ApiProfile;

// The data from which the parameters of a request are computed.
struct ApiRequest {
  const ApiProfile& profile;
  std::string url;
  Channel channel;  // the channel, with its number and the salt for signatures
  Learner learner;
  int64_t time = 0;
};

// A query parameter or a header. It is left out if its value is empty.
struct ApiField {
  const char* name;
  std::string (*value)(const ApiRequest&);
  bool unlessMentioned = false;  // also left out if the address already contains the name
};

struct ApiProfile {
  const char* service;  // the client's name in reports of failed calls
  std::function<Channel()> channel;
  std::function<Learner()> learner;
  std::vector<ApiField> parameters, headers;
  std::string (*sign)(const ApiRequest&);
  double timeout = 20;
  const char* emptyQuery = "?";  // added to an address without a query, before the parameters
  bool pinned = true;            // accept only servers with the pinned key
  bool reportsUploads = true;
  bool pinsThird = pinned;  // also for addresses of other providers
  // The profile to use for POST requests, whose failures are then not reported.
  const ApiProfile* poster = nullptr;
  const char* thirdService = service;  // the client's name in reports of failed calls to other providers
};

namespace ApiProfiles {
extern const ApiProfile Chinese, Current, Math, Knowledge, English, Centre, Song, Pinyin, CommonCentre,
    CommonPinyin;
}

}  // namespace sprout
