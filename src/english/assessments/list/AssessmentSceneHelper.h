#pragma once
// Opens the scene of the chosen English assessment, and later returns the child to the screen where it was
// opened.
#include <string>

namespace sprout::AssessmentSceneHelper {

inline int LevelId = 0;
inline bool IsStudy = false;         // true if the assessment was opened from the study report
inline bool IsStudyForList = false;  // true if the list of assessments was opened from the study report
inline bool IsNewMainScene = false;  // true if the assessment was opened from the English home screen
// true if the study report was opened from the English home screen, false if from the parents' page
inline bool isReportFromHome = false;

void LoadScene(std::string sceneName, bool immediately);
void GoLoading();
void ActionBack();
void ActionReset();
inline void Complete() { ActionBack(); }

}  // namespace sprout::AssessmentSceneHelper
