#pragma once
// The server's permission to upload a learner's recordings. It consists of one upload form for each file. It
// may include a QR code, which is printed on the poster with which the child shares a recorded book.
#include <map>
#include <string>
#include <vector>

#include "engine/core/Value.h"

namespace sprout {

// The server's reply with the upload forms. If a form lacks a field, the whole reply counts as invalid, and
// JsonMap returns false.
struct UploadAudioTokenInfo {
  std::vector<std::map<std::string, std::string>> tokens;
  std::string buffer;  // the picture of the QR code, in Base64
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
