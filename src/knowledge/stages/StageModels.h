#pragma once
// The questions and the summary of a knowledge course, with their pictures and sounds. Slots count from 1;
// each question has two slots for its answers.
#include "engine/core/Object.h"
#include "knowledge/api/CourseMedia.h"
#include "knowledge/api/CourseRecords.h"

namespace sprout::PicbookV2 {

struct QuestionModel : CommonModel<QusetionData> {
  SlotList<Picture> sprites, answers_sprites;
  SlotList<Clip> subject_audios, subject_selection_audios;

  // Starts all downloads as tasks of `starter`. The first two pictures are downloaded one after the other;
  // then `continuation` is called and the rest follows.
  void ConvertSprite(Ref<Component> starter, Action continuation) const;
  // whether everything for this question has arrived or was missed; `question` counts from 0
  bool IsSettled(int question) const;
};

struct SummaryModel : CommonModel<SummaryData> {
  SlotList<Picture> sprites;
  SlotList<Clip> clips;

  // downloads in the same order as QuestionModel
  void ConvertSprite(Ref<Component> starter, Action callback) const;
  bool IsSettled(int entry) const { return sprites.IsSettled(entry + 1) && clips.IsSettled(entry + 1); }
};

inline constexpr double StageMediaTimeout = 10;
inline constexpr const char* NothingUploaded = "题目暂未上传";

}  // namespace sprout::PicbookV2
