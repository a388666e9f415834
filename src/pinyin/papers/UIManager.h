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
  void OpenButtonClick();  // lets the test's buttons react again
  void ShowSubmitButton() { btnSubmit->SetActive(true); }
  void ShowPlace();  // shows the question's number; the submit button only appears at the last question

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
  void ButtonClickControl(bool isOpen);  // switches the title and submit buttons on or off
  void ShowChangePicture(std::string_view path);

  Ref<QuestionController> paper;
  Ref<Object> btnChange, btnTittle, btnSubmit;
  Ref<Text> place;
  TaskHandle resetChangeButton;
};

}  // namespace sprout
