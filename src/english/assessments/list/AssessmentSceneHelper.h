#pragma once
// Carries the chosen assessment into its scene, and the child back to where it came from.
#include <string>

namespace sprout::AssessmentSceneHelper {

inline int LevelId = 0;
inline bool IsStudy = false;           // the assessment was opened from the study report
inline bool IsStudyForList = false;    // the list was
inline bool IsNewMainScene = false;    // the assessment was opened from the home; until it is left
inline bool isReportFromHome = false;  // the study report was, and not from the parents' page

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();
void ActionReset();
inline void Complete() { ActionBack(); }

}  // namespace sprout::AssessmentSceneHelper
