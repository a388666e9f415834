#pragma once
// The login screen of the literacy sub-app. After a short welcome, it shows one large start button, which
// continues with the learner's account or as a guest. All other buttons are for parents.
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
  // Opens the dialog for logging in with a phone number. For the first time after a logout, offers to log in
  // to the last account again instead.
  void ShowLogin1();
  void KdvLigin();  // logs in with the account that the tablet's manufacturer supplies

  void ClickSkin();  // goes on without logging in again
  void ClickPrivacy();
  void ClickShowPrivacy() {}
  // Opens a page: 1 is the user agreement, 2 the privacy policy, 3 the phone carrier's terms.
  void ClickHyperlinks(int index);
  void ClickLink(std::string index) { ClickHyperlinks(std::atoi(index.c_str())); }
  void ClickShare();
  void ClickService();
  void ClickReport();
  void ClickReport2() { ClickReport(); }
  void WebServiceCloseCallback() {}  // the device calls this function when the customer service's page closes
  void UpdatePrivacyStatus(bool isAgree);

  void Start() override;

 private:
  DESCRIBED;
  Task ShowAnim();
  Task ShowAnimAudio();
  void ShowBegin();  // shows the start button and the buttons for parents, after the welcome
  void GoOn();
  void PlayBgAudioLogin();
  void ConsentToPrivacyUpdate();

  Ref<Image> btnPrivacy;
  Asset<Picture> sPrivacyOff, sPrivacyOn;
  Ref<AudioSource> audioBg, audioDub;
  Ref<Object> title, begin, beginSatr, fish, zef, plane1, plane2, btnGuest, btnSkip, btnLoginType, btnLeftTop;
  Ref<Text> textVersion;

  int privacyStatus = 0;
  bool isStarting = false;  // whether the start button was pressed and its spoken text is still playing
  Subscription consent, status;
};

}  // namespace sprout
