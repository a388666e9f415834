#pragma once
// The server's limits: for each client, for each account, and for all of them together. They are far above
// what a family needs, or a school whose tablets share one network address.
#include <cstddef>
#include <cstdint>

namespace sprout::server {

// Limits for connections and requests. All clients share them, but `Shares` makes sure that a single network
// address can't use them up.
constexpr int MostConnections = 4000;
// How many files the server may open at the same time, if the system allows it.
constexpr int OpenFiles = 8192;
constexpr int MostThreads = 256;  // how many requests are answered at the same time
// A connection is closed if the client sends no new request for so many seconds.
constexpr int SilenceSeconds = 5;
// Finds clients that are too slow. A client must send or receive this many bytes within
// `ServerSetup::patience` seconds.
constexpr int64_t PieceSize = 64 << 10;

// The greatest size of a request's headers, in bytes. If the body is larger than this, the server checks the
// headers before it reads the body.
constexpr int64_t LargestHead = 32 << 10;
// The greatest size of forms and JSON texts. They need many times as much memory once they are parsed.
constexpr int64_t LargestText = 1 << 20;
// Texts that are larger than this are parsed one at a time.
constexpr size_t LargestParallelText = 64 << 10;
constexpr int64_t LargestUpload = 64 << 20;  // the largest file that a learner can upload
// How much memory all long requests and responses may occupy together while they are being transferred.
constexpr int64_t MostHeld = 512 << 20;
// The largest reply, except for files. It is six times the longest list that exists.
constexpr size_t LargestReply = 4 << 20;
// Longer replies to other devices are compressed, because over a weak radio link they would take too long.
constexpr size_t LargestUncompressed = 16 << 10;
constexpr size_t MostFields = 2000;
constexpr size_t LongestTarget = 8 << 10, LongestPath = 300, LongestHost = 100, LongestBoundary = 70;

// Limits for stored data, in bytes. The first one is for a single list of a learner. Since a list is always
// read as a whole, it also limits the memory for a request. It is ten times the longest list that exists.
constexpr int64_t LargestList = 2 << 20;
constexpr int64_t LargestAccount = 8 << 20;  // the size of all lists of a learner together
// The size of all pictures and recordings that a learner has uploaded.
constexpr int64_t UploadsOfAccount = 256 << 20;
// The largest profile picture of a learner. It is small, because the devices of other children load it, too.
constexpr int64_t LargestPortrait = 256 << 10;
// Smaller uploaded files count as if they had this size.
constexpr int64_t SmallestUpload = 64 << 10;
constexpr int64_t UploadsOfAll = int64_t(20) << 30;
// Uploads are refused if less disk space than this is free. The rest is kept for learners' progress.
constexpr int64_t DiskReserve = 1 << 30;
constexpr size_t MostRows = 10'000;  // how many rows of a list a single request can contain
// The greatest length of the text by which an award of coins is recognised if it is sent twice.
constexpr size_t LongestMark = 100;
// On how many devices an account can be in use. A server setting can replace this number.
constexpr int DevicesOfAccount = 5;
constexpr int DevicesOfGuest = 100;
// A device counts as one that uses an account until so many seconds after its last login.
constexpr int64_t DeviceInUseSeconds = 90 * 86400;
constexpr size_t LongestDevice = 200, LongestIdentity = 4000;

// Limits for a day and phone number: wrong codes (GuessesForNumber) and text messages (MessagesForNumber).
// They apply to each device that has used the number before; all other devices together may use twice as
// much.
constexpr int GuessesForNumber = 10, MessagesForNumber = 10;
constexpr int MessagesForDevice = 200;  // text messages that a device can request in a day, for any numbers
constexpr int64_t UploadsForAddress = int64_t(2) << 30;

// Limits for each network address. New accounts without a phone number: AccountsAtOnce immediately, then one
// more every SecondsForAccount seconds. The same applies to text messages. An address is never locked for a
// whole day, because many families may share it.
constexpr int AccountsAtOnce = 500, SecondsForAccount = 10;
constexpr int MessagesAtOnce = 200, SecondsForMessage = 60;
// How many wrong codes from text messages a network address can enter, for all phone numbers together:
// WrongCodesAtOnce immediately, then one more every SecondsForWrongCode seconds.
constexpr int WrongCodesAtOnce = 30, SecondsForWrongCode = 60;

// Limits for the log file, because anybody can send requests that are logged.
constexpr size_t LongestLogged = 200;  // how many characters of a request's path are logged
constexpr int MostLogged = 200;        // how many refused requests are logged in a minute

}  // namespace sprout::server
