#pragma once
// A learner's list in memory and in a JSON file, which follows every change within a frame:
//
//   LearnerList<GoldRecordInfo> gold;
//   gold.Open(LearnerFile(AppType::Chinese, "Gold"));
//   gold.Change().push_back({20, "ChineseGame", 35});
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "net/Reply.h"
#include "platform/Encryption.h"
#include "platform/SubApp.h"
#include "resources/FileUtil.h"

namespace sprout {

// "…/Config/Gold_7.txt" in the folder of that application, whichever is in use.
std::string LearnerFile(AppType app, std::string_view name, std::string_view learnerId);
// The text, with all changes of this frame. Empty when there is none.
std::string ReadLearnerFile(const std::string& path);
// The next change would replace a file that cannot be read, so it is moved aside.
void KeepDamagedFile(const std::string& path, const Error& error);

template <class T>
class LearnerList {
 public:
  void Open(std::string file, bool encrypted = false) {
    path = std::move(file);
    isEncrypted = encrypted;
    list = std::make_shared<std::vector<T>>();
    const std::string text = ReadLearnerFile(path);
    const size_t last = text.find_last_not_of(" \r\n");
    if (last == text.npos) return;
    const Result<std::string> plain = isEncrypted ? DataUtil::AesDecrypt(text.substr(0, last + 1)) : text;
    if (!plain) return KeepDamagedFile(path, plain.error());
    if (auto read = JsonHelper::getListForJson<T>(*plain)) *list = std::move(*read);
    else KeepDamagedFile(path, read.error());
  }
  const std::string& Path() const { return path; }
  const std::vector<T>& operator*() const { return *list; }
  const std::vector<T>* operator->() const { return list.get(); }

  std::vector<T>& Change() {
    const auto take = [list = list, encrypts = isEncrypted] {
      return [copy = *list, encrypts] {
        std::string text = JsonHelper::toJson(copy);
        return encrypts ? DataUtil::AesEncrypt(text) : text;
      };
    };
    FileUtil::SaveSoon(path, take, unwritten);
    return *list;
  }
  std::vector<T>& ChangeUnsaved() { return *list; }  // until the next change is saved
  std::function<void()> unwritten;                   // when a change could not be saved, as on a full disk

 private:
  std::string path;
  bool isEncrypted = false;
  std::shared_ptr<std::vector<T>> list =
      std::make_shared<std::vector<T>>();  // outlives this until it is saved
};

}  // namespace sprout
