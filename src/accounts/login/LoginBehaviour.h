#pragma once
// The literacy login scene: a short welcome, then one large start button, which goes on with what is known
// of the child. Everything else is for parents.
#include "engine/core/Bus.h"
#include "engine/core/Object.h"

namespace sprout {

class AudioSource;
class Image;
class Picture;
class Text;

class LoginBehaviour : public Component {
 public:
  void ClickBegin();
  void ClickLoginType();
  void ClickGuest();
  void ShowLogin1();  // the phone dialog, or once after a logout the offer to use the last account
  void KdvLigin();    // on the partner's tablet

  void ClickSkin();  // past the login
  void ClickPrivacy();
  void ClickShowPrivacy() {}
  void ClickHyperlinks(int index);  // 1 agreement, 2 privacy, 3 the carrier's
  void ClickLink(std::string index) { ClickHyperlinks(std::atoi(index.c_str())); }
  void ClickShare();
  void ClickService();
  void ClickReport();
  void ClickReport2() { ClickReport(); }
  void WebServiceCloseCallback() {}  // told by the device
  void UpdatePrivacyStatus(bool isAgree);

  void Start() override;

 private:
  DESCRIBED;
  Task ShowAnim();
  Task ShowAnimAudio();
  void ShowBegin();  // after the welcome
  void GoOn();
  void PlayBgAudioLogin();
  void ConsentToPrivacyUpdate();

  Ref<Image> btnPrivacy;
  Asset<Picture> sPrivacyOff, sPrivacyOn;
  Ref<AudioSource> audioBg, audioDub;
  Ref<Object> title, begin, beginSatr, fish, zef, plane1, plane2, btnGuest, btnSkip, btnLoginType, btnLeftTop;
  Ref<Text> textVersion;

  int privacyStatus = 0;
  bool isStarting = false;  // the start button was pressed and still speaks
  Subscription consent, status;
};

}  // namespace sprout
