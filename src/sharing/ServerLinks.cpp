/*
 * Checks the address before the device is asked, so a refused URL never reaches it.
 */
#include "sharing/ServerLinks.h"

#include "engine/device/HostDevice.h"
#include "ui/pictures/WebMedia.h"

namespace sprout {

bool OpenServerLink(const std::string& url) {
  if (!IsWebAddress(url)) return false;
  HostDevice::Ask("OpenUrl", {url});
  return true;
}

}  // namespace sprout
