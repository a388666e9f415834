#pragma once
// The replies of the server for the knowledge courses. The fields have the names of the JSON keys. A field
// that is missing in the reply keeps its default value.
#include <string>
#include <vector>

#include "net/Reply.h"

namespace sprout::PicbookV2 {

template <class T>
struct CommonModel2 {
  int err_code = 0;
  T data{};
  // If true, an alert is shown when the pictures or sounds of questions and summaries can't be downloaded.
  bool enable_error_alert = false;

  // Reads a reply of the server. If the text can't be read, all fields have their default values.
  static CommonModel2 Read(const std::string& text) {
    const Value json = ParseJson(text).ValueOr({});
    CommonModel2 model;
    model.err_code = JsonDataConverter::GetInt(json, "err_code");
    model.enable_error_alert = JsonDataConverter::GetBool(json, "enable_error_alert");
    if (!ReadModel(model.data, json["data"])) model.data = {};
    return model;
  }
};
template <class T>
using CommonModel = CommonModel2<std::vector<T>>;

struct ServerData {
  std::string h5_url, h5_course_report_url;
};

struct Level1Data {  // An album, which is a group of courses.
  int album_id = 0;
  std::string name, name_image, name_mp3, image;
};

struct Level2Data {  // A course, which belongs to the album `album_id`.
  int item_id = 0, album_id = 0;
  std::string name, name_image, name_mp3, normal_image, finish_image, zhishi_image, video, report_image,
      question_mp3;
  int sort = 0, status = 0;
  int64_t created_at = 0, updated_at = 0;
};

struct ProgressData {
  int user_id = 0, album_id = 0, item_id = 0;
  // For each stage and for the whole course, 1 if it is finished, otherwise 0.
  int video = 0, question = 0, summary = 0, finish = 0;
  int practice_num = 0;
};

// The learner's progress in a course. The server sends these records in the order of the album's courses.
struct AlbumProgressData {
  int album_id = 0, item_id = 0, finish = 0;
};

struct ShareData {
  std::string name, share_image, album_name, background_image, report_url;
  int zhishi_point = 0, practice_num = 0;
  std::vector<std::string> zhishi_gain;
};

struct QusetionData {
  int question_id = 0, album_id = 0, item_id = 0;
  std::string question, question_audio, answer1_image, answer1_audio, answer2_image, answer2_audio,
      correct_image;
  int correct_index = 0;
};

struct SummaryData {
  int item_id = 0;
  std::string image, audio;
};

struct ReportDataChildren {
  int album_id = 0, item_id = 0;
  std::string name, report_image;
  int zhishi_point = 0, star = 0;
};

struct ReportAlbum {
  int album_id = 0;
  std::string name, report_name_image;
  std::vector<ReportDataChildren> children;

  // Returns those entries of `children` that belong to this album.
  std::vector<ReportDataChildren> Courses() const;
};

struct ReportData {
  int done_course = 0, done_zhishi_point = 0;
  std::vector<ReportAlbum> albums;
};

using ServerModel = CommonModel2<ServerData>;
using Level1Model = CommonModel<Level1Data>;
using Level2Model = CommonModel<Level2Data>;
using ProgressModel = CommonModel2<ProgressData>;
using AlbumProgressModel = CommonModel<AlbumProgressData>;
using ShareModel = CommonModel2<ShareData>;
using ReportModel = CommonModel2<ReportData>;

}  // namespace sprout::PicbookV2
