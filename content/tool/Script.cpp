#include "Script.h"

#include <filesystem>
#include <fstream>
#include <sstream>

#include <lauxlib.h>
#include <lualib.h>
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
      for (size_t i = 0; i < value.size(); i++) {
        Push(lua, value[i]);
        lua_rawseti(lua, -2, lua_Integer(i + 1));
      }
      break;
    case Json::value_t::object:
      lua_createtable(lua, 0, int(value.size()));
      for (auto& [key, member] : value.items()) {
        Push(lua, member);
        lua_setfield(lua, -2, key.c_str());
      }
      break;
    default:
      lua_pushnil(lua);
  }
}

bool IsArray(lua_State* lua, int index) {
  if (!lua_getmetatable(lua, index)) return false;
  luaL_getmetatable(lua, "array");
  bool same = lua_rawequal(lua, -1, -2);
  lua_pop(lua, 2);
  return same;
}

// Converts a Lua value to JSON. A table with a first element becomes a list; the members of other tables are
// sorted, so that equal tables give equal texts.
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
      if (lua_Integer size = luaL_len(lua, index); size || IsArray(lua, index)) {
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
        if (lua_type(lua, -2) != LUA_TSTRING) luaL_error(lua, "the name of a member must be a text");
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

// Adds a recipe and returns { file = path } to the script. If the path is only an ending, such as ".png", the
// file is named after its content.
int Add(lua_State* lua, Recipe recipe) {
  if (recipe.path.starts_with(".")) recipe.path = "catalogue/parts/" + Hash(recipe) + recipe.path;
  recipe.path = Target(recipe.path);
  Push(lua, Json{{"file", recipe.path}});
  PlanOf(lua).paths.insert(recipe.path);
  PlanOf(lua).recipes.push_back(std::move(recipe));
  return 1;
}

void AddNeeds(const Json& entries, std::vector<std::string>& files) {
  for (auto& entry : entries) {
    if (entry.contains("file")) files.push_back(entry["file"]);
    else if (entry.is_structured()) AddNeeds(entry, files);
  }
}

std::function<Result<std::string>()> Computing(lua_State* lua, int index) {
  lua_pushvalue(lua, index);
  return [lua, function = luaL_ref(lua, LUA_REGISTRYINDEX)]() -> Result<std::string> {
    lua_rawgeti(lua, LUA_REGISTRYINDEX, function);
    bool failed = lua_pcall(lua, 0, 1, 0) != LUA_OK || !lua_isstring(lua, -1);
    std::string text = lua_isstring(lua, -1) ? Text(lua, -1) : "a function gives no text";
    lua_pop(lua, 1);
    if (failed) return Error{text, {}};
    return text;
  };
}

// The functions that scripts can call, besides Lua's own libraries.
const luaL_Reg Functions[] = {
    // make(kind, path, text, note, scale): makes one file of the built-in folder; zip(path, entries): makes
    // an archive. Files whose path begins with "catalogue/" are those that the local server offers.
    // make(kind, path, function, key, needs): the function computes the text. It is called only if the key is
    // new, after the files in the list `needs` have been made.
    {"make",
     [](lua_State* lua) {
       using enum Recipe::Kind;
       static const char* const names[] = {"picture", "command", "text", "film", "mp3", "tune", nullptr};
       constexpr Recipe::Kind kinds[] = {Picture, Command, Text, Film, Mp3, Tune};
       Recipe recipe{kinds[luaL_checkoption(lua, 1, nullptr, names)], pack::Text(lua, 2), ""};
       if (lua_isfunction(lua, 3)) {
         recipe.compute = Computing(lua, 3);
         recipe.text = pack::Text(lua, 4);
         if (lua_istable(lua, 5)) AddNeeds(Take(lua, 5), recipe.needs);
       } else {
         recipe.text = pack::Text(lua, 3);
         recipe.note = luaL_optstring(lua, 4, "");
         recipe.scale = float(luaL_optnumber(lua, 5, 1));
       }
       return Add(lua, std::move(recipe));
     }},
    // secondsOf(path): the length in seconds of a sound that has already been made
    {"secondsOf",
     [](lua_State* lua) {
       auto seconds = SoundSeconds(PlanOf(lua).folder + "/" + Text(lua, 1));
       if (!seconds) luaL_error(lua, "%s", seconds.error().message.c_str());
       lua_pushnumber(lua, *seconds);
       return 1;
     }},
    {"zip",
     [](lua_State* lua) {
       Json entries = Take(lua, 2);
       Recipe recipe{Recipe::Kind::Zip, Text(lua, 1), entries.dump()};
       AddNeeds(entries, recipe.needs);
       return Add(lua, std::move(recipe));
     }},
    // copy(path, file): copies a file to another path
    {"copy",
     [](lua_State* lua) {
       luaL_checktype(lua, 2, LUA_TTABLE);
       lua_getfield(lua, 2, "file");
       std::string source = Text(lua, -1);
       return Add(lua, {.kind = Recipe::Kind::Copy, .path = Text(lua, 1), .text = source, .needs = {source}});
     }},
    // exists(path): whether a script that has already run makes this file
    {"exists",
     [](lua_State* lua) {
       lua_pushboolean(lua, PlanOf(lua).paths.contains(Target(Text(lua, 1))));
       return 1;
     }},
    // remark(text): adds a remark to the build's last line
    {"remark",
     [](lua_State* lua) {
       PlanOf(lua).remark = Text(lua, 1);
       return 0;
     }},
    {"digest",
     [](lua_State* lua) {
       lua_pushstring(lua, Digest(Text(lua, 1)).c_str());
       return 1;
     }},
    // array(table): marks a table so that JSON shows it as a list even when it is empty
    {"array",
     [](lua_State* lua) {
       luaL_checktype(lua, 1, LUA_TTABLE);
       lua_settop(lua, 1);
       luaL_newmetatable(lua, "array");
       lua_setmetatable(lua, 1);
       return 1;
     }},
    // publish(path, text): makes a list that the local server returns
    {"publish",
     [](lua_State* lua) {
       return Add(lua, {Recipe::Kind::Text, "catalogue/" + Text(lua, 1), Text(lua, 2)});
     }},
    // run(path): runs another script and returns its result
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
    // files(folder, ending): the paths of all files below a folder, relative to it and sorted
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
       for (size_t i = 0; i < found.size(); i++) {
         lua_pushstring(lua, found[i].c_str());
         lua_rawseti(lua, -2, lua_Integer(i + 1));
       }
       return 1;
     }},
    // decode(text) and encode(value): JSON
    {"decode",
     [](lua_State* lua) {
       auto value = Json::parse(Text(lua, 1), nullptr, false, true);
       if (value.is_discarded()) luaL_error(lua, "the text is not valid JSON");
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

Result<std::unique_ptr<Plan>> RunScripts(const std::string& start, const std::string& folder,
                                         const std::string& packages) {
  auto plan = std::make_unique<Plan>();
  plan->folder = folder;
  plan->lua.reset(luaL_newstate(), lua_close);
  lua_State* lua = plan->lua.get();
  *static_cast<Plan**>(lua_getextraspace(lua)) = plan.get();
  lua_gc(lua, LUA_GCGEN, 0, 0);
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
