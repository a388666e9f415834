/*
 * Lists the fields of each record in the server's replies, so that they can be read by name from
 * JSON. A new field must be added both to its struct and to its list here, otherwise it keeps its
 * default value.
 */
#include "knowledge/api/CourseRecords.h"

namespace sprout {

// Works on a copy and keeps the order. In album 3, children with the album_ids 3, 5 and 3 give the
// first and the third.
std::vector<PicbookV2::ReportDataChildren> PicbookV2::ReportAlbum::Courses() const {
  std::vector<ReportDataChildren> own = children;
  std::erase_if(own, [this](const ReportDataChildren& course) { return course.album_id != album_id; });
  return own;
}

DESCRIBE(PicbookV2::ServerData, Field(h5_url), Field(h5_course_report_url));
DESCRIBE(PicbookV2::Level1Data, Field(album_id), Field(name), Field(name_image), Field(name_mp3),
         Field(image));
DESCRIBE(PicbookV2::Level2Data, Field(item_id), Field(album_id), Field(name), Field(name_image),
         Field(name_mp3), Field(normal_image), Field(finish_image), Field(zhishi_image), Field(video),
         Field(report_image), Field(question_mp3), Field(sort), Field(status), Field(created_at),
         Field(updated_at));
// GetProgress also sets `video`, `question` and `summary` for stages that still wait in
// StageOutbox, but leaves `finish` as the server sent it.
DESCRIBE(PicbookV2::ProgressData, Field(user_id), Field(album_id), Field(item_id), Field(video),
         Field(question), Field(summary), Field(finish), Field(practice_num));
// GetAlbumProgress sets `finish` if the stage "summary" of the course is still waiting to be sent.
DESCRIBE(PicbookV2::AlbumProgressData, Field(album_id), Field(item_id), Field(finish));
DESCRIBE(PicbookV2::ShareData, Field(name), Field(share_image), Field(album_name), Field(background_image),
         Field(report_url), Field(zhishi_point), Field(practice_num), Field(zhishi_gain));
DESCRIBE(PicbookV2::QusetionData, Field(question_id), Field(album_id), Field(item_id), Field(question),
         Field(question_audio), Field(answer1_image), Field(answer1_audio), Field(answer2_image),
         Field(answer2_audio), Field(correct_image), Field(correct_index));
DESCRIBE(PicbookV2::SummaryData, Field(item_id), Field(image), Field(audio));
// ReportAlbum::Courses compares this `album_id` with that of the album containing the entry.
DESCRIBE(PicbookV2::ReportDataChildren, Field(album_id), Field(item_id), Field(name), Field(report_image),
         Field(zhishi_point), Field(star));
DESCRIBE(PicbookV2::ReportAlbum, Field(album_id), Field(name), Field(report_name_image), Field(children));
DESCRIBE(PicbookV2::ReportData, Field(done_course), Field(done_zhishi_point), Field(albums));

}  // namespace sprout
