#pragma once
// The distribution channels: the device reports under which name this copy was published, and every back end
// knows it by a number and a tag that goes into the signatures.
#include <string>
#include <string_view>

namespace sprout {

struct Channel {
  int id = 0;
  std::string tag;
};

// The row of that name in a back end's table ("chinese", "pinyin", "english", "math", "knowledge", "centre"),
// or the official row when there is none.
Channel FindChannel(std::string_view table, std::string_view name);

// The name that the device reports; empty off Android.
std::string ReportedChannel();

// The pinyin application's channel: the official one until the device was asked.
const Channel& PinyinChannel();
void SetPinyinChannel(std::string_view reported);

}  // namespace sprout
