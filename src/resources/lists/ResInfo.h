#pragma once
// The record of a downloadable package: its URL, the version on this device and the state of its download.
#include <cstdint>
#include <string>

#include "engine/core/Type.h"

namespace sprout {

// Stored as a number, so don't reorder the values.
enum class DownloadStatus { WaitDownload, Downloading, WaitVerify, DownloadComplete };

// Shared between the list that owns it and the steps that download and unpack it. Derived types define which
// fields are stored.
struct PackageRecord {
  virtual ~PackageRecord() = default;

  int PackageId = 0;
  std::string ResId;  // a unique id within the module
  int LevelId = 0;    // the number of the level or item to which the package belongs
  std::string ModuleName;
  std::string Version;    // the version on the server, a decimal number
  std::string LevelFile;  // the package's URL; its last part is the name of the local file
  int64_t SizeByte = 0;
  std::string LocalVersion;  // the package's version on this device
  int DownloadErrNum = 0;
  std::string SavePath;  // the path of the downloaded file; set it before a download
  sprout::DownloadStatus DownloadStatus{};
  bool IsUnZiped = false;
  bool UpdateLevel = false;  // true if a newer package must replace the unpacked files
  // Set after the learner has deleted the package or a download has failed; then it isn't loaded in the
  // background.
  bool IsNoBgDownload = false;
  std::string PreLevelFile;

  virtual void JsonMap(const Value& data);  // reads the record from the server's reply
  virtual std::string GetItemName() const { return "资源"; }
  virtual std::string GetItemUnin() const { return "关"; }
  virtual sprout::DownloadStatus CompleteStatus() const { return DownloadStatus::DownloadComplete; }

  bool IsComplete() const { return DownloadStatus == CompleteStatus(); }
  void Forget() {  // marks the package as missing or damaged
    DownloadStatus = sprout::DownloadStatus::WaitDownload;
    IsUnZiped = UpdateLevel = false;
  }
};

// For DESCRIBE: describes a field inherited from PackageRecord.
template <class Self, class Base, class T>
T Self::* InheritedMember(T Base::* member) {
  return member;
}
#define SPROUT_Inherited(member) type.AddField<Self>(#member, InheritedMember<Self>(&Self::member));
// Describes an enumeration that is stored as a number instead of a name.
#define SPROUT_Number(member)                                                    \
  type.AddField<Self>(#member, &Self::member);                                   \
  type.fields.back().get = [](const void* field) -> Value {                      \
    return static_cast<int>(*static_cast<const decltype(Self::member)*>(field)); \
  };

// Packages of literacy, and shared ones.
struct ResInfo : PackageRecord {};
// Packages of English and mathematics, which have no PackageId.
struct EnglishResInfo : PackageRecord {};
struct MathResInfo : PackageRecord {};

// The base for entries of simple lists, identified by a level or item number.
struct ListItemInfo {
  int LevelId = 0;
};
struct EnglishListItemInfo {
  int ItemId = 0;
};

}  // namespace sprout
