#pragma once
// Hashes, ciphers and encodings.
#include <functional>
#include <string>
#include <string_view>

#include "engine/core/Result.h"

namespace sprout {

// Md5, Sha1 and Sha256 return the hash in lower-case hexadecimal.
std::string Md5(std::string_view bytes);
std::string Sha1(std::string_view bytes);
std::string Sha256(std::string_view bytes);
std::string Sha1Bytes(std::string_view bytes);  // returns the SHA-1 hash as 20 bytes
// Returns the signature (HMAC-SHA1) as 20 bytes.
std::string HmacSha1(std::string_view key, std::string_view bytes);
std::string Hex(std::string_view bytes);
std::string EncodeBase64(std::string_view bytes);
Result<std::string> DecodeBase64(std::string_view text);
// Percent-encodes a text, except for letters, digits and the characters in `plain`.
std::string EscapeUrl(std::string_view text, std::string_view plain = "-_.~");
std::string UnescapeUrl(std::string_view text);

enum class CipherMode { Cbc, Ecb };
// AES encryption with a key of 16, 24 or 32 bytes and PKCS#7 padding.
Result<std::string> EncryptAes(std::string_view plain, std::string_view key, std::string_view iv,
                               CipherMode mode = CipherMode::Cbc);
Result<std::string> DecryptAes(std::string_view cipher, std::string_view key, std::string_view iv,
                               CipherMode mode = CipherMode::Cbc);

}  // namespace sprout
