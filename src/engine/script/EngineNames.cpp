// Makes the engine's functions available to Lua scripts, except for those of objects and components.
#include "engine/core/Bus.h"
#include "engine/core/Clock.h"
#include "engine/core/Frame.h"
#include "engine/core/LifeCycle.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/files/Preferences.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/scene/PackageRights.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/script/ScriptDomain.h"
#include "engine/ui/Pointer.h"

namespace sprout {

DESCRIBE_NAMESPACE(Time, Function(Now), Function(RealNow), Function(Delta), Function(Scale),
                   Function(SetScale));
DESCRIBE_NAMESPACE(Clock, Function(Unix), Function(DayOfYear), Function(Text, std::string(double)));
DESCRIBE_NAMESPACE(Chance, Function(Int), Function(Float, float(float, float)));
// Scripts can only read numbers from the preferences. Some texts there give access to the child's account,
// and written values would last beyond the lesson.
DESCRIBE_NAMESPACE(Preferences, Function(GetInt, int(std::string), int(std::string, int)));
DESCRIBE_NAMESPACE(Pointer, Function(Position), Function(World), Function(IsDown), Function(WentDown),
                   Function(WentUp), Function(IsOverUi));

// Lets scripts send and receive messages:
//   Bus.Listen("Main_UpdateGold", function(gold) … end); Bus.Send("Done", 3)
// Scripts receive all messages from other scripts. The application receives only those that packages may
// send; the names of all others get a prefix.
namespace ScriptBus {
static std::string AmongScripts(const std::string& name) { return "script " + name; }
static void SendAll(const std::string& name, std::span<const Value> arguments) {
  Bus::SendValues(ForPackages::MaySend(name) ? name : AmongScripts(name), arguments);
}
static void Send(std::string name) { SendAll(name, {}); }
static void Send(std::string name, Value a) { SendAll(name, std::array{a}); }
static void Send(std::string name, Value a, Value b) { SendAll(name, std::array{a, b}); }
static void Send(std::string name, Value a, Value b, Value c) { SendAll(name, std::array{a, b, c}); }

// A script's listener is registered twice: for the application's messages and for those among scripts. This
// maps the first token to the second.
static std::map<int, int>& Twins() {
  static auto& twins = *new std::map<int, int>;
  return twins;
}
static int Listen(std::string name, Value listener) {
  if (!listener.AsFunction()) throw std::invalid_argument("Bus.Listen needs a function");
  const auto hear = [call = *listener.AsFunction()](std::span<const Value> arguments) {
    call(arguments);
    return true;
  };
  const int token = Bus::AddListener(name, hear);
  Twins()[token] = Bus::AddListener(AmongScripts(name), hear);
  return token;
}
static void RemoveListener(int token) {
  const auto twin = Twins().extract(token);
  // Does nothing if the listener belongs to the application, because scripts can't remove those.
  if (!twin) return;
  Bus::RemoveListener(token);
  Bus::RemoveListener(twin.mapped());
}
}  // namespace ScriptBus
DESCRIBE_NAMESPACE(ScriptBus, Alias(Bus),
                   Function(Send, void(std::string), void(std::string, Value),
                            void(std::string, Value, Value), void(std::string, Value, Value, Value)),
                   Function(Listen), Function(RemoveListener));

// Lets scripts find objects with a hit shape at a point of the world or along a ray:
// Shapes.At(Pointer.World())
namespace ScriptShapes {
static Object* ObjectOf(const HitShape* shape) {
  if (!shape) return nullptr;
  return shape->object;
}
static Object* At(Vec2 world) { return ObjectOf(Shapes::At(world)); }
static std::vector<Object*> AllAt(Vec2 world) {
  std::vector<Object*> objects;
  for (const FlatShape* shape : Shapes::AllAt(world)) objects.push_back(ObjectOf(shape));
  return objects;
}
static Object* Along(Vec2 from, Vec2 direction, float length) {
  return ObjectOf(Shapes::Along(from, direction, length));
}
static Object* DeepAt(Vec2 world) { return ObjectOf(Shapes::DeepAt(world)); }
}  // namespace ScriptShapes
DESCRIBE_NAMESPACE(ScriptShapes, Alias(Shapes), Function(At), Function(AllAt), Function(Along),
                   Function(DeepAt));

namespace ScriptScenes {
using Scenes::ActiveName;
using Scenes::Exists;
using Scenes::IsLoaded;
static void Load(std::string name) {
  if (!ForPackages::HasScene(name)) throw std::invalid_argument(name + " is no scene of this lesson");
  Scenes::Load(name);
}
}  // namespace ScriptScenes
DESCRIBE_NAMESPACE(ScriptScenes, Alias(Scenes), Function(Load), Function(Exists), Function(ActiveName),
                   Function(IsLoaded));

// Functions that scripts call without a namespace, such as tweens:
//   MoveTo(card, {3, 1}, {time = 0.4, ease = "OutBack", done = function() … end})
DESCRIBE(TweenOptions, Field(time), Field(speed), Field(delay), Field(ease), Field(loop), Field(end, done),
         Field(target), Field(text));
namespace Globals {
using sprout::Destroy;
using sprout::FadeTo;
using sprout::FindObject;
using sprout::FindTagged;
using sprout::MoveLocalTo;
using sprout::MoveTo;
using sprout::PunchScale;
using sprout::PunchTurn;
using sprout::ScaleTo;
using sprout::StopTweens;
using sprout::TurnTo;
// Limits the number of objects that scripts create, because they could use up the device's memory.
static void CheckRoom() {
  if (CountObjects() > MostObjects) throw std::length_error("there are too many objects");
}
// Returns the length of all texts in a value.
static size_t TextIn(const Value& value) {
  size_t length = value.AsText() ? value.AsText()->size() : 0;
  if (value.AsList())
    for (const Value& item : *value.AsList()) length += TextIn(item);
  if (value.AsRecord())
    for (auto& [name, item] : *value.AsRecord()) length += name.size() + TextIn(item);
  return length;
}
// Returns the object, but first counts its texts towards the memory of the running script. Otherwise a script
// could fill the computer's memory with copies of an object that has a long text.
static Object* Counted(Object* object) {
  size_t length = 0;
  const auto add = [&](const Object& each) {
    length += each.Name().size();
    for (auto& component : each.Components())
      for (const Type* type = Type::Of(*component); type; type = type->base)
        for (auto& field : type->fields)
          if (!field.event) length += TextIn(GetField(*component, field.name));
  };
  if (object) object->Visit(add);
  if (ScriptDomain* domain = ScriptDomain::Running()) domain->HandOverText(length);
  return object;
}
static Object* NewObject(std::string name, Object* parent) {
  CheckRoom();
  return Object::Create(std::move(name), parent);
}
static Object* Create(std::string path, Object* parent = nullptr) {
  CheckRoom();
  const Asset<Template> found = TemplateExists(path) ? FindTemplate(path) : nullptr;
  if (found && !ForPackages::MayUse(found->path)) throw std::invalid_argument("lessons have no " + path);
  return Counted(sprout::Create(path, parent));
}
static Object* Clone(Object* object, Object* parent = nullptr) {
  CheckRoom();
  return object ? sprout::Clone(Counted(object), parent) : nullptr;
}
}  // namespace Globals
#define TWEEN(function, To) Function(function, void(Object*, To), void(Object*, To, TweenOptions))
DESCRIBE_NAMESPACE(Globals, Function(FindObject), Function(FindTagged), Function(NewObject),
                   Function(Create, Object*(std::string), Object*(std::string, Object*)),
                   Function(Clone, Object*(Object*), Object*(Object*, Object*)),
                   Function(Destroy, void(Entity*), void(Entity*, double)), TWEEN(MoveTo, Vec2),
                   TWEEN(MoveLocalTo, Vec2), TWEEN(ScaleTo, Vec2), TWEEN(TurnTo, float), TWEEN(FadeTo, float),
                   TWEEN(PunchTurn, float), TWEEN(PunchScale, float), Function(StopTweens, void(Object*)));

}  // namespace sprout
