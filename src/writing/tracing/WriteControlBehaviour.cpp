/*
 * Introduces a letter in a timed sequence and tests points against its picture. Start waits half a
 * second and plays the letter animation "1"; its end swaps the animation for the still picture and
 * starts Introduce, which plays three sounds in turn and then shows the first pickup. The point
 * tests use what InitTexture2D stores, so they need Start to have run.
 */
#include "writing/tracing/WriteControlBehaviour.h"

#include "engine/core/Type.h"
#include "ui/AudioManager.h"
#include "writing/tracing/GameController.h"
#include "writing/tracing/LetterWriteHelper.h"
#include "writing/tracing/Pickups.h"

namespace sprout {

DESCRIBE(WriteControlBehaviour, Field(letterArmature), Field(gameController), Field(m_LetterObject),
         Field(m_WriteFinishAnimationTemplate), Field(m_GoodJobClip), Field(m_ScreenWriteClip),
         Field(m_UrgeOnToneClip), Field(m_WrongToneClip), Field(m_WriteAgainClip), Method(CheckPlayerTouch));

void WriteControlBehaviour::Start() {
  letterArmature->complete.Add([self = Ref(this)](std::string animation) {
    // The component may be gone by the time the animation ends.
    if (self) self->animationLetterEventHandler(animation);
  });
  letterArmature->Stop();
  begin();
  InitTexture2D();
}

void WriteControlBehaviour::begin() {
  LetterWriteHelper::GetInstance().InvokeDelay(this, 0.5f, [this] {
    letterArmature->object->SetLocalScale(1);
    letterArmature->Play("1");
  });
}

void WriteControlBehaviour::InitTexture2D() {
  letterSpriteRenderer = m_LetterObject->Get<SpriteView>();
  LetterTexture2D = letterSpriteRenderer->picture;
}

void WriteControlBehaviour::animationLetterEventHandler(const std::string& animation) {
  if (animation != "1") return;
  m_LetterObject->SetActive(true);
  letterArmature->object->SetActive(false);
  StartTask(Introduce());
}

Task WriteControlBehaviour::Introduce() {
  Vec3 audioTransform = GameController::SoundPoint();
  Asset<Clip> downClip = TracingProfile::Pinyin.landing.Get();
  PlayOneShot(downClip, audioTransform);
  // Each wait lasts as long as the clip started before it, so that the sounds follow one another.
  co_await Seconds{LengthOf(downClip)};
  Ref<AudioController> letter = gameController->object->Get<AudioController>();
  letter->PlayerLetterAudio();
  co_await Seconds{LengthOf(letter->m_LetterAudio)};
  PlayOneShot(m_ScreenWriteClip, audioTransform);
  co_await Seconds{LengthOf(m_ScreenWriteClip)};
  gameController->m_PickupThingsController->ShowByIndex(0);
}

bool WriteControlBehaviour::TransPoint(Vec2 worldPosition, Area& pixelPosition) const {
  pixelPosition = {};
  Box bounds = letterSpriteRenderer->WorldBounds();
  if (bounds.width <= 0 || bounds.height <= 0 || !bounds.Contains(worldPosition)) return false;
  Vec2 size = LetterTexture2D ? LetterTexture2D->size() : Vec2{};
  // If the picture begins at x = -2, is 4 units wide and has 200 pixels across, the position x = 1
  // gives 3 / 4 * 200 = 150.
  pixelPosition.x = int(std::nearbyint((worldPosition.x - bounds.x) / bounds.width * size.x));
  pixelPosition.y = int(std::nearbyint((worldPosition.y - bounds.y) / bounds.height * size.y));
  return true;
}

bool WriteControlBehaviour::PointTouchCheck(Vec2 worldPosition) const {
  Area pixel;
  if (!TransPoint(worldPosition, pixel)) return false;
  // Only full opacity counts, so half-transparent pixels are outside the letter. Without a
  // picture, a point within the bounds is always a hit.
  return !LetterTexture2D || LetterTexture2D->At(pixel.x, pixel.y).a == 255;
}

bool WriteControlBehaviour::CheckPlayerTouch(Vec2 worldPosition) const {
  // A point 0.6 units to the right of a bar that is 1 unit wide still counts, because the shift
  // (-1, 0) lands 0.4 units inside the bar.
  constexpr Vec2 Shifts[] = {{0, 0}, {0, 1}, {0, -1}, {1, 0}, {-1, 0}};
  return std::ranges::any_of(Shifts, [&](Vec2 shift) { return PointTouchCheck(worldPosition + shift); });
}

}  // namespace sprout
