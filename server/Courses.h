#pragma once
// Handles the requests of the knowledge courses. They consist of albums with items, and each item has three
// stages.
#include "Call.h"

namespace sprout::server {

Answer GetItemProgress(Call& call);
Answer GetAlbumProgress(Call& call);
Answer SaveStage(Call& call);
Answer ClearCourses(Call& call);
Answer GetReport(Call& call);
Answer GetShare(Call& call);

}  // namespace sprout::server
