#include "engine/script/ScriptValue.h"

#include "engine/core/Log.h"
#include "engine/core/Resource.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/files/ScriptReach.h"
#include "engine/scene/PackageRights.h"
#include "engine/script/ScriptBehaviour.h"
#include "engine/script/ScriptDomain.h"

#include <lauxlib.h>

namespace sprout {
namespace {

// The name of a table in Lua's registry. It holds one Lua object for each entity, resource and function, so
// that scripts can use them as table keys.
constexpr const char* Boxes = "boxes";
constexpr const char* BoxKind = "box";
constexpr int Deepest = 30, Most = 100'000;  // limits for the tables that scripts pass to C++

[[noreturn]] void Fail(std::string text) { throw std::runtime_error(std::move(text)); }

Value* BoxAt(lua_State* lua, int index) { return static_cast<Value*>(luaL_testudata(lua, index, BoxKind)); }
int FreeBox(lua_State* lua) {
  std::destroy_at(BoxAt(lua, 1));
  return 0;
}
void PushBox(lua_State* lua, const Value& value, int64_t key) {
  luaL_getsubtable(lua, LUA_REGISTRYINDEX, Boxes);
  if (lua_rawgeti(lua, -1, key) == LUA_TNIL) {
    lua_pop(lua, 1);
    new (lua_newuserdatauv(lua, sizeof(Value), 0)) Value(value);
    luaL_setmetatable(lua, BoxKind);
    lua_pushvalue(lua, -1);
    lua_rawseti(lua, -3, key);
  }
  lua_remove(lua, -2);
}

std::string TypeName(const Entity& entity) {
  const Type* type = Type::Of(entity);
  return type ? type->name : "this component";
}
std::string PlaceOf(Entity& entity) {
  if (auto* object = dynamic_cast<Object*>(&entity)) return object->Path();
  auto* component = dynamic_cast<Component*>(&entity);
  return (component ? component->object->Path() + "." : "") + TypeName(entity);
}

// True for an object in the lesson's own scenes, and for those of its components that packages may use.
bool IsOwn(lua_State* lua, Entity& entity) {
  const auto* component = dynamic_cast<Component*>(&entity);
  const auto* object = component ? component->object : dynamic_cast<Object*>(&entity);
  if (!object || !ScriptDomain::Of(lua).Owns(object->GetScene())) return false;
  return !component || dynamic_cast<ScriptBehaviour*>(&entity) || ForPackages::MayHave(Type::Of(entity));
}

// Checks a value that a script passes to C++. Scripts may hold references to objects of other scenes, but
// can't use them.
Value OwnBox(lua_State* lua, const Value& value) {
  Entity* entity = value.AsEntity();
  if (entity && !IsOwn(lua, *entity)) Fail(PlaceOf(*entity) + " does not belong to this lesson");
  return value;
}

// Wraps a script's function as a C++ function. It does nothing after the script's sandbox was closed.
struct Callback {
  std::weak_ptr<ScriptDomain> domain;
  int function;

  Callback(lua_State* lua, int index) : domain(ScriptDomain::Of(lua).weak_from_this()) {
    lua_pushvalue(lua, index);
    function = ScriptDomain::Of(lua).Keep(lua);
  }
  ~Callback() {
    if (auto held = domain.lock()) held->Forget(function);
  }
  Value operator()(std::span<const Value> arguments) const {
    auto held = domain.lock();
    Value answer;
    if (!held) return answer;
    auto done = held->Enter([&](lua_State* lua) {
      lua_rawgeti(lua, LUA_REGISTRYINDEX, function);
      luaL_checkstack(lua, static_cast<int>(arguments.size()) + 5, nullptr);
      for (const Value& argument : arguments) PushValue(lua, argument);
      lua_call(lua, static_cast<int>(arguments.size()), 1);
      answer = ReadValue(lua, -1);
    });
    if (!done) held->Log(done.error());
    return answer;
  }
};

std::vector<Value> Arguments(lua_State* lua, int first) {
  std::vector<Value> arguments;
  for (int i = first; i <= lua_gettop(lua); ++i) arguments.push_back(ReadValue(lua, i));
  return arguments;
}
std::string Kinds(const std::vector<Value>& arguments) {
  std::vector<std::string_view> kinds;
  for (const Value& argument : arguments) kinds.push_back(NameOf(argument.kind()));
  return fmt::format("({})", fmt::join(kinds, ", "));
}

int CallBoxed(lua_State* lua) {
  Value function = *BoxAt(lua, lua_upvalueindex(1));
  PushValue(lua, (*function.AsFunction())(Arguments(lua, 1)));
  return 1;
}

Value ReadTable(lua_State* lua, int index, int depth, int& left) {
  if (depth > Deepest) Fail("a table that is handed over contains itself");
  luaL_checkstack(lua, 5, nullptr);
  ScriptDomain& domain = ScriptDomain::Of(lua);
  auto read = [&](int at) -> Value {
    if (--left < 0) Fail("a table that is handed over is too large");
    return lua_istable(lua, at) ? ReadTable(lua, at, depth + 1, left) : ReadValue(lua, at);
  };
  // If an instance of a script class belongs to an object, it is converted to the component that runs it.
  if (lua_getmetatable(lua, index)) {
    lua_pushliteral(lua, "component");
    lua_rawget(lua, index);
    Value* component = BoxAt(lua, -1);
    lua_pop(lua, 2);
    if (component) return OwnBox(lua, *component);
  }
  if (size_t count = lua_rawlen(lua, index)) {
    Value::List list;
    for (size_t i = 1; i <= count; ++i) {
      domain.HandOver(sizeof(Value));
      lua_rawgeti(lua, index, static_cast<lua_Integer>(i));
      list.push_back(read(lua_gettop(lua)));
      lua_pop(lua, 1);
    }
    return list;
  }
  std::vector<Record::Entry> entries;
  for (lua_pushnil(lua); lua_next(lua, index); lua_pop(lua, 1)) {
    // Copies the key, because lua_tostring changes it, which would make lua_next fail.
    lua_pushvalue(lua, -2);
    if (const char* name = lua_tostring(lua, -1)) {
      domain.HandOver(sizeof(Record::Entry) + lua_rawlen(lua, -1));
      entries.push_back({name, read(lua_gettop(lua) - 1)});
    }
    lua_pop(lua, 1);
  }
  return Record(std::move(entries));
}

// The Lua bindings of entities: objects, components and services.

bool MayName(lua_State* lua, const Type* type) {
  return ForPackages::MayName(type) || std::ranges::count(ScriptDomain::Of(lua).services, type) > 0;
}

// Returns the entity whose member a script uses. It is one of the lesson's own entities or a permitted
// service; of a service, scripts can't use the members that all components have.
Entity& EntityAt(lua_State* lua, int index, std::string_view member) {
  Value* box = BoxAt(lua, index);
  const bool isEntity = box && box->kind() == Value::Kind::Entity;
  Entity* entity = isEntity ? box->AsEntity() : nullptr;
  const Type* type = entity ? Type::Of(*entity) : nullptr;
  const Type* common = Type::OfAllComponents();
  if (type && MayName(lua, type) && !common->HasMethod(member) && member != "object") return *entity;
  Value value = ReadValue(lua, index);
  if (value.kind() != Value::Kind::Entity)
    Fail("a method needs its object before a colon, as in object:Name()");
  if (!value.AsEntity()) throw EmptyReference();
  return *value.AsEntity();
}
Object& ObjectAt(lua_State* lua, int index) {
  Entity& entity = EntityAt(lua, index, "object");
  if (auto* component = dynamic_cast<Component*>(&entity)) return *component->object;
  return dynamic_cast<Object&>(entity);
}

// Returns an object in which a script only searches. It may belong to another scene, because the objects
// found are checked when the script uses them.
Object& SeenAt(lua_State* lua, int index) {
  Value* box = BoxAt(lua, index);
  Entity* entity = box ? box->AsEntity() : nullptr;
  if (auto* component = dynamic_cast<Component*>(entity)) return *component->object;
  auto* object = dynamic_cast<Object*>(entity);
  return object ? *object : ObjectAt(lua, index);
}

int CallMethodFromScript(lua_State* lua) {
  const char* name = lua_tostring(lua, lua_upvalueindex(1));
  Entity& entity = EntityAt(lua, 1, name);
  std::vector<Value> arguments = Arguments(lua, 2);
  auto answer = CallMethod(entity, name, arguments);
  if (!answer) Fail(fmt::format("{}.{} does not take {}", TypeName(entity), name, Kinds(arguments)));
  PushValue(lua, *answer);
  return 1;
}
int IsAlive(lua_State* lua) {
  lua_pushboolean(lua, ReadValue(lua, 1).AsEntity() != nullptr);
  return 1;
}

// Finds a component by the name of its script class or C++ type.
Value Matching(const Object& object, std::string_view name) {
  for (auto& component : object.Components()) {
    if (!component->IsAlive()) continue;
    auto* script = dynamic_cast<ScriptBehaviour*>(component.get());
    const Type* type = Type::Of(*component);
    if ((script && script->ClassName() == name) || (type && type->Is(name))) return component.get();
  }
  return {};
}
int Get(lua_State* lua) {
  PushValue(lua, Matching(SeenAt(lua, 1), luaL_checkstring(lua, 2)));
  return 1;
}
int GetAbove(lua_State* lua) {
  Value found;
  for (Object* at = &SeenAt(lua, 1); at && found.IsNone(); at = at->Parent())
    found = Matching(*at, luaL_checkstring(lua, 2));
  PushValue(lua, found);
  return 1;
}
int GetAllBelow(lua_State* lua) {
  Value::List all;
  std::string name = luaL_checkstring(lua, 2);
  SeenAt(lua, 1).Visit(
      [&](Object& object) {
        if (Value found = Matching(object, name); !found.IsNone()) all.push_back(found);
      },
      lua_toboolean(lua, 3));
  PushValue(lua, all);
  return 1;
}
int Add(lua_State* lua) {
  Object& object = ObjectAt(lua, 1);
  std::string name = luaL_checkstring(lua, 2);
  if (std::ssize(object.Components()) >= MostComponents) Fail("this object has too many components");
  ScriptDomain& domain = ScriptDomain::Of(lua);
  if (domain.HasClass(name)) PushValue(lua, AddScript(object, domain.shared_from_this(), name));
  else if (const Type* type = Type::Find(name); ForPackages::MayHave(type))
    PushValue(lua, object.Add(type->name));
  else Fail("lessons have no " + name);
  return 1;
}

constexpr luaL_Reg Finders[] = {{"Get", ForScripts<Get>},
                                {"GetAbove", ForScripts<GetAbove>},
                                {"GetAllBelow", ForScripts<GetAllBelow>},
                                {"Add", ForScripts<Add>},
                                {"IsAlive", ForScripts<IsAlive>}};

// The methods that events have in scripts: button.click:Add(function() … end)
enum EventCall { AddListener, RemoveListener, SetListener, ClearListeners };
int CallEvent(lua_State* lua) {
  luaL_checktype(lua, 1, LUA_TTABLE);
  lua_getfield(lua, 1, "owner");
  lua_getfield(lua, 1, "name");
  const char* name = luaL_checkstring(lua, -1);
  EventBase* event = FindEvent(EntityAt(lua, -2, name), name);
  if (!event) Fail("there is no such event");
  auto call = static_cast<EventCall>(lua_tointeger(lua, lua_upvalueindex(1)));
  if (call == RemoveListener) {
    event->Remove(static_cast<int>(luaL_checkinteger(lua, 2)));
    return 0;
  }
  if (call == ClearListeners || call == SetListener) event->Clear();
  if (call == ClearListeners) return 0;
  Value listener = ReadValue(lua, 2);
  if (!listener.AsFunction()) Fail("an event needs a function");
  lua_pushinteger(
      lua, event->Bind([call = *listener.AsFunction()](std::span<const Value> raised) { call(raised); }));
  return 1;
}
void PushEvent(lua_State* lua, int owner, const char* name) {
  lua_newtable(lua);
  lua_pushvalue(lua, owner);
  lua_setfield(lua, -2, "owner");
  lua_pushstring(lua, name);
  lua_setfield(lua, -2, "name");
  luaL_setmetatable(lua, "event");
}

int ReadMember(lua_State* lua) {
  Value& value = *BoxAt(lua, 1);
  const char* name = luaL_checkstring(lua, 2);
  if (auto resource = value.AsResource()) {
    if (std::string_view(name) != "name") Fail(fmt::format("a file has no \"{}\"", name));
    PushValue(lua, resource->name);
    return 1;
  }
  for (auto& finder : Finders)
    if (!strcmp(finder.name, name)) {
      lua_pushcfunction(lua, finder.func);
      return 1;
    }
  Entity& entity = EntityAt(lua, 1, name);
  const Type* type = Type::Of(entity);
  if (!type) type = Type::OfAllComponents();
  if (type->HasMethod(name)) {
    luaL_getsubtable(lua, LUA_REGISTRYINDEX, "methods");
    lua_pushvalue(lua, 2);
    if (lua_rawget(lua, -2) != LUA_TNIL) return 1;
    lua_pushvalue(lua, 2);
    lua_pushcclosure(lua, ForScripts<CallMethodFromScript>, 1);
    lua_pushvalue(lua, 2);
    lua_pushvalue(lua, -2);
    lua_rawset(lua, -5);
    return 1;
  }
  auto* component = dynamic_cast<Component*>(&entity);
  if (FindEvent(entity, name)) PushEvent(lua, 1, name);
  else if (type->FindField(name)) PushValue(lua, GetField(entity, name));
  else if (component && std::string_view(name) == "object") PushValue(lua, component->object);
  else Fail(fmt::format("{} has no \"{}\"", type->name, name));
  return 1;
}
int WriteMember(lua_State* lua) {
  Value& value = *BoxAt(lua, 1);
  std::string name = luaL_checkstring(lua, 2);
  Value next = ReadValue(lua, 3);
  if (auto resource = value.AsResource()) {
    if (name != "name" || !next.AsText()) Fail("only a file's name can be changed");
    resource->name = *next.AsText();
    return 0;
  }
  Entity& entity = EntityAt(lua, 1, name);
  if (SetField(entity, name, next)) return 0;
  const Type* type = Type::Of(entity);
  const Type::Field* field = type ? type->FindField(name) : nullptr;
  if (!field) Fail(fmt::format("{} has no \"{}\"", TypeName(entity), name));
  Fail(fmt::format("{}.{} must be {}", type->name, name, field->kind()));
}
int ShowBox(lua_State* lua) {
  Value& value = *BoxAt(lua, 1);
  std::string text = value.AsEntity()     ? PlaceOf(*value.AsEntity())
                     : value.AsResource() ? value.AsResource()->name
                                          : "nothing";
  lua_pushlstring(lua, text.data(), text.size());
  return 1;
}

// The Lua bindings of namespaces and of the static members of types.

int CallFunctionFromScript(lua_State* lua) {
  auto* type = static_cast<const Type*>(lua_touserdata(lua, lua_upvalueindex(1)));
  const char* name = lua_tostring(lua, lua_upvalueindex(2));
  std::vector<Value> arguments = Arguments(lua, 1);
  auto answer = CallFunction(*type, name, arguments);
  if (!answer) Fail(fmt::format("{}.{} does not take {}", type->name, name, Kinds(arguments)));
  PushValue(lua, *answer);
  return 1;
}
bool PushFunction(lua_State* lua, const Type& type, const char* name) {
  if (std::none_of(type.functions.begin(), type.functions.end(),
                   [&](auto& known) { return known.name == name; }))
    return false;
  lua_pushlightuserdata(lua, const_cast<Type*>(&type));
  lua_pushstring(lua, name);
  lua_pushcclosure(lua, ForScripts<CallFunctionFromScript>, 2);
  return true;
}
// Prevents scripts from reading or changing the metatable on top of the stack.
void Seal(lua_State* lua) {
  lua_pushboolean(lua, false);
  lua_setfield(lua, -2, "__metatable");
}

// Returns the value of a global name. Functions are stored in the Lua table at their first use, while
// variables are read each time.
int ReadGlobal(lua_State* lua) {
  auto* type = static_cast<const Type*>(lua_touserdata(lua, lua_upvalueindex(1)));
  const char* name = luaL_checkstring(lua, 2);
  if (PushFunction(lua, *type, name)) {
    lua_pushvalue(lua, 2);
    lua_pushvalue(lua, -2);
    lua_rawset(lua, 1);
    return 1;
  }
  for (auto& global : type->globals)
    if (global.name == name) {
      PushValue(lua, global.get());
      return 1;
    }
  Fail(fmt::format("{} has no \"{}\"", type->name, name));
}
int WriteGlobal(lua_State* lua) {
  auto* type = static_cast<const Type*>(lua_touserdata(lua, lua_upvalueindex(1)));
  std::string name = luaL_checkstring(lua, 2);
  for (auto& global : type->globals)
    if (global.name == name && global.set && global.set(ReadValue(lua, 3))) return 0;
  Fail(fmt::format("{}.{} cannot be set to this", type->name, name));
}
constexpr luaL_Reg GlobalEvents[] = {
    {"__index", ForScripts<ReadGlobal>}, {"__newindex", ForScripts<WriteGlobal>}, {}};
int ReadName(lua_State* lua) {
  const char* name = lua_tostring(lua, 2);
  const Type* type = name ? Type::Find(name) : nullptr;
  if (type && MayName(lua, type)) {
    lua_newtable(lua);
    lua_newtable(lua);
    lua_pushlightuserdata(lua, const_cast<Type*>(type));
    luaL_setfuncs(lua, GlobalEvents, 1);
    Seal(lua);
    lua_setmetatable(lua, -2);
  } else if (const Type* plain = Type::Find("Globals"); !name || !plain || !PushFunction(lua, *plain, name)) {
    return 0;
  }
  lua_pushvalue(lua, 2);
  lua_pushvalue(lua, -2);
  lua_rawset(lua, 1);
  return 1;
}

template <LogKind kind>
int Print(lua_State* lua) {
  std::string line;
  for (int i = 1; i <= lua_gettop(lua); ++i) {
    size_t length = 0;
    const char* text = luaL_tolstring(lua, i, &length);
    ScriptDomain::Of(lua).HandOverText(length);
    line.append(i > 1 ? " " : "").append(text, length);
    lua_pop(lua, 1);
  }
  WriteLog(kind, std::move(line));
  return 0;
}

Task RunSteps(Value next) {
  for (;;) {
    auto wait = (*next.AsFunction())({}).AsNumber();
    if (!wait) co_return;
    co_await Seconds(*wait);
  }
}
int StartSteps(lua_State* lua) {
  auto* owner = dynamic_cast<Component*>(&EntityAt(lua, 1, "object"));
  Value next = ReadValue(lua, 2);
  if (!owner || !next.AsFunction()) Fail("a task needs a component and a function");
  owner->StartTask(RunSteps(std::move(next)));
  return 0;
}

constexpr luaL_Reg BoxEvents[] = {{"__index", ForScripts<ReadMember>},
                                  {"__newindex", ForScripts<WriteMember>},
                                  {"__tostring", ForScripts<ShowBox>},
                                  {"__gc", FreeBox},
                                  {}};
void AddKind(lua_State* lua, const char* kind) {
  luaL_newmetatable(lua, kind);
  Seal(lua);
}

}  // namespace

void PushValue(lua_State* lua, const Value& value) {
  luaL_checkstack(lua, 10, nullptr);
  switch (value.kind()) {
    case Value::Kind::None:
      return lua_pushnil(lua);
    case Value::Kind::Bool:
      return lua_pushboolean(lua, *value.AsBool());
    case Value::Kind::Int:
      return lua_pushinteger(lua, *value.AsInt());
    case Value::Kind::Number:
      return lua_pushnumber(lua, *value.AsNumber());
    case Value::Kind::Text:
      return (void)lua_pushlstring(lua, value.AsText()->data(), value.AsText()->size());
    case Value::Kind::List: {
      const Value::List& list = *value.AsList();
      lua_createtable(lua, static_cast<int>(list.size()), 0);
      for (size_t i = 0; i < list.size(); ++i) {
        PushValue(lua, list[i]);
        lua_rawseti(lua, -2, static_cast<lua_Integer>(i + 1));
      }
      lua_getfield(lua, LUA_REGISTRYINDEX, "list");
      return (void)lua_setmetatable(lua, -2);
    }
    case Value::Kind::Record: {
      lua_newtable(lua);
      for (auto& [name, item] : *value.AsRecord()) {
        lua_pushlstring(lua, name.data(), name.size());
        PushValue(lua, item);
        lua_rawset(lua, -3);
      }
      return;
    }
    case Value::Kind::Entity: {
      Entity* entity = value.AsEntity();
      if (!entity) return lua_pushnil(lua);
      if (auto* script = dynamic_cast<ScriptBehaviour*>(entity); script && script->PushInstance(lua)) return;
      return PushBox(lua, value, int64_t(entity->life().slot) << 32 | entity->life().generation);
    }
    case Value::Kind::Resource: {
      auto resource = value.AsResource();
      if (!resource || !resource->live) return lua_pushnil(lua);
      return PushBox(lua, value, -reinterpret_cast<int64_t>(resource.get()));
    }
    case Value::Kind::Function:
      PushBox(lua, value, -reinterpret_cast<int64_t>(value.AsFunction()));
      return lua_pushcclosure(lua, ForScripts<CallBoxed>, 1);
  }
}

Value ReadValue(lua_State* lua, int index) {
  index = lua_absindex(lua, index);
  int left = Most;
  switch (lua_type(lua, index)) {
    case LUA_TNONE:
    case LUA_TNIL:
      return {};
    case LUA_TBOOLEAN:
      return Value(lua_toboolean(lua, index) != 0);
    case LUA_TNUMBER:
      return lua_isinteger(lua, index) ? Value(lua_tointeger(lua, index))
                                       : Value(double(lua_tonumber(lua, index)));
    case LUA_TSTRING: {
      size_t length = 0;
      const char* text = lua_tolstring(lua, index, &length);
      ScriptDomain::Of(lua).HandOverText(length);
      CheckScriptHandsOver({text, length});
      return std::string(text, length);
    }
    case LUA_TTABLE:
      return ReadTable(lua, index, 0, left);
    case LUA_TUSERDATA:
      if (Value* value = BoxAt(lua, index)) return OwnBox(lua, *value);
      break;
    case LUA_TFUNCTION:
      if (lua_tocfunction(lua, index) == ForScripts<CallBoxed> && lua_getupvalue(lua, index, 1)) {
        Value original = *BoxAt(lua, -1);
        lua_pop(lua, 1);
        return original;
      }
      return Value::Function([call = std::make_shared<Callback>(lua, index)](
                                 std::span<const Value> arguments) { return (*call)(arguments); });
  }
  Fail(fmt::format("a {} cannot be handed over", luaL_typename(lua, index)));
}

void AddValues(lua_State* lua) {
  AddKind(lua, BoxKind);
  luaL_setfuncs(lua, BoxEvents, 0);
  AddKind(lua, "event");
  lua_newtable(lua);
  for (auto [name, call] : {std::pair{"Add", AddListener},
                            {"Remove", RemoveListener},
                            {"Set", SetListener},
                            {"Clear", ClearListeners}}) {
    lua_pushinteger(lua, call);
    lua_pushcclosure(lua, ForScripts<CallEvent>, 1);
    lua_setfield(lua, -2, name);
  }
  lua_setfield(lua, -2, "__index");

  luaL_getsubtable(lua, LUA_REGISTRYINDEX, Boxes);
  lua_newtable(lua);
  lua_pushliteral(lua, "v");
  lua_setfield(lua, -2, "__mode");
  lua_setmetatable(lua, -2);

  lua_pushglobaltable(lua);
  lua_newtable(lua);
  lua_pushcfunction(lua, ForScripts<ReadName>);
  lua_setfield(lua, -2, "__index");
  Seal(lua);
  lua_setmetatable(lua, -2);
  lua_register(lua, "print", ForScripts<Print<LogKind::Info>>);
  lua_register(lua, "warn", ForScripts<Print<LogKind::Warning>>);
  lua_pushcfunction(lua, ForScripts<StartSteps>);
  lua_setfield(lua, LUA_REGISTRYINDEX, "steps");
}

}  // namespace sprout
