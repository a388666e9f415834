#pragma once
// A list of a learner's records that is kept in memory and in a JSON file. Every change is written to the
// file within the same frame:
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

// Returns the path of a learner's file in the folder of a sub-app, such as "…/Config/Gold_7.txt".
std::string LearnerFile(AppType app, std::string_view name, std::string_view learnerId);
// Reads a learner's file, including changes that are not written yet. Returns an empty text if there is no
// such file.
std::string ReadLearnerFile(const std::string& path);
// Renames a file that can't be read, because the next change would overwrite it.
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
  // Returns the list for changes that needn't be saved at once. They are written together with the next call
  // of Change().
  std::vector<T>& ChangeUnsaved() { return *list; }
  // Called if a change could not be written, for example because the disk is full. Without such a function,
  // the list is written as soon as there is room.
  std::function<void()> unwritten;

 private:
  std::string path;
  bool isEncrypted = false;
  // Shared with the worker thread that saves the list, so that the list can outlive this object.
  std::shared_ptr<std::vector<T>> list = std::make_shared<std::vector<T>>();
};

}  // namespace sprout
