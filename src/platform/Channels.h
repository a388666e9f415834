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

// The channel's name as the device reports it; empty if the device is not an Android one.
std::string ReportedChannel();

// The channel for pinyin: the official one until SetChannelInfo has asked the device.
const Channel& PinyinChannel();
void SetPinyinChannel(std::string_view reported);

}  // namespace sprout
