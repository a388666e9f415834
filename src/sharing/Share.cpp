/*
 * Sends links and picture files to WeChat or QQ through SendTo. The dialog's buttons send the
 * values that the latest ShowShareUrlUI or ShowShareImageUI stored, while the functions for other
 * screens send their own arguments and leave the stored ones alone. The dialog is created when it
 * is first needed, then only hidden and shown again.
 */
#include "sharing/Share.h"

#include "engine/device/HostDevice.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "sharing/SharedPicture.h"
#include "ui/Say.h"

namespace sprout {
namespace {

struct Receiver {
  // The two WeChat receivers call the same device method and differ only in `weChatScene`. It is
  // null for QQ, whose call therefore has five arguments instead of six.
  const char *method, *weChatScene;
};
constexpr Receiver Friend{"weChatShare", "0"}, Moments{"weChatShare", "1"}, QQ{"qqShare", nullptr};

void SayFailed() { ShowMsg("分享失败"); }

void SendTo(Receiver to, int type, std::string url, std::string title, std::string description,
            std::string thumbnail) {
  // Copies all the values, because for a picture this may run much later, when the dialog's fields
  // may already describe something else.
  auto send = [=](bool isThere) {
    if (!isThere) return SayFailed();
    std::vector<Value> arguments{std::to_string(type), url, title, description, thumbnail};
    if (to.weChatScene) arguments.emplace_back(to.weChatScene);
    HostDevice::Get().Call(to.method, arguments);
  };
  // A picture file may still be being written, so it is sent only when SharedPicture reports it; a
  // report of false shows the failure message. Other types have nothing to wait for.
  if (type == Share::LocalPicture) SharedPicture::WhenReady(url, send);
  else send(true);
}

}  // namespace

void Share::ShowShareUrlUI(Object* obj, std::string url, std::string title, std::string description,
                           std::string thumbImageUrl) {
  shareingType = Link;
  shareUrl = std::move(url);
  shareTitle = std::move(title);
  shareDescription = std::move(description);
  shareThumbImageUrl = std::move(thumbImageUrl);
  ShowSheet(obj);
}

void Share::ShowShareImageUI(Object* obj, std::string url) {
  shareingType = LocalPicture;
  shareUrl = url;
  // Clears what an earlier link left behind, since the buttons pass these texts on for pictures
  // too.
  shareTitle = shareDescription = shareThumbImageUrl = "";
  SharedPicture::WhenReady(url, [self = Ref(this), obj = Ref(obj), url](bool isThere) {
    // Another share may have begun during the wait. If "a.png" was requested first and "b.png"
    // after it, the answer for "a.png" ends here and opens no dialog.
    if (!self || self->shareUrl != url) return;
    if (isThere) self->ShowSheet(obj);
    else SayFailed();
  });
}

void Share::ShowSheet(Object* obj) {
  // The click handlers are added only when the dialog is created. Adding them each time it is
  // shown would send the same thing several times for one tap. While the dialog exists, `obj` has
  // no effect.
  if (!shareUI) {
    shareUI = Create(sheetTemplate, obj);
    if (!shareUI) return;
    using Click = std::pair<const char*, void (Share::*)()>;
    for (auto [name, click] : {Click{"wxpy", &Share::wxpyBtnClick}, Click{"wxpyq", &Share::wxpyqBtnClick},
                               Click{"choose", &Share::chooseBtnClick}, Click{"qq", &Share::qqBtnClick}})
      shareUI->FindBelow(name)->Get<Button>()->click.Add([self = Ref(this), click] {
        if (Share* share = self) (share->*click)();
      });
  }
  shareUI->SetActive(true);
  ShowPreview();
}

// Shows in the share dialog what will be sent: the picture, or a preview of the link.
void Share::ShowPreview() {
  Object* link = shareUI->FindBelow("link");
  Image* poster = shareUI->FindBelow("poster")->Get<Image>();
  link->SetActive(shareingType == Link);
  // Hidden until the new picture has loaded, so that a reopened dialog doesn't show the previous
  // one.
  poster->object->SetActive(false);
  if (shareingType == Link) {
    link->Child("linkTitle")->Get<Text>()->text = shareTitle;
    link->Child("linkDescription")->Get<Text>()->text = shareDescription;
    return AsyncImageBehaviour::Instance()->SetImage(shareThumbImageUrl,
                                                     link->Child("thumbnail")->Get<Image>());
  }
  AsyncImageBehaviour::Instance()->LoadSprite(
      shareUrl, [self = Ref(this), poster = Ref(poster), path = shareUrl](Asset<Picture> picture) {
        // The picture arrives later. By then the dialog may be gone or may be sharing another
        // path, and the picture may have failed to load; in these cases the poster is left as it
        // is.
        if (!self || !poster || !picture || self->shareUrl != path) return;
        poster->SetPicture(picture);
        poster->object->SetActive(true);
      });
}

void Share::wxpyBtnClick() {
  SendTo(Friend, shareingType, shareUrl, shareTitle, shareDescription, shareThumbImageUrl);
}
void Share::wxpyqBtnClick() {
  SendTo(Moments, shareingType, shareUrl, shareTitle, shareDescription, shareThumbImageUrl);
}
void Share::qqBtnClick() {
  SendTo(QQ, shareingType, shareUrl, shareTitle, shareDescription, shareThumbImageUrl);
}
void Share::chooseBtnClick() {
  if (shareUI) shareUI->SetActive(false);
}

void Share::wxpyShareBtnClick(int type, std::string url, std::string title, std::string description,
                              std::string thumbnail) {
  LogInfo("分享到微信朋友");
  SendTo(Friend, type, url, title, description, thumbnail);
}
void Share::wxpyqShareBtnClick(int type, std::string url, std::string title, std::string description,
                               std::string thumbnail) {
  LogInfo("分享到微信朋友圈");
  SendTo(Moments, type, url, title, description, thumbnail);
}
void Share::QQShareBtnClick(int type, std::string url, std::string title, std::string description,
                            std::string thumbnail) {
  LogInfo("分享到QQ朋友");
  SendTo(QQ, type, url, title, description, thumbnail);
}

DESCRIBE(Share, Field(shareUrl), Field(shareingType), Method(ShowShareUrlUI), Method(ShowShareImageUI),
         Method(wxpyBtnClick), Method(wxpyqBtnClick), Method(qqBtnClick), Method(chooseBtnClick),
         Method(wxpyShareBtnClick), Method(wxpyqShareBtnClick), Method(QQShareBtnClick));

}  // namespace sprout
