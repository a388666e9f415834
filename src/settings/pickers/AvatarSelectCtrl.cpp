/*
 * Fills a dialog with profile pictures from a sub-app's back end and reports the chosen one.
 * FetchList() stores the list, InitAvatarContent() makes the cells, and downTexture() numbers them
 * and requests their pictures. A tap sends the cell's number over the Bus to OnSystemAvatarBtn().
 * That number is the index both in `imgUrlList` and among the children of `avatarContent`, so the
 * two must keep the same order.
 */
#include "settings/pickers/AvatarSelectCtrl.h"

#include "accounts/AccountClient.h"
#include "engine/files/Files.h"
#include "engine/scene/Template.h"
#include "resources/loading/AsyncImageBehaviour.h"
#include "ui/Say.h"

namespace sprout {
namespace {

constexpr std::string_view CellTapped = "UIAVATARBTNINDEX";
constexpr AvatarGrid CloseGrid{160, 50, -80};

// The cells stand in two rows, so an odd count is rounded up: 7 pictures need 4 columns.
int Columns(int count) { return (count + 1) / 2; }

void ShowInCell(Asset<Picture> picture, Object& cell) {
  cell.Child(0)->Get<Image>()->SetPicture(std::move(picture));
}

}  // namespace

// One picture in the list of profile pictures. The first child object shows the picture, the second one marks
// it as chosen.
struct UIImgItem : Component {
  int itemIndex = 0;
  void OnSelectBtn() { Bus::Send(CellTapped, itemIndex); }
};

// Fills column by column, with even indexes in the upper row, and centres the columns around 0.
// For 5 pictures and a step of 160, the columns are at -160, 0 and 160; index 3 is in the lower
// row at 0.
Vec2 AvatarGrid::Place(int index, int count) const {
  return {float(Columns(count) * -step / 2 + 80 + index / 2 * step), index % 2 == 0 ? upper : lower};
}

// 7 pictures give 640, while 5 would give 480 and get the minimum of 500.
float AvatarGrid::Width(int count) { return float(std::max(Columns(count) * 160, 500)); }

void AvatarSelectCtrl::Awake() {
  // The lambda holds a plain `this`, so the subscription in `taps` must not outlive the dialog.
  taps = Bus::Listen(CellTapped, [this](int index) { OnSystemAvatarBtn(index); });
}

template <class Dal>
void AvatarSelectCtrl::FetchList() {
  ShowLoading("正在加载...");
  Dal().GetAvatarList([self = Ref(this)](ApiModelInfo<std::vector<AvatarInfo>> list) {
    if (!list) LogInfo("请求头像列表失败");
    // On these paths no cells are made, so the loading message must be removed here. Otherwise
    // downTexture() removes it.
    if (!list || !self) return HideLoading();
    self->imgUrlList = std::move(list.Data);
    self->InitAvatarContent();
  });
}

void AvatarSelectCtrl::InitAvatarContent() {
  const int count = int(imgUrlList.size());
  for (int i = 0; i < count; ++i) {
    Object* cell = Create(cellTemplate, avatarContent);
    cell->SetName(fmt::format("cell{}", i));
    cell->SetAnchoredPosition(grid.Place(i, count));
  }
  avatarContent->SetWidth(AvatarGrid::Width(count));
  // The part that holds `avatar1` stays visible only if the list is empty.
  if (avatar1) avatar1->Parent()->SetActive(count == 0);
  StartTask(downTexture());
}

Task AvatarSelectCtrl::downTexture() {
  for (int i = 0; i < std::ssize(imgUrlList); ++i) {
    Object* cell = avatarContent->Child(i);
    if (!cell) continue;
    if (auto* item = cell->Get<UIImgItem>()) item->itemIndex = i;
    SetImageAvatar(imgUrlList[i].AvatarUrl, cell, ShowInCell);
  }
  // Waits for one frame, not for the pictures, which reach their cells through callbacks of their
  // own.
  co_await NextFrame{};
  HideLoading();
}

void AvatarSelectCtrl::SetImageAvatar(std::string url, Ref<Object> goItem, CellCallback callback) {
  AsyncImageBehaviour* pictures = AsyncImageBehaviour::Instance();
  // Affects the log only; the picture is requested in the same way whether or not its file exists.
  if (FileExists(pictures->path() + pictures->GetFileName(url))) LogInfo("加载缓存");
  // The callback keeps its own copies of `goItem` and `callback`. The cell is tested because it
  // may have been destroyed before the picture arrives.
  pictures->SetImageBlock(std::move(url), [=](Asset<Picture> picture) {
    if (goItem) callback(std::move(picture), *goItem);
  });
}

void AvatarSelectCtrl::OnClickAvatarBtn(int btnIndex) {
  avatarSelect->SetActive(true);
  avatarSelect->SetPosition((btnIndex == 0 ? avatar1 : avatar2)->Position());
  if (actionAvatarType) actionAvatarType(btnIndex == 0 ? 0 : 1);
}

void AvatarSelectCtrl::OnSystemAvatarBtn(int btnIndex) {
  Object* chosen = avatarContent->Child(btnIndex);
  if (!chosen) return;
  // Going through all cells removes the mark from the previous choice, so there is no need to
  // remember it.
  for (Object* cell : avatarContent->Children()) cell->Child(1)->SetActive(cell == chosen);
  // Passes on the picture that the cell shows at this moment, next to its address from the list.
  if (OnSystem) OnSystem(imgUrlList[btnIndex].AvatarUrl, chosen->Child(0)->Get<Image>()->picture);
}

void AvatarSelectCtrl::OnCustomAvatarBtn() {
  if (OnCustom) OnCustom();
}

void AvatarSelectCtrl::OnBtnClose() {
  // The callback runs before the dialog is destroyed.
  if (OnClose) OnClose();
  Destroy(object);
}

struct MathAvatarSelectCtrl : AvatarSelectCtrl {
  MathAvatarSelectCtrl() {
    grid = CloseGrid;
    cellTemplate = "MathPrefabs/Setting/avatarBtnItem";
  }
  void GetAvatarList2() override { FetchList<MathUserDal>(); }
};

struct EnglishAvatarSelectCtrl : AvatarSelectCtrl {
  EnglishAvatarSelectCtrl() {
    grid = CloseGrid;
    cellTemplate = "EnglishPrefabs/Setting/avatarBtnItem";
  }
  void GetAvatarList2() override { FetchList<EnglishUserDal>(); }
};

// The cells of the three sub-apps share this type, so it is also registered under the other two
// names.
DESCRIBE(UIImgItem, Alias(MathUIImgItem), Alias(EnglishUIImgItem), Field(itemIndex), Method(OnSelectBtn));
DESCRIBE(AvatarSelectCtrl, Field(avatarContent), Field(avatar1), Field(avatar2), Field(avatarSelect),
         Method(OnClickAvatarBtn), Method(OnCustomAvatarBtn), Method(OnBtnClose));
DESCRIBE(MathAvatarSelectCtrl, Base(AvatarSelectCtrl));
DESCRIBE(EnglishAvatarSelectCtrl, Base(AvatarSelectCtrl));

}  // namespace sprout
