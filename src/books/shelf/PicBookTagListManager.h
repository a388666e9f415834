#pragma once
// The tags above the shelf, one for each section, numbered from 1. A tap jumps to the section, and scrolling
// moves the highlight. A tag's first child is its background, the second its button with the text.
#include "engine/core/Frame.h"
#include "engine/core/Object.h"
#include "engine/draw/Picture.h"
#include "engine/sound/Clip.h"

namespace sprout {

class PicBookItemManager;

class PicBookTagListManager : public Component {
 public:
  void Awake() override;
  void Update() override;

  void OnClick(int id);
  void OnClick2(int id);             // like OnClick, without sound
  void OnValueChange(Vec2 vector2);  // called when the shelf is scrolled
  Object* Content() const { return object->Parent(); }

  // sets the texts of the tags after number `startIndex`
  void SetText(int startIndex, const std::vector<std::string>& text);
  void SetText(const std::vector<std::string>& text) { SetText(1, text); }
  void ShowLoading();
  void HideLoading();
  void FlashLoading(double seconds);

  Ref<Object> cantTouchWhenAnimation;
  // runs every frame until a tag is selected; scrolling doesn't move the highlight meanwhile
  Action moveAction;

 private:
  DESCRIBED;
  void Initialized(int count);
  void SetLook(Object* item, bool isSelected) const;
  void Select(int id);
  int TagAt(float position) const;
  void KeepInView();

  Ref<PicBookItemManager> manager;
  Ref<Object> label, topbar;
  Asset<Picture> onSelect, unSelect;
  Color defaultColor{208 / 255.f, 142 / 255.f, 22 / 255.f, 1};  // text colour of the selected tag
  Color selectColor{78 / 255.f, 135 / 255.f, 185 / 255.f, 1};   // text colour of the other tags
  Asset<Clip> effect;

  std::vector<Ref<Object>> items;
  std::string featuredName;
  Timer hiding;
  int lastId = 1;
  bool stop = true;  // true: scrolling doesn't move the highlight, since the last touch was not on the shelf
};

}  // namespace sprout
