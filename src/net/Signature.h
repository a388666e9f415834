#pragma once
// Computes the signature of requests to the back ends: a hash of the sorted query parameters and a secret
// salt. The local server uses the same functions to check signatures.
#include <cstdint>
#include <string>
#include <string_view>

namespace sprout {

// The query of an address, after the "?". Empty if there is no "?" or more than one.
std::string_view QueryOf(std::string_view url);

// The query's parameters, sorted by name. Those without a value, or with more than one "=", are left out.
std::string getOrderString(std::string_view query, bool escaped);

// Returns the value of the HTTP header `app-sign`.
std::string SignatureOf(std::string_view url, std::string_view salt);

// Returns the value of the HTTP header `sign` for the pinyin back end. It depends on the channel and the time
// stamp.
std::string PinyinSignatureOf(std::string_view url, int channel, int64_t timestamp, std::string_view salt);

// For servers: restores the address as it was before spaces and non-Latin letters were escaped for sending. A
// client may have signed either form.
std::string AsWritten(std::string_view target);

}  // namespace sprout
