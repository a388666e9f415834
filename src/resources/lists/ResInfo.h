#pragma once
// The record of a downloadable package: where it comes from, which version is here, how far it has
// come.
#include <cstdint>
#include <string>

#include "engine/core/Type.h"

namespace sprout {

enum class DownloadStatus { WaitDownload, Downloading, WaitVerify, DownloadComplete };  // stored as a number

// Shared by the list that owns it and the steps that download and unpack it. Its kinds choose which fields
// their files hold.
struct PackageRecord {
  virtual ~PackageRecord() = default;

  int PackageId = 0;
  std::string ResId;  // identity within its module
  int LevelId = 0;    // the level or item that it belongs to
  std::string ModuleName;
  std::string Version;    // on the server, a decimal number
  std::string LevelFile;  // address of the package, whose last part is the name of the local file
  int64_t SizeByte = 0;
  std::string LocalVersion;  // of the package on the disk
  int DownloadErrNum = 0;
  std::string SavePath;  // of the package file, set before a download
  sprout::DownloadStatus DownloadStatus{};
  bool IsUnZiped = false;
  bool UpdateLevel = false;     // a newer package must take the place of what is unpacked
  bool IsNoBgDownload = false;  // the learner or a failure removed it: not again without being asked
  std::string PreLevelFile;

  virtual void JsonMap(const Value& data);  // from the server's row
  virtual std::string GetItemName() const { return "资源"; }
  virtual std::string GetItemUnin() const { return "关"; }
  virtual sprout::DownloadStatus CompleteStatus() const { return DownloadStatus::DownloadComplete; }

  bool IsComplete() const { return DownloadStatus == CompleteStatus(); }
  void Forget() {  // what is here of it is damaged or gone
    DownloadStatus = sprout::DownloadStatus::WaitDownload;
    IsUnZiped = UpdateLevel = false;
  }
};

// In DESCRIBE: a field that the record has from PackageRecord.
template <class Self, class Base, class T>
T Self::* InheritedMember(T Base::* member) {
  return member;
}
#define SPROUT_Inherited(member) type.AddField<Self>(#member, InheritedMember<Self>(&Self::member));
// An enumeration that is stored as a number, although its values have names.
#define SPROUT_Number(member)                                                    \
  type.AddField<Self>(#member, &Self::member);                                   \
  type.fields.back().get = [](const void* field) -> Value {                      \
    return static_cast<int>(*static_cast<const decltype(Self::member)*>(field)); \
  };

// Literacy and what it shares.
struct ResInfo : PackageRecord {};
// English and mathematics have packages without a number of their own.
struct EnglishResInfo : PackageRecord {};
struct MathResInfo : PackageRecord {};

// A plain list's entry, known by its level or item.
struct ListItemInfo {
  int LevelId = 0;
};
struct EnglishListItemInfo {
  int ItemId = 0;
};

}  // namespace sprout
