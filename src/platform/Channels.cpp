/*
 * Reads distribution channels from the build settings, where each back end has a table of rows
 * under "channels". The pinyin channel is looked up once and then kept until SetPinyinChannel
 * replaces it.
 */
#include "platform/Channels.h"

#include "engine/device/HostDevice.h"
#include "platform/BuildSettings.h"

namespace sprout {
namespace {

// A row holds the number first and the tag second. If either is missing or has another type, the
// result is number 0 with an empty tag.
Channel ToChannel(const Value& row) {
  auto* id = row[0].AsInt();
  auto* tag = row[1].AsText();
  return id && tag ? Channel{static_cast<int>(*id), *tag} : Channel();
}

std::optional<Channel> pinyin;

}  // namespace

Channel FindChannel(std::string_view table, std::string_view name) {
  const Record* rows = BuildSetting(fmt::format("channels.{}", table)).AsRecord();
  if (!rows || rows->empty()) return {};
  const Value* row = rows->Find(name);
  return ToChannel(row ? *row : rows->begin()->value);
}

std::string ReportedChannel() {
  return HostDevice::Get().IsAndroid() ? HostDevice::Ask("GetUmConfigTag") : std::string();
}

const Channel& PinyinChannel() {
  if (!pinyin) pinyin = FindChannel("pinyin", {});
  return *pinyin;
}

void SetPinyinChannel(std::string_view reported) {
  auto* names = BuildSetting("pinyinChannels").AsRecord();
  // The pinyin table may list a channel under another name than the device reports. A name without
  // such an entry is looked up unchanged.
  const Value* other = names ? names->Find(reported) : nullptr;
  pinyin = FindChannel("pinyin", other && other->AsText() ? *other->AsText() : reported);
}

}  // namespace sprout
