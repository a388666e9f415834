#pragma once
// The lists of the radicals and strokes course: server calls and stored copies.
#include "resources/lists/ExampleLists.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

struct CourseRow : ListItemInfo {
  std::string radical_id, category_id, name, image, rank, audio, ver, platform, file, size_byte;
};
using Sideinfo = CourseRow;     // a row of the radicals' list
using Strokesinfo = CourseRow;  // a row of the strokes' list

// The download package of a radical.
struct SidePackageinfo : ResInfo {
  void JsonMap(const Value& data) override;
};
struct SideResInfo : SidePackageinfo {
  int GenericId = 0;  // id of the shared package that the lesson needs; 0: none
  void JsonMap(const Value& data) override;
};

class RadicalService : public PicturedListService<Sideinfo>, public Singleton<RadicalService> {
 public:
  RadicalService();
};

class StrokesService : public PicturedListService<Strokesinfo>, public Singleton<StrokesService> {
 public:
  StrokesService();
};

class SideResService : public ResService<SideResInfo>, public Singleton<SideResService> {
 public:
  SideResService();
  void UpdateList(const std::vector<SideResInfo>& apiLevelList);
  int SetDownloadCount(int count) { return downloadCount += count; }
  void ResetDownloadCount() { downloadCount = 0; }

 private:
  int downloadCount = 0;  // number of lessons that are being downloaded
};

// Each callback runs exactly once, even if the screen was closed meanwhile.
namespace RadicalListSet {
void GetSideList(ListCallback<Sideinfo> callback);
void GetSidePackageList(ListCallback<SideResInfo> callback);
void GetStrokesList(ListCallback<Strokesinfo> callback);
void GetExamplePackageList(ListCallback<ExamplePackageinfo> callback);
void GetExampleList(ListCallback<Exampleinfo> callback);

// Called by the games' scripts. The string is the reply's data, or the error message.
using Posted = std::function<void(bool, std::string)>;
void SyncApiCount(int scene_id, int UserId, std::vector<int> receiptList, Posted callback);
void Saveresult(int scene_id, int UserId, std::vector<int> result, std::vector<int> api, Posted callback);
}  // namespace RadicalListSet

// Parses a number from the lists, which store numbers as strings. Returns 0 for other text.
int NumberIn(std::string_view text);

template <>
inline constexpr ListSource SourceOf<RadicalService>{&CacheTimeInfo::StrokeRedicalTime,
                                                     RadicalListSet::GetSideList};

template <>
inline constexpr ListSource SourceOf<SideResService>{&CacheTimeInfo::StrokeRedicalPackageTime,
                                                     RadicalListSet::GetSidePackageList};

template <>
inline constexpr ListSource SourceOf<StrokesService>{&CacheTimeInfo::StrokeCategoryTime,
                                                     RadicalListSet::GetStrokesList};

template <>
inline constexpr ListSource SourceOf<ExampleService>{&CacheTimeInfo::StrokeExampleTime,
                                                     RadicalListSet::GetExampleList};

template <>
inline constexpr ListSource SourceOf<ExamplePackageService>{&CacheTimeInfo::StrokeCategoryPackageTime,
                                                            RadicalListSet::GetExamplePackageList};

}  // namespace sprout
