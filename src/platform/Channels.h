#pragma once
// The distribution channels. The device reports the name of the channel through which the application was
// installed. Each back end knows the channel by a number and by a tag, which is part of the signatures.
#include <string>
#include <string_view>

namespace sprout {

struct Channel {
  int id = 0;
  std::string tag;
};

// Finds a channel by name in a back end's table ("chinese", "pinyin", "english", "math", "knowledge",
// "centre"). Unknown names give the official channel.
Channel FindChannel(std::string_view table, std::string_view name);

// The name of the distribution channel, as the device reports it. Empty on devices other than Android ones.
std::string ReportedChannel();

// The distribution channel for pinyin. Until SetChannelInfo has asked the device, it is the official one.
const Channel& PinyinChannel();
void SetPinyinChannel(std::string_view reported);

}  // namespace sprout
