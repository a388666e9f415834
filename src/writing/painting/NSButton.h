#pragma once
// Turns any object of the scene into a button by giving it a shape that can be touched. A button is not a
// component: the ResumableTaskAdaptor on the main camera checks it for touches. When that is destroyed, all
// buttons stop working.
#include <map>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"

namespace sprout {

class ResumableTaskAdaptor;

class NSButton {
 public:
  // What a touched button does. None: no animation. True: it shrinks while pressed. False: it shakes and
  // calls the listeners for errors.
  enum class Status { None, True, False };
  enum class Collider2DType { box, circle, polygon, none };
  using NsButtonIEnumerator = std::function<Task()>;

  NSButton(std::string name, Status status);
  NSButton(const NSButton&) = delete;
  ~NSButton() { Dispose(); }

  std::string buttonName;
  Status status;
  bool Interactable = true;
  int id = -1;  // the button's place in the order in which touches are checked, from 1; -1 after Dispose

  // Makes `obj` the button. Gives it a touch area of the shape `type` unless it has one.
  void LinkToSceneObject(Object* obj, Collider2DType type);
  static void SelectColliderType(Object* obj, Collider2DType type);
  void AddClickDownEvent(Action method) { clickDown_listener.push_back(std::move(method)); }
  void AddErrorEvent(Action method) { error_listener.push_back(std::move(method)); }
  void RemoveClickDownEvent(int index);
  void RemoveErrorEvent(int index);
  // Sets the animation `diy` for buttons with the status `of`. With the status False, it replaces the
  // shaking. With True, it never plays, but turns off the shrinking.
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

  // The button's state. The shaking animation shares it, because it can outlive the button.
  std::shared_ptr<ButtonInfo> buttonInfo = std::make_shared<ButtonInfo>();
  Ref<ResumableTaskAdaptor> adaptor;
  NsButtonIEnumerator IE, IE2;
  std::vector<Action> error_listener, clickDown_listener;
};

// A set of buttons without animation, each with a key. Using an unknown key throws an exception.
class NSButtonManager {
 public:
  void LinkToSceneObject(const std::string& key, Object* obj,
                         NSButton::Collider2DType type);  // if the key is taken, its button stays as it is
  void AddClickDownEvent(const std::string& key, Action m) { Find(key).AddClickDownEvent(std::move(m)); }
  void AddErrorEvent(const std::string& key, Action m) { Find(key).AddErrorEvent(std::move(m)); }
  NSButton& Find(const std::string& key) { return buttons.at(key); }
  void RemoveNSButton(const std::string& key);
  void RemoveAllNSButton() { buttons.clear(); }

  std::map<std::string, NSButton> buttons;
};

}  // namespace sprout
