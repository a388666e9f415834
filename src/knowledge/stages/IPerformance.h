#pragma once
// The common base class of the three stages of a knowledge course. Also has the interface through which the
// stages call the scene that plays them.
#include "engine/core/Object.h"
#include "knowledge/api/CourseRecords.h"
#include "knowledge/stages/CompletePanel.h"

namespace sprout::PicbookV2 {

class IPerformance;

enum class Stage { Video, Question, Summary };
// The names by which the server knows the stages, in the order of the enumeration Stage.
inline constexpr const char* StageNames[] = {"video", "question", "summary"};

class StageHost : public Component {
 public:
  virtual const Level2Data& SelectedItem() const = 0;
  // A stage calls this when it has started, so that the back button closes the stage.
  virtual void SetLevel(Stage stage) = 0;
  virtual void PlayTitle(Stage stage) = 0;  // speaks the name of the stage, which is its title
  virtual void Post(Stage stage) = 0;       // saves that the child has finished the stage
  virtual void ShowLoading(bool value) = 0;
  // Shows or hides the background that covers the screen until the stage has loaded. Also closes the dialog
  // that the back button has opened.
  virtual void ShowLoadingBG(bool value) = 0;
  virtual void FadeLoadingBG() = 0;
  virtual void HideBackButton(const std::string& tag) = 0;  // plays the animation `tag` of the back button
  virtual void GoOnFrom(IPerformance& stage) = 0;           // closes the stage and starts the next one
  virtual void BackToLevel3(IPerformance& stage) = 0;
};

class IPerformance : public Component {
 public:
  virtual Stage Kind() const = 0;
  virtual void Init() = 0;
  // Closes the stage; may be called at any time, also if the stage is already closed.
  virtual void Close() = 0;
  // Returns whether the back button should be hidden; a touch then shows it for a moment.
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
