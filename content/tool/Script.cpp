#include "Script.h"

#include <filesystem>
#include <fstream>
#include <sstream>

#include <lua.hpp>
#include <nlohmann/json.hpp>

namespace sprout::pack {
namespace {
namespace fs = std::filesystem;
using Json = nlohmann::ordered_json;

Plan& PlanOf(lua_State* lua) { return **static_cast<Plan**>(lua_getextraspace(lua)); }

std::string Text(lua_State* lua, int index) {
  size_t length = 0;
  const char* bytes = luaL_checklstring(lua, index, &length);
  return {bytes, length};
}

std::string ReadSource(lua_State* lua, const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) luaL_error(lua, "there is no file %s", path.c_str());
  PlanOf(lua).sources.insert(path);
  return std::string(std::istreambuf_iterator(file), {});
}

void Push(lua_State* lua, const Json& value) {
  luaL_checkstack(lua, 4, "too deep");
  switch (value.type()) {
    case Json::value_t::boolean:
      lua_pushboolean(lua, value.get<bool>());
      break;
    case Json::value_t::number_integer:
    case Json::value_t::number_unsigned:
      lua_pushinteger(lua, value.get<int64_t>());
      break;
    case Json::value_t::number_float:
      lua_pushnumber(lua, value.get<double>());
      break;
    case Json::value_t::string:
      lua_pushstring(lua, value.get_ref<const std::string&>().c_str());
      break;
    case Json::value_t::array:
      lua_createtable(lua, int(value.size()), 0);
      for (size_t i = 0; i < value.size(); i++) Push(lua, value[i]), lua_rawseti(lua, -2, lua_Integer(i + 1));
      break;
    case Json::value_t::object:
      lua_createtable(lua, 0, int(value.size()));
      for (auto& [key, member] : value.items()) Push(lua, member), lua_setfield(lua, -2, key.c_str());
      break;
    default:
      lua_pushnil(lua);
  }
}

// Tables with a first element are lists; of the others the members are sorted, so that equal tables give
// equal texts.
Json Take(lua_State* lua, int index) {
  luaL_checkstack(lua, 4, "too deep");
  index = lua_absindex(lua, index);
  switch (lua_type(lua, index)) {
    case LUA_TBOOLEAN:
      return bool(lua_toboolean(lua, index));
    case LUA_TNUMBER:
      if (lua_isinteger(lua, index)) return int64_t(lua_tointeger(lua, index));
      return double(lua_tonumber(lua, index));
    case LUA_TSTRING:
      return Text(lua, index);
    case LUA_TTABLE: {
      if (lua_Integer size = luaL_len(lua, index)) {
        Json list = Json::array();
        for (lua_Integer i = 1; i <= size; i++) {
          lua_geti(lua, index, i);
          list.push_back(Take(lua, -1));
          lua_pop(lua, 1);
        }
        return list;
      }
      std::map<std::string, Json> members;
      for (lua_pushnil(lua); lua_next(lua, index); lua_pop(lua, 1)) {
        if (lua_type(lua, -2) != LUA_TSTRING) luaL_error(lua, "a member's name must be a text");
        members[Text(lua, -2)] = Take(lua, -1);
      }
      Json object = Json::object();
      for (auto& [name, member] : members) object[name] = std::move(member);
      return object;
    }
    default:
      return nullptr;
  }
}

std::string Target(std::string path) { return path.starts_with("catalogue/") ? path : "assets/" + path; }

// What the scripts can call, besides Lua's own libraries.
const luaL_Reg Functions[] = {
    // make(kind, path, text, note, scale): one file of the built-in folder; zip(path, entries): an archive.
    // Paths that begin with "catalogue/" are files that the local server hands out.
    {"make",
     [](lua_State* lua) {
       static const char* const kinds[] = {"picture", "command", "text", nullptr};
       auto kind = Recipe::Kind(luaL_checkoption(lua, 1, nullptr, kinds));
       PlanOf(lua).recipes.push_back({kind, Target(Text(lua, 2)), Text(lua, 3), luaL_optstring(lua, 4, ""),
                                      float(luaL_optnumber(lua, 5, 1))});
       return 0;
     }},
    {"zip",
     [](lua_State* lua) {
       PlanOf(lua).recipes.push_back({Recipe::Kind::Zip, Target(Text(lua, 1)), Take(lua, 2).dump()});
       return 0;
     }},
    // publish(path, text): a list for the local server
    {"publish",
     [](lua_State* lua) {
       PlanOf(lua).recipes.push_back({Recipe::Kind::Text, "catalogue/" + Text(lua, 1), Text(lua, 2)});
       return 0;
     }},
    // run(path): runs another script and gives what it returns
    {"run",
     [](lua_State* lua) {
       std::string path = Text(lua, 1), text = ReadSource(lua, path);
       int before = lua_gettop(lua);
       if (luaL_loadbufferx(lua, text.data(), text.size(), ("@" + path).c_str(), "t")) lua_error(lua);
       lua_call(lua, 0, LUA_MULTRET);
       return lua_gettop(lua) - before;
     }},
    // read(path): the text of a file
    {"read",
     [](lua_State* lua) {
       std::string text = ReadSource(lua, Text(lua, 1));
       lua_pushlstring(lua, text.data(), text.size());
       return 1;
     }},
    // files(folder, ending): all files below a folder, as sorted paths below it
    {"files",
     [](lua_State* lua) {
       std::string folder = Text(lua, 1), ending = luaL_optstring(lua, 2, "");
       std::vector<std::string> found;
       if (fs::exists(folder)) {
         PlanOf(lua).sources.insert(folder);
         for (auto& entry : fs::recursive_directory_iterator(folder)) {
           std::string path = entry.path().lexically_relative(folder).generic_string();
           if (entry.is_directory()) PlanOf(lua).sources.insert(entry.path().generic_string());
           else if (path.ends_with(ending)) found.push_back(path);
         }
       }
       std::sort(found.begin(), found.end());
       lua_createtable(lua, int(found.size()), 0);
       for (size_t i = 0; i < found.size(); i++)
         lua_pushstring(lua, found[i].c_str()), lua_rawseti(lua, -2, lua_Integer(i + 1));
       return 1;
     }},
    // decode(text) and encode(value): JSON
    {"decode",
     [](lua_State* lua) {
       auto value = Json::parse(Text(lua, 1), nullptr, false, true);
       if (value.is_discarded()) luaL_error(lua, "this is no JSON");
       Push(lua, value);
       return 1;
     }},
    {"encode",
     [](lua_State* lua) {
       std::string text = Take(lua, 1).dump();
       lua_pushlstring(lua, text.data(), text.size());
       return 1;
     }},
    {nullptr, nullptr},
};

}  // namespace

Result<Plan> RunScripts(const std::string& start, const std::string& packages) {
  Plan plan;
  std::unique_ptr<lua_State, decltype([](lua_State* lua) { lua_close(lua); })> state(luaL_newstate());
  lua_State* lua = state.get();
  *static_cast<Plan**>(lua_getextraspace(lua)) = &plan;
  luaL_openlibs(lua);
  lua_pushglobaltable(lua);
  luaL_setfuncs(lua, Functions, 0);
  lua_pushstring(lua, packages.c_str());
  lua_setfield(lua, -2, "packages");

  lua_pushcfunction(lua, [](lua_State* lua) {
    luaL_traceback(lua, lua, lua_tostring(lua, 1), 1);
    return 1;
  });
  lua_getglobal(lua, "run");
  lua_pushstring(lua, start.c_str());
  if (lua_pcall(lua, 1, 0, -3)) return Error{lua_tostring(lua, -1), start};
  return plan;
}

}  // namespace sprout::pack
