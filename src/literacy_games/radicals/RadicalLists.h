#pragma once
// The lists of the radicals and strokes course: requests to the server, and copies stored on the device.
#include "resources/lists/ExampleLists.h"
#include "resources/lists/ListRequest.h"

namespace sprout {

struct CourseRow : ListItemInfo {
  std::string radical_id, category_id, name, image, rank, audio, ver, platform, file, size_byte;
};
using Sideinfo = CourseRow;     // a row of the list of radicals
using Strokesinfo = CourseRow;  // a row of the list of strokes

// The download package of a radical's lesson.
struct SidePackageinfo : ResInfo {
  void JsonMap(const Value& data) override;
};
struct SideResInfo : SidePackageinfo {
  // Id of a package that several lessons share and that this lesson needs, too; 0 if there is none.
  int GenericId = 0;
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
  int downloadCount = 0;  // number of radicals' lessons that are being downloaded
};

// Requests to the server for the course's lists. Each callback runs exactly once, even if the screen was
// closed meanwhile.
namespace RadicalListSet {
void GetSideList(ListCallback<Sideinfo> callback);
void GetSidePackageList(ListCallback<SideResInfo> callback);
void GetStrokesList(ListCallback<Strokesinfo> callback);
void GetExamplePackageList(ListCallback<ExamplePackageinfo> callback);
void GetExampleList(ListCallback<Exampleinfo> callback);

// Reports the outcome of a request by a game's script: whether it succeeded, then the reply's data or the
// error message.
using Posted = std::function<void(bool, std::string)>;
void SyncApiCount(int scene_id, int UserId, std::vector<int> receiptList, Posted callback);
void Saveresult(int scene_id, int UserId, std::vector<int> result, std::vector<int> api, Posted callback);
}  // namespace RadicalListSet

// Converts a text from the course's lists to a number. Returns 0 if it isn't one.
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
