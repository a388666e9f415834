#pragma once
// Handles the requests of the sub-app with the knowledge courses. Courses are grouped in albums, and each
// course has three stages: a film, questions and a summary. In requests, a course is called an item.
#include "Call.h"

namespace sprout::server {

Answer GetItemProgress(Call& call);
Answer GetAlbumProgress(Call& call);
Answer SaveStage(Call& call);
Answer ClearCourses(Call& call);
Answer GetReport(Call& call);
Answer GetShare(Call& call);

}  // namespace sprout::server
