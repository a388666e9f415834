#pragma once
// Small things that lesson scenes and level scripts use directly.
#include <span>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/physics/HitShapes.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"

namespace sprout {

// Spreads things in a row around a middle.
class MyLayout : public Component {
 public:
  float m_size = 0;                  // half the row's width
  static MyLayout* Get(Object* go);  // added when there is none
  // A supplement row begins at its left end, others keep the same distance to both ends.
  void OpenLayout(const std::vector<Ref<Object>>& transforms, float size, bool isSupplement, bool isOnly);
  void OpenLayout(Object* layoutPoint, const std::vector<Ref<Object>>& transforms,
                  float size);  // in hundreds
};
class CenterLayout : public Component {};

// Plays a built-in sound and remembers how long it is.
namespace MusicManager {
extern float time;
extern Asset<Clip> current;
void Play(const std::string& path, AudioSource* component, bool loop, bool mute);
void Play2(const std::string& path, AudioSource* component, bool loop, bool mute, Action events);  // it began
void Play3(Asset<Clip> clip, AudioSource* component, bool loop, bool mute, Action events);
void Stop(AudioSource* component);
}  // namespace MusicManager

// Plays the animations "1" up to "dragonSize" in ever new orders.
class BigPlanetControl : public Component {
 public:
  int dragonSize = 0;
  // All numbers from the first up to before the second. The last one is never drawn directly, so that of two
  // numbers the smaller one comes first.
  static std::vector<int> GetIndexRandomNum(int minValue, int maxValue);
  void Start() override;

 private:
  void PlayAnim(size_t value);
  std::vector<int> randomList;
};

// The nearer it is to the middle of a scroll area, the larger it is.
class ImageItem : public Component {
 public:
  Ref<Object> scrollRect;
  float offset = -1;         // the share of its size that it keeps far away
  float imgRectWidth = 484;  // how wide it is at scale 1
  void Start() override;
  void Update() override;

 private:
  float scrollPosY = 0, scrollHeight = 0, scrollLength = 0;
};

// The sounds with which the games of a scene begin.
class EnterClipManager : public Component {
 public:
  static EnterClipManager* ProxyFace();
  std::vector<Asset<Clip>> clips;
  void Awake() override;
  void OnDestroy() override;
};

namespace MathTool {
inline bool IsPointInPolygon(Vec2 p, std::span<const Vec2> vertexs) { return Shapes::IsInside(p, vertexs); }
}  // namespace MathTool

namespace StaticUtilities {
template <class T>
void Ext_Component_GetReference(const Object* obj, T*& t) {
  t = obj->Get<T>();
}
}  // namespace StaticUtilities

}  // namespace sprout
