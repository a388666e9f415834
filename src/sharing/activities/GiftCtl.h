#pragma once
// The scene "GiftScene", which shows a web page in portrait orientation: the invitation for friends or a
// promotional activity. When the page calls the application, the device sends a message to the object
// "GiftCtl".
#include "sharing/Share.h"
#include "sharing/activities/VerticalShareCtl.h"

namespace sprout {

namespace ApplicationUtil {
// What GiftScene shows. If `linkType` is "invite", it is the invitation for friends, otherwise the web page
// at `webviewUrl`.
inline std::string linkType, webviewUrl;
// 2 while GiftScene is open, otherwise 0. The application itself doesn't read this value.
inline int gifLastScene = 0;
}  // namespace ApplicationUtil

class GiftCtl : public Component {
 public:
  static void OpenInvitation() { Open("invite", {}); }
  static void Open(std::string linkType, std::string webviewUrl);
  static std::string PageAddress();

  void Start() override;
  void AndroidGetUid(std::string uid);
  // Shares the invitation with a WeChat friend (`msg` is "0"), in WeChat Moments ("1") or with QQ ("2").
  void AndroidGotoShare(std::string msg);
  // Makes the poster with the invitation, without sharing it.
  void RequestQrCide(std::string uid);
  void GotoShare(std::string msg);
  void GoBack(std::string unused);

 private:
  DESCRIBED;
  using Failed = std::function<void(std::string message)>;
  static void GetQrcode(const std::string& invite_id,
                        std::function<void(bool ok, std::string text)> callback);
  void getwindowresult(const std::string& base64, Action written, Failed failed);

  Ref<VerticalShareCtl> vsCtl;
  Ref<Share> share;
  std::string androidUid;
  bool isLeaving = false;
};

}  // namespace sprout
