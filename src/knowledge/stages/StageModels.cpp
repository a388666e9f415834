/*
 * Starts the downloads of a course's questions and summary, and tells when one question has
 * everything it needs. Pictures of answers and facts go through FetchPictures, which loads the
 * first two in sequence, reports to the caller, and only then starts the rest together. The other
 * media start without waiting for that. The slot numbers used for fetching must match the ones
 * that IsSettled checks.
 */
#include "knowledge/stages/StageModels.h"

namespace sprout::PicbookV2 {

// Calls itself when a download reports back, so slot 2 starts only after slot 1. With a single
// address, afterTwo runs after that picture; with none, it runs at once.
static void FetchPictures(Ref<Component> starter, SlotList<Picture> list, std::vector<std::string> uris,
                          MediaRules rules, Action afterTwo, int slot = 1) {
  if (slot <= std::min<int>(2, uris.size())) {
    starter->StartTask(list.Fetch(slot, uris[slot - 1], rules,
                                  [=] { FetchPictures(starter, list, uris, rules, afterTwo, slot + 1); }));
    return;
  }
  afterTwo();
  for (; slot <= std::ssize(uris); ++slot) starter->StartTask(list.Fetch(slot, uris[slot - 1], rules));
}

void QuestionModel::ConvertSprite(Ref<Component> starter, Action continuation) const {
  const MediaRules rules{StageMediaTimeout, enable_error_alert};
  std::vector<std::string> answers;
  // The order matters: question k gets slots 2k-1 and 2k, so the answers of question 2 land in
  // slots 3 and 4.
  for (const QusetionData& question : data)
    answers.insert(answers.end(), {question.answer1_image, question.answer2_image});
  FetchPictures(starter, sprites, answers, rules, std::move(continuation));
  for (int k = 1; k <= std::ssize(data); ++k) {
    const QusetionData& question = data[k - 1];
    starter->StartTask(answers_sprites.Fetch(k, question.correct_image, rules));
    starter->StartTask(subject_audios.Fetch(k, question.question_audio, rules));
    starter->StartTask(subject_selection_audios.Fetch(2 * k - 1, question.answer1_audio, rules));
    starter->StartTask(subject_selection_audios.Fetch(2 * k, question.answer2_audio, rules));
  }
}

bool QuestionModel::IsSettled(int question) const {
  // Question 0 becomes k = 1, with slots 1 and 2 for its answers.
  const int k = question + 1;
  return sprites.IsSettled(2 * k - 1) && sprites.IsSettled(2 * k) && answers_sprites.IsSettled(k) &&
         subject_audios.IsSettled(k) && subject_selection_audios.IsSettled(2 * k - 1) &&
         subject_selection_audios.IsSettled(2 * k);
}

void SummaryModel::ConvertSprite(Ref<Component> starter, Action callback) const {
  const MediaRules rules{StageMediaTimeout, enable_error_alert};
  std::vector<std::string> images;
  for (const SummaryData& entry : data) images.push_back(entry.image);
  FetchPictures(starter, sprites, images, rules, std::move(callback));
  for (int id = 1; id <= std::ssize(data); ++id)
    starter->StartTask(clips.Fetch(id, data[id - 1].audio, rules));
}

}  // namespace sprout::PicbookV2
