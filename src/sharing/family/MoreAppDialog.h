#pragma once
// A dialog on the home screen of a sub-app that suggests three other sub-apps.
#include "engine/core/Object.h"

namespace sprout {

class AudioSource;

class MoreAppDialog : public Component {
 public:
  // Shows the dialog if ApplicationUtil::IsShowMoreAppDialog allows it. Home screens call this function when
  // they open.
  static void ShowIfOffered();

  void Awake() override;
  void Start() override;
  void OnClickBtn(std::string tag);
  void ClooseClick();

 private:
  DESCRIBED;
  Ref<Object> ObjAppChinese, ObjAppSpell, ObjAppEnglish, ObjAppMath, ObjAppSong, ObjAppKnowledge;
  Ref<AudioSource> audioDub;
};

}  // namespace sprout
