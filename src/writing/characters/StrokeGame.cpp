#include "writing/characters/StrokeGame.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "engine/sound/AudioSource.h"
#include "engine/ui/Pointer.h"
#include "platform/ApplicationUtil.h"
#include "ui/animation/TweenPath.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/SceneCaches.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

DESCRIBE(StrokeGame, Field(painter), Field(proChecker), Field(gesture), Field(dBAccess), Field(setting),
         Field(audioCache), Field(textureCache), Field(areaCache), Field(canTouch), Field(isGuide),
         Field(strokeWritten), Method(Strokes), Method(CurrentStroke));
DESCRIBE(PathGame, Base(StrokeGame), Field(ob), Field(end_ob), Field(finger), Field(tweenPath),
         Method(LaunchTween), Method(StopTween));

namespace {
template <class... Part>
void FindIfMissing(Ref<Part>&... fields) {
  ((fields = fields ? fields.get() : FindFirst<Part>()), ...);
}
}  // namespace

TweenPath* FindPath(const std::string& value) {
  for (auto* path : FindAll<TweenPath>())
    if (path->pathName == value) return path;
  return nullptr;
}

void StrokeGame::FindParts() {
  FindIfMissing(painter, proChecker, gesture, dBAccess, setting, audioCache, textureCache, areaCache);
}

bool StrokeGame::FitPad(Vec3 backgroundScale) {
  Camera* camera = Camera::Main();
  if (!camera || !ApplicationUtil::IsDeviceForPad()) return false;
  if (Object* background = FindObject("bg")) background->SetLocalScale(backgroundScale);
  camera->size = 4.8f;
  camera->object->SetPosition({0, 0.25f, -10});
  return true;
}

Vec2 StrokeGame::GetMousePos() { return Pointer::World(); }

FlatShape* StrokeGame::GetRaycastHit2D(const std::string& name) {
  return Shapes::At(GetMousePos(), {.ending = name});
}

FlatShape* StrokeGame::GetRaycastHit2DExcept(const std::string& name) {
  for (FlatShape* shape : Shapes::AllAt(GetMousePos()))
    if (!shape->object->Name().ends_with(name)) return shape;
  return nullptr;
}

void StrokeGame::EnableArea(int index, bool on) const {
  if (auto* area = areaCache ? areaCache->Item(index) : nullptr) area->SetEnabled(on);
}

void StrokeGame::LoadCheckData(int index) const {
  if (dBAccess && dBAccess->dataCache()) proChecker->checkData = dBAccess->dataCache()->Item(index);
  proChecker->Reset();
}

void StrokeGame::Say(int clip) const {
  if (setting && setting->player1 && audioCache) setting->player1->Play(audioCache->Item(clip));
}

std::vector<Vec2> PathGame::TakePath(const std::string& value, float speed) {
  m_speed = speed;
  tweenPath = FindPath(value);
  if (!tweenPath || tweenPath->nodes.empty()) {
    LogWarning("{}: there is no path {}", object->Path(), value);
    return {};
  }
  MoveTip(tweenPath->nodes.front());
  SetEndObj();
  return tweenPath->WorldPoints();
}

void PathGame::SetEndObj() const {
  if (end_ob) end_ob->SetPosition(tweenPath->nodes.back());
}

void PathGame::MoveTip(Vec2 place) const {
  if (ob) ob->SetPosition(place);
  if (m_trail) m_trail->SetPosition(place);
}

void PathGame::LaunchTween() {
  StopTween();
  if (finger && tweenPath) demonstration = StartTask(Demonstrate());
}

Task PathGame::Demonstrate() {
  finger->SetActive(true);
  while (true) {
    auto way = tweenPath->WorldPoints();
    finger->SetPosition(way.front());
    co_await Seconds{0.02};
    co_await Seconds{MoveAlong(finger, way, {.speed = m_speed, .ease = Ease::Linear}).Duration()};
    StopTweens(finger);
  }
}

void PathGame::StopTween() {
  demonstration.Stop();
  if (!finger) return;
  StopTweens(finger);
  finger->SetActive(false);
}

}  // namespace sprout
