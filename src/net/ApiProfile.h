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

// The data from which the parameters and headers of a request are computed.
struct ApiRequest {
  const ApiProfile& profile;
  std::string url;
  Channel channel;  // the distribution channel, with its number and the salt for signatures
  Learner learner;
  int64_t time = 0;
};

// A query parameter or a header of a request. It is left out if its value is empty.
struct ApiField {
  const char* name;
  std::string (*value)(const ApiRequest&);
  bool unlessMentioned = false;  // if true, the parameter is also left out if the address already contains it
};

struct ApiProfile {
  const char* service;  // the client's name in reports of failed calls
  std::function<Channel()> channel;
  std::function<Learner()> learner;
  std::vector<ApiField> parameters, headers;
  std::string (*sign)(const ApiRequest&);
  double timeout = 20;
  const char* emptyQuery = "?";  // the text that begins the query of an address without one
  bool pinned = true;            // if true, requests are sent only to servers with the pinned key
  bool reportsUploads = true;
  bool pinsThird = pinned;  // true if the key is also checked for addresses of other providers
  // The protocol to use for POST requests; if it is set, their failures are not reported.
  const ApiProfile* poster = nullptr;
  const char* thirdService = service;  // the client's name in reports of failed calls to other providers
};

namespace ApiProfiles {
extern const ApiProfile Chinese, Current, Math, Knowledge, English, Centre, Song, Pinyin, CommonCentre,
    CommonPinyin;
}

}  // namespace sprout
