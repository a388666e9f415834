/*
 * Shows a web page and turns its requests to share into a poster. The server makes a QR code for a
 * user ID, `vsCtl` saves the poster with it, and `share` sends the file. AndroidGetUid must come
 * before AndroidGotoShare, which uses the stored ID. Failures are reported to the web page when
 * sharing, but as a message in the application when RequestQrCide only makes the poster.
 */
#include "sharing/activities/GiftCtl.h"

#include "accounts/Membership.h"
#include "engine/device/HostDevice.h"
#include "engine/files/Digest.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "net/ApiClient.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "ui/Say.h"
#include "ui/pictures/LoadTexture.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {

void GiftCtl::Open(std::string linkType, std::string webviewUrl) {
  // These values carry the choice into the next scene, so they must be set before it is loaded:
  // Start reads them there through PageAddress.
  ApplicationUtil::linkType = std::move(linkType);
  ApplicationUtil::webviewUrl = std::move(webviewUrl);
  ApplicationUtil::gifLastScene = 2;
  PackageSceneHelper::LoadWebScene();
}

std::string GiftCtl::PageAddress() {
  if (ApplicationUtil::linkType != "invite") return ApplicationUtil::webviewUrl;
  const HostDevice& device = HostDevice::Get();
  // The parameters are joined on with "&", so the stored address must already contain a "?" and a
  // first parameter.
  return fmt::format("{}&user_id={}&platform={}&framework_ver={}", UserDefaultKey::InviteUrl.Get(),
                     Membership.UserId(), device.IsAndroid() ? "android" : "", device.Version());
}

void GiftCtl::Start() {
  const std::string address = PageAddress();
  if (!IsWebAddress(address))
    return ShowMsg("这个页面暂时打不开。", [self = Ref(this)] {
      if (self) self->GoBack({});
    });
  HostDevice::Ask("SetOrientation", {HostDevice::Get().IsAndroid() ? "portrait" : "upright"});
  HostDevice::TellAndroid("ShowX5Webview", {address});
}

void GiftCtl::AndroidGetUid(std::string uid) {
  LogInfo("uid~>{}", uid);
  androidUid = std::move(uid);
}

void GiftCtl::GetQrcode(const std::string& invite_id, std::function<void(bool, std::string)> callback) {
  const std::string url =
      SubApps::Chinese.host + "mina/promotion/gen-invite-qr?invite_id=" + EscapeUrl(invite_id);
  LogInfo("GetQrcode url={}", url);
  ChineseNetworkService().CallAPI(url, [callback](const ApiReply& reply) {
    const ApiStringValueInfo answer = GetStringValue(reply);
    // The callback's single text has two meanings: the QR code in Base64 after a success,
    // otherwise the error message. Its first argument tells which.
    const std::string& text = answer ? answer.Data : answer.ErrMsg;
    LogInfo("GetQrcode text={} {}", bool(answer), text);
    callback(bool(answer), text);
  });
}

// Bad Base64, bytes that aren't a picture, and a missing `vsCtl` all end in the same failure
// message. `written` may be empty, as RequestQrCide passes it.
void GiftCtl::getwindowresult(const std::string& base64, Action written, Failed failed) {
  const Action giveUp = [failed] { failed("分享失败"); };
  const Result<std::string> bytes = DecodeBase64(base64);
  const auto code = bytes ? Picture::Decode(*bytes) : bytes.error();
  if (code && vsCtl) vsCtl->SaveImage(*code, std::move(written), giveUp);
  else giveUp();
}

void GiftCtl::AndroidGotoShare(std::string msg) {
  LogInfo("androidUid ~>{}", androidUid);
  const Failed failed = [](std::string text) { HostDevice::TellAndroid("WebShowLoadError", {text}); };
  // Runs once the poster is saved. If the scene has closed meanwhile, nothing is shared, but the
  // device is still told to end its loading display.
  const Action written = [self = Ref(this), msg] {
    if (self) self->GotoShare(msg);
    HostDevice::TellAndroid("CloseShareLoading");
  };
  GetQrcode(androidUid, [self = Ref(this), written, failed](bool ok, std::string text) {
    if (!ok) failed(text);
    else if (self) self->getwindowresult(text, written, failed);
    else written();
  });
}

void GiftCtl::RequestQrCide(std::string uid) {
  const Failed failed = [](std::string text) { ShowMsg(text); };
  GetQrcode(uid, [self = Ref(this), failed](bool ok, std::string text) {
    LogInfo("RequestQrCide text~->{}", text);
    if (!ok) failed(text);
    else if (self) self->getwindowresult(text, {}, failed);
  });
}

void GiftCtl::GotoShare(std::string msg) {
  const std::string path = VerticalShareCtl::PosterPath();
  LogInfo("GotoShare~>{}", path);
  // Sent as a LocalPicture, so Share waits if this file is still being written. Any other value of
  // `msg` shares nothing.
  if (msg == "0") share->wxpyShareBtnClick(Share::LocalPicture, path, "", "", "");
  if (msg == "1") share->wxpyqShareBtnClick(Share::LocalPicture, path, "", "", "");
  if (msg == "2") share->QQShareBtnClick(Share::LocalPicture, path, "", "", "");
}

void GiftCtl::GoBack(std::string) {
  // Leaving may be requested twice, for example by the page and by the message in Start. Only the
  // first call changes the scene.
  if (std::exchange(isLeaving, true)) return;
  ApplicationUtil::AllowLandscape();
  PackageSceneHelper::WebBackScene();
  ApplicationUtil::gifLastScene = 0;
}

DESCRIBE(GiftCtl, Field(vsCtl), Field(share), Field(androidUid), Method(AndroidGetUid),
         Method(AndroidGotoShare), Method(RequestQrCide), Method(GotoShare), Method(GoBack));

}  // namespace sprout
