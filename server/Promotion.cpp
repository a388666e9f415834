/*
 * Builds two replies: an invitation's link as a QR code, and the advert's image and link from the
 * catalogue's settings if they switch it on.
 */
#include "Promotion.h"

#include "Catalogue.h"
#include "engine/draw/PictureFile.h"
#include "engine/files/Digest.h"
#include "platform/QrPixels.h"

namespace sprout::server {

Answer GetInvitationCode(Call& call) {
  constexpr int Side = 200;
  const int64_t id = call.Int("invite_id");
  if (id <= 0) return Refuse(422, "邀请码无效");
  const std::string address = fmt::format("https://{}/h5/share.htm?invite_id={}", call.host, id);
  PixelRows code{Side, Side, QrPixels(address, Side, Side)};
  // No pixels means that no code could be made for the address, so WritePng gets no empty picture.
  if (code.pixels.empty()) return Refuse(422, "邀请码无效");
  return {.data = EncodeBase64(WritePng(code))};
}

Answer GetSplashAdvert(Call& call) {
  const Value settings = call.catalogue.Settings(call.backEnd);
  if (IntOf(settings["splash_ad_enable"]) != 1) return {.data = ""};
  return {.data = Fields({{"image", settings["splash_ad_image"]}, {"link", settings["splash_ad_link"]}})};
}

}  // namespace sprout::server
