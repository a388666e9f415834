#include "Certificate.h"

#include <openssl/pem.h>
#include <openssl/rand.h>
#include <openssl/x509v3.h>

#include <ctime>

#include "engine/files/Files.h"

namespace sprout::server {
namespace {

constexpr char Names[] =
    "DNS:localhost,DNS:api.localhost,DNS:www.localhost,IP:127.0.0.1,IP:::1,DNS:sprout.test,DNS:*.sprout.test";

template <class Write>
std::string Pem(Write write) {
  std::unique_ptr<BIO, decltype(&BIO_free)> out(BIO_new(BIO_s_mem()), BIO_free);
  write(out.get());
  char* bytes;
  const long length = BIO_get_mem_data(out.get(), &bytes);
  return {bytes, static_cast<size_t>(length)};
}

void Extend(X509* certificate, int kind, const char* value) {
  X509V3_CTX context;
  X509V3_set_ctx(&context, certificate, certificate, nullptr, nullptr, 0);
  if (X509_EXTENSION* extension = X509V3_EXT_conf_nid(nullptr, &context, kind, value)) {
    X509_add_ext(certificate, extension, -1);
    X509_EXTENSION_free(extension);
  }
}

}  // namespace

std::string Certificate::Der() const {
  std::string der(static_cast<size_t>(i2d_X509(body.get(), nullptr)), '\0');
  auto* to = reinterpret_cast<unsigned char*>(der.data());
  i2d_X509(body.get(), &to);
  return der;
}

std::shared_ptr<EVP_PKEY> NewKey() { return {EVP_EC_gen("P-256"), EVP_PKEY_free}; }

Certificate MakeCertificate(std::shared_ptr<EVP_PKEY> key, int validFromDay, int validToDay) {
  std::shared_ptr<X509> body(X509_new(), X509_free);
  X509_set_version(body.get(), X509_VERSION_3);
  uint64_t serial;
  RAND_bytes(reinterpret_cast<unsigned char*>(&serial), sizeof serial);
  ASN1_INTEGER_set_uint64(X509_get_serialNumber(body.get()), serial >> 1);
  X509_time_adj_ex(X509_getm_notBefore(body.get()), validFromDay, 0, nullptr);
  X509_time_adj_ex(X509_getm_notAfter(body.get()), validToDay, 0, nullptr);
  X509_set_pubkey(body.get(), key.get());
  X509_NAME* name = X509_get_subject_name(body.get());
  X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, reinterpret_cast<const unsigned char*>("sprout"), -1,
                             -1, 0);
  X509_set_issuer_name(body.get(), name);
  Extend(body.get(), NID_basic_constraints, "critical,CA:TRUE");
  Extend(body.get(), NID_subject_alt_name, Names);
  X509_sign(body.get(), key.get(), EVP_sha256());
  return {std::move(key), std::move(body)};
}

Result<Certificate> LoadCertificate(const std::string& folder) {
  const std::string keyFile = Paths::Join(folder, "key.pem"), file = Paths::Join(folder, "certificate.pem");
  auto read = [](const std::string& path, auto parse) {
    const std::string text = ReadFile(path).ValueOr("");
    std::unique_ptr<BIO, decltype(&BIO_free)> in(BIO_new_mem_buf(text.data(), static_cast<int>(text.size())),
                                                 BIO_free);
    return parse(in.get(), nullptr, nullptr, nullptr);
  };
  std::shared_ptr<EVP_PKEY> key(read(keyFile, PEM_read_bio_PrivateKey), EVP_PKEY_free);
  if (!key) {
    key = NewKey();
    const std::string text = Pem(
        [&](BIO* out) { PEM_write_bio_PrivateKey(out, key.get(), nullptr, nullptr, 0, nullptr, nullptr); });
    if (auto written = WriteFile(keyFile, text, true); !written) return written.error();
  }
  std::shared_ptr<X509> body(read(file, PEM_read_bio_X509), X509_free);
  if (body && X509_check_private_key(body.get(), key.get()) == 1)
    return Certificate{std::move(key), std::move(body)};
  Certificate made = MakeCertificate(std::move(key));
  const std::string text = Pem([&](BIO* out) { PEM_write_bio_X509(out, made.body.get()); });
  if (auto written = WriteFile(file, text); !written) return written.error();
  return made;
}

}  // namespace sprout::server
