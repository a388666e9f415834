#include "literacy/home/HomeDialogs.h"

#include "engine/core/World.h"
#include "literacy/LiteracyState.h"
#include "literacy/map/LevelRules.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "progress/stores/StudyProgressService.h"
#include "resources/lists/MainDal.h"
#include "ui/AudioHelper.h"

namespace sprout {

// For each of the map's three stages, the number of its first level.
constexpr int StageBegins[] = {0, 240, 720};

// ---- Choosing a stage of the map ----

void MainOneDialog::Awake() {
  audioDub = AudioHelper::SceneVoice();
  studyLevel = StudyProgressService::getInstance().StudyingLevel();
  const int index = studyLevel < StageBegins[1] ? 1 : studyLevel < StageBegins[2] ? 2 : 3;
  const Ref<Image> button = index == 1 ? dialogLevel1 : index == 2 ? dialogLevel2 : dialogLevel3;
  if (guideFinger) guideFinger->SetLocalPosition({button->object->LocalPosition().x, 0, 0});
  if (index == 3) return;  // the child has reached the last stage, so no stage is locked
  button->SetPicture(Load<Picture>("Sprites/MianOne/lock/dialog_level_select" + std::to_string(index)));
  StartTask(ShowThis(index));
}

Task MainOneDialog::ShowThis(int index) {
  Ref<AudioSource> source = audioDub;
  auto clip = Load<Clip>("Audios/Main/one/dialog_not_learned");
  if (source && clip) source->Play(clip);
  co_await Seconds{clip ? clip->Length() : 0};
  AudioHelper::PlayAudio(source, "Main/one/dialog_lock_index" + std::to_string(index));
}

// Opens a stage of the map. If the child's current level belongs to this stage, the map shows that level,
// otherwise the stage's first one.
void MainOneDialog::ClickLevelIndex(int index) {
  if (index < 0 || index > 2 || studyLevel < StageBegins[index]) return;
  const int stage = index + 1;
  const bool isOwn = MapPages::Stage(MapPages::OfLevel(studyLevel)) == stage;
  ApplicationUtil::tempLevelId = isOwn ? 0 : MapPages::First(MapPages::FirstOfStage(stage));
  PackageSceneHelper::LoadScene("MainScene", true);
}

void MainOneDialog::ClickClose() {
  if (OnClose) OnClose();
  Destroy(object);
}

// ---- Telling the child that it already knows a character ----

void DialogSkipTip::OnEnable() {
  After(2, [this] { ClickClose(); }, this);
}

void DialogSkipTip::ClickClose() {
  if (actionClose) actionClose();
  Destroy(object);
}

// ---- The scrolling announcement ----

void TextScroll::Awake() {
  const std::string& news = ApplicationUtil::hornData;
  if (news.empty()) Ref(object->Parent())->SetActive(false);
  textBroadcast->text = "  " + news + "  ";
  textBroadcast->object->SetWidth(CalcTextWidth(textBroadcast));
}

void TextScroll::Start() {
  rect = object->Get<ScrollView>();
  rect->SetHorizontal(0);
}

float TextScroll::CalcTextWidth(Text* text) const {
  const float width = text->PreferredWidth();
  LogInfo("width = {}", width);
  return width;
}

void TextScroll::Update() {
  deltaScrollTime += Time::Delta();
  if (deltaScrollTime > 1.5f) ScrollValue();
}

void TextScroll::ScrollValue() {
  if (position > 1) {
    deltaScrollTime = position = 0;
    if (ApplicationUtil::hornCount <= 1 && ApplicationUtil::hornServiceCount <= 9) CountPass();
  }
  position += speed * Time::Delta();
  // Scrolls the announcement on. A short text that fits into the bar doesn't move, but is shown for the same
  // time.
  rect->SetHorizontal(position);
}

void TextScroll::CountPass() {
  ++ApplicationUtil::hornCount;
  MainDal::SaveAnnouncementCount(++ApplicationUtil::hornServiceCount, [self = Ref(this)](bool, std::string) {
    if (self && ApplicationUtil::hornCount == 2) self->object->Parent()->SetActive(false);
  });
}

DESCRIBE(MainOneDialog, Field(imgClose), Field(guideFinger), Field(dialogLevel1), Field(dialogLevel2),
         Field(dialogLevel3), Method(ClickLevelIndex), Method(ClickClose));
DESCRIBE(DialogSkipTip, Method(ClickClose));
DESCRIBE(TextScroll, Field(textBroadcast), Field(speed));

}  // namespace sprout
