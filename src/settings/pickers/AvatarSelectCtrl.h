#pragma once
// The dialog that offers avatars: those of a back end's list, literacy's two built-in ones, or a photo. It
// tells of each choice at once and stays open.
#include "accounts/AccountRecords.h"
#include "engine/core/Bus.h"
#include "engine/draw/Picture.h"

namespace sprout {

// Two rows, filled column by column.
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
  std::function<void(int number)> actionAvatarType;  // of a built-in one
  std::vector<AvatarInfo> imgUrlList;

  virtual void GetAvatarList2() {}  // literacy's opener fills the list itself, if it wants one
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
  // The callback gets no picture for an empty address, and is not called when the download fails or the cell
  // is gone.
  using CellCallback = void (*)(Asset<Picture>, Object& cell);
  static void SetImageAvatar(std::string url, Ref<Object> goItem, CellCallback callback);
  Ref<Object> avatarContent, avatar1, avatar2, avatarSelect;
  Subscription taps;
};

}  // namespace sprout
