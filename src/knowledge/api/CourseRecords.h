#pragma once
// The replies of the knowledge courses' server. Fields are named like their JSON keys; missing ones keep
// their default values.
#include <string>
#include <vector>

#include "net/Reply.h"

namespace sprout::PicbookV2 {

template <class T>
struct CommonModel2 {
  int err_code = 0;
  T data{};
  bool enable_error_alert = false;  // shows an alert if downloads for questions or summaries keep failing

  // Returns default values if the text can't be read.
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

struct Level1Data {  // an album, which is a group of courses
  int album_id = 0;
  std::string name, name_image, name_mp3, image;
};

struct Level2Data {  // a course, which belongs to an album
  int item_id = 0, album_id = 0;
  std::string name, name_image, name_mp3, normal_image, finish_image, zhishi_image, video, report_image,
      question_mp3;
  int sort = 0, status = 0;
  int64_t created_at = 0, updated_at = 0;
};

struct ProgressData {
  int user_id = 0, album_id = 0, item_id = 0;
  // 1 if the stage or the whole course is finished, otherwise 0
  int video = 0, question = 0, summary = 0, finish = 0;
  int practice_num = 0;
};

struct AlbumProgressData {  // the list has the same order as the album's courses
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

  std::vector<ReportDataChildren> Courses() const;  // the entries of `children` whose album is this one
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
