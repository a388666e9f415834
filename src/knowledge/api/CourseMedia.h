#pragma once
// Downloads the pictures and sounds of the knowledge courses. A failed download is repeated after a pause,
// which grows each time. The files are only kept in memory.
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
// Devices with less memory than this, in megabytes, count as having little memory.
inline constexpr int MinMemorySize = 1200;
bool HasLittleMemory();
}  // namespace NaiveSystemInfo

struct MediaRules {
  double timeout = 20;
  bool alerts = false;   // if true, every failure from the fifth on shows the alert about the network
  bool shrinks = false;  // if true, devices with little memory halve the picture's size
};

// Downloads a picture or sound and calls `arrived`. After three failures it calls `missed` once, so that the
// caller can continue without the file. It does the same if `uri` isn't a URL.
template <class T>
Task FetchMedia(std::string uri, MediaRules rules, std::function<void(Asset<T>)> arrived, Action missed = {});

// Downloads a picture, shows it in `image` and then calls `action`. Does nothing if `image` already shows
// this picture.
Task RequestLevelPng(Ref<Image> image, std::string uri, std::function<void(const Picture&)> action = {});

// A list of downloaded pictures or sounds in which each file has a fixed place, so the files may arrive in
// any order. Copies of the list share its files.
template <class T>
class SlotList {
 public:
  Asset<T> At(int slot) const;  // returns the file at the place `slot`; null if it hasn't arrived yet
  // Returns whether the file for the place `slot` has arrived or its download has failed three times.
  bool IsSettled(int slot) const { return slots->contains(slot); }
  void Put(int slot, Asset<T> media) const { (*slots)[slot] = std::move(media); }
  // Downloads a file and puts it at the place `slot`, unless that place is already filled. Calls `settled`
  // once, when the file has arrived or its download has failed three times.
  Task Fetch(int slot, std::string uri, MediaRules rules, Action settled = {}) const;

 private:
  static Task Fill(SlotList list, int slot, std::string uri, MediaRules rules, Action settled);
  std::shared_ptr<std::map<int, Asset<T>>> slots = std::make_shared<std::map<int, Asset<T>>>();
};

}  // namespace sprout::PicbookV2
