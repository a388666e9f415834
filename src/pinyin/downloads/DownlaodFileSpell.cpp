/*
 * Creates the pinyin downloader when it is first needed and labels its downloads with their
 * lesson.
 */
#include "pinyin/downloads/DownlaodFileSpell.h"

#include "platform/MsgConst.h"

namespace sprout {

DownlaodFileSpell& DownlaodFileSpell::_Instance() {
  static Ref<DownlaodFileSpell> one;
  return Make(one, "DownlaodFileSpell");
}

Result<DownloadHandler*> DownlaodFileSpell::StartDownload(std::string url, std::string savePath, bool,
                                                          bool isDownloadService, int levelId) {
  auto started = Fetch(std::move(url), std::move(savePath), MsgConstSpell::ReloadDownload, isDownloadService);
  // A start can fail, or succeed without a handler; the lesson number needs a handler.
  if (started && *started) (*started)->ItemId = levelId;
  return started;
}

}  // namespace sprout
