#pragma once
// Downloads the pictures and sounds of the knowledge courses. A failed download is repeated with growing
// pauses. The files are only kept in memory.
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
inline constexpr int MinMemorySize = 1200;  // devices with fewer megabytes have little memory
bool HasLittleMemory();
}  // namespace NaiveSystemInfo

struct MediaRules {
  double timeout = 20;
  bool alerts = false;   // from the fifth failure on, each one shows the network alert
  bool shrinks = false;  // halves the picture on devices with little memory
};

// Downloads a picture or sound and calls `arrived`. After three failures, or if `uri` is no web address,
// calls `missed` once, so that the caller can continue without the file.
template <class T>
Task FetchMedia(std::string uri, MediaRules rules, std::function<void(Asset<T>)> arrived, Action missed = {});

// Downloads a picture, shows it on the image and then calls `action`. Does nothing if the image shows it
// already.
Task RequestLevelPng(Ref<Image> image, std::string uri, std::function<void(const Picture&)> action = {});

// A list of downloaded pictures or sounds. Each has a fixed slot, so they may arrive in any order. Copies
// of a list share its slots; a new list is not affected by older downloads that are still running.
template <class T>
class SlotList {
 public:
  Asset<T> At(int slot) const;  // null until the file has arrived
  // the file has arrived, or its download has failed three times
  bool IsSettled(int slot) const { return slots->contains(slot); }
  void Put(int slot, Asset<T> media) const { (*slots)[slot] = std::move(media); }
  // Downloads a file unless its slot is filled. `settled` is called once, when the file has arrived or was
  // missed.
  Task Fetch(int slot, std::string uri, MediaRules rules, Action settled = {}) const;

 private:
  static Task Fill(SlotList list, int slot, std::string uri, MediaRules rules, Action settled);
  std::shared_ptr<std::map<int, Asset<T>>> slots = std::make_shared<std::map<int, Asset<T>>>();
};

}  // namespace sprout::PicbookV2
