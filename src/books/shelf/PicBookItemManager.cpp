/*
 * Opens the shelf once its files are checked, and rebuilds it only when the stored catalogue has
 * changed. Two tasks lead to InitData: CheckData follows the downloads, and OpenOffline uses what
 * is stored when there is no network or the list fails. Both can run during one visit, so InitData
 * can be called twice. It reads the sections, builds an object for each, restores the scroll
 * position and loads the pictures; from then on Update lets the sections show and hide their books
 * in each frame.
 */
#include "books/shelf/PicBookItemManager.h"

#include "books/shelf/PicBookState.h"
#include "books/shelf/PicBookTagListManager.h"
#include "engine/device/HostDevice.h"
#include "navigation/loading/PackageSceneHelper.h"
#include "platform/ApplicationUtil.h"
#include "resources/kit/CGObject.h"
#include "ui/animation/AnimatorLitePlugin.h"

namespace sprout {
namespace {

constexpr const char* LoadingText = "正在加载资源中,请稍等";
// After so many seconds, the shelf opens even if cover pictures are still missing.
constexpr double Patience = 8;

std::vector<ShelfSection> ReadSections() {
  std::vector<ShelfSection> sections;
  EliteContent elites = PicBookIndex::GetElites();
  // Paths of featured covers still have their extension, while ThumbnailFiles has already removed
  // it.
  for (std::string& image : elites.image) image = PicBookIndex::StoredFile(image);
  if (!elites.huiben_id.empty()) sections.push_back({0, elites.huiben_id, elites.name, elites.image});
  // Categories without books get a section too. LoadPictures relies on this when it derives a
  // category's place from the section's index.
  for (int id : PicBookIndex::GetCategoryId())
    sections.push_back({id, PicBookIndex::GetHuibenId(id), PicBookIndex::GetListItemName(id),
                        PicBookIndex::ThumbnailFiles(id)});
  return sections;
}

// Without a stored value, for example on the first visit, the content stays where it is. PutInside
// follows because the stored offset may come from a shelf of another length.
void MoveToStored(Object* content, const char* key) {
  if (!Preferences::Has(key)) return;
  Vec3 position = content->Position();
  position.x = Preferences::GetFloat(key);
  content->SetPosition(position);
  content->GetAbove<ScrollView>()->PutInside();
}

}  // namespace

void PicBookItemManager::Start() {
  PlaySounds();
  text->text = "正在确认资源完整性";
  if (HostDevice::Get().Network() == Reachability::None) UseStoredShelf();
  // Set before the request starts, so that an early failure isn't missed.
  request.listFailed = [this] { UseStoredShelf(); };
  request.GetServerData(this, [this](int value) { FileCount(value); });
  StartTask(CheckData());
  if (ApplicationUtil::IsDeviceForPad()) loading->SetLocalScale({0.75f, 0.75f, 1});
}

// The flag is cleared as it is read, so it stops the clip only once. The music starts after the
// length of the player's clip, whether or not the clip was stopped, and only then is looping
// switched on.
void PicBookItemManager::PlaySounds() {
  if (std::exchange(PicBookStaticCache::PicBook_HelloWorld, 0) == 1) player->Stop();
  const auto music = [this] {
    player->loop = true;
    if (ApplicationUtil::EnablePlayBgAudio()) player->Play(bg);
  };
  After(LengthOf(player->clip), music, this);
}

void PicBookItemManager::Update() { pool.Raise(); }

void PicBookItemManager::OnClick() {
  // Also keeps a task that is still waiting from building the shelf during the change of scenes.
  SetLeaving(true);
  PackageSceneHelper::LoadMainScene();
}

void PicBookItemManager::FileCount(int value) {
  // An answer from the server cancels the offline opening if that is still waiting.
  offline.Stop();
  if (value == 1) text->text = "资源完整，无需下载";
  else ShowDownloads();
}

void PicBookItemManager::ShowDownloads() {
  const int done = std::min(request.taskCount, request.MaxTaskCount);
  slider->Set(float(done) / float(request.MaxTaskCount));
  text->text = fmt::format("下载资源中: {}/{}", done, request.MaxTaskCount);
}

// Waits for the downloads to begin, then shows their progress until they are complete or the time
// is up. In the second case the shelf opens with the pictures that exist, and all pictures are
// loaded again once the rest has arrived.
Task PicBookItemManager::CheckData() {
  co_await Until{[this] { return request.downloadStart; }};
  for (const double limit = Time::Now() + Patience; !request.IsComplete() && Time::Now() < limit;) {
    ShowDownloads();
    co_await NextFrame{};
  }
  // Remembered before the half second of waiting. If the last file arrives during that time, the
  // pictures are simply loaded once more at the end.
  const bool hasAllPictures = request.IsComplete();
  slider->Set(0);
  text->text = LoadingText;
  co_await Seconds{0.02};
  slider->Set(1);
  co_await Seconds{0.48};
  InitData();
  if (hasAllPictures) co_return;
  co_await Until{[this] { return request.IsComplete(); }};
  LoadPictures();
}

void PicBookItemManager::UseStoredShelf() {
  // Both a missing network and a failed list lead here, but the task must start only once.
  if (!std::exchange(wasOffline, true)) offline = StartTask(OpenOffline());
}

// The pauses add up to 1.2 seconds, in which FileCount can still stop this task.
Task PicBookItemManager::OpenOffline() {
  co_await Seconds{0.2};
  text->text = "当前网络处于离线或者不顺畅中";
  slider->Set(1);
  co_await Seconds{0.8};
  text->text = LoadingText;
  co_await Seconds{0.2};
  if (PicBookIndex::HasBooks()) InitData();
  else text->text = "当前无可用本地资源，请检查网络是否离线";
}

// If the catalogue is the same as before, the sections and the scroll position stay and only the
// pictures are reloaded. Otherwise the place is restored last, because it refers to the new
// sections.
void PicBookItemManager::InitData() {
  if (IsLeaving()) return;
  canvas->SetActive(false);
  if (std::vector<ShelfSection> stored = ReadSections(); stored != sections) {
    sections = std::move(stored);
    // ReadSections adds one section per category, so one more than that means featured books.
    hasElites = sections.size() > PicBookIndex::GetCategoryId().size();
    tagBar->FlashLoading(0.2);
    Initialized();
    listLoadComplete.Raise();
    RestorePlace();
  }
  LoadPictures();
}

// Places the sections side by side. Sections with 5 and 2 books are 879 and 409 wide, so the
// second starts at 879, `lengths` is {0, 879, 409} and total_length is 1288 + 2 * 2 = 1292.
// SetContent then makes the strip 1397 wide.
void PicBookItemManager::Initialized() {
  for (auto& section : std::exchange(items, {})) Destroy(section->object);
  // These callbacks hold plain pointers to the destroyed sections, and Update would call them in
  // the next frame.
  pool.Clear();
  release.Clear();
  lengths = {0};
  int x = 0;
  for (const ShelfSection& books : sections) {
    Object* made = Clone(object->Parent()->Child(1), object);
    made->SetName(fmt::format("bookItem{}", items.size() + 1));
    made->SetAnchoredPosition({float(x), made->AnchoredPosition().y});
    made->SetActive(true);
    auto* section = made->Get<PicBookItemListManager>();
    // Must come before the section is added to `items`, since SetElement recognizes the first
    // section by the empty list.
    SetElement(books, section);
    pool.Add([section] { section->Recycle(); });
    release.Add([section] { section->Show(); });
    items.push_back(section);
    lengths.push_back(books.Width());
    x += books.Width();
  }
  total_length = x + 2 * int(sections.size());
  SetContent(105);
}

void PicBookItemManager::SetContent(float spacing) { object->SetWidth(spacing + float(total_length)); }

void PicBookItemManager::SetElement(const ShelfSection& books, PicBookItemListManager* param) {
  if (hasElites && items.empty()) param->SetHeadImg(featuredHead);
  else param->playEffect = [sound = onclickItem] { CGObject::PlaySingleAudio("onclickItem", sound); };
  // Comes after playEffect is set, because cells copy that action when they are created.
  param->Initialized(books);
}

// An id that isn't below the number of stored lists falls back to list 1: with 3 lists, id 5 gives
// list 1. If there is no such list, the result is empty.
PicBookIndex::Pictures PicBookItemManager::GetSprites(int id) const {
  const auto found = sprites.find(id < std::ssize(sprites) ? id : 1);
  return found == sprites.end() ? PicBookIndex::Pictures() : found->second;
}

Task PicBookItemManager::AddSprites(int id, PicBookIndex::Pictures pictures) {
  co_await NextFrame{};
  LogError("id: {}", id);
  sprites[id] = std::move(pictures);
}

void PicBookItemManager::LoadPictures() {
  for (int i = 0; i < std::ssize(items); ++i) {
    // Emptying the range first makes Recycle treat all near columns as new, so their covers are
    // read again. Otherwise it would skip them, and covers downloaded in the meantime would not
    // appear.
    items[i]->SetItemsActive(false);
    items[i]->Recycle();
    if (hasElites && i == 0) continue;
    // Headers are numbered by category from 1. With featured books in section 0, the index already
    // is that number; without them it is one less. A rebuild can destroy the section before its
    // picture arrives, hence the test.
    PicBookIndex::GetCategoryImgSprites(hasElites ? i : i + 1, [section = items[i]](Asset<Picture> header) {
      if (section) section->SetHeadImg(header);
    });
  }
}

// Books tapped among the featured ones have category 0 and so find the featured section. An
// unknown category is stored as section 0.
void PicBookItemManager::RememberPlace(int categoryId) {
  const auto section = std::ranges::find(sections, categoryId, &ShelfSection::categoryId);
  Preferences::Set(PicBookKeys::TagsX, tagBar->Content()->Position().x);
  Preferences::Set(PicBookKeys::Section, section == sections.end() ? 0 : int(section - sections.begin()));
  Preferences::Set(PicBookKeys::StripX, object->Position().x);
}

void PicBookItemManager::RestorePlace() {
  // The stored index counts from 0, but OnClick2 gets a number from 1. It runs before the exact
  // offsets are applied, so that these have the last word.
  tagBar->OnClick2(Preferences::GetInt(PicBookKeys::Section) + 1);
  MoveToStored(tagBar->Content(), PicBookKeys::TagsX);
  MoveToStored(object, PicBookKeys::StripX);
}

// Whether the child is leaving is not stored separately: it is the active state of this object, so
// other code that switches the object changes the answer of IsLeaving as well.
void PicBookItemManager::SetLeaving(bool isLeaving) { tagBar->cantTouchWhenAnimation->SetActive(isLeaving); }
bool PicBookItemManager::IsLeaving() const { return tagBar->cantTouchWhenAnimation->IsActiveItself(); }

void PicBookItemManager::ShowLoading() {
  loading->SetActive(true);
  AnimatorLitePluginUtil::Play(loading->Child(0), "idle");
}

DESCRIBE(PicBookItemManager, Field(bg), Field(onclickItem), Field(featuredHead), Field(player),
         Field(loading), Field(canvas), Field(text), Field(slider), Field(tagBar), Field(hasElites),
         Field(lengths), Method(OnClick), Method(InitData));

// Makes the shelf taller on tablets. Its object must have the same parent as the objects "Topbar" and "View".
class PicBookViewFixed : public Component {
 public:
  // Phones keep the layout of the scene. On tablets only the vertical positions change, and the
  // view gets a fixed height.
  void Awake() override {
    if (!ApplicationUtil::IsDeviceForPad()) return;
    Object *top = object->Parent()->Child("Topbar"), *view = object->Parent()->Child("View");
    object->GetAbove<Canvas>()->match = 0.45f;
    top->SetAnchoredPosition({top->AnchoredPosition().x, -81});
    view->SetAnchoredPosition({view->AnchoredPosition().x, -58});
    view->SetHeight(662);
  }
};
DESCRIBE(PicBookViewFixed);

}  // namespace sprout
