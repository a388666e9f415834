#pragma once
// The precompiled header for all files except those of the engine. If one of the headers below changes, all
// these files are compiled again. So only include headers here that are used in many files and rarely change.
#include <atomic>
#include <deque>
#include <mutex>
#include <ranges>
#include <set>
#include <unordered_set>

#include "engine/core/Bus.h"
#include "engine/core/Clock.h"
#include "engine/core/Common.h"
#include "engine/core/Frame.h"
#include "engine/core/Json.h"
#include "engine/core/Object.h"
#include "engine/core/Result.h"
#include "engine/core/Task.h"
#include "engine/core/Workers.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Picture.h"
#include "engine/draw/SpriteView.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "engine/motion/Animator.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "engine/text/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/ScrollView.h"
#include "engine/web/Web.h"

// Lets the compiler generate the code of common templates only once, and not in each file that uses them.
// These functions are never called.
namespace sprout::precompiled {

template <class T>
void UseValue(T& a, T& b) {
  T copied(a);
  T moved(std::move(b));
  a = std::move(moved);
  b = copied;
}

template <class T>
void UseList(std::vector<T>& list, T& item) {
  UseValue(list, list);
  list = std::vector<T>{item};
  list.push_back(item);
  list.push_back(std::move(item));
  list.resize(list.size());
  list.erase(list.begin());
  list.clear();
  for (const T& each : std::as_const(list)) item = each;
}

template <class K, class T>
void UseMap(std::map<K, T>& map, const K& key) {
  UseValue(map, map);
  map[key] = map[K()];
  map.erase(key);
  if (map.contains(key)) map.erase(map.find(key));
  for (auto& [name, item] : map) item = T();
}

template <class T>
void UseField(T& field, Value& value) {
  UseValue(field, field);
  value = Conversion<T>::To(field);
  Conversion<T>::From(value, field, nullptr);
  Conversion<T>::Name();
}

template <class T>
void UseAll() {
  T item{};
  Value value;
  std::vector<T> list;
  std::optional<T> optional = item;
  UseField(item, value);
  UseField(list, value);
  UseValue(optional, optional);
  UseList(list, item);
}

template <class... A>
void UseCallback(A... a) {
  std::function<void(A...)> callback;
  Value value;
  UseField(callback, value);
  callback(a...);
  Event<A...> event;
  event.Set(callback);
  event.Raise(a...);
}

template <class... T>
void UseFields(Value& value, T... fields) {
  (UseField(fields, value), ...);
}

inline void Use(std::string text, Value value, Result<Value> reply, Result<std::string> read) {
  UseAll<int>();
  UseAll<float>();
  UseAll<std::string>();
  UseAll<Value>();
  UseAll<Vec2>();
  UseAll<Ref<Object>>();
  UseFields(value, int64_t(), Ref<Text>(), Ref<Image>(), Ref<Button>(), Ref<Armature>(), Ref<Animator>(),
            Ref<SpriteView>(), Ref<ScrollView>(), Ref<AudioSource>(), Asset<Picture>(), Asset<Clip>(),
            std::vector<Object*>());
  UseCallback();
  UseCallback(true);
  UseCallback(0);
  UseCallback(0.f);
  UseCallback(text);
  UseCallback(Vec2());
  std::map<std::string, std::string> texts;
  std::map<std::string, int> counts;
  std::map<int, int> numbers;
  UseMap(texts, text);
  UseMap(counts, text);
  UseMap(numbers, 0);
  std::set<int>{0}.insert(0);
  std::set<std::string>{text}.insert(text);
  std::vector<std::pair<std::string, std::string>> pairs{{text, text}};
  UseList(pairs, pairs[0]);
  std::shared_ptr<const Value> shared = std::make_shared<Value>(value);
  UseValue(shared, shared);
  WebRequest request;
  UseValue(request, request);
  if (text == "" || text == std::string() || text == std::string_view() || text.starts_with("")) return;
  reply = Result<Value>(value);
  read = Result<std::string>(text);
  Load<Picture>(text);
  Load<Clip>(text);
  text = "" + text + "" + (text + text) + (text + "") + std::string(std::string_view(text));
  LogInfo("{} {} {} {} {} {} {} {} {}", text, std::string_view(), "", 0, int64_t(), size_t(), 0.f, 0., true);
}

}  // namespace sprout::precompiled
