#pragma once
// The last stage of a knowledge course. For each thing that was learned, a rocket arrives with a picture
// and a sentence, and the child launches it into the sky.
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
  std::vector<Ref<Animator>> summary_rocket;  // if there are more entries than rockets, the rest is skipped
  std::vector<Asset<Clip>> other;

  SummaryModel model;
  Asset<Clip> question_audio;
  int m_current_index = 0;
  bool m_canTouch = false;
};

}  // namespace sprout::PicbookV2
