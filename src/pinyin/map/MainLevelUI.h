#pragma once
// The map of the pinyin lessons, which lies behind the buttons of the pinyin home screen. It has four pages
// with five lessons each. It shows the stars of each lesson, and marks the child's current lesson.
#include <vector>

#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "pinyin/ui/PageViewSpell.h"

namespace sprout {

class MainLevelUI : public Component {
 public:
  void PlayBgAudio();  // plays the background music, unless it is switched off in the settings
  void StopBgAudio();
  void refreshUI();  // updates the map after the learner's progress has changed

  void OnClickLevel(int levelId);
  void ShowLevelUI(int levelId);  // opens the lesson's panel, unless the child has just earned a trophy
  void onClickCategory1() { TurnTo(1); }
  void onClickCategory2() { TurnTo(2); }
  void onClickCategory3() { TurnTo(3); }
  void onClickCategory4() { TurnTo(4); }
  void pageChanged(int index);
  // Speaks a name, the greeting or a refusal. They share one voice, so that two are never spoken at once.
  void Speak(const std::string& name) const;

  void Awake() override;
  void Start() override;

 private:
  DESCRIBED;
  void ShowBootstrapVideo();
  void FollowLink();
  void ShowProgress(bool isFirst);
  void LevelTagsInit();
  void CategoryMenuInit(bool mInit);
  int TakeReturnedLesson(bool isTipShown);
  void TurnTo(int category);
  void TellDecorations() const;
  void LevelTitleInit() const;
  void ShowLevelStar(Object* node, int id) const;
  void ResetLevelTitleUI(int level) const;
  Object* Page(int category) const;
  Object* Node(int levelId) const;

  Ref<Object> categoryLock2, categoryLock3, categoryLock4;
  Ref<Object> PanelCategory1, PanelCategory2, PanelCategory3, PanelCategory4;
  Ref<Object> categoryOn1, categoryOn2, categoryOn3, categoryOn4;
  Ref<Object> CommonStartViedo;
  Ref<AudioSource> musicPlayer, effectPlayer;
  Ref<Object> levelTags;
  // For each lesson, the position in world units of the mark that is shown while this lesson is the current
  // one.
  std::vector<Vec2> arrLevelTags;
  Ref<PageViewSpell> pageView;
  bool isPad = false;

  int studyLevel = 1, categoryId = 1;
  bool isInit = false;  // true while the map turns a page by itself; the page's name is then not spoken
};

}  // namespace sprout
