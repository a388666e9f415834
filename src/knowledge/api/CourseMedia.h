#pragma once
// The pictures and sounds that replies of the course API point at. They are fetched with plain requests,
// again and again with growing pauses, and kept in memory only.
#include <map>
#include <memory>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout {
class Image;
}

namespace sprout::PicbookV2 {

namespace NaiveSystemInfo {
inline constexpr int MinMemorySize = 1200;  // megabytes
bool HasLittleMemory();
}  // namespace NaiveSystemInfo

struct MediaRules {
  double timeout = 20;
  bool alerts = false;   // from the fifth failure on, each shows the network alert
  bool shrinks = false;  // a picture is halved where memory is short
};

// Calls `arrived` with it. `missed` is called once, when three tries have failed or it has no web address:
// whoever waits should go on without it then.
template <class T>
Task FetchMedia(std::string uri, MediaRules rules, std::function<void(Asset<T>)> arrived, Action missed = {});

// Shows it on the image, unless that does so already. `action` follows when it has come.
Task RequestLevelPng(Ref<Image> image, std::string uri, std::function<void(const Picture&)> action = {});

// Media with one slot for each position, whatever the order in which they come. Copies share their slots;
// downloads that still run when the list is replaced by a new one cannot reach that.
template <class T>
class SlotList {
 public:
  Asset<T> At(int slot) const;                                      // none while it has not come
  bool IsSettled(int slot) const { return slots->contains(slot); }  // it has come, or is missed
  void Put(int slot, Asset<T> media) const { (*slots)[slot] = std::move(media); }
  // Nothing is fetched for a slot that is filled. `settled` is called once.
  Task Fetch(int slot, std::string uri, MediaRules rules, Action settled = {}) const;

 private:
  static Task Fill(SlotList list, int slot, std::string uri, MediaRules rules, Action settled);
  std::shared_ptr<std::map<int, Asset<T>>> slots = std::make_shared<std::map<int, Asset<T>>>();
};

}  // namespace sprout::PicbookV2
