#pragma once
// The second stage of a knowledge course. Each spoken question has two pictures as answers. A wrong picture
// wobbles, and the child tries again; there is no score.
#include "knowledge/stages/IPerformance.h"
#include "knowledge/stages/StageModels.h"
#include "ui/SceneParts.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout::PicbookV2 {

class QuestionPerformance : public IPerformance {
 public:
  Stage Kind() const override { return Stage::Question; }
  void Init() override;
  void Close() override;
  void Replay();
  void ToNext() { host->GoOnFrom(*this); }

  void OnClick(int selection);
  void PlayAudioAnimation();  // repeats the question
  void SetText(std::string value) { questionText->text = std::move(value); }
  void Update() override;

 private:
  DESCRIBED;
  Object* Answer(int selection) const { return questionBar->object->Child("Border")->Child(selection); }
  void Reset();
  void RequestQuestion();
  Task ShowQuestion(bool opensEarly);
  double Speak();  // returns the length of the sentence in seconds
  void SetImg(int id);
  Task PlayShakeAnimation();
  void PlayHint();
  void Silence();
  void SetRightImg(int v);
  void Praise();
  Task NextSubject();
  void PlayEffect(int index) const;

  Ref<AnimatorLite> transition, audio_icon, learning_fireworks, learning_avatar;
  Ref<Object> questionBG, learning_avatar_canvas;
  Ref<Canvas> serialUI;
  std::vector<Ref<Image>> serialObj;
  std::vector<Asset<Picture>> defaultImg, serialImg;
  Asset<Picture> missingImg;  // shown if an answer's picture can't be downloaded
  Ref<Animator> questionBar;
  Ref<Text> questionText;
  std::vector<Asset<Clip>> other_audio;
  Asset<Clip> null_audio;               // an answer without a sound takes as long as this clip
  Ref<ResumableTaskAdaptor> downloads;  // runs the downloads, because a tap stops the stage's own tasks

  QuestionModel model;
  int m_subject_id = 0, m_currentRight = 0;
  bool m_canClick = false;
  bool isAsked = false;  // the question was asked and not yet answered correctly
  TaskHandle hint;
};

}  // namespace sprout::PicbookV2
