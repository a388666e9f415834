#pragma once
// Turns any object of the scene into a button by giving it a hit shape. A button is not a component: the
// ResumableTaskAdaptor on the main camera polls it, so all buttons stop when that is destroyed.
#include <map>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"

namespace sprout {

class ResumableTaskAdaptor;

class NSButton {
 public:
  // None: no animation; True: shrinks while pressed; False: shakes and calls the error listeners
  enum class Status { None, True, False };
  enum class Collider2DType { box, circle, polygon, none };
  using NsButtonIEnumerator = std::function<Task()>;

  NSButton(std::string name, Status status);
  NSButton(const NSButton&) = delete;
  ~NSButton() { Dispose(); }

  std::string buttonName;
  Status status;
  bool Interactable = true;
  int id = -1;  // position in the polling order, from 1; -1 once disposed

  // gives the object a shape of this type unless it has one
  void LinkToSceneObject(Object* obj, Collider2DType type);
  static void SelectColliderType(Object* obj, Collider2DType type);
  void AddClickDownEvent(Action method) { clickDown_listener.push_back(std::move(method)); }
  void AddErrorEvent(Action method) { error_listener.push_back(std::move(method)); }
  void RemoveClickDownEvent(int index);
  void RemoveErrorEvent(int index);
  // Replaces the shaking of a False button by `diy`. For a True button it only turns off the shrinking; `diy`
  // isn't played.
  void CreateAnimation(NsButtonIEnumerator diy, Status of);
  void ChangeStatus(Status to) { status = to; }
  Task WrongAnimation() { return Shake(buttonInfo); }
  void PollInput();
  void Dispose();

  Object* target() const { return buttonInfo->target; }
  bool& canTouch() { return buttonInfo->canTouch; }
  bool isTouched() const { return buttonInfo->isTouched; }

 private:
  struct ButtonInfo {
    Ref<Object> target;
    Vec3 origin_pos, origin_scale;
    bool canTouch = false, isTouched = false;
  };
  static Task Shake(std::shared_ptr<ButtonInfo> info);
  void Press();
  void Shrink(float by) const;

  // shared, because a shaking animation can outlive the button
  std::shared_ptr<ButtonInfo> buttonInfo = std::make_shared<ButtonInfo>();
  Ref<ResumableTaskAdaptor> adaptor;
  NsButtonIEnumerator IE, IE2;
  std::vector<Action> error_listener, clickDown_listener;
};

// Buttons without animation, found by a key. An unknown key throws an exception.
class NSButtonManager {
 public:
  void LinkToSceneObject(const std::string& key, Object* obj,
                         NSButton::Collider2DType type);  // if the key is taken, the first button stays
  void AddClickDownEvent(const std::string& key, Action m) { Find(key).AddClickDownEvent(std::move(m)); }
  void AddErrorEvent(const std::string& key, Action m) { Find(key).AddErrorEvent(std::move(m)); }
  NSButton& Find(const std::string& key) { return buttons.at(key); }
  void RemoveNSButton(const std::string& key);
  void RemoveAllNSButton() { buttons.clear(); }

  std::map<std::string, NSButton> buttons;
};

}  // namespace sprout
