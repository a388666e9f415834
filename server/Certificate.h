#pragma once
// The server's key and certificate. The key is made once and kept, so that clients who pinned it stay
// content.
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
Certificate MakeCertificate(std::shared_ptr<EVP_PKEY> key, int validFromDay,
                            int validToDay);  // counted from today

// From the files of the folder; what is missing or has nearly expired is made anew.
Result<Certificate> LoadCertificate(const std::string& folder);

}  // namespace sprout::server
