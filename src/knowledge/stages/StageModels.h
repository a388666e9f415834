#pragma once
// The questions and the summary of a course, with their media. Slots count from 1; each question has two for
// answers.
#include "engine/core/Object.h"
#include "knowledge/api/CourseMedia.h"
#include "knowledge/api/CourseRecords.h"

namespace sprout::PicbookV2 {

struct QuestionModel : CommonModel<QusetionData> {
  SlotList<Picture> sprites, answers_sprites;
  SlotList<Clip> subject_audios, subject_selection_audios;

  // Starts all downloads on `starter`. The first two pictures come one after the other, then `continuation`,
  // then the other pictures.
  void ConvertSprite(Ref<Component> starter, Action continuation) const;
  bool IsSettled(int question) const;  // from 0: nothing of it is worth waiting for any more
};

struct SummaryModel : CommonModel<SummaryData> {
  SlotList<Picture> sprites;
  SlotList<Clip> clips;

  void ConvertSprite(Ref<Component> starter, Action callback) const;  // in the same order
  bool IsSettled(int entry) const { return sprites.IsSettled(entry + 1) && clips.IsSettled(entry + 1); }
};

inline constexpr double StageMediaTimeout = 10;
inline constexpr const char* NothingUploaded = "题目暂未上传";

}  // namespace sprout::PicbookV2
