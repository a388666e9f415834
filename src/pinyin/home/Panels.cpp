/*
 * Creates panels and hints from prefabs under a given parent, and hands web links to the device.
 */
#include "pinyin/home/Panels.h"

#include "accounts/consent/SlidingDialog.h"
#include "engine/device/HostDevice.h"
#include "ui/pictures/WebMedia.h"

namespace sprout::pinyin {

Object* OpenPanel(std::string_view path, Object* parent) {
  Object* panel = Create(path, parent);
  // A panel that couldn't be created is passed on to the caller as null.
  if (panel) panel->Stretch();
  return panel;
}

void OpenInBrowser(const std::string& url) {
  if (IsWebAddress(url)) HostDevice::Ask("OpenUrl", {url});
}

void ShowGuestBindTips(Object* anchor, Action showBinding, bool isPad) {
  // Tablets have a prefab of their own, but both must carry a TouristChoice, which receives the
  // action for the confirm button.
  const char* path = isPad ? "Prefabs/Pad/Setting/GuestBindTipPad" : "Prefabs/Setting/GuestBindTip";
  auto* dialog = Create(path, anchor->Parent())->Get<TouristChoice>();
  dialog->actionConfirm = std::move(showBinding);
  dialog->Show();
}

}  // namespace sprout::pinyin
