#pragma once
// "GiftScene": the invitation or an activity's page, upright in the device's web view. The page talks back
// through the device, which sends its messages to the object "GiftCtl".
#include "sharing/Share.h"
#include "sharing/activities/VerticalShareCtl.h"

namespace sprout {

namespace ApplicationUtil {
inline std::string linkType, webviewUrl;  // "invite", or else the page at that address
inline int gifLastScene = 0;              // 2 while the page is open
}  // namespace ApplicationUtil

class GiftCtl : public Component {
 public:
  static void OpenInvitation() { Open("invite", {}); }
  static void Open(std::string linkType, std::string webviewUrl);
  static std::string PageAddress();

  void Start() override;
  void AndroidGetUid(std::string uid);
  void AndroidGotoShare(std::string msg);  // "0" to a WeChat friend, "1" to Moments, "2" to QQ
  void RequestQrCide(std::string uid);     // makes the poster only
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
