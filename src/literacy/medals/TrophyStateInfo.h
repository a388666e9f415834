#pragma once
// A medal on the medal wall, and the speech bubble that opens when it is tapped.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "literacy/medals/TrophyAnimationController.h"

namespace sprout {

// The speech bubble of a medal. Its object has three pictures and a text as child objects.
class TrophyHintManager : public Component {
 public:
  // for each medal, the proverb in its speech bubble
  static const std::array<const char*, TrophyManager::LoginMedal> keyWord;

  void ShowHint(bool value);
  // Sets the bubble's text; if `fontSize` is 0, the font size doesn't change.
  void SetText(std::string text, int fontSize = 0);
  int GetFontSize(int index) const { return size.at(index); }
  void Start() override;

 private:
  Text& Content() const { return *object->Child(3)->Get<Text>(); }
  std::vector<int> size;  // for each medal, the font size of its proverb
};

// A medal on the medal wall. The name of its object is "item" plus the medal's number.
class TrophyStateInfo : public Component {
 public:
  void OnClick();
  void ShowHint(bool value);
  void SetAble(bool value) { able_png->SetActive(value); }
  void SetIsGet(bool value) { m_isGet = value; }
  bool CheckTrophyProcess() const { return m_currentNum >= m_totalNum; }
  void GetLocalData();
  void SetCounterText(std::string text) { counter->text = std::move(text); }
  void PlayNotGetAudio() { Play(m_cache->clips.at(0)); }
  void PlayIsGetAudio(int id) { Play(m_cache->isGetClips.at(id - 1)); }
  void Start() override;

 private:
  DESCRIBED;
  int Id() const;
  static void Play(Asset<Clip> clip);

  Ref<Object> able_png;
  Ref<TrophyHintManager> hint;
  Ref<Text> counter;
  // `m_currentNum` is how many levels the child has learned, `m_totalNum` how many the medal needs.
  int m_currentNum = 0, m_totalNum = 10;
  bool m_isGet = false;
  Ref<TrophyAudioCache> m_cache;
  Timer hiding;
};

}  // namespace sprout
