#pragma once
// The tags above the shelf, one for each section, counted from 1. A tap jumps to the section; scrolling
// moves the highlight. A tag's first child is its background, the second its button and text.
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
  void OnClick2(int id);             // without sound
  void OnValueChange(Vec2 vector2);  // the strip has moved
  Object* Content() const { return object->Parent(); }

  void SetText(int startIndex, const std::vector<std::string>& text);  // from the tag after `startIndex` on
  void SetText(const std::vector<std::string>& text) { SetText(1, text); }
  void ShowLoading();
  void HideLoading();
  void FlashLoading(double seconds);

  Ref<Object> cantTouchWhenAnimation;
  Action moveAction;  // runs every frame until a tag is chosen; the highlight stays meanwhile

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
  Color defaultColor{208 / 255.f, 142 / 255.f, 22 / 255.f, 1};  // the selected tag's text
  Color selectColor{78 / 255.f, 135 / 255.f, 185 / 255.f, 1};   // that of the others
  Asset<Clip> effect;

  std::vector<Ref<Object>> items;
  std::string featuredName;
  Timer hiding;
  int lastId = 1;
  bool stop = true;  // the highlight follows only a finger on the strip
};

}  // namespace sprout
