/*
 * Downloads media with repeated tries and hands them to an image or to a numbered place in a list.
 * FetchMedia does the repeating, and RequestLevelPng and SlotList build on it. Reporting a file as
 * missed doesn't end its download, so it may still arrive later.
 */
#include "knowledge/api/CourseMedia.h"

#include "engine/ui/Image.h"
#include "knowledge/api/RequestBase.h"
#include "platform/SystemFacts.h"
#include "ui/pictures/WebMedia.h"

namespace sprout::PicbookV2 {

constexpr int TriesUntilMissed = 3, TriesUntilAlert = 5;

bool NaiveSystemInfo::HasLittleMemory() { return SystemMemorySize() < MinMemorySize; }

template <class T>
Task FetchMedia(std::string uri, MediaRules rules, std::function<void(Asset<T>)> arrived, Action missed) {
  if (!IsWebAddress(uri)) {
    if (missed) missed();
    co_return;
  }
  // Only an arrival ends this loop. With `alerts`, the third failure calls `missed`, and from the
  // fifth on each failure also waits for the alert to be closed before the pause.
  for (int failures = 1;; ++failures) {
    Asset<T> media;
    if constexpr (std::is_same_v<T, Clip>) media = co_await FetchClip(uri, rules.timeout);
    else
      media = co_await FetchPicture(uri, rules.timeout,
                                    rules.shrinks && NaiveSystemInfo::HasLittleMemory() ? 2 : 1);
    if (media) {
      // RequestLevelPng compares this name with the URL to see whether the image already shows the
      // picture.
      media->name = uri;
      co_return arrived(media);
    }
    if (failures == TriesUntilMissed && missed) missed();
    if (rules.alerts && failures >= TriesUntilAlert) co_await AwaitNetworkAlert();
    // Pauses before the next try. This is also done after the user has closed the alert, so that there is
    // time to tap the back button.
    co_await RealSeconds{RetryPause(failures)};
  }
}

Task RequestLevelPng(Ref<Image> image, std::string uri, std::function<void(const Picture&)> action) {
  if (image->picture.get() && image->picture.get()->name == uri) co_return;
  LogInfo("level_address: {}", uri);
  co_await FetchMedia<Picture>(uri, {.shrinks = true}, [image, action](Asset<Picture> picture) {
    // The image may have been destroyed during the download.
    if (!image) return;
    image->SetPicture(picture);
    if (action) action(*picture);
  });
}

template <class T>
Asset<T> SlotList<T>::At(int slot) const {
  const auto found = slots->find(slot);
  return found == slots->end() ? Asset<T>() : found->second;
}

template <class T>
Task SlotList<T>::Fetch(int slot, std::string uri, MediaRules rules, Action settled) const {
  return Fill(*this, slot, std::move(uri), rules, std::move(settled));
}

// Static, with its own copy of the list, so the shared map stays alive while the task runs, even
// if the list that started it is gone.
template <class T>
Task SlotList<T>::Fill(SlotList list, int slot, std::string uri, MediaRules rules, Action settled) {
  // This can run twice: with null after the third failure, and again when the file arrives after
  // all. The second call replaces the null, but `settled` has been emptied by then and isn't
  // called again.
  auto settle = [&](Asset<T> media) {
    list.Put(slot, std::move(media));
    if (Action once = std::exchange(settled, {})) once();
  };
  // A place that holds null counts as settled but not as filled, so fetching it again starts a new
  // download.
  if (Asset<T> kept = list.At(slot)) settle(kept);
  else co_await FetchMedia<T>(uri, rules, settle, [&] { settle({}); });
}

// The templates are defined in this file, so each media type that other files use must be
// instantiated here.
template Task FetchMedia(std::string, MediaRules, std::function<void(Asset<Picture>)>, Action);
template Task FetchMedia(std::string, MediaRules, std::function<void(Asset<Clip>)>, Action);
template class SlotList<Picture>;
template class SlotList<Clip>;

}  // namespace sprout::PicbookV2
