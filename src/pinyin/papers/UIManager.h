#pragma once
// The buttons of a pinyin test: next and previous question, reading the title aloud again, and submitting
// the test.
#include "engine/core/Object.h"

namespace sprout {

class QuestionController;
class Text;

class UIManager : public Component {
 public:
  void AskToSubmit();
  void OpenButtonClick();  // enables the test's buttons again
  void ShowSubmitButton() { btnSubmit->SetActive(true); }
  // Shows the current question's number, and hides the submit button unless this is the last question.
  void ShowPlace();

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
  void ButtonClickControl(bool isOpen);  // enables or disables the test's title and submit buttons
  void ShowChangePicture(std::string_view path);

  Ref<QuestionController> paper;
  Ref<Object> btnChange, btnTittle, btnSubmit;
  Ref<Text> place;
  TaskHandle resetChangeButton;
};

}  // namespace sprout
