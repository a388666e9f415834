// What scripts reach of the engine by name, besides objects and their components.
#include "engine/core/Bus.h"
#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/files/Preferences.h"
#include "engine/ui/Pointer.h"

namespace sprout {

DESCRIBE_NAMESPACE(Time, Function(Now), Function(RealNow), Function(Delta), Function(Scale),
                   Function(SetScale));
DESCRIBE_NAMESPACE(Clock, Function(Unix), Function(DayOfYear), Function(Text, std::string(double)));
DESCRIBE_NAMESPACE(Chance, Function(Int), Function(Float, float(float, float)));
DESCRIBE_NAMESPACE(Preferences, Function(GetInt, int(std::string), int(std::string, int)),
                   Function(GetFloat, float(std::string), float(std::string, float)),
                   Function(GetText, std::string(std::string), std::string(std::string, std::string)),
                   Function(Set, void(std::string, int), void(std::string, float),
                            void(std::string, std::string)),
                   Function(Has), Function(Remove));
DESCRIBE_NAMESPACE(Pointer, Function(Position), Function(World), Function(IsDown), Function(WentDown),
                   Function(WentUp), Function(IsOverUi));

// Messages of any kind: Bus.Listen("Main_UpdateGold", function(gold) … end); Bus.Send("Done", 3)
namespace ScriptBus {
static void Send(std::string name) { Bus::SendValues(name, {}); }
static void Send(std::string name, Value a) { Bus::SendValues(name, std::array{a}); }
static void Send(std::string name, Value a, Value b) { Bus::SendValues(name, std::array{a, b}); }
static void Send(std::string name, Value a, Value b, Value c) { Bus::SendValues(name, std::array{a, b, c}); }
static int Listen(std::string name, Value listener) {
  if (!listener.AsFunction()) throw std::invalid_argument("Bus.Listen needs a function");
  return Bus::AddListener(name, [call = *listener.AsFunction()](std::span<const Value> arguments) {
    call(arguments);
    return true;
  });
}
using Bus::RemoveListener;
}  // namespace ScriptBus
DESCRIBE_NAMESPACE(ScriptBus, Alias(Bus),
                   Function(Send, void(std::string), void(std::string, Value),
                            void(std::string, Value, Value), void(std::string, Value, Value, Value)),
                   Function(Listen), Function(RemoveListener));

// Names without a namespace.
namespace Globals {
using sprout::Clone;
using sprout::Destroy;
using sprout::FindObject;
using sprout::FindTagged;
static Object* NewObject(std::string name, Object* parent) { return Object::Create(std::move(name), parent); }
}  // namespace Globals
DESCRIBE_NAMESPACE(Globals, Function(FindObject), Function(FindTagged), Function(NewObject),
                   Function(Destroy, void(Entity*), void(Entity*, double)),
                   Function(Clone, Object*(Object*), Object*(Object*, Object*)));

}  // namespace sprout
