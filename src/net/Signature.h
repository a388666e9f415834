#pragma once
// Computes the signature with which the back ends recognise requests from the application. It is a hash of
// the sorted parameters and a secret text, the salt. The local server checks signatures with the same
// functions.
#include <cstdint>
#include <string>
#include <string_view>

namespace sprout {

// Returns the part of an address after the "?". If there is no "?" or more than one, the result is empty.
std::string_view QueryOf(std::string_view url);

// Returns the parameters of an address, sorted by name. Parameters without a value or with more than one "="
// are left out.
std::string getOrderString(std::string_view query, bool escaped);

// Returns the signature that is sent in the HTTP header `app-sign`.
std::string SignatureOf(std::string_view url, std::string_view salt);

// Returns the signature that the pinyin back end expects in the HTTP header `sign`. It also contains the
// distribution channel and the time of the request.
std::string PinyinSignatureOf(std::string_view url, int channel, int64_t timestamp, std::string_view salt);

// Undoes the escaping of spaces and non-Latin letters in an address. The local server needs both forms of the
// address, because a client may have signed either of them.
std::string AsWritten(std::string_view target);

}  // namespace sprout
