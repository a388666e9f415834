#pragma once
// Small helpers for objects, sounds and pictures, by the names that books and courses know.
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

// `condition(j, j + 1)` compares the two and swaps them itself.
template <class T>
void BubbleSort(const std::vector<T>& res, const std::function<void(int, int)>& condition) {
  for (int i = 0; i < std::ssize(res) - 1; ++i)
    for (int j = 0; j < std::ssize(res) - 1 - i; ++j) condition(j, j + 1);
}

inline Object* CopyObject(const Object* obj) { return Clone(obj); }  // at the top of the scene

template <class T>
void GetComponent1(const Object* target, const std::function<void(T&)>& action) {
  if (T* found = target->Get<T>()) action(*found);
}
template <class T>
void GetComponent1(const Component* target, const std::function<void(T&)>& action) {
  GetComponent1<T>(target->object, action);
}

// After `time` seconds of game time, as a task of the component. An empty callback is skipped.
TaskHandle StartTask(Component* component, Action callback, double time);

// On an object of that name, which goes with the sound; destroying it stops the sound. A missing clip is
// silent.
void PlaySingleAudio(const std::string& audioName, Asset<Clip> clip);
void DestroyImmediate(std::string_view objName);
void LoadScene(std::string_view sceneName, LoadSceneMode mode = LoadSceneMode::Single);

// For developers: nothing is written while the device is a phone.
void Log(LogType type, std::string_view message);
inline void Log(std::string_view message) { Log(LogType::Normal, message); }

// By the nearest pixel, and smoothly. Workers may call them for pictures that were never drawn.
Asset<Picture> ScaleTexture(const Picture& originalTexture, int targetWidth, int targetHeight);
Asset<Picture> ScaleTextureWithGL(const Picture& originalTexture, int targetWidth, int targetHeight);

}  // namespace sprout::CGObject

namespace sprout::StaticUtilities::Extension {

void Ext_Transform_ChangeLocalScale(Object* obj, float x, std::optional<float> y = {},
                                    std::optional<float> z = {});
inline constexpr auto& Ext_Task_StartTaskWithCallback = CGObject::StartTask;
void Ext_Screen_WhenIsPadRuntime(const Action& action);  // below 16:9

}  // namespace sprout::StaticUtilities::Extension
