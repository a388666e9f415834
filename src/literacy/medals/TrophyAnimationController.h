#pragma once
// Awards medals. The literacy home creates its template, Prefabs/Trophy/Trophy, which shows one new medal at
// most and then removes itself.
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "literacy/medals/TrophyManager.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout {

class TrophyAudioCache : public Component {
 public:
  std::vector<Asset<Clip>> clips;       // of the award, by its Level; on the wall the first says "not yet"
  std::vector<Asset<Clip>> isGetClips;  // on the wall, each medal's saying
};

// The three parts of each medal's picture.
class TrophyImageReplace : public Component {
 public:
  std::vector<Asset<Picture>> hand, middle, bottom;
};

class TrophyAnimationController : public Component {
 public:
  enum Level { Login, SecondLevel, FifthLevel, AnotherLevel };

  // Takes over the server's medals, once on a device.
  struct TrophyGetServerCache {
    static void IRequestServer();
    static bool GetFirstSync() { return TrophyManager::IsSet(TrophyManager::firstSync); }
    static void SetTrophyCache(const TrophyManager::TrophyModel& model);
  };

  static int GetId(int count);  // the medal for so many learned levels; 0 for none
  static bool GetCache(int id) { return TrophyManager::GetCache(id); }
  static void SetCache(int id);  // it is earned, which the server is told
  static void PostTrophyInfo(int id) { TrophyManager::Report(id, true); }
  static bool CheckUpdateOrOldUser() { return TrophyManager::IsSet(TrophyManager::signal); }
  static void GetLocalData();  // gives the medals for what was learned before, without a word
  static void SyncLocalCache(const TrophyManager::TrophyModel& model);

  Action callback;  // after the award of the first or second medal
  // `nextDayCallback` comes after the login medal, else at once.
  void ContinueLogin(int count, Action nextDayCallback);
  void LearnWord(int count);
  void ShowAnimation(bool value, int id = 0);

 private:
  DESCRIBED;
  void Award(int id, Level sound, Action then);
  void ShowPictures(int id);
  Ref<Object> logoCanvas;
  Ref<AnimatorLite> animator;
};

}  // namespace sprout
