#pragma once
// A dialog over a sub-app's home screen that offers three other sub-apps.
#include "engine/core/Object.h"

namespace sprout {

class AudioSource;

class MoreAppDialog : public Component {
 public:
  static void ShowIfOffered();  // called by home screens when they open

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
