#pragma once
// Certificate pinning: once the back ends' public key is known, certificates with another key are refused.
// The key comes encrypted from the app centre, at each start of the application and when the known
// certificate has expired.
#include "engine/web/Web.h"

namespace sprout::Pinning {

// Adds the certificate check to a request. While the key is unknown, it is fetched, and the system's
// certificate authorities decide.
void DealCertificateHandler(WebRequest& request);

// Fetches the key, unless that was done in this run or is under way.
void GetSignKey(bool isInit);  // with false, any thread may call it: it then runs on the main thread
void Restart();                // returns to the state at the start of the application

// Accepts the certificate `server` if it has the same key as `known` and is valid at `time`. Both are in DER
// format.
enum class Verdict { Accepted, OtherKey, Expired };
Verdict Judge(std::string_view server, std::string_view known, int64_t time);

// Checks a certificate with the key that was known when the request was made. It runs on the network thread.
struct DefaultCertificateHandler {
  std::string pubKey;
  int64_t time = 0;
  bool isFresh = false;  // true if `pubKey` was fetched in this run, so the servers use it now
  bool ValidateCertificate(std::string_view der) const;
};

}  // namespace sprout::Pinning
