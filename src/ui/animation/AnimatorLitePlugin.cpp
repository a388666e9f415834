/*
 * Lets other code drive an object's AnimatorLite without fetching the component first. The
 * forwarding functions look it up anew through Machine on each call and keep no state. Listeners
 * take a detour: Listener puts the object into one shared AnimatorLitePluginListener, and the
 * AddListener or RemoveListener that follows takes it out again. AnimatorLiteEventHandle is
 * independent of this and raises its begin or end event on request. The DESCRIBE macros register
 * the components and the functions other than Listener.
 */
#include "ui/animation/AnimatorLitePlugin.h"

#include "ui/animation/AnimatorLite.h"

namespace sprout {

namespace AnimatorLitePluginUtil {

static AnimatorLite& Machine(Object* object) {
  // Throws an exception if the object has no AnimatorLite.
  return *Ref(object ? object->Get<AnimatorLite>() : nullptr);
}

// Exchanging _object for null empties the shared listener before the call is forwarded. A second
// AddListener on the same returned reference finds no object, so Machine throws; call
// Listener(object) again for each listener.
void AnimatorLitePluginListener::AddListener(const std::string& state, bool animOver, Action action) {
  Machine(std::exchange(_object, nullptr)).AddListener(state, animOver, std::move(action));
}
void AnimatorLitePluginListener::RemoveListener(const std::string& state, bool animOver) {
  Machine(std::exchange(_object, nullptr)).RemoveListener(state, animOver);
}
AnimatorLitePluginListener& Listener(Object* object) {
  static AnimatorLitePluginListener listener;
  listener._object = object;
  return listener;
}

// The try block covers both the lookup and AnimatorLite::Play, so a std::exception from either
// ends here without a log entry. The setters and getters below let theirs through.
void Play(Object* object, const std::string& state) {
  try {
    Machine(object).Play(state);
  } catch (const std::exception&) {
  }
}
void SetBool(Object* object, const std::string& name, bool value) { Machine(object).SetBool(name, value); }
void SetBool(Object* object, int id, bool value) { Machine(object).SetBool(id, value); }
bool GetBool(Object* object, const std::string& name) { return Machine(object).GetBool(name); }
bool GetBool(Object* object, int id) { return Machine(object).GetBool(id); }
void SetInteger(Object* object, const std::string& name, int value) {
  Machine(object).SetInteger(name, value);
}
void SetInteger(Object* object, int id, int value) { Machine(object).SetInteger(id, value); }
int GetInteger(Object* object, const std::string& name) { return Machine(object).GetInteger(name); }
int GetInteger(Object* object, int id) { return Machine(object).GetInteger(id); }
void SetFloat(Object* object, const std::string& name, float value) { Machine(object).SetFloat(name, value); }
void SetFloat(Object* object, int id, float value) { Machine(object).SetFloat(id, value); }
float GetFloat(Object* object, const std::string& name) { return Machine(object).GetFloat(name); }
float GetFloat(Object* object, int id) { return Machine(object).GetFloat(id); }
void SetAsDefaultState(Object* object, const std::string& name) { Machine(object).SetAsDefaultState(name); }

}  // namespace AnimatorLitePluginUtil

// The overloads are listed with their signatures, because a bare name such as SetBool fits both
// the version for a name and the one for an id.
DESCRIBE_NAMESPACE(AnimatorLitePluginUtil, Function(Play),
                   Function(SetBool, void(Object*, std::string, bool), void(Object*, int, bool)),
                   Function(GetBool, bool(Object*, std::string), bool(Object*, int)),
                   Function(SetInteger, void(Object*, std::string, int), void(Object*, int, int)),
                   Function(GetInteger, int(Object*, std::string), int(Object*, int)),
                   Function(SetFloat, void(Object*, std::string, float), void(Object*, int, float)),
                   Function(GetFloat, float(Object*, std::string), float(Object*, int)),
                   Function(SetAsDefaultState));

// The log listener is added at Start, so raising begin earlier writes no line.
void AnimatorLiteEventHandle::Start() {
  begin.Add([] { LogInfo(".................................Test"); });
}
void AnimatorLiteEventHandle::Test(EventType eventType) {
  if (eventType == EventType::BEGIN) begin.Raise();
  if (eventType == EventType::END) end.Raise();
}

DESCRIBE_ENUM(AnimatorLiteEventHandle::EventType, BEGIN, END);
DESCRIBE(AnimatorLiteEventHandle, Field(begin), Field(end), Method(Test));
DESCRIBE(AnimatorLiteEvent);

}  // namespace sprout
