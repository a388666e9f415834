/*
 * Turns a failed download into one message for the learner. FailedText tests the causes in a fixed
 * order and adds a short name from StatusName or FailureKind where the server or the connection is
 * to blame.
 */
#include "pinyin/training/TrainHttpDownload.h"

#include "resources/FileUtil.h"

namespace sprout::TrainHttpDownload {
namespace {

// Codes missing from the table are returned as digits: 404 gives "NotFound", 418 gives "418".
std::string StatusName(int status) {
  static constexpr std::pair<int, const char*> Names[] = {{304, "NotModified"},
                                                          {400, "BadRequest"},
                                                          {401, "Unauthorized"},
                                                          {403, "Forbidden"},
                                                          {404, "NotFound"},
                                                          {408, "RequestTimeout"},
                                                          {410, "Gone"},
                                                          {416, "RequestedRangeNotSatisfiable"},
                                                          {429, "TooManyRequests"},
                                                          {500, "InternalServerError"},
                                                          {502, "BadGateway"},
                                                          {503, "ServiceUnavailable"},
                                                          {504, "GatewayTimeout"}};
  const auto* found = std::ranges::find(Names, status, [](auto& name) { return name.first; });
  return found == std::end(Names) ? std::to_string(status) : found->second;
}

// The first match wins, and case matters. "Could not resolve host" gives "NameResolutionFailure".
// If no phrase matches, status 0 means that no reply came at all.
const char* FailureKind(const WebReply& refusal) {
  auto says = [&](const char* words) { return refusal.error.find(words) != std::string::npos; };
  if (says("timed out") || says("Timeout")) return "Timeout";
  if (says("resolve")) return "NameResolutionFailure";
  if (says("certificate")) return "TrustFailure";
  return refusal.status == 0 ? "ConnectFailure" : "ReceiveFailure";
}

}  // namespace

std::string FailedText(const std::string& message, const WebReply& refusal) {
  if (message == FileUtil::DiskIsFull) return message;
  // Tested before the error text, so a 503 that also carries an error is reported as
  // "ServiceUnavailable".
  if (refusal.status >= 400) return "下载文件失败，请重试！（" + StatusName(refusal.status) + "）";
  if (!refusal.error.empty()) return fmt::format("下载网络异常，请重试！（{}）", FailureKind(refusal));
  // Left for replies below 400 without an error text, such as 304.
  if (refusal.status != 0) return "下载文件失败，请检测网络！（" + StatusName(refusal.status) + "）";
  // An empty reply points to the device, so the downloader's own text is appended.
  return "下载失败，文件读写异常,请重试！" + message;
}

}  // namespace sprout::TrainHttpDownload
