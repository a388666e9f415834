#pragma once
// The record of a downloadable package: its URL, the version on this device and the state of its download.
#include <cstdint>
#include <string>

#include "engine/core/Type.h"

namespace sprout {

// The states of a package's download. They are stored as numbers, so their order must not be changed.
enum class DownloadStatus { WaitDownload, Downloading, WaitVerify, DownloadComplete };

// The base class for the records of downloadable packages. A record belongs to a list. The steps that
// download and unpack the package use the same object. Derived types decide which fields are stored.
struct PackageRecord {
  virtual ~PackageRecord() = default;

  int PackageId = 0;
  std::string ResId;  // the id of the package, which is unique within its module
  int LevelId = 0;    // the number of the level or other item to which the package belongs
  std::string ModuleName;
  std::string Version;    // the package's version on the server, written as a decimal number
  std::string LevelFile;  // the URL of the package; its last part is also the name of the downloaded file
  int64_t SizeByte = 0;
  std::string LocalVersion;  // the version of the package on this device
  int DownloadErrNum = 0;
  std::string SavePath;  // the path of the downloaded file; it must be set before the download starts
  sprout::DownloadStatus DownloadStatus{};
  bool IsUnZiped = false;
  bool UpdateLevel = false;  // true if the unpacked files are outdated and a newer package must be loaded
  // True if the package must not be downloaded in the background. This is set after a failed download, and
  // when the user has deleted the package.
  bool IsNoBgDownload = false;
  // The URL of a former package file, which is deleted when the package is outdated. Only stored lists can
  // have it, because nothing sets it any more.
  std::string PreLevelFile;

  virtual void JsonMap(const Value& data);  // reads the fields of the record from a server's reply
  virtual std::string GetItemName() const { return "资源"; }
  virtual std::string GetItemUnin() const { return "关"; }
  virtual sprout::DownloadStatus CompleteStatus() const { return DownloadStatus::DownloadComplete; }

  bool IsComplete() const { return DownloadStatus == CompleteStatus(); }
  // True if the package is on the device and can be used, even if it is outdated.
  bool IsOnDevice() const { return IsComplete() || UpdateLevel; }
  // Marks the unpacked files as current again, because the server has gone back to their package.
  void KeepUnpacked() {
    DownloadStatus = CompleteStatus();
    IsUnZiped = true;
    UpdateLevel = false;
  }
  void Forget() {  // marks the package as missing or damaged, so that it is downloaded again
    DownloadStatus = sprout::DownloadStatus::WaitDownload;
    IsUnZiped = UpdateLevel = false;
  }
};

// Makes a field of the base class PackageRecord available to DESCRIBE in a derived type.
template <class Self, class Base, class T>
T Self::* InheritedMember(T Base::* member) {
  return member;
}
#define SPROUT_Inherited(member) type.AddField<Self>(#member, InheritedMember<Self>(&Self::member));
// Describes a field with an enumeration. Its value is stored as a number and not as a name.
#define SPROUT_Number(member)                                                    \
  type.AddField<Self>(#member, &Self::member);                                   \
  type.fields.back().get = [](const void* field) -> Value {                      \
    return static_cast<int>(*static_cast<const decltype(Self::member)*>(field)); \
  };

// A package of the literacy sub-app, or one that several sub-apps share.
struct ResInfo : PackageRecord {};
// Packages of the English and mathematics sub-apps. Their field `PackageId` is not used.
struct EnglishResInfo : PackageRecord {};
struct MathResInfo : PackageRecord {};

// Base types for the entries of simple lists. An entry is identified by the number of a level or another
// item.
struct ListItemInfo {
  int LevelId = 0;
};
struct EnglishListItemInfo {
  int ItemId = 0;
};

}  // namespace sprout
