#pragma once
// The last stage of a knowledge course, which repeats what the child has learned. For each fact, a rocket
// arrives with a picture and a spoken sentence, and the child launches the rocket into the sky.
#include "knowledge/stages/IPerformance.h"
#include "knowledge/stages/StageModels.h"
#include "ui/animation/AnimatorLite.h"

namespace sprout::PicbookV2 {

class SummaryPerformance : public IPerformance {
 public:
  Stage Kind() const override { return Stage::Summary; }
  void Init() override;
  void Close() override;
  void Replay();
  void ToNext() { host->BackToLevel3(*this); }
  void OnClick();
  int serialNum() const { return static_cast<int>(model.data.size()); }

 private:
  DESCRIBED;
  AnimatorLite& Figure() const {
    return *summary_rocket[m_current_index]->object->Child(0)->Get<AnimatorLite>();
  }
  void Reset();
  void FitNarrowScreen();
  void RequestSummary();
  Task Intro();
  Task CallRocket();
  void RocketArrives();
  void PlayEntry();
  Task Launch();

  Ref<AnimatorLite> transition, summary_launch_button, summary_pool;
  Ref<Object> summaryBG;
  // The rockets, one for each fact; if there are more facts than rockets, the rest is left out.
  std::vector<Ref<Animator>> summary_rocket;
  std::vector<Asset<Clip>> other;

  SummaryModel model;
  Asset<Clip> question_audio;
  int m_current_index = 0;
  bool m_canTouch = false;
};

}  // namespace sprout::PicbookV2
