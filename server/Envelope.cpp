/*
 * Checks the signatures of requests and turns an Answer into the JSON text of a reply. Secrets
 * loads its salts and keys once, and its other methods only read them. Check tries the salts that
 * fit the request's headers and stops at the first match. It uses the timestamp only as a part of
 * the signature; whether that time is recent is a separate question for IsFresh.
 */
#include "Envelope.h"

#include <ctime>

#include "engine/core/Json.h"
#include "engine/files/Digest.h"
#include "net/Signature.h"
#include "platform/BuildSettings.h"

namespace sprout::server {

Secrets::Secrets()
    : song(Setting{"salts.song"}),
      pinyinCentre(Setting{"salts.pinyinCentre"}),
      key(Setting{"keys.reply"}),
      start(Setting{"keys.replyStart"}),
      logApplication(Setting{"keys.logApplication"}),
      logRest(Setting{"keys.logRest"}) {
  // Each row holds a channel number and a salt. Several rows may have the same number, so its
  // salts are collected in a list.
  if (const Record* tables = BuildSetting("channels").AsRecord())
    for (const auto& [table, rows] : *tables)
      for (const auto& [name, row] : *rows.AsRecord()) ofChannel[*row[0].AsInt()].push_back(*row[1].AsText());
}

// Checks the signature of a request. Requests are signed with the channel name of a sub-app. Any sub-app's
// name is accepted, because a sub-app may send requests to the back end of another one.
std::string Secrets::Check(BackEnd backEnd, const std::string& target,
                           const std::function<std::string(const char*)>& header) const {
  if (backEnd == CallLog) {
    const bool right =
        header("X-Bmob-Application-Id") == logApplication && header("X-Bmob-REST-API-Key") == logRest;
    return right ? "" : "wrong keys";
  }
  const int channel = atoi(header("channel-id").c_str());
  const std::string sign = header("sign"), appSign = header("app-sign"), appId = header("app-id");
  std::vector<std::string> salts;
  if (appId == "1") salts = {song};
  else if (appId == "pinyin") salts = {pinyinCentre};
  else if (auto found = ofChannel.find(channel); found != ofChannel.end()) salts = found->second;
  else return "unknown channel";
  const int64_t time = atoll(header("timestamp").c_str());
  // The client may have signed the target as sent or in the form from AsWritten, so both are tried
  // with each salt.
  for (const std::string& written : {target, AsWritten(target)})
    for (const std::string& salt : salts) {
      if (!appSign.empty() && appSign == SignatureOf(written, salt)) return "";
      if (!sign.empty() && sign == PinyinSignatureOf(written, channel, time, salt)) return "";
    }
  return sign.empty() && appSign.empty() ? "no signature" : "wrong signature";
}

std::string Secrets::Encrypt(std::string_view text) const {
  return EncodeBase64(EncodeBase64(EncryptAes(text, key, start).ValueOr("")));
}

bool IsFresh(int64_t timestamp) { return std::abs(timestamp - time(nullptr)) <= ClockTolerance; }

std::string WriteEnvelope(const Answer& answer) {
  Record envelope = Fields(
      {{"err_code", answer.code}, {"err_msg", answer.message}, {"business_code", answer.businessCode}});
  for (const auto& [name, value] : answer.beside) envelope[name] = value;
  if (!answer.text) envelope["data"] = answer.data;
  std::string text = WriteJson(envelope);
  // The text is JSON already and is inserted without parsing it. It replaces the closing brace:
  // {"err_code":0} and the text [1] become {"err_code":0,"data":[1]}. The comma fits because the
  // envelope is never empty.
  if (answer.text) text.replace(text.size() - 1, 1, ",\"data\":" + *answer.text + "}");
  return text;
}

}  // namespace sprout::server
