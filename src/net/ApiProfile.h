#pragma once
// How a back end wants to be spoken to: who the caller is, what every request carries, in which order, and
// how it is signed. The pipeline that walks it is in ApiClient.cpp.
#include <cstdint>
#include <span>
#include <string>

#include "platform/Channels.h"
#include "platform/SubApp.h"

namespace sprout {

struct ApiProfile;

// The input from which a profile computes the values of a request.
struct ApiRequest {
  const ApiProfile& profile;
  std::string url;
  Channel channel;  // the caller's number, and the salt of the signature
  Learner learner;
  int64_t time = 0;
};

// A query parameter or a header. One without a value is left out.
struct ApiField {
  const char* name;
  std::string (*value)(const ApiRequest&);
  bool unlessMentioned = false;  // also left out when the address has its name anywhere
};

struct ApiProfile {
  const char* service;  // in reports of failed calls
  std::function<Channel()> channel;
  std::function<Learner()> learner;
  std::vector<ApiField> parameters, headers;
  std::string (*sign)(const ApiRequest&);
  double timeout = 20;
  const char* emptyQuery = "?";  // begins the query of an address that has none
  bool pinned = true;            // the server must have the known key
  bool reportsUploads = true;
  bool pinsThird = pinned;             // also that of others
  const ApiProfile* poster = nullptr;  // speaks in its place in posts, which then are not reported
  const char* thirdService = service;  // in reports of calls to others
};

namespace ApiProfiles {
extern const ApiProfile Chinese, Current, Math, Knowledge, English, Centre, Song, Pinyin, CommonCentre,
    CommonPinyin;
}

}  // namespace sprout
