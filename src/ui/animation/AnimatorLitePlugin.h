#pragma once
// Functions that call an object's AnimatorLite in one line, and components that are used together with
// AnimatorLite.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class AnimatorLite;

namespace AnimatorLitePluginUtil {

// Adds and removes listeners of an AnimatorLite. Don't store the object that Listener() returns: the next
// call of Listener() changes it.
class AnimatorLitePluginListener {
 public:
  void AddListener(const std::string& state, bool animOver, Action action);
  void RemoveListener(const std::string& state, bool animOver);
  Ref<Object> _object;
};
AnimatorLitePluginListener& Listener(Object* object);

// Starts a state; does nothing if the object has no AnimatorLite.
void Play(Object* object, const std::string& state);
// The following functions throw an exception if the object has no AnimatorLite or the parameter doesn't
// exist.
void SetBool(Object* object, const std::string& name, bool value);
void SetBool(Object* object, int id, bool value);
bool GetBool(Object* object, const std::string& name);
bool GetBool(Object* object, int id);
void SetInteger(Object* object, const std::string& name, int value);
void SetInteger(Object* object, int id, int value);
int GetInteger(Object* object, const std::string& name);
int GetInteger(Object* object, int id);
void SetFloat(Object* object, const std::string& name, float value);
void SetFloat(Object* object, int id, float value);
float GetFloat(Object* object, const std::string& name);
float GetFloat(Object* object, int id);
void SetAsDefaultState(Object* object, const std::string& name);

}  // namespace AnimatorLitePluginUtil

// Offers two events for the start and the end of an animation, which other code raises.
class AnimatorLiteEventHandle : public Component {
 public:
  enum class EventType { BEGIN, END };
  Event<> begin, end;
  void Test(EventType eventType);
  void Start() override;
};

// A component without any function; it exists because old scene files contain it.
class AnimatorLiteEvent : public Component {};

}  // namespace sprout
