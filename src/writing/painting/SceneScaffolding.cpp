/*
 * Provides small helper components for painting scenes, which work independently of each other.
 * One lets either the lesson or the course run, by disabling the current component before it
 * enables the other. Another slides its object out of the way after a while and brings it back at
 * a touch. The remaining two play a random clip and read a list of names from JSON text.
 */
#include "writing/painting/SceneScaffolding.h"

#include "engine/core/Clock.h"
#include "engine/core/Json.h"
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/ui/Pointer.h"
#include "net/Reply.h"
#include "ui/GameManager.h"
#include "ui/SceneParts.h"
#include "writing/painting/CourseScript.h"
#include "writing/painting/MainActivity.h"

namespace sprout {

DESCRIBE(Draw::Manager::GameManager, Alias(Draw.Manager.GameManager), Order(-1), Field(name_MainActivity),
         Field(name_CourseScript), Field(needCourse), Field(rect_offset), Method(ChangeStatus),
         Method(EnableCurrent), Method(DisableCurrent), Method(GameSet));
// AutoHide starts after PanelManager, which first moves the toolbox to its place.
DESCRIBE(Draw::AutoHide, Alias(Draw.AutoHide), Order(2), Field(isAuto, auto), Field(hide_time),
         Field(hide_cost_time), Field(show_cost_time), Field(hided), Method(Hide), Method(Show),
         Method(AlwaysShow));
DESCRIBE(Draw::RandomMusic, Alias(Draw.RandomMusic), Field(player), Field(clips), Method(PlayRandomMusic));
DESCRIBE(Draw::JsonMono, Alias(Draw.JsonMono), Field(jsondata), Field(index), Method(GetState));

namespace Draw {

// Both keys are stored even if the object or component is missing, so ChangeStatus finds them; a
// null entry just means that nothing is enabled. Both components are switched off first, so only
// the chosen one runs.
void Manager::GameManager::Awake() {
  Object *lesson = FindObject(name_MainActivity), *course = FindObject(name_CourseScript);
  status["activity"] = lesson ? lesson->Get<MainActivity>() : nullptr;
  status["course"] = course ? course->Get<CourseScript>() : nullptr;
  for (auto& [key, component] : status)
    if (component) component->SetEnabled(false);
  ChangeStatus(needCourse ? "course" : "activity");
}

void Manager::GameManager::ChangeStatus(const std::string& key) {
  DisableCurrent();
  // An unknown key throws here, after the current component has been disabled.
  Current = status.at(key);
  EnableCurrent();
}

void Manager::GameManager::EnableCurrent() {
  if (Current) Current->SetEnabled(true);
}
void Manager::GameManager::DisableCurrent() {
  if (Current) Current->SetEnabled(false);
}

void Manager::GameManager::GameSet() {
  ChangeStatus("course");
  if (Object* area = FindObject("TouchArea"))
    if (auto* box = area->Get<HitBox>()) box->SetEnabled(false);
  Ref(FindFirst<CourseScript>())->ClickFinger();
  // Existing NSButtons are polled through this adaptor, so none of them reacts from here on.
  Destroy(Ref(Camera::Main())->object->Get<ResumableTaskAdaptor>());
}

// Converts pixels to world units, with 768 pixels for the height of the view. The pixel (512, 384)
// becomes the origin, and y = 0 becomes -HalfViewHeight, each before `rect_offset` is added.
Box Manager::GameManager::rect() const {
  constexpr float Unit = 2 * HalfViewHeight / 768;
  return {(rect_start_x - 512) * Unit + rect_offset.x, (rect_start_y - 384) * Unit + rect_offset.y,
          rect_area_x * Unit, rect_area_y * Unit};
}

void AutoHide::Start() {
  // Hide and Show both aim at places relative to this one, so repeated moves don't drift.
  origin_pos = object->Position();
  start = start || isAuto;
}

void AutoHide::Update() {
  if (!start) return;
  if (!hided) {
    // The time runs only while the object is shown, and touching it then doesn't restart the
    // count.
    if (current_time < hide_time) current_time += Time::Delta();
    else Hide();
  } else if (Pointer::WentDownOnWorld()) {
    FlatShape* hit = Shapes::At(Pointer::World());
    if (hit && hit->object->Name() == object->Name()) Show();
  }
}

void AutoHide::Hide() {
  start = true;
  hided = true;
  current_time = 0;
  MoveTo(object, origin_pos + Vec2{2.53f, 0}, {.time = hide_cost_time});
}

// Replaces the scene's `hide_time`: with 2 in the scene, the object first hides after 2 seconds,
// but after 5 once it has been shown again.
void AutoHide::Show() {
  MoveTo(object, origin_pos, {.time = show_cost_time});
  hide_time = 5;
  hided = false;
}

void AutoHide::AlwaysShow() {
  Show();
  // Stops Update from hiding the object. A direct call of Hide turns the automatic behaviour on
  // again.
  start = false;
}

void RandomMusic::PlayRandomMusic() {
  if (clips.empty()) return LogError("{} has no music", object->Path());
  // The chosen clip repeats; only another call picks a new one.
  player->loop = true;
  player->Play(clips[Chance::Int(0, int(clips.size()))]);
}

void JsonMono::Awake() {
  ScenePart::Awake();
  // Text that can't be parsed counts as an empty value, and a "state" that isn't a list adds no
  // names.
  Value json = ParseJson(jsondata).ValueOr({});
  model.access_code = JsonDataConverter::GetInt(json, "access_code");
  if (auto* states = json["state"].AsList())
    for (const Value& state : *states) model.state.push_back({JsonDataConverter::GetString(state, "n")});
}

std::vector<std::string> JsonMono::GetState() const {
  // Gives one empty name rather than an empty list, so the result still has a first element.
  if (model.access_code == 0) return {""};
  std::vector<std::string> names;
  for (auto& state : model.state) names.push_back(state.n);
  return names;
}

}  // namespace Draw
}  // namespace sprout
