// Rows of the developers' menu for panels, cards and buttons that no screen uses yet.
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

const MakersPage page(
    "Spare parts",
    {
        {"Ways to log in", [] { Create("Prefabs/Login/CanvasLoginType"); }},
        {"Login flight", OpensTemplate("Prefabs/Login/LoginFlight"),
         "The panel of ways to log in has these moves"},
        {"Plain agreement", OpenPlainAgreement, "The page with a close button does its job"},
        {"Pinyin consent", OpensTemplate("Prefabs/Protocol/PrivacyPinYin"), "All editions share one consent"},
        {"Customer service", OpensTemplate("Prefabs/Common/CustomerService"),
         "The common customer service does its job"},
        {"Learner card", OpenLearnerCard, "The map shows the same at its top"},
        {"Picture card", OpenPictureCard},
        {"Back to pinyin", OpensTemplate("Prefabs/Loading/TransitionPinYinBack"),
         "Every screen has its own way back"},
        {"Map landscapes", OpensTemplate("Prefabs/Theme/DownloadTheme"), "The map needs no downloaded ones"},
        {"Home of four", OpensScene("MainNewSceneFour"), "MainNewScene has all five islands"},
    });

}  // namespace
}  // namespace sprout
