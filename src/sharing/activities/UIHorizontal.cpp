/*
 * Places the items column by column and keeps the downloaded pictures in files. InitList and
 * InitActivityList both clear the selection, set the content's size, scroll to the start and then
 * show the items. An item is reused for different entries, so its name holds the index of the
 * current one, and the tap handlers read it from there.
 */
#include "sharing/activities/UIHorizontal.h"

#include "engine/files/Files.h"
#include "platform/PathHelper.h"
#include "resources/loading/AsyncImageBehaviour.h"

namespace sprout {

// Downloads the pictures of the list and stores them in a folder of its own, separate from other downloaded
// pictures.
class ActivityThumbs : public AsyncImageBehaviour {
 public:
  static ActivityThumbs* Instance() { return Only<ActivityThumbs>("ActivityThumbs"); }
  std::string path() const override { return UIHorizontal::GetThumbPath(); }
};
DESCRIBE(ActivityThumbs, Base(AsyncImageBehaviour));

void UIHorizontal::InitData() {
  PooledGrid::InitData();
  m_rectHeigh = rowCount * itemHeight;
}

void UIHorizontal::SetOffset(int x, int y) {
  PooledGrid::SetOffset(x, y);
  m_rectHeigh = (rowCount - 1) * (y + itemHeight);
}

Vec2 UIHorizontal::GetPos(int index) const {
  // Avoids a division by zero if there are no rows. With two rows, index 5 is in column 2 and row
  // 1; if items are 100 wide with gaps of 10, its x is 220. Lower rows have a negative y.
  const int rows = std::max(rowCount, 1);
  const int column = index / rows, row = index % rows;
  return {float(column * (itemWidth + offsetX)), float(-row * (itemHeight + offsetY))};
}

int UIHorizontal::GetStartIndex(float x) const {
  // The fourth argument is how far the list can scroll: the content's width minus the visible
  // width.
  return StartAt(-x, itemWidth, offsetX, itemParent->Size().x - object->Size().x, rowCount);
}

Vec2 UIHorizontal::SizeFor(int count) const {
  const int columns = Lines(count, rowCount);
  // Three columns of 100 with gaps of 10 need 300 + 20 = 320. With no columns, the part for the
  // gaps would be negative, so the width is held at 0.
  return {float(std::max(columns * itemWidth + (columns - 1) * offsetX, 0)), float(m_rectHeigh)};
}

void UIHorizontal::InitList(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  selected = -1;
  // Must be set before the items are shown, because GetStartIndex calculates with this size.
  itemParent->SetSize(SizeFor(count));
  ScrollToStart();
  Show(count, std::move(updateItem), [this, callback = std::move(callback_method)](Object& item) {
    if (callback) callback(std::stoi(item.Name()));
    // The callback may destroy the item, for instance by closing the scene, so it is highlighted
    // only if it still exists.
    if (item.IsAlive()) clickType(&item);
  });
}

void UIHorizontal::InitActivityList(int count, Callback callback_method, UpdateListItemEvent updateItem) {
  selected = -1;
  // For three columns of 100 this is 300, even if there are gaps of 10, where InitList would use
  // 320.
  const int width = Lines(count, rowCount) * itemWidth;
  LogInfo("m_rectWidth >>>{}", width);
  LogInfo("m_rectHeigh >>>{}", m_rectHeigh);
  itemParent->SetSize({float(width), float(m_rectHeigh)});
  ScrollToStart();
  Show(count, std::move(updateItem), [callback = std::move(callback_method)](Object& item) {
    if (callback) callback(std::stoi(item.Name()));
  });
}

// Shows an entry in one of the list's reused items. The highlight is a child of the selected item, so it is
// hidden when this item shows another entry.
void UIHorizontal::Bound(Object& item, int index) {
  Object* face = item.Child(0);
  if (!ButtonSelect || !face) return;
  if (index == selected) {
    ButtonSelect->SetParent(face);
    ButtonSelect->SetAnchoredPosition({});
    ButtonSelect->SetActive(true);
  } else if (ButtonSelect->Parent() == face) {
    // Only the item that holds the highlight may hide it. Otherwise, showing entry 4 in some other
    // item would remove the highlight from the selected entry 2.
    ButtonSelect->SetActive(false);
  }
}
void UIHorizontal::SetSelectItem(int itemIndex) {
  // Stored even if no item shows this entry now. The highlight is then hidden, and Bound puts it
  // in place when the entry comes into view.
  selected = itemIndex;
  if (Object* item = Item(itemIndex)) Bound(*item, itemIndex);
  else if (ButtonSelect) ButtonSelect->SetActive(false);
}

std::string UIHorizontal::GetThumbPath() {
  return PathHelper::GetSaveDirectory(LevelSceneHelper::appType) + "ActivityThumb/";
}
std::string UIHorizontal::GetFileName(const std::string& url) {
  return ActivityThumbs::Instance()->GetFileName(url);
}
std::string UIHorizontal::GetThumbFilePath(const std::string& url) {
  return GetThumbPath() + GetFileName(url);
}

void UIHorizontal::SetImage(const std::string& url, Image* image) {
  ActivityThumbs::Instance()->Init();
  if (url.empty()) return;
  const std::string file = GetThumbFilePath(url);
  // The file's name is derived from the URL, so a file that exists means that this picture was
  // stored before and needs no download.
  FileExists(file) ? LoadLocalImage(url, image, file) : DownloadImage(url, image, file);
}
void UIHorizontal::DownloadImage(const std::string& url, Image* image, const std::string& thumbFilePath) {
  LogInfo("thumbFilePath >>>{}", thumbFilePath);
  ActivityThumbs::Instance()->DownloadImage(url, image, thumbFilePath);
}
void UIHorizontal::LoadLocalImage(const std::string& url, Image* image, const std::string& thumbFilePath) {
  ActivityThumbs::Instance()->LoadLocalImage(url, image, thumbFilePath);
}

void UIHorizontal::SetItemThumb(const std::vector<std::string>& urls, bool areActivities) {
  for (int i = 0; i < static_cast<int>(urls.size()); ++i) {
    Object* item = Item(i);
    // Each step may find nothing, such as an entry without an item at the moment or an item built
    // differently. That entry is then skipped and the others still get their pictures.
    Object* frame = item && !areActivities ? item->Child(2) : item;
    Object* picture = frame ? frame->Child(0) : nullptr;
    if (auto* image = picture ? picture->Get<Image>() : nullptr) SetImage(urls[i], image);
  }
}

// A default argument isn't part of a function's type, so SetItemThumb is described in both forms,
// with and without `areActivities`.
DESCRIBE(UIHorizontal, Base(PooledGrid), Method(InitList), Method(InitActivityList), Method(clickType),
         Method(SetSelectItem), Method(SetImage),
         Method(SetItemThumb, void(std::vector<std::string>), void(std::vector<std::string>, bool)));

}  // namespace sprout
