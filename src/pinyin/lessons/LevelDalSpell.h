#pragma once
// Requests to the pinyin back end: the lists of lessons and packages, the times when these lists last
// changed, and the results of the syllable training.
#include <functional>
#include <string>

#include "pinyin/downloads/PinyinPackages.h"
#include "pinyin/training/TrainingResults.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

// A pinyin lesson, with the pictures and titles of its three games.
struct LevelInfoPinYin {
  int LevelId = 0;
  std::string LevelName;
  std::string PreviewImage1, PreviewTitle1, PreviewImage2, PreviewTitle2, PreviewImage3, PreviewTitle3;
  std::string PinyinImage;
};

namespace LevelDalSpell {
void GetList(ListCallback<LevelInfoPinYin> callback);
void GetResList(ListCallback<LevelResInfoSpell> callback);
// Asks when the lists of lessons and packages were last changed; the callback gets null if the request fails.
void GetCacheTime(std::function<void(const CacheTimeInfoPinYin*)> callback);
void GetTrainingRecordList(const std::string& userId, std::function<void(TrainRecordModel)> callback);
void SaveTrainingRecordList(const TrainingLocalResult& result, std::function<void(bool isAccepted)> callback);
std::string GetFrameworkVer(std::string type);
}  // namespace LevelDalSpell

}  // namespace sprout
