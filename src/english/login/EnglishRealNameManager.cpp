/*
 * Supplies the steps in which the English form differs: messages stay in `tips` until OnTipsClose
 * hides it and continues with OnTipsBtn, and the agreement opens beside the form, under its
 * parent.
 */
#include "english/login/EnglishRealNameManager.h"

#include "english/login/EnglishLogins.h"

namespace sprout {

void EnglishRealNameManager::ShowMessage(const std::string& text, bool) {
  tips->SetActive(true);
  message->text = text;
}

void EnglishRealNameManager::OnTipsClose() {
  tips->SetActive(false);
  OnTipsBtn();
}

void EnglishRealNameManager::OpenAgreement(Action confirm, Action cancel) {
  EnglishLogins::AskForConsent("Protocol1", object->Parent(), std::move(confirm), std::move(cancel));
}

DESCRIBE(EnglishRealNameManager, Base(RealNameForm), Field(tips), Field(message), Method(OnTipsClose));

}  // namespace sprout
