#pragma once
// The spoken guides of the pinyin home. The first guide leads to lesson 1, the second to the activities, and
// the third, after lesson 4, to the spelling game. Each guide is an overlay with a pointing finger. The next
// one follows when the voice has ended or the child taps.
#include <string>
#include <vector>

#include "engine/sound/AudioSource.h"
#include "pinyin/guides/GuideStatus.h"

namespace sprout {

class LevelSceneUI;

class GuideUI : public Component {
 public:
  // Returns whether the guide's film must be played first; the film player calls ShowGuide when it has ended.
  static bool IsFilmDue();

  void ShowGuide();  // shows the guide that the pinyin home should show next, if there is one
  // Points at the free lesson's button; returns false if the home doesn't show this button.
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

  // True: one guide explains all activities; false: each activity has a guide of its own.
  bool m_CancelSingleGuide = true;
  bool removeWelcomeGuide = true;  // true: there is no welcome guide, and the first tap starts lesson 1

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
  GuideStatus guideStatus{};  // which guide was due when the pinyin home opened
  bool isimmediatelyShow = false;
  std::vector<std::string> guideNameList;
  size_t guideIndex = 0;
  Ref<Object> guide;
  Ref<LevelSceneUI> goLevelSceneUI;
  std::string audio_name;
  Timer audioEffectTask;
};

}  // namespace sprout
