#pragma once
// The map of the pinyin lessons, behind the home's buttons. It has four pages of five lessons, with their
// stars and a marker on the child's current lesson.
#include <vector>

#include "engine/core/Object.h"
#include "engine/sound/AudioSource.h"
#include "pinyin/ui/PageViewSpell.h"

namespace sprout {

class MainLevelUI : public Component {
 public:
  void PlayBgAudio();  // stays silent if music is switched off in the settings
  void StopBgAudio();
  void refreshUI();  // shows the progress after it has changed

  void OnClickLevel(int levelId);
  void ShowLevelUI(int levelId);  // opens the lesson's panel, unless a cup was just given
  void onClickCategory1() { TurnTo(1); }
  void onClickCategory2() { TurnTo(2); }
  void onClickCategory3() { TurnTo(3); }
  void onClickCategory4() { TurnTo(4); }
  void pageChanged(int index);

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
  void Speak(const std::string& name) const;

  Ref<Object> categoryLock2, categoryLock3, categoryLock4;
  Ref<Object> PanelCategory1, PanelCategory2, PanelCategory3, PanelCategory4;
  Ref<Object> categoryOn1, categoryOn2, categoryOn3, categoryOn4;
  Ref<Object> CommonStartViedo;
  Ref<AudioSource> musicPlayer, effectPlayer;
  Ref<Object> levelTags;
  std::vector<Vec2> arrLevelTags;  // the marker's position at each lesson, in units
  Ref<PageViewSpell> pageView;
  bool isPad = false;

  int studyLevel = 1, categoryId = 1;
  bool isInit = false;  // the map is turning the page by itself, so it doesn't speak the page's name
};

}  // namespace sprout
