#include "literacy/home/HomeGuides.h"

#include "engine/draw/Camera.h"
#include "engine/files/Files.h"
#include "engine/physics/HitShapes.h"
#include "engine/ui/Pointer.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "platform/PreferenceKeys.h"
#include "ui/AudioHelper.h"
#include "ui/ByShape.h"
#include "ui/GameManager.h"

namespace sprout {

// ---- The tutorial after the first learned character ----

void MainFirstWordOver::Awake() { FixedCanvas(); }

void MainFirstWordOver::FixedCanvas() {
  const float factor = ByShape{0.75f, 0.85f, 0.9f}.Now();
  const Vec3 scale = object->LocalScale();
  object->SetLocalScale({scale.x * factor, scale.y * factor, scale.z});
}

void MainFirstWordOver::Start() {
  UserDefaultKey::OneLevelOver.Set(1);
  audioDub = AudioHelper::SceneVoice();
  learnedToday = FindObject("CanvasTop/text_learned_today");
  userHead = FindObject("CanvasTop/head/userHead");
  // Guests have no picture of their own, so the finger points at the area at the top of the screen where it
  // would be.
  if (!userHead) userHead = FindObject("CanvasTop/head");
  fishTankObj = FindObject("CanvasPublic/fishTankObj/textClick");
  Begin();
}

void MainFirstWordOver::Begin() {
  if (userHead) object->SetPosition(userHead->Position());
  StartTask(PlayFingerAnimator(this));
}

// Repeats the tutorial if another scene has covered the map in the meantime.
void MainFirstWordOver::OnEnable() {
  if (userHead) Begin();
}

Task MainFirstWordOver::PlayFingerAnimator(Ref<MainFirstWordOver> self) {
  Ref<Armature> finger = self->GuideFinger;
  bool isAlone = ApplicationUtil::GetFromAppForPackage() == ApplicationUtil::AppChinese;
  co_await Seconds{finger->Play("1", 1).duration};
  AudioHelper::PlayAudio(self->audioDub,
                         isAlone ? "Main/new/click_study_fish" : "Main/new/click_study_fish1");
  finger->Play("2", 0);
  co_await Seconds{3.58};
  if (isAlone) {
    if (self->fishTankObj) self->object->SetPosition(self->fishTankObj->Position());
    co_await Seconds{finger->Play("1", 1).duration};
    finger->Play("2", 0);
    co_await Seconds{4.5};
  }
  Destroy(self->object);
}

// ---- The tutorial that points at the settings ----

void MainGuideOneBack::Start() {
  audioDub = AudioHelper::SceneVoice();
  promptBox->SetActive(true);
  UserDefaultKey::IsShowOneGuide.Set(1);
}

void MainGuideOneBack::Update() {
  // Ignores taps while the parental gate is open, because its keypad covers the settings button.
  if (GameManager::Instance().HavePopupCanvas()) return;
  if (!Pointer::WentDown() || !Shapes::At(Pointer::World(), {.name = "btn_go_setting"})) return;
  GameManager::Instance().ShowParentalgate([] { PackageSceneHelper::LoadSettingScene(); });
}

void MainGuideOneBack::CloseObj() {
  if (audioDub) audioDub->Stop();
  if (closeAction) closeAction();
  Destroy(object);
}

DESCRIBE(MainFirstWordOver, Field(GuideFinger));
DESCRIBE(MainGuideOneBack, Field(promptBox), Field(btnGoSetting), Method(CloseObj), Method(GoSetting));

}  // namespace sprout
