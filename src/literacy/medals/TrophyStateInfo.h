#pragma once
// A medal on the medal wall, and the speech bubble that opens when it is tapped.
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "literacy/medals/TrophyAnimationController.h"

namespace sprout {

// The speech bubble. Its object has three pictures and a text as children.
class TrophyHintManager : public Component {
 public:
  // the proverb that belongs to each medal
  static const std::array<const char*, TrophyManager::LoginMedal> keyWord;

  void ShowHint(bool value);
  void SetText(std::string text, int fontSize = 0);  // 0 keeps the present font size
  int GetFontSize(int index) const { return size.at(index); }
  void Start() override;

 private:
  Text& Content() const { return *object->Child(3)->Get<Text>(); }
  std::vector<int> size;  // the font size for each medal's proverb
};

// A medal on the wall. Its object's name is "item" followed by the medal's number.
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
  int m_currentNum = 0, m_totalNum = 10;  // how many levels are learned, and how many the medal needs
  bool m_isGet = false;
  Ref<TrophyAudioCache> m_cache;
  Timer hiding;
};

}  // namespace sprout
