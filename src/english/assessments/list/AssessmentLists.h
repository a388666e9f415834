/*
 * Declares two singletons, one for the titles and cover pictures of the assessments and one for
 * their downloadable packages. SourceOf ties the first to its request, and AssessmentPackages
 * describes the second to the screens that open packages.
 */
#pragma once
// The list of the assessments for the English lessons, and the list of their packages.
#include "english/packages/ModulePackages.h"
#include "navigation/packages/PackageOpener.h"
#include "resources/lists/PicturedListService.h"

namespace sprout {

struct EnglishAssessmentInfo : EnglishListItemInfo {
  std::string AssessmentName, Thumb;
};

class EnglishAssessmentListService : public PicturedListService<EnglishAssessmentInfo>,
                                     public Singleton<EnglishAssessmentListService> {
 public:
  EnglishAssessmentListService();
};

class EnglishAssessmentResService : public ModulePackages, public Singleton<EnglishAssessmentResService> {
 public:
  EnglishAssessmentResService();
};

namespace EnglishAssessmentDal {
void GetList(ListCallback<EnglishAssessmentInfo> callback);
void GetResList(ListCallback<EnglishModuleResInfo> callback);
}  // namespace EnglishAssessmentDal

// This specialization has to be visible before any code uses SourceOf for this service, so it
// belongs in the header beside the class.
template <>
inline constexpr ListSource SourceOf<EnglishAssessmentListService>{&EnglishCacheTimeInfo::AssessmentListTime,
                                                                   EnglishAssessmentDal::GetList};

extern const PackageKind AssessmentPackages;

}  // namespace sprout
