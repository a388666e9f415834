#pragma once
// The controls of the test paper: to the previous or next question, the title once more, and handing in.
#include "engine/core/Object.h"

namespace sprout {

class QuestionController;
class Text;

class UIManager : public Component {
 public:
  void AskToSubmit();
  void OpenButtonClick();  // the paper takes presses again
  void ShowSubmitButton() { btnSubmit->SetActive(true); }
  void ShowPlace();  // the number of the question; only the last one can be followed by handing in

  void Awake() override;
  void Update() override;

 private:
  DESCRIBED;
  bool IsOnSign() const;
  void OnChangeButtonClick();
  void OnTittleButtonClick();
  void OnSubmitButtonClick();
  void OnConfimButtonClick();
  void OnCancelButtonClick() { OpenButtonClick(); }
  void CloseBottonClick() { ButtonClickControl(false); }
  Task ResetChangeButtonState();
  void ButtonClickControl(bool isOpen);  // of the title and submit buttons
  void ShowChangePicture(std::string_view path);

  Ref<QuestionController> paper;
  Ref<Object> btnChange, btnTittle, btnSubmit;
  Ref<Text> place;
  Vec2 corner;  // the lower right one, where the submit button stands
  TaskHandle resetChangeButton;
};

}  // namespace sprout
