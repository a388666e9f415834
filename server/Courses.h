#pragma once
// Handles the knowledge courses: albums of items, each with three stages.
#include "Call.h"

namespace sprout::server {

Answer GetItemProgress(Call& call);
Answer GetAlbumProgress(Call& call);
Answer SaveStage(Call& call);
Answer ClearCourses(Call& call);
Answer GetReport(Call& call);
Answer GetShare(Call& call);

}  // namespace sprout::server
