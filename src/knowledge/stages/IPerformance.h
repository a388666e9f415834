#pragma once
// The three stages of a course, and what they ask of the course player that hosts them.
#include "engine/core/Object.h"
#include "knowledge/api/CourseRecords.h"
#include "knowledge/stages/CompletePanel.h"

namespace sprout::PicbookV2 {

class IPerformance;

enum class Stage { Video, Question, Summary };
inline constexpr const char* StageNames[] = {"video", "question", "summary"};  // as the server knows them

class StageHost : public Component {
 public:
  virtual const Level2Data& SelectedItem() const = 0;
  virtual void SetLevel(Stage stage) = 0;   // it runs now, so the back button concerns it
  virtual void PlayTitle(Stage stage) = 0;  // its name, spoken
  virtual void Post(Stage stage) = 0;       // it is completed
  virtual void ShowLoading(bool value) = 0;
  // The backdrop behind a stage that is not there yet. Either way the back dialog goes.
  virtual void ShowLoadingBG(bool value) = 0;
  virtual void FadeLoadingBG() = 0;
  virtual void HideBackButton(const std::string& tag) = 0;  // plays that state on it
  virtual void GoOnFrom(IPerformance& stage) = 0;           // closes it and starts the next
  virtual void BackToLevel3(IPerformance& stage) = 0;
};

class IPerformance : public Component {
 public:
  virtual Stage Kind() const = 0;
  virtual void Init() = 0;
  virtual void Close() = 0;                               // at any moment, also twice
  virtual bool HidesBackButton() const { return false; }  // now; a touch then brings it back for a while

  Ref<StageHost> host;
  Ref<CompletePanel> completePanel;

 protected:
  void OfferOnPanel(Action replay, Action next) {
    completePanel->replayCallback = [self = Ref(this), replay] { self ? replay() : void(); };
    completePanel->nextCallback = [self = Ref(this), next] { self ? next() : void(); };
  }
};

}  // namespace sprout::PicbookV2
