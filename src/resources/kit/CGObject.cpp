/*
 * Provides helpers for delayed callbacks, sounds, scenes, logging and picture sizes, mostly by
 * passing the call on to the engine. ScaleTexture is the exception: it reads the pixels and picks
 * them one by one. The helpers keep no state of their own between calls.
 */
#include "resources/kit/CGObject.h"

#include "engine/device/HostDevice.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/sound/AudioSource.h"
#include "platform/ApplicationUtil.h"

namespace sprout {

namespace CGObject {

// Takes the callback by value, because the coroutine goes on after StartTask has returned and a
// reference would no longer be valid.
static Task RunLater(Action callback, double time) {
  co_await Seconds{time};
  if (callback) callback();
}

TaskHandle StartTask(Component* component, Action callback, double time) {
  return component->StartTask(RunLater(std::move(callback), time));
}

void PlaySingleAudio(const std::string& audioName, Asset<Clip> clip) {
  // Plays at the main camera's position, or at `Vec3{}` if there is no main camera.
  PlayOneShot(std::move(clip), Camera::Main() ? Ref(Camera::Main())->object->Position() : Vec3{}, 1,
              audioName);
}

void DestroyImmediate(std::string_view objName) {
  if (Object* found = FindObject(objName)) Destroy(found);
}

void LoadScene(std::string_view sceneName, LoadSceneMode mode) {
  Scenes::Load(sceneName, {.beside = mode == LoadSceneMode::Additive});
}

void Log(LogType type, std::string_view message) {
  // Only Android is checked here; other devices do write the message.
  if (HostDevice::Get().IsAndroid()) return;
  if (type == LogType::Normal) LogInfo("{}", message);
  if (type == LogType::Warning) LogWarning("{}", message);
  if (type == LogType::Error) LogError("{}", message);
}

Asset<Picture> ScaleTexture(const Picture& originalTexture, int targetWidth, int targetHeight) {
  const std::vector<Pixel> source = originalTexture.Read();
  const int width = originalTexture.width(), height = originalTexture.height();
  std::vector<Pixel> pixels;
  pixels.reserve(size_t(targetWidth) * targetHeight);
  for (int y = 0; y < targetHeight; ++y) {
    // Finds the first pixel of the source row. From height 100 to 50, y = 25 gives 25 / 50 * 100 =
    // row 50, which is then multiplied by `width`. Without the float, the division would give 0
    // for every row.
    const size_t row = size_t(float(y) / targetHeight * height) * width;
    for (int x = 0; x < targetWidth; ++x)
      pixels.push_back(source[row + size_t(float(x) / targetWidth * width)]);
  }
  return Picture::FromPixels(targetWidth, targetHeight, std::move(pixels));
}

Asset<Picture> ScaleTextureWithGL(const Picture& originalTexture, int targetWidth, int targetHeight) {
  return originalTexture.Scaled(targetWidth, targetHeight);
}

}  // namespace CGObject

namespace StaticUtilities::Extension {

void Ext_Transform_ChangeLocalScale(Object* obj, float x, std::optional<float> y, std::optional<float> z) {
  const Vec3 now = obj->LocalScale();
  // `x` is required; an omitted `y` or `z` keeps its present value.
  obj->SetLocalScale({x, y.value_or(now.y), z.value_or(now.z)});
}

void Ext_Screen_WhenIsPadRuntime(const Action& action) {
  if (action && ApplicationUtil::IsDeviceForPad()) action();
}

}  // namespace StaticUtilities::Extension
}  // namespace sprout
