#pragma once
// The server's private key and its certificate. The key is created only once, because clients pin it.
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
// Creates a certificate that is valid from one day to another; both are counted from today.
Certificate MakeCertificate(std::shared_ptr<EVP_PKEY> key, int validFromDay, int validToDay);

// Loads key and certificate from a folder. Missing ones and certificates that expire soon are replaced by new
// ones.
Result<Certificate> LoadCertificate(const std::string& folder);

}  // namespace sprout::server
