#include "lessons/script/ScriptWatch.h"

#include "engine/core/Task.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Visual.h"
#include "engine/script/ScriptBehaviour.h"

namespace sprout {
namespace {

constexpr std::string_view Callbacks[] = {"OnParentChanged", "OnChildrenChanged", "OnVisible",
                                          "OnInvisible",     "BeforeDraw",        "AfterDraw"};

bool IsInView(const Object& object) {
  const auto* visual = object.Get<Visual>();
  if (!visual || !visual->IsEnabled()) return false;
  return std::ranges::any_of(Camera::All(), [&](const Camera* camera) {
    return camera->object->IsActive() && camera->Shows(object.Layer()) &&
           camera->View().Overlaps(visual->WorldBounds());
  });
}

Task TellAfterDraw(Ref<ScriptBehaviour> script) {
  co_await EndOfFrame{};
  script->Call("AfterDraw");
}

}  // namespace

void ScriptWatch::Begin(const ScriptBehaviour& script) {
  isWanted = std::ranges::any_of(Callbacks, [&](std::string_view name) { return script.Has(name); });
  if (!isWanted) return;
  parent = script.object->Parent();
  children.assign(script.object->Children().begin(), script.object->Children().end());
}

void ScriptWatch::Look(ScriptBehaviour& script) {
  if (!isWanted) return;
  const Object& object = *script.object;
  const bool hasMoved = parent.get() != object.Parent();
  const bool hasOtherChildren = !std::ranges::equal(children, object.Children(), {}, &Ref<Object>::get);
  const bool wasVisible = std::exchange(isVisible, IsInView(object));
  if (hasMoved || hasOtherChildren) Begin(script);

  // A weak handle, which becomes empty if one of the following calls destroys the script.
  const Ref<ScriptBehaviour> living = &script;
  if (hasMoved) script.Call("OnParentChanged");
  if (living && hasOtherChildren) script.Call("OnChildrenChanged");
  if (living && wasVisible != isVisible) script.Call(isVisible ? "OnVisible" : "OnInvisible");
  if (living) script.Call("BeforeDraw");
  if (living && script.Has("AfterDraw")) script.StartTask(TellAfterDraw(living));
}

}  // namespace sprout
