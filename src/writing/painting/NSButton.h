#pragma once
// Makes a button of any object in the world, by a hit shape. It is no component: the ResumableTaskAdaptor on
// the main camera polls it, and all buttons fall silent when that goes.
#include <map>

#include "engine/core/Convert.h"
#include "engine/core/Object.h"

namespace sprout {

class ResumableTaskAdaptor;

class NSButton {
 public:
  enum class Status { None, True, False };  // plain; shrinks while pressed; shakes and reports an error
  enum class Collider2DType { box, circle, polygon, none };
  using NsButtonIEnumerator = std::function<Task()>;

  NSButton(std::string name, Status status);
  NSButton(const NSButton&) = delete;
  ~NSButton() { Dispose(); }

  std::string buttonName;
  Status status;
  bool Interactable = true;
  int id = -1;  // counts from 1 in the order of polling; -1 once disposed

  void LinkToSceneObject(Object* obj, Collider2DType type);  // which gets that shape unless it has any
  static void SelectColliderType(Object* obj, Collider2DType type);
  void AddClickDownEvent(Action method) { clickDown_listener.push_back(std::move(method)); }
  void AddErrorEvent(Action method) { error_listener.push_back(std::move(method)); }
  void RemoveClickDownEvent(int index);
  void RemoveErrorEvent(int index);
  // For False it replaces the shake; for True it only ends the shrinking.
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

  std::shared_ptr<ButtonInfo> buttonInfo = std::make_shared<ButtonInfo>();  // a shake may outlive the button
  Ref<ResumableTaskAdaptor> adaptor;
  NsButtonIEnumerator IE, IE2;
  std::vector<Action> error_listener, clickDown_listener;
};

// Plain buttons by key. Using a key that it lacks throws.
class NSButtonManager {
 public:
  void LinkToSceneObject(const std::string& key, Object* obj,
                         NSButton::Collider2DType type);  // the first stays
  void AddClickDownEvent(const std::string& key, Action m) { Find(key).AddClickDownEvent(std::move(m)); }
  void AddErrorEvent(const std::string& key, Action m) { Find(key).AddErrorEvent(std::move(m)); }
  NSButton& Find(const std::string& key) { return buttons.at(key); }
  void RemoveNSButton(const std::string& key);
  void RemoveAllNSButton() { buttons.clear(); }

  std::map<std::string, NSButton> buttons;
};

}  // namespace sprout
