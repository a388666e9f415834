#pragma once
// Awards new medals to the child on the literacy home screen. Each time the home screen opens, it shows at
// most one new medal.
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"
#include "literacy/medals/TrophyManager.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout {

class TrophyAudioCache : public Component {
 public:
  // The sounds for awarding a medal, in the order of the enumeration Level. The medal wall uses the first one
  // to say "not yet".
  std::vector<Asset<Clip>> clips;
  std::vector<Asset<Clip>> isGetClips;  // for each medal, the proverb that is spoken on the medal wall
};

// The pictures of the medals. Each medal consists of three parts.
class TrophyImageReplace : public Component {
 public:
  std::vector<Asset<Picture>> hand, middle, bottom;
};

class TrophyAnimationController : public Component {
 public:
  enum Level { Login, SecondLevel, FifthLevel, AnotherLevel };

  // Loads the learner's medals from the server. This is only done once on each device.
  struct TrophyGetServerCache {
    static void IRequestServer();
    static bool GetFirstSync() { return TrophyManager::IsSet(TrophyManager::firstSync); }
    static void SetTrophyCache(const TrophyManager::TrophyModel& model);
  };

  // Returns the highest medal that a child with `count` learned levels has earned; 0 if none.
  static int GetId(int count);
  static bool GetCache(int id) { return TrophyManager::GetCache(id); }
  static void SetCache(int id);  // saves that the child has earned this medal, and tells the server
  static void PostTrophyInfo(int id) { TrophyManager::Report(id, true); }
  static bool CheckUpdateOrOldUser() { return TrophyManager::IsSet(TrophyManager::signal); }
  // Gives the medals for levels that the child learned before there were medals. No award is shown for them.
  static void GetLocalData();
  static void SyncLocalCache(const TrophyManager::TrophyModel& model);

  Action callback;  // called after the first or the second medal was awarded
  // Awards the medals that are due. Calls `nextDayCallback` after the medal for returning on another day was
  // shown, or at once if that medal isn't due.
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
