#pragma once
// Offers three other sub-apps over a sub-app's home.
#include "engine/core/Object.h"

namespace sprout {

class AudioSource;

class MoreAppDialog : public Component {
 public:
  static void ShowIfOffered();  // for homes, when they start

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
