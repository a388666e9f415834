#pragma once
// The dialog for choosing the child's profile picture: one from the back end's list, one of the two built-in
// ones in the literacy sub-app, or a photo. It reports every choice at once and stays open.
#include "accounts/AccountRecords.h"
#include "engine/core/Bus.h"
#include "engine/draw/Picture.h"

namespace sprout {

// Where the pictures lie in the list of profile pictures: in two rows, which are filled column by column.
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
  // Called with the number of the built-in profile picture that was chosen.
  std::function<void(int number)> actionAvatarType;
  std::vector<AvatarInfo> imgUrlList;

  // Loads the profile pictures that the back end offers. The literacy sub-app has only built-in ones and
  // loads nothing.
  virtual void GetAvatarList2() {}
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
  // Downloads a picture for the object `goItem` in the list. If `url` is empty, `callback` gets no picture.
  // If the download fails or the object is gone by then, `callback` isn't called.
  using CellCallback = void (*)(Asset<Picture>, Object& cell);
  static void SetImageAvatar(std::string url, Ref<Object> goItem, CellCallback callback);
  Ref<Object> avatarContent, avatar1, avatar2, avatarSelect;
  Subscription taps;
};

}  // namespace sprout
