#include "net/Pinning.h"

#include <openssl/x509.h>

#include "engine/core/Clock.h"
#include "engine/core/Workers.h"
#include "engine/files/Digest.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "platform/ApplicationUtil.h"
#include "platform/Encryption.h"
#include "platform/PreferenceKeys.h"

namespace sprout::Pinning {
namespace {

bool fetched = false, fetching = false;

using Certificate = std::unique_ptr<X509, decltype(&X509_free)>;
Certificate Read(std::string_view der) {
  auto* bytes = reinterpret_cast<const unsigned char*>(der.data());
  return {d2i_X509(nullptr, &bytes, static_cast<long>(der.size())), X509_free};
}

}  // namespace

Verdict Judge(std::string_view server, std::string_view known, int64_t time) {
  Certificate shown = Read(server), pinned = Read(known);
  time_t now = time;
  if (!shown || !pinned || X509_cmp_time(X509_get0_notAfter(shown.get()), &now) <= 0) return Verdict::Expired;
  EVP_PKEY *a = X509_get0_pubkey(shown.get()), *b = X509_get0_pubkey(pinned.get());
  return a && b && EVP_PKEY_eq(a, b) == 1 ? Verdict::Accepted : Verdict::OtherKey;
}

bool DefaultCertificateHandler::ValidateCertificate(std::string_view der) const {
  // If the server's certificate is the one that was fetched since the application was started, it is accepted
  // even if it seems to have expired. In that case, the device's clock is wrong.
  if (isFresh && der == pubKey) return true;
  const Verdict verdict = Judge(der, pubKey, time);
  if (verdict == Verdict::Expired) GetSignKey(false);
  return verdict == Verdict::Accepted;
}

void DealCertificateHandler(WebRequest& request) {
  std::string known = DecodeBase64(ApplicationUtilSpell::PublicKey()).ValueOr({});
  if (known.empty()) return GetSignKey(true);
  // A wrong clock can make a valid certificate seem expired, and only a successful request can correct the
  // time. So the certificate is checked with the earlier of two times: the device's own, and the server's as
  // the device estimates it.
  const int64_t time = std::min(ApplicationUtil::ServerTime(), static_cast<int64_t>(Clock::Unix()));
  request.trust = std::bind_front(&DefaultCertificateHandler::ValidateCertificate,
                                  DefaultCertificateHandler{std::move(known), time, fetched});
}

void Restart() { fetched = fetching = false; }

void GetSignKey(bool isInit) {
  if (!isInit) return RunOnMain([] { GetSignKey(true); });
  if (fetched || std::exchange(fetching, true)) return;
  CommonNetworkSpell(true).CallAPI(AppConst::CommonHost + "/v1/server/ssl-public-key", [](ApiReply reply) {
    fetching = false;
    auto sealed = GetStringValue(reply);
    std::string key = sealed ? ApplicationUtil::AESDecrypt(sealed.Data).ValueOr({}) : std::string();
    if (key.empty()) return;
    AppConstSpell::UserDefault_PubKey.Set(key);
    fetched = true;
  });
}

}  // namespace sprout::Pinning
