#pragma once
// Requests to the back end for the Chinese characters of the literacy course and for the learner's progress
// with them. Each callback is called exactly once.
#include <string>

#include "progress/characters/ChineseDictionaryInfo.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

using SavedCallback = std::function<void(ApiBoolValueInfo)>;

namespace ChineseDictionaryDal {
void GetChineseDictionaryList(ListCallback<ChineseDictionaryInfo> callback);
void GetChineseDictionaryUserList(ListCallback<ChineseDictionaryUserInfo> callback);
void UpdateChineseDictionaryUser(std::string strJson, SavedCallback callback);
}  // namespace ChineseDictionaryDal

// A character as earlier versions of the application stored it. They numbered the characters differently.
struct ChineseInfo_Old {
  int wordId = 0;
  std::string word;
  int levelId = 0, pos = 0;
  std::string img_no_enable, img_no_master, img_finish_study;
  int status = 0;
  std::string x, y;
};
struct ChineseUserInfo_Old {
  int wordId = 0, status = 0, userId = 0;
  int lesson = 0, write = 0, practise = 0;
};
namespace ChineseDal_Old {
void GetChineseList(ListCallback<ChineseInfo_Old> callback);
void GetChineseUserList(ListCallback<ChineseUserInfo_Old> callback);
void UpdateChineseUser(std::string strJson, SavedCallback callback);
}  // namespace ChineseDal_Old

}  // namespace sprout
