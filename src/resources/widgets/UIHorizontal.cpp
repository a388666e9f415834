/*
 * Fills a sideways list of pooled items and keeps one selection mark on the item of the entry that
 * was selected last. InitList and InitActivityList pass the data to Show, and Bound moves or hides
 * the mark as items come to stand for entries. The pictures go through a separate instance of the
 * image cache, so their files lie in a folder of their own.
 */
#include "resources/widgets/UIHorizontal.h"

#include "platform/PathHelper.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

// The cache of remote pictures once more, with a folder of its own.
class ActivityThumbs : public AsyncImageBehaviour {
 public:
  static ActivityThumbs* Instance() {
    static Ref<ActivityThumbs> one;
    // The check runs at every call, so the cache is made again if the reference has become empty.
    if (!one) one = dynamic_cast<ActivityThumbs*>(Make("ActivityThumbs"));
    return one;
  }
  std::string path() const override { return UIHorizontal::GetThumbPath(); }
};
DESCRIBE(ActivityThumbs, Base(AsyncImageBehaviour));

void UIHorizontal::InitList(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  // Reset before Show, so that no item of the new list matches the old selection while it is
  // bound.
  selected = -1;
  Show(count, std::move(updateItem), [this, callback = std::move(callback_method)](Object& item) {
    // An item's name is the index of its entry as a number; std::stoi throws if it isn't one.
    int index = std::stoi(item.Name());
    if (callback) callback(index);
    SetSelectItem(index);
  });
  if (View()) View()->SetHorizontal(0);
}
void UIHorizontal::InitActivityList(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  selected = -1;
  offsetX = 0;
  Show(count, std::move(updateItem), [callback = std::move(callback_method)](Object& item) {
    if (callback) callback(std::stoi(item.Name()));
  });
  if (View()) View()->SetHorizontal(0);
}

// The mark lies on the item, so it has to go when that item comes to stand for another entry.
void UIHorizontal::Bound(Object& item, int index) {
  Object* face = item.Child(0);
  if (!ButtonSelect || !face) return;
  if (index == selected) {
    ButtonSelect->SetParent(face);
    ButtonSelect->SetAnchoredPosition({});
    ButtonSelect->SetActive(true);
  } else if (ButtonSelect->Parent() == face) {
    // By now the mark may lie on another item, so it is hidden only if this item still holds it.
    ButtonSelect->SetActive(false);
  }
}
void UIHorizontal::SetSelectItem(int itemIndex) {
  selected = itemIndex;
  // If the entry has no item at present, the mark is hidden; `selected` keeps the index, and Bound
  // shows the mark once an item stands for it.
  if (Object* item = Item(itemIndex)) Bound(*item, itemIndex);
  else if (ButtonSelect) ButtonSelect->SetActive(false);
}

std::string UIHorizontal::GetThumbPath() { return PathHelper::GetSaveDirectory() + "ActivityThumb/"; }
std::string UIHorizontal::GetThumbFilePath(const std::string& url) {
  return GetThumbPath() + ActivityThumbs::Instance()->GetFileName(url);
}
void UIHorizontal::SetImage(const std::string& url, Image* image) {
  auto* thumbs = ActivityThumbs::Instance();
  thumbs->Init();
  if (!url.empty()) thumbs->SetImage(url, image);
}
void UIHorizontal::SetItemThumb(const std::vector<std::string>& urls, bool areActivities) {
  for (int i = 0; i < static_cast<int>(urls.size()); ++i) {
    Object* item = Item(i);
    Object* frame = item && !areActivities ? item->Child(2) : item;
    // With `areActivities` false, the picture of entry 0 is Item(0), Child(2), Child(0). If a link
    // of this chain is missing, the entry is skipped.
    Object* picture = frame ? frame->Child(0) : nullptr;
    if (auto* image = picture ? picture->Get<Image>() : nullptr) SetImage(urls[i], image);
  }
}

DESCRIBE(UIHorizontal, Base(PooledGrid), Method(InitList), Method(InitActivityList), Method(clickType),
         Method(SetSelectItem), Method(SetImage),
         Method(SetItemThumb, void(std::vector<std::string>), void(std::vector<std::string>, bool)));

}  // namespace sprout
