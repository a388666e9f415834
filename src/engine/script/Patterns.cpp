// Lua's text patterns, with a limit on the number of steps. Lua's own functions can't be interrupted, and a
// short pattern can keep them busy for years.
#include "engine/script/ScriptDomain.h"
#include "engine/script/ScriptValue.h"

#include <lauxlib.h>
#include <lualib.h>

namespace sprout {
namespace {

constexpr size_t None = std::string::npos;
// The greatest length of a pattern, which also limits the depth of the recursion.
constexpr size_t LongestPattern = 200;

struct Matcher {
  struct Capture {
    size_t start, length;
  };
  static constexpr size_t Open = None, Place = None - 1;

  lua_State* lua;
  std::string_view text, pattern;
  bool anchored;
  std::vector<Capture> captures;
  int64_t steps = 0;

  Matcher(lua_State* lua, std::string_view text, std::string_view pattern, bool mayAnchor = true)
      : lua(lua), text(text), pattern(pattern), anchored(mayAnchor && pattern.starts_with('^')) {}

  // Finds the first match at or after `from` and returns its start and end.
  std::pair<size_t, size_t> Search(size_t from) {
    if (pattern.size() > LongestPattern) throw std::runtime_error("the pattern is too long");
    for (size_t at = from; at <= text.size(); ++at) {
      captures.clear();
      size_t end = Match(at, anchored);
      if (end != None) return {at, end};
      if (anchored) break;
    }
    return {None, None};
  }

  void Push(size_t index, size_t start, size_t end) const {
    if (index == 0 && captures.empty()) return (void)lua_pushlstring(lua, text.data() + start, end - start);
    if (index >= captures.size()) throw std::runtime_error(fmt::format("there is no capture %{}", index + 1));
    const Capture& capture = captures[index];
    if (capture.length == Open) throw std::runtime_error("a capture is not closed");
    if (capture.length == Place) lua_pushinteger(lua, static_cast<lua_Integer>(capture.start + 1));
    else lua_pushlstring(lua, text.data() + capture.start, capture.length);
  }
  int PushAll(size_t start, size_t end, bool whole) const {
    int count = static_cast<int>(captures.empty() && whole ? 1 : captures.size());
    luaL_checkstack(lua, count, "too many captures");
    for (int i = 0; i < count; ++i) Push(i, start, end);
    return count;
  }

 private:
  void Step() {
    if (++steps % 1000 == 0) ScriptDomain::Of(lua).Spend(lua, 1000);
  }
  char At(size_t p) const {
    if (p >= pattern.size()) throw std::runtime_error("the pattern ends too early");
    return pattern[p];
  }

  size_t Match(size_t s, size_t p) {
    while (p < pattern.size()) {
      Step();
      if (pattern[p] == '(') return OpenCapture(s, p);
      if (pattern[p] == ')') return CloseCapture(s, p);
      if (pattern[p] == '$' && p + 1 == pattern.size()) return s == text.size() ? s : None;
      if (pattern[p] == '%' && At(p + 1) == 'b') {
        s = MatchBalanced(s, At(p + 2), At(p + 3));
        if (s == None) return None;
        p += 4;
        continue;
      }
      if (pattern[p] == '%' && pattern[p + 1] == 'f') {
        if (At(p + 2) != '[') throw std::runtime_error("%f needs a set");
        size_t end = ItemEnd(p + 2);
        char before = s ? text[s - 1] : 0, after = s < text.size() ? text[s] : 0;
        if (InSet(before, p + 2, end) || !InSet(after, p + 2, end)) return None;
        p = end;
        continue;
      }
      if (pattern[p] == '%' && isdigit(Byte(pattern[p + 1]))) {
        const Capture& earlier = Earlier(pattern[p + 1]);
        if (earlier.length == Place || text.compare(s, earlier.length, text, earlier.start, earlier.length))
          return None;
        s += earlier.length;
        p += 2;
        continue;
      }
      size_t end = ItemEnd(p);
      char repeat = end < pattern.size() ? pattern[end] : 0;
      if (repeat == '*') return Longest(s, p, end, 0);
      if (repeat == '+') return Longest(s, p, end, 1);
      if (repeat == '-') return Shortest(s, p, end);
      bool fits = Fits(s, p, end);
      if (repeat == '?') {
        size_t with = fits ? Match(s + 1, end + 1) : None;
        if (with != None) return with;
        p = end + 1;
        continue;
      }
      if (!fits) return None;
      ++s;
      p = end;
    }
    return s;
  }

  size_t OpenCapture(size_t s, size_t p) {
    bool place = p + 1 < pattern.size() && pattern[p + 1] == ')';
    captures.push_back({s, place ? Place : Open});
    size_t count = captures.size();
    if (count > 32) throw std::runtime_error("too many captures");
    size_t end = Match(s, p + (place ? 2 : 1));
    if (end == None) captures.resize(count - 1);
    return end;
  }
  size_t CloseCapture(size_t s, size_t p) {
    size_t i = captures.size();
    while (i > 0 && captures[i - 1].length != Open) --i;
    if (!i) throw std::runtime_error("the pattern closes a capture that is not open");
    captures[i - 1].length = s - captures[i - 1].start;
    size_t end = Match(s, p + 1);
    if (end == None) captures[i - 1].length = Open;
    return end;
  }
  const Capture& Earlier(char digit) const {
    size_t index = static_cast<size_t>(digit - '1');
    if (index >= captures.size() || captures[index].length == Open)
      throw std::runtime_error(fmt::format("there is no capture %{}", digit));
    return captures[index];
  }
  size_t MatchBalanced(size_t s, char open, char close) {
    if (s >= text.size() || text[s] != open) return None;
    int depth = 1;
    while (++s < text.size()) {
      Step();
      if (text[s] == close && !--depth) return s + 1;
      if (text[s] == open && open != close) ++depth;
    }
    return None;
  }

  size_t Longest(size_t s, size_t p, size_t end, size_t least) {
    size_t count = 0;
    while (Fits(s + count, p, end)) ++count;
    for (; count + 1 > least; --count) {
      if (size_t found = Match(s + count, end + 1); found != None) return found;
      if (!count) break;
    }
    return None;
  }
  size_t Shortest(size_t s, size_t p, size_t end) {
    for (;; ++s) {
      if (size_t found = Match(s, end + 1); found != None) return found;
      if (!Fits(s, p, end)) return None;
    }
  }

  // The end of the pattern item that starts at `p`. An item matches a single character, such as "%d" or
  // "[a-z]".
  size_t ItemEnd(size_t p) const {
    if (pattern[p] == '%') {
      At(p + 1);
      return p + 2;
    }
    if (pattern[p] != '[') return p + 1;
    if (At(++p) == '^') ++p;
    do {
      if (At(p++) == '%') At(p++);
    } while (At(p) != ']');
    return p + 1;
  }
  bool Fits(size_t s, size_t p, size_t end) {
    Step();
    if (s >= text.size()) return false;
    switch (pattern[p]) {
      case '.':
        return true;
      case '%':
        return InClass(text[s], pattern[p + 1]);
      case '[':
        return InSet(text[s], p, end);
      default:
        return pattern[p] == text[s];
    }
  }
  bool InSet(char c, size_t p, size_t end) const {
    size_t last = end - 1;  // the index of the closing bracket of a set such as "[a-z]"
    bool wanted = pattern[++p] != '^';
    if (!wanted) ++p;
    while (p < last) {
      if (pattern[p] == '%') {
        if (InClass(c, pattern[p + 1])) return wanted;
        p += 2;
      } else if (p + 2 < last && pattern[p + 1] == '-') {
        if (Byte(pattern[p]) <= Byte(c) && Byte(c) <= Byte(pattern[p + 2])) return wanted;
        p += 3;
      } else if (pattern[p++] == c) {
        return wanted;
      }
    }
    return !wanted;
  }
  static unsigned char Byte(char c) { return static_cast<unsigned char>(c); }
  static bool InClass(char c, char kind) {
    int byte = Byte(c);
    bool in;
    switch (tolower(Byte(kind))) {
      case 'a':
        in = isalpha(byte);
        break;
      case 'c':
        in = iscntrl(byte);
        break;
      case 'd':
        in = isdigit(byte);
        break;
      case 'g':
        in = isgraph(byte);
        break;
      case 'l':
        in = islower(byte);
        break;
      case 'p':
        in = ispunct(byte);
        break;
      case 's':
        in = isspace(byte);
        break;
      case 'u':
        in = isupper(byte);
        break;
      case 'w':
        in = isalnum(byte);
        break;
      case 'x':
        in = isxdigit(byte);
        break;
      case 'z':
        in = !byte;
        break;
      default:
        return kind == c;
    }
    return isupper(Byte(kind)) ? !in : in;
  }
};

std::string_view Text(lua_State* lua, int index) {
  size_t length = 0;
  const char* text = luaL_checklstring(lua, index, &length);
  return {text, length};
}
// Converts a script's position argument to an index. Scripts count from 1, or from the end with negative
// numbers.
size_t Start(lua_State* lua, int index, size_t length) {
  lua_Integer at = luaL_optinteger(lua, index, 1), size = static_cast<lua_Integer>(length);
  return static_cast<size_t>(at > 0 ? at - 1 : at == 0 || at < -size ? 0 : size + at);
}

int FindOrMatch(lua_State* lua, bool find) {
  std::string_view text = Text(lua, 1), pattern = Text(lua, 2);
  size_t from = Start(lua, 3, text.size()), start = None, end = None;
  if (from > text.size()) {
    lua_pushnil(lua);
    return 1;
  }
  Matcher matcher(lua, text, pattern);
  if (find && (lua_toboolean(lua, 4) || pattern.find_first_of("^$*+?.([%-") == pattern.npos)) {
    ScriptDomain::Of(lua).Spend(lua, static_cast<int64_t>(text.size() / 10));
    // std::string_view::find would be slow if the text contains many beginnings of the pattern.
    const char* found = static_cast<const char*>(
        memmem(text.data() + from, text.size() - from, pattern.data(), pattern.size()));
    if (found) start = static_cast<size_t>(found - text.data());
    end = start + pattern.size();
  } else {
    std::tie(start, end) = matcher.Search(from);
  }
  if (start == None) {
    lua_pushnil(lua);
    return 1;
  }
  if (!find) return matcher.PushAll(start, end, true);
  lua_pushinteger(lua, static_cast<lua_Integer>(start + 1));
  lua_pushinteger(lua, static_cast<lua_Integer>(end));
  return 2 + matcher.PushAll(start, end, false);
}
int Find(lua_State* lua) { return FindOrMatch(lua, true); }
int Match(lua_State* lua) { return FindOrMatch(lua, false); }

// The iterator that gmatch returns. Its Lua upvalues are the text, the pattern, the next position and the end
// of the last match.
int NextMatch(lua_State* lua) {
  std::string_view text = Text(lua, lua_upvalueindex(1)), pattern = Text(lua, lua_upvalueindex(2));
  Matcher matcher(lua, text, pattern, false);
  lua_Integer last = lua_tointeger(lua, lua_upvalueindex(4));
  for (size_t from = static_cast<size_t>(lua_tointeger(lua, lua_upvalueindex(3)));;) {
    auto [start, end] = matcher.Search(from);
    if (start == None) return 0;
    from = start + 1;
    // Ignores an empty match that directly follows the previous match.
    if (static_cast<lua_Integer>(end) == last) continue;
    for (int place : {3, 4}) {
      lua_pushinteger(lua, static_cast<lua_Integer>(end));
      lua_replace(lua, lua_upvalueindex(place));
    }
    return matcher.PushAll(start, end, true);
  }
}
int AllMatches(lua_State* lua) {
  std::string_view text = Text(lua, 1);
  size_t from = std::min(Start(lua, 3, text.size()), text.size() + 1);
  Text(lua, 2);
  lua_settop(lua, 2);
  lua_pushinteger(lua, static_cast<lua_Integer>(from));
  lua_pushinteger(lua, -1);
  lua_pushcclosure(lua, ForScripts<NextMatch>, 4);
  return 1;
}

// Appends the replacement for a match. It comes from the third argument of gsub: a text, a table or a
// function.
void AddReplacement(lua_State* lua, const Matcher& matcher, size_t start, size_t end, std::string& result) {
  std::string_view found = matcher.text.substr(start, end - start);
  int kind = lua_type(lua, 3);
  if (kind == LUA_TFUNCTION) {
    lua_pushvalue(lua, 3);
    lua_call(lua, matcher.PushAll(start, end, true), 1);
  } else if (kind == LUA_TTABLE) {
    matcher.Push(0, start, end);
    lua_gettable(lua, 3);
  } else {
    std::string_view form = Text(lua, 3);
    for (size_t i = 0; i < form.size(); ++i) {
      if (form[i] != '%') {
        result += form[i];
      } else if (++i < form.size() && (form[i] == '%' || form[i] == '0')) {
        result += form[i] == '%' ? "%" : found;
      } else if (i < form.size() && isdigit(static_cast<unsigned char>(form[i]))) {
        matcher.Push(static_cast<size_t>(form[i] - '1'), start, end);
        result += Text(lua, -1);
        lua_pop(lua, 1);
      } else {
        throw std::runtime_error("a replacement has a single %");
      }
    }
    return;
  }
  if (!lua_toboolean(lua, -1)) result += found;
  else if (lua_isstring(lua, -1)) result += Text(lua, -1);
  else throw std::runtime_error("a match can only be replaced by a text");
  lua_pop(lua, 1);
}
int Replace(lua_State* lua) {
  std::string_view text = Text(lua, 1);
  int kind = lua_type(lua, 3);
  if (kind != LUA_TSTRING && kind != LUA_TNUMBER && kind != LUA_TTABLE && kind != LUA_TFUNCTION)
    throw std::runtime_error("a match is replaced by a text, a table's entry or a function's answer");
  Matcher matcher(lua, text, Text(lua, 2));
  lua_Integer most = luaL_optinteger(lua, 4, static_cast<lua_Integer>(text.size() + 1)), count = 0;
  std::string result;
  size_t at = 0, last = None;
  while (count < most) {
    auto [start, end] = matcher.Search(at);
    if (start == None) break;
    if (end == last) {  // ignores an empty match that directly follows the previous match
      if (start >= text.size()) break;
      result += text[at++];
      continue;
    }
    result += text.substr(at, start - at);
    ++count;
    AddReplacement(lua, matcher, start, end, result);
    if (result.size() > ScriptDomain::LongestText) throw std::length_error("the text gets too long");
    at = last = end;
    if (matcher.anchored) break;
  }
  if (at < text.size()) result += text.substr(at);
  lua_pushlstring(lua, result.data(), result.size());
  lua_pushinteger(lua, count);
  return 2;
}

}  // namespace

void AddPatterns(lua_State* lua) {
  lua_getglobal(lua, LUA_STRLIBNAME);
  constexpr luaL_Reg Functions[] = {{"find", ForScripts<Find>},
                                    {"match", ForScripts<Match>},
                                    {"gmatch", ForScripts<AllMatches>},
                                    {"gsub", ForScripts<Replace>},
                                    {}};
  luaL_setfuncs(lua, Functions, 0);
  lua_pop(lua, 1);
}

}  // namespace sprout
