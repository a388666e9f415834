#pragma once
// The bar above the shelf of Chinese picture books, with a tag for each section, numbered from 1. A tap on a
// tag scrolls to its section, and scrolling highlights the tag of the visible one.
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
  // Selects a tag like OnClick, but without a sound.
  void OnClick2(int id);
  // Called when the shelf is scrolled; highlights the tag of the visible section.
  void OnValueChange(Vec2 vector2);
  Object* Content() const { return object->Parent(); }

  // Sets the texts of the tags that follow tag number `startIndex`.
  void SetText(int startIndex, const std::vector<std::string>& text);
  void SetText(const std::vector<std::string>& text) { SetText(1, text); }
  void ShowLoading();
  void HideLoading();
  void FlashLoading(double seconds);

  Ref<Object> cantTouchWhenAnimation;
  // An optional function that scrolls the shelf a little in every frame, until the child taps a tag.
  // Meanwhile, the highlighted tag doesn't change.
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
  Color defaultColor{208 / 255.f, 142 / 255.f, 22 / 255.f, 1};  // text colour of the highlighted tag
  Color selectColor{78 / 255.f, 135 / 255.f, 185 / 255.f, 1};  // text colour of tags that are not highlighted
  Asset<Clip> effect;

  std::vector<Ref<Object>> items;
  std::string featuredName;
  Timer hiding;
  int lastId = 1;
  // True if the last touch was on the bar with the tags, not on the shelf below it. The tapped tag then stays
  // highlighted while the shelf scrolls.
  bool stop = true;
};

}  // namespace sprout
