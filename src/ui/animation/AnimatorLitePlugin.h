#pragma once
// Functions to use an object's AnimatorLite in one line, and components that go with it.
#include "engine/core/Event.h"
#include "engine/core/Object.h"

namespace sprout {

class AnimatorLite;

namespace AnimatorLitePluginUtil {

// A short-lived helper: use it only in the expression that calls Listener().
class AnimatorLitePluginListener {
 public:
  void AddListener(const std::string& state, bool animOver, Action action);
  void RemoveListener(const std::string& state, bool animOver);
  Ref<Object> _object;
};
AnimatorLitePluginListener& Listener(Object* object);

void Play(Object* object, const std::string& state);  // starts a state and ignores errors
// These functions throw if the object has no AnimatorLite or no such parameter.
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

// A start and an end event that other code can raise.
class AnimatorLiteEventHandle : public Component {
 public:
  enum class EventType { BEGIN, END };
  Event<> begin, end;
  void Test(EventType eventType);
  void Start() override;
};

class AnimatorLiteEvent : public Component {};  // a component without behaviour, which old scenes contain

}  // namespace sprout
