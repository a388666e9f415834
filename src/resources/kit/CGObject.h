#pragma once
// Helpers for objects, sounds and pictures, under the names that books and courses use.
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

// `condition(j, j + 1)` must compare two elements and swap them if necessary.
template <class T>
void BubbleSort(const std::vector<T>& res, const std::function<void(int, int)>& condition) {
  for (int i = 0; i < std::ssize(res) - 1; ++i)
    for (int j = 0; j < std::ssize(res) - 1 - i; ++j) condition(j, j + 1);
}

inline Object* CopyObject(const Object* obj) { return Clone(obj); }  // the copy has no parent

template <class T>
void GetComponent1(const Object* target, const std::function<void(T&)>& action) {
  if (T* found = target->Get<T>()) action(*found);
}
template <class T>
void GetComponent1(const Component* target, const std::function<void(T&)>& action) {
  GetComponent1<T>(target->object, action);
}

// Runs the callback after `time` seconds of game time, as a task of the component. An empty callback is
// ignored.
TaskHandle StartTask(Component* component, Action callback, double time);

// Plays a sound on a new object with this name. The object is destroyed at the end of the sound, and
// destroying it stops the sound. A missing clip is ignored.
void PlaySingleAudio(const std::string& audioName, Asset<Clip> clip);
void DestroyImmediate(std::string_view objName);
void LoadScene(std::string_view sceneName, LoadSceneMode mode = LoadSceneMode::Single);

// Writes to the log for developers; does nothing on phones.
void Log(LogType type, std::string_view message);
inline void Log(std::string_view message) { Log(LogType::Normal, message); }

// Two ways to scale a picture: by the nearest pixel, and smoothly. Workers may use them for pictures that
// were never drawn.
Asset<Picture> ScaleTexture(const Picture& originalTexture, int targetWidth, int targetHeight);
Asset<Picture> ScaleTextureWithGL(const Picture& originalTexture, int targetWidth, int targetHeight);

}  // namespace sprout::CGObject

namespace sprout::StaticUtilities::Extension {

void Ext_Transform_ChangeLocalScale(Object* obj, float x, std::optional<float> y = {},
                                    std::optional<float> z = {});
inline constexpr auto& Ext_Task_StartTaskWithCallback = CGObject::StartTask;
// Runs the action if the screen is narrower than 16:9.
void Ext_Screen_WhenIsPadRuntime(const Action& action);

}  // namespace sprout::StaticUtilities::Extension
