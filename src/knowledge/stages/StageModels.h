#pragma once
// The questions and the summary of a knowledge course, with their pictures and sounds. Places (slots) in the
// lists of pictures and sounds count from 1. Each question has two slots for the pictures of its answers.
#include "engine/core/Object.h"
#include "knowledge/api/CourseMedia.h"
#include "knowledge/api/CourseRecords.h"

namespace sprout::PicbookV2 {

struct QuestionModel : CommonModel<QusetionData> {
  SlotList<Picture> sprites, answers_sprites;
  SlotList<Clip> subject_audios, subject_selection_audios;

  // Starts to download all pictures and sounds, as tasks of the component `starter`. Calls `continuation`
  // when the first two pictures have arrived; the rest follows afterwards.
  void ConvertSprite(Ref<Component> starter, Action continuation) const;
  // Returns whether all pictures and sounds of a question have arrived or couldn't be downloaded. `question`
  // counts from 0.
  bool IsSettled(int question) const;
};

struct SummaryModel : CommonModel<SummaryData> {
  SlotList<Picture> sprites;
  SlotList<Clip> clips;

  // Starts to download all pictures and sounds, as tasks of `starter`. Calls `callback` when the first
  // pictures have arrived.
  void ConvertSprite(Ref<Component> starter, Action callback) const;
  bool IsSettled(int entry) const { return sprites.IsSettled(entry + 1) && clips.IsSettled(entry + 1); }
};

inline constexpr double StageMediaTimeout = 10;
inline constexpr const char* NothingUploaded = "题目暂未上传";

}  // namespace sprout::PicbookV2
