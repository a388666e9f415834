#pragma once
// The dialog for choosing an avatar: one from the back end's list, one of literacy's two built-in ones, or a
// photo. It reports each choice at once and stays open.
#include "accounts/AccountRecords.h"
#include "engine/core/Bus.h"
#include "engine/draw/Picture.h"

namespace sprout {

// Layout of the avatar list: two rows, filled column by column.
struct AvatarGrid {
  int step;
  float upper, lower;
  Vec2 Place(int index, int count) const;
  static float Width(int count);
};

class AvatarSelectCtrl : public Component {
 public:
  Action OnClose, OnCustom;
  std::function<void(std::string url, Asset<Picture>)> OnSystem;
  std::function<void(int number)> actionAvatarType;  // called with the number of a built-in avatar
  std::vector<AvatarInfo> imgUrlList;

  virtual void GetAvatarList2() {}  // loads the back end's list; does nothing in literacy
  void InitAvatarContent();
  void OnClickAvatarBtn(int btnIndex);
  void OnSystemAvatarBtn(int btnIndex);
  void OnCustomAvatarBtn();
  void OnBtnClose();
  void Awake() override;
  void OnDestroy() override { taps.Cancel(); }

 protected:
  DESCRIBED;
  template <class Dal>
  void FetchList();
  AvatarGrid grid{170, 60, -90};
  const char* cellTemplate = "Prefabs/Setting/avatarBtnItem";

 private:
  Task downTexture();
  // Downloads a picture for a cell. `callback` gets no picture if the address is empty; it is not called if
  // the download fails or the cell no longer exists.
  using CellCallback = void (*)(Asset<Picture>, Object& cell);
  static void SetImageAvatar(std::string url, Ref<Object> goItem, CellCallback callback);
  Ref<Object> avatarContent, avatar1, avatar2, avatarSelect;
  Subscription taps;
};

}  // namespace sprout
