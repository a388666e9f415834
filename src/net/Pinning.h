#pragma once
// The back ends' certificates: once the key that they must have is known, no other one is accepted. The key
// comes from the app centre, encrypted, at every start of the application and when the known one has expired.
#include "engine/web/Web.h"

namespace sprout::Pinning {

// Has the server's certificate checked. While no key is known yet, one is fetched and the usual authorities
// decide.
void DealCertificateHandler(WebRequest& request);

// Does nothing once a fetch has succeeded in this run, or while one is under way.
void GetSignKey(bool isInit);  // at once, or from any thread by way of the main one
void Restart();                // as at the start of the application

// Accepted when `server` has the same key as `known` and is valid at `time`. Both are certificates in DER
// form.
enum class Verdict { Accepted, OtherKey, Expired };
Verdict Judge(std::string_view server, std::string_view known, int64_t time);

// Judges by what was known when a request was made; the network's thread asks it.
struct DefaultCertificateHandler {
  std::string pubKey;
  int64_t time = 0;
  bool isFresh = false;  // `pubKey` has come in this run, so the server uses it now
  bool ValidateCertificate(std::string_view der) const;
};

}  // namespace sprout::Pinning
