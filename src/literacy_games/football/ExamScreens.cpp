/*
 * Offers the literacy character test on a welcome screen and in a dialog, and supplies small
 * helpers that the selection screen uses too. Both ways in ask HasEnoughLevels first and, if it
 * agrees, go through StartWithLastLevels, which clears a stored choice before the game scene
 * loads. Otherwise the welcome screen shows a notice, while the dialog leads to ExamScene.
 * Declining the dialog can need a parent's agreement before its close action runs.
 */
#include "literacy_games/football/ExamScreens.h"

#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "literacy_games/football/ExamRules.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "progress/characters/ChineseDictionaryService.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/AudioHelper.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

bool HasEnoughLevels() {
  return StudyProgressService::getInstance().GetListNoExamCount() >= ExamRules::Words;
}

void StartWithLastLevels() {
  // The test uses the characters that the child learned last. A choice of other characters can still be
  // stored if the application was closed during an earlier test, so it is deleted.
  Preferences::Remove(ExamRules::SelectedWords);
  PackageSceneHelper::LoadExamGameScene();
}

}  // namespace

void ShowExamWord(Image* image, const std::string& word) {
  image->SetPicture(Load<Picture>("Sprites/ChineseNew/1200/" + word));
  image->color = Color{0, 0, 0, 1};
}

void ShowExamNotice(Object* notice, float seconds) {
  // Without this check, a second call would run beside the first timer. With calls at 0 and 2
  // seconds for 3 seconds each, the notice would vanish at 3 instead of 5.
  if (notice->IsActiveItself()) return;
  notice->SetActive(true);
  After(seconds, [notice] { notice->SetActive(false); }, notice);
}

bool ExamNeedsParent() { return UserDefaultKey::ExamNeedVerify.Get(1) == 1; }

void AskParentToSkipExam(Action agreed) {
  GameManager::Instance().ShowParentalgate2(std::move(agreed), {}, {}, "需家长验证是否不进行测试");
}

// The welcome screen of the literacy character test.
class Exam : public Component {
 public:
  void Awake() override {
    totalTxt->text = std::to_string(StudyProgressService::getInstance().GetList().size());
    unComp->text =
        std::to_string(ChineseDictionaryService::getInstance().CountChineseData(LearningCharacter));
  }
  void Start() override { AudioHelper::PlayAudio(audio, "Exam/welcom"); }

  void OnClickPlay() {
    // The screen can be gone by the time this callback runs, so `self` is checked before its
    // fields are used.
    AudioHelper::PlayAudio(audio, "Main/click_effect", [self = Ref(this)] {
      if (!self) return;
      if (HasEnoughLevels()) return StartWithLastLevels();
      AudioHelper::PlayAudio(self->audio, "Exam/need5");
      ShowExamNotice(self->dialog, 3);
    });
  }
  void OnClickSelect() { PackageSceneHelper::LoadScene("ExamListScene", true); }
  void OnClickBack() { PackageSceneHelper::LoadMainScene(); }

 private:
  DESCRIBED;
  Ref<Text> totalTxt, unComp;
  Ref<Object> dialog;
  Ref<AudioSource> audio;
};

class ExamHintDialog : public Component {
 public:
  Action actionClose;

  void Awake() override {
    AudioHelper::PlayAudio(AudioHelper::SceneVoice(), "Main/new/exam_hint_dialog");
    const auto& levels = StudyProgressService::getInstance().GetList();
    // With fewer levels than pictures, rbegin()[k] would read outside the list.
    if (levels.size() < imgTextList.size()) return;
    // Fills the pictures from the end of the list. With eight levels and five pictures, k = 0
    // takes entry 7 and k = 4 takes entry 3. A level without a character leaves its picture as it
    // is.
    for (size_t k = 0; k < imgTextList.size(); ++k)
      if (auto* word =
              ChineseDictionaryService::getInstance().GetChineseByLevelId(levels.rbegin()[k].LevelId))
        ShowExamWord(imgTextList[k], word->word);
  }

  void ClickGoExam() {
    ApplicationUtil::examEntrance = ExamEntrance::HintDialog;
    if (HasEnoughLevels()) StartWithLastLevels();
    else PackageSceneHelper::LoadScene("ExamScene", true);
  }
  void ClickClose() {
    // The same steps run at once or after the parent agrees, so the dialog stays open until then.
    // actionClose runs before Destroy because the component owns it.
    auto close = [self = Ref(this)] {
      if (!self) return;
      if (self->actionClose) self->actionClose();
      Destroy(self->object);
    };
    if (ExamNeedsParent()) AskParentToSkipExam(close);
    else close();
  }

 private:
  DESCRIBED;
  std::vector<Ref<Image>> imgTextList;
};

void SuggestExam(Object* parent, Action closed) {
  if (Object* dialog = Create("Prefabs/MainFirstSkip/ExamHintDialog", parent)) {
    dialog->SetName("ExamHintDialog");
    dialog->Get<ExamHintDialog>()->actionClose = std::move(closed);
  }
}

DESCRIBE(Exam, Field(totalTxt), Field(unComp), Field(dialog), Field(audio), Method(OnClickPlay),
         Method(OnClickSelect), Method(OnClickBack));
DESCRIBE(ExamHintDialog, Field(imgTextList), Method(ClickGoExam), Method(ClickClose));

}  // namespace sprout
