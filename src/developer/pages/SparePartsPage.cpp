// Panels, cards and buttons that are ready for screens to use.
#include "accounts/consent/AgreementPages.h"
#include "developer/MakersMenu.h"
#include "engine/scene/Template.h"
#include "lessons/modules/PromptSpeaker.h"
#include "literacy/home/MainUserUi.h"
#include "progress/stores/StudyProgressService.h"

namespace sprout {
namespace {

void OpenPlainAgreement() {
  const std::string url = AgreementUrl("shizi", AgreementPage::Policy);
  OpenAgreement(FindObject("Canvas"), url, "隐私政策", "Prefabs/Protocol/ProtocolNewWebView");
}

void OpenLearnerCard() {
  auto* card = Create("Prefabs/Main/UserDataCard", FindObject("Canvas"))->Get<UserDataUpdate>();
  card->UpdateData();
  card->UpdateProcess(static_cast<float>(StudyProgressService::getInstance().StudyingLevel()));
}

void OpenPictureCard() {
  Object* made = Create("Prefabs/Level/LevelSpell", FindObject("Canvas"));
  auto* card = made->Get<LevelSpell>();
  card->ShowSpell({});
  card->PlayAudioClip(made->Get<AudioSource>(), Load<Clip>("Audios/Login/login_title"), {});
}

const MakersPage page("Spare parts",
                      {
                          {"Ways to log in", [] { Create("Prefabs/Login/CanvasLoginType"); }},
                          {"Login flight", OpensTemplate("Prefabs/Login/LoginFlight")},
                          {"Plain agreement", OpenPlainAgreement},
                          {"Pinyin consent", OpensTemplate("Prefabs/Protocol/PrivacyPinYin")},
                          {"Customer service", OpensTemplate("Prefabs/Common/CustomerService")},
                          {"Learner card", OpenLearnerCard},
                          {"Picture card", OpenPictureCard},
                          {"Back to pinyin", OpensTemplate("Prefabs/Loading/TransitionPinYinBack")},
                          {"Home of four", OpensScene("MainNewSceneFour")},
                      });

}  // namespace
}  // namespace sprout
