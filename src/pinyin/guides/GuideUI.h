#pragma once
// The spoken tutorials of the pinyin home screen, each with a pointing finger. They explain lesson 1, then
// the activities, and after lesson 4 the spelling game.
#include <string>
#include <vector>

#include "engine/sound/AudioSource.h"
#include "pinyin/guides/GuideStatus.h"

namespace sprout {

class LevelSceneUI;

class GuideUI : public Component {
 public:
  // Returns whether a film must be played before the first tutorial; the film player calls ShowGuide when it
  // has ended.
  static bool IsFilmDue();

  void ShowGuide();  // shows the tutorial that is due on the pinyin home screen, if there is one
  // Points at the button that opens the choice of sub-apps; returns false if the pinyin home screen doesn't
  // show this button.
  bool ShowFreeLessonTip();

  static Object* AddGuide(std::string_view guideName, Object* parent);
  Object* AddModuleGuide(std::string_view guideName);
  void RemoveGuide();
  void PlayAudioEffect(std::string audioName);
  void StopAudio();

  void OnClickGuideLevel();
  void OnClickGuideLevelBegin();
  void OnClickGuideSpell();
  void OnClickNextModule();

  void Awake() override { isimmediatelyShow = IsFilmDue(); }
  void Start() override;
  void Update() override;

  // True: one tutorial explains all activities; false: each activity has a tutorial of its own.
  bool m_CancelSingleGuide = true;
  bool removeWelcomeGuide = true;  // true: there is no welcome tutorial, and the first tap starts lesson 1

 private:
  DESCRIBED;
  using Step = void (GuideUI::*)();
  void ShowWelcomeGuide();
  void ShowLevelGuide();
  void ShowModuleGuide();
  void ShowModule();
  void ShowNextModule();
  void ShowSpellGuide();
  void Connect(std::string_view button, Step step);
  void playAudioEffectAndCallback(std::string audioName, Step callback);

  Ref<AudioSource> audioSourceEffect;
  GuideStatus guideStatus{};  // which tutorial was due when the pinyin home screen opened
  bool isimmediatelyShow = false;
  std::vector<std::string> guideNameList;
  size_t guideIndex = 0;
  Ref<Object> guide;
  Ref<LevelSceneUI> goLevelSceneUI;
  std::string audio_name;
  Timer audioEffectTask;
};

}  // namespace sprout
