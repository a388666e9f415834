#pragma once
// "GiftScene": shows the invitation or an activity's web page in the device's web view, in portrait
// orientation. The page answers through the device, which sends its messages to the object "GiftCtl".
#include "sharing/Share.h"
#include "sharing/activities/VerticalShareCtl.h"

namespace sprout {

namespace ApplicationUtil {
// linkType "invite" opens the invitation, any other the page at webviewUrl
inline std::string linkType, webviewUrl;
inline int gifLastScene = 0;  // 2 while an activity's web page is open
}  // namespace ApplicationUtil

class GiftCtl : public Component {
 public:
  static void OpenInvitation() { Open("invite", {}); }
  static void Open(std::string linkType, std::string webviewUrl);
  static std::string PageAddress();

  void Start() override;
  void AndroidGetUid(std::string uid);
  void AndroidGotoShare(std::string msg);  // `msg` is "0" for a WeChat friend, "1" for Moments, "2" for QQ
  void RequestQrCide(std::string uid);     // makes the poster without sharing it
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
