#pragma once
// The forms that permit uploading a learner's recordings, one for each file. The reply may also contain a
// picture.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Value.h"

namespace sprout {

// The server's reply. If a form lacks a field, JsonMap returns false, and the whole reply is invalid.
struct UploadAudioTokenInfo {
  std::vector<std::map<std::string, std::string>> tokens;
  std::string buffer;  // the picture, encoded as Base64
  bool JsonMap(const Value& data) { return Read(data, {"policy", "authorization"}); }

 protected:
  bool Read(const Value& data, std::initializer_list<const char*> keys);
};

struct EnglishUploadAudioTokenInfo : UploadAudioTokenInfo {
  bool JsonMap(const Value& data) {
    return Read(data, {"policy", "url", "host", "Signature", "OSSAccessKeyId", "key", "callback"});
  }
};

}  // namespace sprout
