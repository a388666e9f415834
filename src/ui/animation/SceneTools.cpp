/*
 * Holds helpers for scenes that don't depend on each other: rows of objects, sounds, animations in
 * random order, images that grow near the middle of a scroll area, and access to a scene's opening
 * sounds. The Play functions of MusicManager all end in Play3, which keeps the clip and its length
 * in shared variables. BigPlanetControl keeps itself going with a timer after each animation.
 */
#include "ui/animation/SceneTools.h"

#include "engine/core/Clock.h"
#include "platform/Delays.h"

namespace sprout {

MyLayout* MyLayout::Get(Object* go) { return go->GetOrAdd<MyLayout>(); }
void MyLayout::OpenLayout(const std::vector<Ref<Object>>& transforms, float size, bool isSupplement,
                          bool isOnly) {
  if (transforms.empty()) return;
  m_size = size;
  // With size 300 and three objects, the step is 600 / 4 = 150 and they lie at -150, 0 and 150
  // from the middle. In a supplement row the step is 600 / 3 = 200 and they lie at -300, -100 and
  // 100. `isOnly` overrules `isSupplement`.
  int begins = isSupplement && !isOnly ? 0 : 1, count = static_cast<int>(transforms.size());
  float step = 2 * size / static_cast<float>(count + begins);
  Vec3 middle = object->LocalPosition();
  for (int i = 0; i < count; ++i)
    transforms[i]->SetLocalPosition({middle.x - size + step * static_cast<float>(i + begins), middle.y, 0});
}
void MyLayout::OpenLayout(Object* layoutPoint, const std::vector<Ref<Object>>& transforms, float size) {
  if (!layoutPoint || transforms.empty()) return;
  m_size = size;
  float half = size * 100, step = 2 * half / static_cast<float>(transforms.size() + 1);
  float x = layoutPoint->LocalPosition().x - half;
  // `x` starts at the left end and grows before it is used, so the first object lies one step
  // inside. Unlike in the other overload, each object keeps its own y.
  for (auto& item : transforms) item->SetLocalPosition({x += step, item->LocalPosition().y, 0});
}

namespace MusicManager {
float time = 0;
Asset<Clip> current;
void Play(const std::string& path, AudioSource* component, bool loop, bool mute) {
  Play2(path, component, loop, mute, {});
}
void Play2(const std::string& path, AudioSource* component, bool loop, bool mute, Action events) {
  Play3(Load<Clip>(path), component, loop, mute, std::move(events));
}
void Play3(Asset<Clip> clip, AudioSource* component, bool loop, bool mute, Action events) {
  // Both variables change even if there is no clip; the component is then left as it was and
  // `events` isn't called.
  current = std::move(clip);
  time = static_cast<float>(LengthOf(current));
  if (!current) return;
  component->loop = loop;
  component->mute = mute;
  component->Play(current);
  // Runs right after the start of the sound, not at its end.
  if (events) events();
}
void Stop(AudioSource* component) {
  component->loop = false;
  component->Stop();
}
}  // namespace MusicManager

std::vector<int> BigPlanetControl::GetIndexRandomNum(int minValue, int maxValue) {
  std::vector<int> source, result;
  for (int number = minValue; number < maxValue; ++number) source.push_back(number);
  while (!source.empty()) {
    int drawn = Chance::Int(0, static_cast<int>(source.size()) - 1);
    result.push_back(source[drawn]);
    // The last number fills the gap, so nothing has to be shifted: when 2 is drawn from 1, 2, 3,
    // 4, the rest is 1, 4, 3.
    source[drawn] = source.back();
    source.pop_back();
  }
  return result;
}
void BigPlanetControl::Start() {
  // The upper limit is exclusive, hence the + 1. If `dragonSize` is 0, the list is empty and
  // PlayAnim returns without setting a timer.
  randomList = GetIndexRandomNum(1, dragonSize + 1);
  PlayAnim(0);
}
void BigPlanetControl::PlayAnim(size_t value) {
  auto* armature = object->Get<Armature>();
  if (!armature || value >= randomList.size()) return;
  float duration = armature->Play(std::to_string(randomList[value])).duration;
  AsyncEvent::Create(
      [self = Ref(this), next = value + 1] {
        if (!self) return;
        // After the last animation, Start draws a new order. Its first number can be the same as
        // the one just played.
        if (next < self->randomList.size()) self->PlayAnim(next);
        else self->Start();
      },
      duration);
}

void ImageItem::Start() {
  // Measured once, so later changes to the scroll area have no effect. `scrollRect` must be set
  // and have a height, because Update divides by it.
  scrollPosY = scrollRect->Position().y;
  scrollLength = scrollRect->Size().x;
  scrollHeight = scrollRect->Size().y;
}
void ImageItem::Update() {
  float distance = std::abs(object->Position().y - scrollPosY), half = scrollHeight / 2;
  // 1 in the middle and 0 from half the height onwards. With `offset` 0.5 and a scroll area as
  // wide as `imgRectWidth`, the scale goes from 1.15 in the middle down to 0.65.
  float nearness = std::max(0.f, 1 - distance / half);
  float length = scrollLength * (offset + nearness * (1 - offset)), scale = length / imgRectWidth + 0.15f;
  object->SetLocalScale({scale, scale, 1});
}

// The manager that awoke last; null before that and after a manager has been destroyed.
static Ref<EnterClipManager> entrance;
EnterClipManager* EnterClipManager::ProxyFace() { return entrance; }
void EnterClipManager::Awake() { entrance = this; }
void EnterClipManager::OnDestroy() { entrance = nullptr; }

DESCRIBE_NAMESPACE(MusicManager, Global(time), Function(Play), Function(Play2), Function(Play3),
                   Function(Stop));
DESCRIBE(MyLayout, Function(Get), Field(m_size, Size),
         Method(OpenLayout, void(std::vector<Ref<Object>>, float, bool, bool),
                void(Object*, std::vector<Ref<Object>>, float)));
DESCRIBE(CenterLayout);
DESCRIBE(BigPlanetControl, Field(dragonSize));
DESCRIBE(ImageItem, Field(scrollRect), Field(offset), Field(imgRectWidth));
DESCRIBE(EnterClipManager, Field(clips));

}  // namespace sprout
