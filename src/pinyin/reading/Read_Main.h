#pragma once
// The activity "reading aloud". The child hears a card, records its own voice, listens to the recording and
// decides whether it was right. The activity is complete when all cards of the list are right.
#include "engine/core/Object.h"
#include "engine/core/Resource.h"
#include "pinyin/reading/ReadResource.h"

namespace sprout {

class Armature;
class AudioSource;
class Clip;
class Text;

// A card in the activity "reading aloud".
struct Read_Character {
  Ref<Object> _inst;
  Read_Character_Detail _detail;
  Box _spriteBounds;
  bool _isChecked = false;  // true if the child has marked its own reading as right
};

class Read_Main : public Component {
 public:
  // These two numbers choose the cards, and must be set before "ReadScene" is loaded. `levelId` selects all
  // cards of a lesson that has two reading activities. If it is 0, `readIndex` selects the cards of a single
  // activity.
  static inline int readIndex = 1, levelId = 0;
  static inline std::string _configPath;

  void Awake() override;
  void Update() override;
  void OnDestroy() override;

 private:
  DESCRIBED;
  void GameStart();
  bool readConfig();
  void FindParts();
  void initCharacters();
  Box showCharacter(Object* _object, int _index) const;
  void ApplyRecordAudioPermission() const;

  void Press(Object* button);
  bool PressCardButton(Object* button);
  void Release();
  void buttonClicked(Object* _object, bool _isClicked) const;
  void ShowPicture(Object* button, const std::string& name) const;
  void SetBlackBgActive(bool _isActive);
  void CloseDialog();
  void checkRecorded(int _index);
  void checkIsRight() const;
  void recorderAnimationEventHandler(const std::string& animation);

  Task PlayAudio(int _index);
  void ShowStandardAudio() { StartTask(PlayAudio(0)); }
  void moveRight() { Move(1); }
  void moveLeft() { Move(-1); }
  void Move(int step);
  Task moving(Ref<Object> _object, bool _isShow);
  void startRecroding();
  Task SaveRecording();
  Task playRecrodedAudio();
  Task Judge(Ref<Object> button, bool isRight);
  void checkReadCheckEnd() const;
  static void SubmitResult();

  Read_Character& Shown() { return _chracterList[curIndex]; }
  std::string ShownContents() const { return _chracterList.at(curIndex)._detail.contents; }
  bool TakesTaps() const { return isTouched; }

  bool isPad = false;
  Ref<Object> _characterInst;  // the template from which all cards are copied

  Read_Character_Mode configInfo;
  int _character_index = 0;  // the index of the card that is shown first; chosen at random
  std::vector<Read_Character> _chracterList;
  int curIndex = 0, audioIndex = 0;
  bool chineseAudioPlaying = false;
  bool isTouched = false;       // true if the screen for reading aloud reacts to taps
  bool _mask_enable = false;    // true while the child records its voice or listens to the recording
  bool _listen_enable = false;  // true if the card has a recording to listen to
  bool _check_enable = false;   // true if the child may now judge its reading as right or wrong
  bool _black_bg_active = false;
  Ref<Object> _clickedObject;  // the button that the child is holding down
  std::shared_ptr<Clip> _RecordAudio;

  Ref<Object> blackBg, btnListen, btnConfirm, dialog, bgRight, bgNormal;
  Ref<Armature> speaker, recording, listening;
  Ref<AudioSource> question;  // asks the child whether it has read well
  Ref<Text> nums;
};

}  // namespace sprout
