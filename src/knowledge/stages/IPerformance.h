#pragma once
// The common base of a knowledge course's three stages, and the interface through which they call the
// course player.
#include "engine/core/Object.h"
#include "knowledge/api/CourseRecords.h"
#include "knowledge/stages/CompletePanel.h"

namespace sprout::PicbookV2 {

class IPerformance;

enum class Stage { Video, Question, Summary };
// the names of the stages that the server uses
inline constexpr const char* StageNames[] = {"video", "question", "summary"};

class StageHost : public Component {
 public:
  virtual const Level2Data& SelectedItem() const = 0;
  // reports that the stage is running, so that the back button closes it
  virtual void SetLevel(Stage stage) = 0;
  virtual void PlayTitle(Stage stage) = 0;  // speaks the stage's name
  virtual void Post(Stage stage) = 0;       // records the stage as finished
  virtual void ShowLoading(bool value) = 0;
  // Shows or hides the background that covers the screen until the stage has loaded. Also closes the dialog
  // of the back button.
  virtual void ShowLoadingBG(bool value) = 0;
  virtual void FadeLoadingBG() = 0;
  virtual void HideBackButton(const std::string& tag) = 0;  // plays the animation `tag` on the back button
  virtual void GoOnFrom(IPerformance& stage) = 0;           // closes the stage and starts the next one
  virtual void BackToLevel3(IPerformance& stage) = 0;
};

class IPerformance : public Component {
 public:
  virtual Stage Kind() const = 0;
  virtual void Init() = 0;
  virtual void Close() = 0;  // closes the stage; may be called at any time, even twice
  // while true, the back button only appears for a moment after a touch
  virtual bool HidesBackButton() const { return false; }

  Ref<StageHost> host;
  Ref<CompletePanel> completePanel;

 protected:
  void OfferOnPanel(Action replay, Action next) {
    completePanel->replayCallback = [self = Ref(this), replay] { self ? replay() : void(); };
    completePanel->nextCallback = [self = Ref(this), next] { self ? next() : void(); };
  }
};

}  // namespace sprout::PicbookV2
