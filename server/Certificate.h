#pragma once
// The server's private key and its certificate. Clients accept only this key, so it is created only once.
#include <openssl/ssl.h>

#include <memory>
#include <string>

#include "engine/core/Result.h"

namespace sprout::server {

struct Certificate {
  std::shared_ptr<EVP_PKEY> key;
  std::shared_ptr<X509> body;
  std::string Der() const;
};

std::shared_ptr<EVP_PKEY> NewKey();
// Creates a certificate. It is valid from one day to another, which are given as numbers of days from today.
// By default, it is valid for a hundred years, because the clock may be decades slow.
Certificate MakeCertificate(std::shared_ptr<EVP_PKEY> key, int validFromDay = -1, int validToDay = 36500);

// Loads the key and the certificate from a folder. Creates them if they are missing. The certificate is never
// replaced, not even when it has expired, because its fingerprint is part of the server's address.
Result<Certificate> LoadCertificate(const std::string& folder);

}  // namespace sprout::server
