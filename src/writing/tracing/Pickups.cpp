/*
 * Shows the pickups of the current stroke, lets the dragged marker collect them in order, and
 * counts the hidden ones for the GameController. PickupThingsController passes each call to the
 * list of the current stroke, and the list passes it to its pickups. Older scenes animate the
 * scale in PickupThing::Update, while newer ones use tweens chained by callbacks. Both ways end in
 * AllowCollecting, which makes the pickups collectable and reports to the GameController.
 */
#include "writing/tracing/Pickups.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "writing/tracing/GameController.h"
#include "writing/tracing/LetterWriteHelper.h"

namespace sprout {

DESCRIBE(PickupThing, Alias(WriteGame.PickupThing), Field(IsTrigger), Method(Hide));
DESCRIBE(ListOfPickupThing, Alias(WriteGame.ListOfPickupThing), Field(Scale), Method(Count));
// The pickups wake after the GameController, because they need its profile.
DESCRIBE(PickupThingsController, Alias(WriteGame.PickupThingsController), Order(2), Field(m_Scale),
         Field(newScale), Field(shadowPosition), Field(m_IsNewVersion), Method(ShowByIndex), Method(Hide),
         Method(ShowPlayAgain), Method(Count));

namespace {
constexpr Vec3 Nothing3{0, 0, 0};
constexpr float PopSeconds = 0.2f;
}  // namespace

void PickupThing::Show(PickupThing* lastThing) {
  // In newer scenes the pickup counts as showing at once. In older ones Animate sets m_IsShowing
  // when the growing ends, so a repeated call for a visible pickup does nothing.
  if (IsNewVersion) m_IsShowing = true;
  else if (m_IsShowing) return;
  m_IsStartAction = true;
  m_ActionTarget = ShowActionTarget;
  m_LastThing = lastThing;
}

void PickupThing::Hide() {
  // In older scenes m_IsShowing stays true until the shrinking ends. Without this test, a second
  // call in that time would play the sound and raise CurrentWriteTimes again.
  bool isShrinking = m_IsStartAction && m_ActionTarget == Nothing3;
  if (!m_IsShowing || isShrinking) return;
  if (IsNewVersion) {
    m_IsShowing = false;
    ScaleTo(object, {0, 0}, {.time = PopSeconds, .ease = Ease::OutExpo});
  } else {
    m_ActionTarget = Nothing3;
  }
  m_IsStartAction = true;
  TracingProfile::Present().pickup.Play();
  // Counts each pickup that is hidden, whether the marker touched it or HideThings removed it.
  ++GameController::_instance->CurrentWriteTimes;
}

void PickupThing::Meet(const DeepBox& marker) {
  if (!IsTriggerEnabledForShow || (m_LastThing && !m_LastThing->IsTrigger)) return;
  auto* box = object->Get<DeepBox>();
  if (!GameController::_instance->IsTouchEnabled || !box || !box->Touches(marker)) return;
  // Set before the list goes on to the next pickup, so one step of the marker can collect several
  // neighbours that it touches, still in order.
  IsTrigger = true;
  Hide();
}

void PickupThing::Update() {
  if (m_IsStartAction && !IsNewVersion) Animate();
}

void PickupThing::Animate() {
  // The factor 2.5 makes the full change last 0.4 seconds; it ends a little earlier, once the
  // scale is within 0.05 of the target.
  m_ActionTime += Time::Delta() * 2.5f;
  Vec3 scale = Lerp(m_IsShowing ? ShowActionTarget : Nothing3, m_ActionTarget, std::min(m_ActionTime, 1.f));
  object->SetLocalScale(scale);
  if (ScaleDistance(scale, m_ActionTarget) >= 0.05f) return;
  m_ActionTime = 0;
  m_IsStartAction = false;
  if (m_IsShowing) object->SetLocalScale(Nothing3);
  // Flipping is enough, because in older scenes Show starts only on a hidden pickup and Hide only
  // on a visible one.
  m_IsShowing = !m_IsShowing;
}

// Hands the kind of scene down from the controller to each pickup. Without a controller above it,
// the list works as in an older scene.
void ListOfPickupThing::Awake() {
  auto* all = object->GetAbove<PickupThingsController>();
  isNewVersion = all && all->m_IsNewVersion;
  for (auto* thing : object->GetAllBelow<PickupThing>()) {
    thing->IsNewVersion = isNewVersion;
    m_Things.push_back(thing);
  }
}

Task ListOfPickupThing::ShowThings() {
  // In newer scenes this task ends at once; the tween callbacks carry on the showing.
  if (isNewVersion) co_return ShowThingsNew();
  for (int i = 0; i < Count(); ++i) {
    // Must come before Show, which copies ShowActionTarget as the goal of the animation.
    m_Things[i]->ShowActionTarget = Scale;
    Show(i);
    co_await Seconds{0.1};
  }
  AllowCollecting();
}

Task ListOfPickupThing::HideThings() {
  // Pickups that were already collected ignore this call, so they aren't counted twice.
  for (int i = 0; i < Count(); ++i) {
    m_Things[i]->Hide();
    co_await NextFrame{};
  }
}

// Shows the pickups, one after the other. When the letter is written for the second time, they are still
// visible, and only have to become collectable again.
void ListOfPickupThing::ShowThingsNew() {
  auto isThere = [](auto& thing) { return ScaleDistance(thing->object->LocalScale(), FullScale) < 1e-5f; };
  // A single pickup at full scale is enough to skip the animation. An empty list skips it too, as
  // StartAnimation(0) would read past its end, and the game still learns that the showing is over.
  if (!m_Things.empty() && std::ranges::none_of(m_Things, isThere)) return StartAnimation(0);
  ShowThingsAgain(true);
  AllowCollecting();
}

void ListOfPickupThing::StartAnimation(int index) {
  Object* thing = m_Things[index]->object;
  // Read before the pickup is dimmed to 0.4, so that the fade returns to its own alpha.
  float alpha = thing->groupAlpha;
  thing->SetLocalScale({1.3f, 1.3f, 1});
  thing->groupAlpha = 0.4f;
  ScaleTo(thing, {1, 1},
          {.time = PopSeconds, .ease = Ease::OutExpo, .end = [this, index] { OnScaleComplete(index); }});
  FadeTo(thing, alpha, {.time = PopSeconds});
  LetterWriteHelper::GetInstance().PlayAudio(this, TracingProfile::Present().landing.Get(),
                                             GameController::SoundPoint());
  Show(index);
}

void ListOfPickupThing::OnScaleComplete(int position) {
  // Each pickup starts the next one when its tween of 0.2 seconds ends, so five pickups take about
  // a second. Collecting is allowed only after the last.
  if (position + 1 < Count()) StartAnimation(position + 1);
  else AllowCollecting();
}

void ListOfPickupThing::ShowThingsAgain(bool isFirstNum) {
  for (int i = 0; i < Count(); ++i) {
    m_Things[i]->object->SetLocalScale(FullScale);
    // Without Show, a pickup is visible but Hide ignores it, since m_IsShowing isn't set.
    if (isFirstNum) Show(i);
  }
}

void ListOfPickupThing::Show(int index) {
  m_Things[index]->Show(index ? m_Things[index - 1].get() : nullptr);
}

void ListOfPickupThing::AllowCollecting() {
  for (auto& thing : m_Things) thing->IsTriggerEnabledForShow = true;
  if (isNewVersion) GameController::_instance->PickupThingsShowOverEventNew();
  else GameController::_instance->PickupThingsShowOverEvent();
}

void ListOfPickupThing::Meet(const DeepBox& marker) {
  for (auto& thing : m_Things) thing->Meet(marker);
}

void PickupThingsController::Awake() {
  for (auto* list : object->GetAllBelow<ListOfPickupThing>()) m_List.push_back(list);
  auto& profile = TracingProfile::Present();
  if (profile.pickupsStartHidden)
    for (auto* thing : object->GetAllBelow<PickupThing>()) thing->object->SetLocalScale({0, 0, 1});
  // RebuildSprite and AdaptOlderScene use newScale only in older scenes, so a newer scene simply
  // gets the full scale.
  if (m_IsNewVersion) newScale = FullScale;
  else if (profile.IsNewWriteVersion()) AdaptOlderScene();
}

// Returns null for an index outside the list. The callers must check this, since ShowByIndex
// stores its index before it is tested.
ListOfPickupThing* PickupThingsController::Current() const {
  return m_CurrentIndex >= 0 && m_CurrentIndex < std::ssize(m_List) ? m_List[m_CurrentIndex].get() : nullptr;
}

void PickupThingsController::ShowByIndex(int index) {
  m_CurrentIndex = index;
  auto* list = Current();
  if (!list) return LogError("{}: stroke {} has no pickups", object->Path(), index + 1);
  // Set before the task starts, because ShowThings copies it to the pickups in older scenes.
  list->Scale = m_Scale;
  StartTask(list->ShowThings());
}

void PickupThingsController::Hide() {
  if (auto* list = Current()) StartTask(list->HideThings());
}

void PickupThingsController::ShowPlayAgain() {
  m_CurrentIndex = 0;
  // Makes the pickups of all strokes visible, but readies only those of the first stroke; the
  // others wait for ShowByIndex.
  for (size_t i = 0; i < m_List.size(); ++i) m_List[i]->ShowThingsAgain(i == 0);
}

void PickupThingsController::Meet(const DeepBox& marker) {
  if (auto* list = Current()) list->Meet(marker);
}

int PickupThingsController::Count() const { return Current() ? Current()->Count() : 0; }

// Shrinks the scenery of an older scene to the size of the newer kind of scenes (see TracingProfile.h). The
// objects of the scenery are siblings of this component's object or have no parent.
void PickupThingsController::AdaptOlderScene() {
  // A copy, so that adding the siblings leaves the scene's own list of roots unchanged.
  auto scenery = object->GetScene()->roots;
  if (Object* parent = object->Parent())
    scenery.insert(scenery.end(), parent->Children().begin(), parent->Children().end());
  for (Object* part : scenery) {
    const std::string& name = part->Name();
    auto has = [&](const char* word) { return name.find(word) != name.npos; };
    // The order of the tests matters: a name such as "Background_Shadow" is handled here and keeps
    // its position.
    if (name == "Background" || has("Background_")) {
      RebuildSprite(*part, 1);
    } else if (name == "WriteBackground" || has("Shadow")) {
      if (Object* sprite = RebuildSprite(*part, -1)) sprite->SetLocalPosition(shadowPosition);
    } else if (has("OtherThing")) {
      part->SetLocalScale(newScale);
    }
  }
}

// Moves the object's picture to a new child object, so that the picture can shrink while the object keeps its
// scale.
Object* PickupThingsController::RebuildSprite(Object& owner, int order) const {
  auto* old = owner.Get<SpriteView>();
  if (!old) return nullptr;
  // Must happen before the new child is made, because that one then takes index 0.
  if (Object* first = owner.Child(0)) first->SetLocalScale(newScale);
  // The old view is only switched off, as its picture and size are still copied below.
  old->SetEnabled(false);
  Object* made = Object::Create("bg", &owner);
  made->SetSiblingIndex(0);
  made->SetLocalScale(newScale);
  auto* sprite = made->Add<SpriteView>();
  sprite->picture = old->picture;
  sprite->size = old->size;
  sprite->order = order;
  return made;
}

}  // namespace sprout
