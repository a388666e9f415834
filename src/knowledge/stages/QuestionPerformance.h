#pragma once
// The second stage of a knowledge course. It asks spoken questions. Each has two pictures as answers. If the
// child taps the wrong picture, it wobbles, and the child tries again. There is no score.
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
  void PlayAudioAnimation();  // speaks the question again
  void SetText(std::string value) { questionText->text = std::move(value); }
  void Update() override;

 private:
  DESCRIBED;
  Object* Answer(int selection) const { return questionBar->object->Child("Border")->Child(selection); }
  void Reset();
  void RequestQuestion();
  Task ShowQuestion(bool opensEarly);
  double Speak();  // speaks the question, and returns the length of the sound in seconds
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
  Asset<Picture> missingImg;  // the picture that replaces an answer's picture if that can't be downloaded
  Ref<Animator> questionBar;
  Ref<Text> questionText;
  std::vector<Asset<Clip>> other_audio;
  Asset<Clip> null_audio;  // if an answer has no sound, the stage waits as long as this sound would take
  // Runs the downloads. They don't belong to the stage itself, because a tap stops all tasks of the stage.
  Ref<ResumableTaskAdaptor> downloads;

  QuestionModel model;
  int m_subject_id = 0, m_currentRight = 0;
  bool m_canClick = false;
  bool isAsked = false;  // true while the child hasn't answered the present question correctly
  TaskHandle hint;
};

}  // namespace sprout::PicbookV2
