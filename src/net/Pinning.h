#pragma once
// Certificate pinning: once the back ends' public key is known, certificates with another key are refused.
// The key comes encrypted from the app centre, at each start of the application and when the known
// certificate has expired.
#include "engine/web/Web.h"

namespace sprout::Pinning {

// Adds the certificate check to a request. While the key is unknown, it is fetched, and the system's
// certificate authorities are trusted.
void DealCertificateHandler(WebRequest& request);

// Fetches the key, unless it was already fetched in this run or a request for it is running.
// If `isInit` is false, any thread may call this; the key is then fetched from the main thread.
void GetSignKey(bool isInit);
void Restart();  // forgets that the key was fetched, as at the start of the application

// Accepts the certificate `server` if it has the same key as `known` and is valid at `time`. Both are in DER
// format.
enum class Verdict { Accepted, OtherKey, Expired };
Verdict Judge(std::string_view server, std::string_view known, int64_t time);

// Checks a server's certificate with the key that was known when the request was made. It runs on the network
// thread.
struct DefaultCertificateHandler {
  std::string pubKey;
  int64_t time = 0;
  bool isFresh = false;  // true if `pubKey` was fetched in this run, so that it is the servers' current key
  bool ValidateCertificate(std::string_view der) const;
};

}  // namespace sprout::Pinning
