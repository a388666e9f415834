#pragma once
// The literacy login scene: a short welcome, then one large start button that continues with the known
// account, or as a guest. All other buttons are for parents.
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
  void ShowLogin1();  // opens the phone dialog; once after a logout it offers the last account instead
  void KdvLigin();    // logs in on the partner tablet

  void ClickSkin();  // skips the login
  void ClickPrivacy();
  void ClickShowPrivacy() {}
  void ClickHyperlinks(int index);  // opens a page: 1 agreement, 2 privacy policy, 3 phone carrier's terms
  void ClickLink(std::string index) { ClickHyperlinks(std::atoi(index.c_str())); }
  void ClickShare();
  void ClickService();
  void ClickReport();
  void ClickReport2() { ClickReport(); }
  void WebServiceCloseCallback() {}  // called by the device when the page closes
  void UpdatePrivacyStatus(bool isAgree);

  void Start() override;

 private:
  DESCRIBED;
  Task ShowAnim();
  Task ShowAnimAudio();
  void ShowBegin();  // shows the buttons after the welcome
  void GoOn();
  void PlayBgAudioLogin();
  void ConsentToPrivacyUpdate();

  Ref<Image> btnPrivacy;
  Asset<Picture> sPrivacyOff, sPrivacyOn;
  Ref<AudioSource> audioBg, audioDub;
  Ref<Object> title, begin, beginSatr, fish, zef, plane1, plane2, btnGuest, btnSkip, btnLoginType, btnLeftTop;
  Ref<Text> textVersion;

  int privacyStatus = 0;
  bool isStarting = false;  // the start button was pressed and its voice is still playing
  Subscription consent, status;
};

}  // namespace sprout
