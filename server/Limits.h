#pragma once
// The most that the server spends on one client, one account, and on all of them. Each is far above what a
// family needs, and a school whose tablets all have the address of one router.
#include <cstddef>
#include <cstdint>

namespace sprout::server {

// Connections and requests. What is shared is divided by `Shares`: one address leaves room for others.
constexpr int MostConnections = 4000;
constexpr int OpenFiles = 8192;    // of the process, where the system allows it
constexpr int MostThreads = 256;   // requests that are answered at the same time
constexpr int SilenceSeconds = 5;  // between two requests
// A request and its response have `ServerSetup::patience` for each piece of this size.
constexpr int64_t PieceSize = 64 << 10;

// Sizes of requests, in bytes.
constexpr int64_t LargestHead = 32 << 10;    // a longer body is read only from a sender who may ask
constexpr int64_t LargestText = 1 << 20;     // forms and JSON, which take many times their size once parsed
constexpr size_t LargeText = 64 << 10;       // of which one at a time is parsed and stored
constexpr int64_t LargestUpload = 64 << 20;  // where files are taken from somebody who is logged in
constexpr int64_t MostHeld = 512 << 20;      // by all longer bodies and responses that are under way
constexpr size_t LargestReply = 4 << 20;     // but for files; the longest list of today takes a sixth
constexpr size_t MostFields = 2000;
constexpr size_t LongestTarget = 8 << 10, LongestPath = 300, LongestHost = 100, LongestBoundary = 70;

// Limits of stored data. A list is read whole, so its size also bounds the memory of a request; the longest
// real one takes a tenth.
constexpr int64_t RoomOfList = 2 << 20;
constexpr int64_t RoomOfAccount = 8 << 20;       // all lists of a learner
constexpr int64_t UploadsOfAccount = 256 << 20;  // pictures and recordings of a learner
constexpr int64_t LargestPortrait = 256 << 10;   // other children's devices have to decode it
constexpr int64_t SmallestUpload = 64 << 10;     // as which a smaller file counts
constexpr int64_t UploadsOfAll = int64_t(20) << 30;
constexpr int64_t DiskReserve = 1 << 30;  // that uploads leave free for progress
constexpr size_t MostRows = 10'000;       // in one request
constexpr size_t LongestMark = 100;       // of an award
constexpr int DevicesOfAccount = 5;       // on which it is in use; also a setting
constexpr int DevicesOfGuest = 100;
constexpr int64_t PlaceLasts = 90 * 86400;  // seconds since a device's last login
constexpr size_t LongestDevice = 200, LongestIdentity = 4000;

// Limits for one day. A caller can name any device, so its address counts too. The first two are for
// each device that a number knows and for each other address; all others together have twice as many.
constexpr int GuessesForNumber = 10, MessagesForNumber = 10, MessagesForDevice = 20;
constexpr int64_t UploadsForAddress = int64_t(2) << 30;

// What a network address may do at once, and at which pace after that: so many families share one that none
// is closed for the day.
constexpr int AccountsAtOnce = 500, SecondsForAccount = 10;  // without a phone number
constexpr int MessagesAtOnce = 200, SecondsForMessage = 60;
constexpr int WrongCodesAtOnce = 30, SecondsForWrongCode = 60;  // of all numbers together

// The log, whose lines anybody can cause.
constexpr size_t LongestLogged = 200;  // of a path
constexpr int MostLogged = 200;        // refused requests in a minute

}  // namespace sprout::server
