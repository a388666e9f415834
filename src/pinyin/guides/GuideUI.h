#pragma once
// The spoken guides of the pinyin home. The first leads to lesson 1, the next to the activities, and the
// one after lesson 4 to spelling. Each is an overlay with a finger; the next one follows when the voice
// ends or the child taps.
#include <string>
#include <vector>

#include "engine/sound/AudioSource.h"
#include "pinyin/guides/GuideStatus.h"

namespace sprout {

class LevelSceneUI;

class GuideUI : public Component {
 public:
  static bool IsFilmDue();  // the guide's film comes first; its player calls ShowGuide afterwards

  void ShowGuide();          // shows the guide that is due, if any
  bool ShowFreeLessonTip();  // points at the free lesson; returns false if the home offers none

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

  bool m_CancelSingleGuide = true;  // one closable guide covers all activities, instead of one guide each
  bool removeWelcomeGuide = true;   // skips the welcome guide; the first tap starts lesson 1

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
  GuideStatus guideStatus{};  // which guide was due when the home opened
  bool isimmediatelyShow = false;
  std::vector<std::string> guideNameList;
  size_t guideIndex = 0;
  Ref<Object> guide;
  Ref<LevelSceneUI> goLevelSceneUI;
  std::string audio_name;
  Timer audioEffectTask;
};

}  // namespace sprout
