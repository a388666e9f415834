#include "engine/files/Digest.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>

namespace sprout {
namespace {
const unsigned char* Raw(std::string_view bytes) {
  return reinterpret_cast<const unsigned char*>(bytes.data());
}
unsigned char* Raw(std::string& bytes) { return reinterpret_cast<unsigned char*>(bytes.data()); }

std::string Digest(std::string_view bytes, const EVP_MD* kind) {
  std::string digest(EVP_MD_get_size(kind), '\0');
  EVP_Digest(bytes.data(), bytes.size(), Raw(digest), nullptr, kind, nullptr);
  return digest;
}

// The value of a base64 character; 64 for characters outside the alphabet.
constexpr std::string_view Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr std::array<uint8_t, 256> Places = [] {
  std::array<uint8_t, 256> places{};
  places.fill(64);
  for (size_t i = 0; i < Alphabet.size(); ++i) places[static_cast<uint8_t>(Alphabet[i])] = i;
  return places;
}();

int HexDigit(char c) {
  if (c >= '0' && c <= '9') return c - '0';
  c |= 0x20;
  return c >= 'a' && c <= 'f' ? c - 'a' + 10 : -1;
}

const EVP_CIPHER* Aes(size_t keyBytes, CipherMode mode) {
  bool isCbc = mode == CipherMode::Cbc;
  switch (keyBytes) {
    case 16:
      return isCbc ? EVP_aes_128_cbc() : EVP_aes_128_ecb();
    case 24:
      return isCbc ? EVP_aes_192_cbc() : EVP_aes_192_ecb();
    case 32:
      return isCbc ? EVP_aes_256_cbc() : EVP_aes_256_ecb();
    default:
      return nullptr;
  }
}

Result<std::string> RunAes(std::string_view input, std::string_view key, std::string_view iv, CipherMode mode,
                           bool encrypts) {
  const EVP_CIPHER* cipher = Aes(key.size(), mode);
  if (!cipher) return Error{"The key does not fit.", fmt::format("a key of {} bytes", key.size())};
  if (mode == CipherMode::Cbc && iv.size() != 16)
    return Error{"The key does not fit.", fmt::format("a start vector of {} bytes", iv.size())};
  std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                          &EVP_CIPHER_CTX_free);
  std::string output(input.size() + 16, '\0');
  int body = 0, tail = 0;
  bool isDone =
      EVP_CipherInit_ex(context.get(), cipher, nullptr, Raw(key), Raw(iv), encrypts) &&
      EVP_CipherUpdate(context.get(), Raw(output), &body, Raw(input), static_cast<int>(input.size())) &&
      EVP_CipherFinal_ex(context.get(), Raw(output) + body, &tail);
  if (!isDone) return Error{"This content cannot be decrypted.", "wrong key, or not a full number of blocks"};
  output.resize(body + tail);
  return output;
}
}  // namespace

std::string Md5(std::string_view bytes) { return Hex(Digest(bytes, EVP_md5())); }
std::string Sha1(std::string_view bytes) { return Hex(Sha1Bytes(bytes)); }
std::string Sha256(std::string_view bytes) { return Hex(Digest(bytes, EVP_sha256())); }
std::string Sha1Bytes(std::string_view bytes) { return Digest(bytes, EVP_sha1()); }

std::string HmacSha1(std::string_view key, std::string_view bytes) {
  std::string code(20, '\0');
  HMAC(EVP_sha1(), key.data(), static_cast<int>(key.size()), Raw(bytes), bytes.size(), Raw(code), nullptr);
  return code;
}

std::string Hex(std::string_view bytes) {
  std::string text;
  text.reserve(2 * bytes.size());
  for (uint8_t byte : bytes) {
    text += "0123456789abcdef"[byte >> 4];
    text += "0123456789abcdef"[byte & 15];
  }
  return text;
}

std::string EncodeBase64(std::string_view bytes) {
  // The text gets one more byte, because OpenSSL adds a terminating zero.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
  text.resize(EVP_EncodeBlock(Raw(text), Raw(bytes), static_cast<int>(bytes.size())));
  return text;
}

Result<std::string> DecodeBase64(std::string_view text) {
  std::string bytes;
  bytes.reserve(text.size() / 4 * 3);
  uint32_t bits = 0;
  int held = 0;  // the number of decoded bits that don't fill a byte yet
  size_t letters = 0, padding = 0;
  for (char c : text) {
    if (c == ' ' || c == '\t' || c == '\r' || c == '\n') continue;
    uint8_t place = Places[static_cast<uint8_t>(c)];
    if (c == '=') {
      ++padding;
      continue;
    }
    if (place == 64 || padding) return Error{"This text is not readable.", "not base64"};
    ++letters;
    bits = bits << 6 | place;
    held += 6;
    if (held < 8) continue;
    held -= 8;
    bytes += static_cast<char>(bits >> held);
  }
  if ((letters + padding) % 4 || padding > 2)
    return Error{"This text is not readable.", "base64 of a wrong length"};
  return bytes;
}

std::string EscapeUrl(std::string_view text, std::string_view plain) {
  std::string escaped;
  escaped.reserve(text.size());
  for (char c : text) {
    bool isPlain = (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') ||
                   plain.find(c) != plain.npos;
    if (isPlain) escaped += c;
    else fmt::format_to(std::back_inserter(escaped), "%{:02X}", static_cast<uint8_t>(c));
  }
  return escaped;
}

std::string UnescapeUrl(std::string_view text) {
  std::string plain;
  plain.reserve(text.size());
  for (size_t i = 0; i < text.size(); ++i) {
    int high = text[i] == '%' && i + 2 < text.size() ? HexDigit(text[i + 1]) : -1;
    int low = high < 0 ? -1 : HexDigit(text[i + 2]);
    if (low < 0) {
      plain += text[i];
      continue;
    }
    plain += static_cast<char>(high << 4 | low);
    i += 2;
  }
  return plain;
}

Result<std::string> EncryptAes(std::string_view plain, std::string_view key, std::string_view iv,
                               CipherMode mode) {
  return RunAes(plain, key, iv, mode, true);
}
Result<std::string> DecryptAes(std::string_view cipher, std::string_view key, std::string_view iv,
                               CipherMode mode) {
  return RunAes(cipher, key, iv, mode, false);
}

}  // namespace sprout
