#pragma once
// The lists of the radicals and strokes course, their stores on this device, and its server calls.
#include "resources/lists/ExampleLists.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

struct CourseRow : ListItemInfo {
  std::string radical_id, category_id, name, image, rank, audio, ver, platform, file, size_byte;
};
using Sideinfo = CourseRow;     // a radical
using Strokesinfo = CourseRow;  // a kind of stroke

// The package of a radical.
struct SidePackageinfo : ResInfo {
  void JsonMap(const Value& data) override;
};
struct SideResInfo : SidePackageinfo {
  int GenericId = 0;  // the shared package that it needs, 0 for none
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
  int downloadCount = 0;  // lessons that are being fetched
};

// Each callback comes once, whatever becomes of the screen that asked.
namespace RadicalListSet {
void GetSideList(ListCallback<Sideinfo> callback);
void GetSidePackageList(ListCallback<SideResInfo> callback);
void GetStrokesList(ListCallback<Strokesinfo> callback);
void GetExamplePackageList(ListCallback<ExamplePackageinfo> callback);
void GetExampleList(ListCallback<Exampleinfo> callback);

// For the games' scripts. The text is the reply's data, or why there is none.
using Posted = std::function<void(bool, std::string)>;
void SyncApiCount(int scene_id, int UserId, std::vector<int> receiptList, Posted callback);
void Saveresult(int scene_id, int UserId, std::vector<int> result, std::vector<int> api, Posted callback);
}  // namespace RadicalListSet

// The lists hold their numbers as texts; anything else there counts as 0.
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
