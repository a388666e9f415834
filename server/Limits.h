#pragma once
// The server's limits for each client, for each account, and for all together. They are far above the needs
// of a family, or of a school whose tablets share one network address.
#include <cstddef>
#include <cstdint>

namespace sprout::server {

// Connections and requests. `Shares` divides the common limits, so that a single address can't use them up.
constexpr int MostConnections = 4000;
constexpr int OpenFiles = 8192;    // the number of files that the process may open, if the system allows it
constexpr int MostThreads = 256;   // the greatest number of requests that are answered at the same time
constexpr int SilenceSeconds = 5;  // the time after which a connection without a new request is closed
// For each piece of this size, a client has `ServerSetup::patience` seconds to send or receive it.
constexpr int64_t PieceSize = 64 << 10;

// Sizes of requests, in bytes.
// The longest head of a request; a body that is longer than this is read only after its sender was checked.
constexpr int64_t LargestHead = 32 << 10;
// Limits forms and JSON, which need many times their size once parsed.
constexpr int64_t LargestText = 1 << 20;
constexpr size_t LargeText = 64 << 10;  // texts that are larger than this are parsed and stored one at a time
constexpr int64_t LargestUpload = 64 << 20;  // the largest file that a learner who is logged in can upload
// The memory for all long bodies and responses that are being transferred.
constexpr int64_t MostHeld = 512 << 20;
// The largest reply, except for files; the longest existing list needs a sixth of this.
constexpr size_t LargestReply = 4 << 20;
constexpr size_t MostFields = 2000;
constexpr size_t LongestTarget = 8 << 10, LongestPath = 300, LongestHost = 100, LongestBoundary = 70;

// Stored data. A list is always read as a whole, so its limit also bounds the memory for a request. The
// longest existing list needs a tenth of this.
constexpr int64_t RoomOfList = 2 << 20;
constexpr int64_t RoomOfAccount = 8 << 20;       // the greatest size of all lists of a learner
constexpr int64_t UploadsOfAccount = 256 << 20;  // the greatest size of a learner's pictures and recordings
// The largest portrait. The limit is low, because other children's devices have to decode portraits.
constexpr int64_t LargestPortrait = 256 << 10;
constexpr int64_t SmallestUpload = 64 << 10;  // smaller uploads count as this much
constexpr int64_t UploadsOfAll = int64_t(20) << 30;
constexpr int64_t DiskReserve = 1 << 30;  // the free disk space that uploads leave for progress
constexpr size_t MostRows = 10'000;       // the greatest number of rows in one request
constexpr size_t LongestMark = 100;       // the greatest length of the mark that identifies an award
// The number of devices on which an account can be in use; a server setting can replace it.
constexpr int DevicesOfAccount = 5;
constexpr int DevicesOfGuest = 100;
// Seconds after the last login for which a device counts as in use.
constexpr int64_t PlaceLasts = 90 * 86400;
constexpr size_t LongestDevice = 200, LongestIdentity = 4000;

// Daily limits. The first two apply to each device on which the phone number was used before, and to each
// network address. All unknown devices together have twice as much, because a caller can invent devices.
constexpr int GuessesForNumber = 10, MessagesForNumber = 10, MessagesForDevice = 20;
constexpr int64_t UploadsForAddress = int64_t(2) << 30;

// Limits for a network address: the number at once, then the seconds until one more is allowed. Many families
// may share an address, so it is never locked for a whole day.
// The limit for new accounts without a phone number.
constexpr int AccountsAtOnce = 500, SecondsForAccount = 10;
constexpr int MessagesAtOnce = 200, SecondsForMessage = 60;
// The limit for wrong codes from text messages, for all phone numbers together.
constexpr int WrongCodesAtOnce = 30, SecondsForWrongCode = 60;

// Limits for the log, because anybody can cause log lines.
constexpr size_t LongestLogged = 200;  // the greatest number of bytes of a path that are logged
constexpr int MostLogged = 200;        // the greatest number of refused requests that are logged in a minute

}  // namespace sprout::server
