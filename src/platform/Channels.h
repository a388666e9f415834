#pragma once
// The distribution channels, such as app stores and partners. The device reports the name of the channel
// through which the application was installed. Each back end has its own number for the channel, and a tag
// with which requests are signed.
#include <string>
#include <string_view>

namespace sprout {

struct Channel {
  int id = 0;
  std::string tag;
};

// Finds a distribution channel by its name in the table of a back end. `table` is "chinese", "pinyin",
// "english", "math", "knowledge" or "centre". If the name is unknown, the result is the first channel of the
// table, which is the official one.
Channel FindChannel(std::string_view table, std::string_view name);

// Returns the name of the distribution channel that the device reports. It is empty if the device doesn't run
// Android.
std::string ReportedChannel();

// Returns the distribution channel with the number and tag that the pinyin back end uses for it. Before
// SetChannelInfo has asked the device, it is the official channel.
const Channel& PinyinChannel();
void SetPinyinChannel(std::string_view reported);

}  // namespace sprout
