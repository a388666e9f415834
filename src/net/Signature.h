#pragma once
// The signature that requests to the back ends carry: a digest over the ordered query of the address and a
// salt that only the two sides know. Pure functions, for the clients as well as for a server that checks.
#include <cstdint>
#include <string>
#include <string_view>

namespace sprout {

// The query, which stands behind the "?"; empty when the address has no "?" or several.
std::string_view QueryOf(std::string_view url);

// The pairs of a query by ascending key. Entries without a value, or with more than one, are left out.
std::string getOrderString(std::string_view query, bool escaped);

// The value of the header `app-sign`.
std::string SignatureOf(std::string_view url, std::string_view salt);

// The value of the pinyin back end's header `sign`, which covers channel and time stamp and keeps the case.
std::string PinyinSignatureOf(std::string_view url, int channel, int64_t timestamp, std::string_view salt);

// For servers: the address before the transport escaped its spaces and letters of other alphabets. A client
// may have signed either form.
std::string AsWritten(std::string_view target);

}  // namespace sprout
