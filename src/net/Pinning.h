#pragma once
// Protects requests from forged servers: once the public key of the back ends is known, only certificates
// with this key are accepted. The key comes encrypted from the app centre's back end. It is fetched each time
// the application starts, and again when the known certificate has expired.
#include "engine/web/Web.h"

namespace sprout::Pinning {

// Adds the check of the server's certificate to a request. If the public key isn't known yet, it is fetched,
// and this request accepts any certificate that the operating system trusts.
void DealCertificateHandler(WebRequest& request);

// Fetches the public key of the back ends. If it was already fetched since the application was started, or is
// just being fetched, nothing happens. Other threads than the main thread must pass false for `isInit`; the
// request is then sent by the main thread.
void GetSignKey(bool isInit);
void Restart();  // forgets that the public key was fetched, so that it is fetched again

// Compares the certificate of a server with the known one. It is accepted if both have the same public key
// and the server's certificate is valid at the given time. The certificates are in DER format.
enum class Verdict { Accepted, OtherKey, Expired };
Verdict Judge(std::string_view server, std::string_view known, int64_t time);

// Checks the certificate of a server during a request, on the network thread. The known certificate was
// copied when the request was created.
struct DefaultCertificateHandler {
  std::string pubKey;
  int64_t time = 0;
  // True if `pubKey` was fetched since the application was started, so that it is up to date.
  bool isFresh = false;
  bool ValidateCertificate(std::string_view der) const;
};

}  // namespace sprout::Pinning
