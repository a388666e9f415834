#pragma once
// Helpers for objects, sounds and pictures. The scripts of books and courses know them by these names.
#include <functional>
#include <string>

#include "engine/core/Event.h"
#include "engine/core/Object.h"
#include "engine/core/World.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout::CGObject {

enum class LogType { Normal = 1, Warning, Error };
enum class LoadSceneMode { Single, Additive };

// Sorts the elements of `res`. `condition(j, j + 1)` must compare the two elements with these indices, and
// swap them if their order is wrong.
template <class T>
void BubbleSort(const std::vector<T>& res, const std::function<void(int, int)>& condition) {
  for (int i = 0; i < std::ssize(res) - 1; ++i)
    for (int j = 0; j < std::ssize(res) - 1 - i; ++j) condition(j, j + 1);
}

// Copies an object; the copy has no parent.
inline Object* CopyObject(const Object* obj) { return Clone(obj); }

template <class T>
void GetComponent1(const Object* target, const std::function<void(T&)>& action) {
  if (T* found = target->Get<T>()) action(*found);
}
template <class T>
void GetComponent1(const Component* target, const std::function<void(T&)>& action) {
  GetComponent1<T>(target->object, action);
}

// Runs `callback` after `time` seconds of game time, unless the component is destroyed before. If `callback`
// is empty, nothing happens.
TaskHandle StartTask(Component* component, Action callback, double time);

// Plays a sound on a new object that is named `audioName`. The object is destroyed when the sound ends. To
// stop the sound earlier, destroy the object. If `clip` is null, nothing happens.
void PlaySingleAudio(const std::string& audioName, Asset<Clip> clip);
void DestroyImmediate(std::string_view objName);
void LoadScene(std::string_view sceneName, LoadSceneMode mode = LoadSceneMode::Single);

// Writes a message to the developers' log. It does nothing on phones.
void Log(LogType type, std::string_view message);
inline void Log(std::string_view message) { Log(LogType::Normal, message); }

// Return a scaled copy of a picture. ScaleTexture takes the nearest pixel, ScaleTextureWithGL smooths the
// result. A worker may call them only if the picture has never been drawn.
Asset<Picture> ScaleTexture(const Picture& originalTexture, int targetWidth, int targetHeight);
Asset<Picture> ScaleTextureWithGL(const Picture& originalTexture, int targetWidth, int targetHeight);

}  // namespace sprout::CGObject

namespace sprout::StaticUtilities::Extension {

void Ext_Transform_ChangeLocalScale(Object* obj, float x, std::optional<float> y = {},
                                    std::optional<float> z = {});
inline constexpr auto& Ext_Task_StartTaskWithCallback = CGObject::StartTask;
// Runs `action` if the screen is narrower than 16:9.
void Ext_Screen_WhenIsPadRuntime(const Action& action);

}  // namespace sprout::StaticUtilities::Extension
