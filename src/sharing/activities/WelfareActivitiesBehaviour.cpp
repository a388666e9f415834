// The scene "WelfareActivitiesScene", which opens on top of a home screen. It shows the poster of the current
// promotional activity and a button to take part.
#include "engine/device/HostDevice.h"
#include "engine/ui/Image.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "sharing/activities/ActivityListDal.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {

class WelfareActivitiesBehaviour : public Component {
 public:
  void Awake() override {
    // One flag picks the layout, the address and the image to fill, so the three must stay in
    // step. If the stored address isn't a web address, no download starts.
    const bool isPad = ApplicationUtil::IsDeviceForPad();
    ObjPad->SetActive(isPad);
    ObjMobile->SetActive(!isPad);
    const std::string url =
        (isPad ? UserDefaultKey::activityPadImage : UserDefaultKey::activityMobileImage).Get();
    if (IsWebAddress(url)) StartTask(DownloadImage(url, isPad ? imgPadBg : imgBg));
  }

  void ClickParticipateIn() {
    const std::string url = UserDefaultKey::activityUrl.Get();
    // The mini program takes precedence over the web page. Without WeChat, an empty address is
    // still passed on, but other text that isn't a web address is ignored.
    if (IsWeChatInstalled())
      HostDevice::TellAndroid("WXLaunchMiniProgram",
                              {UserDefaultKey::activityAppid.Get(), UserDefaultKey::activityPage.Get()});
    else if (url.empty() || IsWebAddress(url)) HostDevice::TellAndroid("ShowWebExtension", {url});
  }

  void ClickBack() { PackageSceneHelper::OnBackScene("WelfareActivitiesScene"); }

 private:
  DESCRIBED;
  // The address is taken by value because the coroutine goes on after Awake has returned, when a
  // reference to its local string would dangle.
  static Task DownloadImage(std::string url, Ref<Image> image) {
    const Asset<Picture> poster = co_await FetchPicture(url, 20);
    // The image may be gone by the time the download ends, so it is tested along with the poster.
    if (poster && image) image->SetPicture(poster);
  }

  Ref<Object> ObjMobile, ObjPad;
  Ref<Image> imgBg, imgPadBg;
};

DESCRIBE(WelfareActivitiesBehaviour, Field(ObjMobile), Field(ObjPad), Field(imgBg), Field(imgPadBg),
         Method(ClickParticipateIn), Method(ClickBack));

}  // namespace sprout
