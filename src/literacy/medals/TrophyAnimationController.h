#pragma once
// Awards medals. The literacy home creates this component with the template Prefabs/Trophy/Trophy. It shows
// at most one new medal and then removes itself.
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "literacy/medals/TrophyManager.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout {

class TrophyAudioCache : public Component {
 public:
  // the award's sounds, in the order of Level; on the medal wall the first one says "not yet"
  std::vector<Asset<Clip>> clips;
  std::vector<Asset<Clip>> isGetClips;  // the spoken proverb of each medal on the medal wall
};

// The pictures of the medals, each of which has three parts.
class TrophyImageReplace : public Component {
 public:
  std::vector<Asset<Picture>> hand, middle, bottom;
};

class TrophyAnimationController : public Component {
 public:
  enum Level { Login, SecondLevel, FifthLevel, AnotherLevel };

  // Loads the learner's medals from the server, once on each device.
  struct TrophyGetServerCache {
    static void IRequestServer();
    static bool GetFirstSync() { return TrophyManager::IsSet(TrophyManager::firstSync); }
    static void SetTrophyCache(const TrophyManager::TrophyModel& model);
  };

  static int GetId(int count);  // the medal that `count` learned levels earn, or 0
  static bool GetCache(int id) { return TrophyManager::GetCache(id); }
  static void SetCache(int id);  // saves the medal as earned and reports it to the server
  static void PostTrophyInfo(int id) { TrophyManager::Report(id, true); }
  static bool CheckUpdateOrOldUser() { return TrophyManager::IsSet(TrophyManager::signal); }
  static void GetLocalData();  // silently gives the medals for levels that were learned before medals existed
  static void SyncLocalCache(const TrophyManager::TrophyModel& model);

  Action callback;  // called after the first or second medal was awarded
  // Awards due medals. `nextDayCallback` is called after the login medal was shown, or at once if it isn't
  // due.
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
