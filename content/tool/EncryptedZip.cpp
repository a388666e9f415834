#include "EncryptedZip.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <zlib.h>

#include <cstdint>
#include <memory>
#include <stdexcept>

namespace sprout::pack {
namespace {

constexpr int SaltSize = 16, KeySize = 32, CheckSize = 2, CodeSize = 10, BlockSize = 16, Rounds = 1000;

void Require(bool isDone) {
  if (!isDone) throw std::runtime_error("cannot encrypt the archive");
}

const uint8_t* In(const std::string& text) { return reinterpret_cast<const uint8_t*>(text.data()); }
uint8_t* Out(std::string& text) { return reinterpret_cast<uint8_t*>(text.data()); }

// A number as bytes in little-endian order, as zip files need it.
std::string Number(size_t value, int width) {
  std::string bytes;
  for (; width > 0; --width, value >>= 8) bytes += char(value);
  Require(value == 0);
  return bytes;
}

std::string Hmac(const EVP_MD* digest, const std::string& key, const std::string& text, int size) {
  std::string code(EVP_MAX_MD_SIZE, '\0');
  Require(HMAC(digest, key.data(), int(key.size()), In(text), text.size(), Out(code), nullptr));
  return code.substr(0, size);
}

// The bytes with which AES encrypts an entry. Zip files count blocks from 1 in little-endian order; OpenSSL's
// counter mode counts in big-endian order.
std::string KeyStream(const std::string& key, size_t size) {
  std::string stream;
  for (size_t block = 1; stream.size() < size; ++block) stream += Number(block, BlockSize);
  const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> aes(EVP_CIPHER_CTX_new(),
                                                                            EVP_CIPHER_CTX_free);
  int made = 0;
  Require(EVP_EncryptInit_ex(aes.get(), EVP_aes_256_ecb(), nullptr, In(key), nullptr));
  Require(EVP_EncryptUpdate(aes.get(), Out(stream), &made, In(stream), int(stream.size())));
  Require(size_t(made) == stream.size());
  return stream;
}

std::string Encrypt(const ZipEntry& entry, const std::string& password) {
  const std::string salt = Hmac(EVP_sha256(), password, entry.name + '\0' + entry.bytes, SaltSize);
  std::string keys(2 * KeySize + CheckSize, '\0');
  Require(PKCS5_PBKDF2_HMAC_SHA1(password.data(), int(password.size()), In(salt), SaltSize, Rounds,
                                 int(keys.size()), Out(keys)));
  const std::string stream = KeyStream(keys.substr(0, KeySize), entry.bytes.size());
  std::string secret = entry.bytes;
  for (size_t i = 0; i < secret.size(); ++i) secret[i] ^= stream[i];
  return salt + keys.substr(2 * KeySize) + secret +
         Hmac(EVP_sha1(), keys.substr(KeySize, KeySize), secret, CodeSize);
}

}  // namespace

std::string EncryptedZip(std::span<const ZipEntry> entries, const std::string& password) {
  constexpr int Version = 51, EncryptedWithUtf8Name = 0x801, Aes = 99, Midnight = 0, FirstDayOf2000 = 0x2821;
  // These bytes mean: method AE-1, AES with 256 bits, not compressed.
  const std::string aesField("\x01\x99\x07\0\x01\0AE\x03\0\0", 11);
  std::string files, directory;
  for (const ZipEntry& entry : entries) {
    const std::string data = Encrypt(entry, password);
    const size_t checksum = crc32_z(0, In(entry.bytes), entry.bytes.size());
    const std::string header = Number(Version, 2) + Number(EncryptedWithUtf8Name, 2) + Number(Aes, 2) +
                               Number(Midnight, 2) + Number(FirstDayOf2000, 2) + Number(checksum, 4) +
                               Number(data.size(), 4) + Number(entry.bytes.size(), 4) +
                               Number(entry.name.size(), 2) + Number(aesField.size(), 2);
    // The ten zero bytes mean no comment, one disk and no attributes.
    directory += "PK\1\2" + Number(Version, 2) + header + Number(0, 10) + Number(files.size(), 4) +
                 entry.name + aesField;
    files += "PK\3\4" + header + entry.name + aesField + data;
  }
  const std::string count = Number(entries.size(), 2);
  return files + directory + "PK\5\6" + Number(0, 4) + count + count + Number(directory.size(), 4) +
         Number(files.size(), 4) + Number(0, 2);
}

}  // namespace sprout::pack
