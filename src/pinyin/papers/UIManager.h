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

 private:
  DESCRIBED;
  void PlaceChangeButton();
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
  TaskHandle resetChangeButton;
};

}  // namespace sprout
