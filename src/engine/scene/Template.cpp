/*
 * Turns JSON descriptions of object trees into live objects. Decode parses the bytes and strips a
 * package's file of components it may not use. Compiled then expands the references to other
 * templates into one plain record and compiles that into a tree of nodes, once for each layout.
 * Create and CreateAll work in two passes over these nodes: Build makes the objects and components
 * and queues their fields and events, then Builder::Finish sets and connects them, so that a
 * reference can name an object that comes later in the tree. Most mistakes in a template are
 * reported through Problem and the faulty piece is left out, but a template that grows too large
 * is refused as a whole with an exception.
 */
#include "engine/scene/Template.h"

#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/Words.h"
#include "engine/core/World.h"
#include "engine/files/Files.h"
#include "engine/files/ScriptReach.h"
#include "engine/scene/PackageRights.h"

namespace sprout {
namespace {

// While this is empty, problems go to the log instead.
std::function<void(std::string)> problemListener;
// Set to the tablet layout while a template is created that was requested as "NamePad" instead of "Name".
// Otherwise empty: the shape of the screen then decides on the layout.
std::optional<Layout> forcedLayout;

void Problem(const std::string& file, const std::string& text) {
  if (problemListener) problemListener(file + ": " + text);
  else LogError("{}: {}", file, text);
}

// The path alone decides this, so a template must keep the full path it was decoded with.
bool IsOfPackage(std::string_view file) { return !file.starts_with(Folders::BuiltIn()); }

// Removes references to components that packages may not use, even from the values that are passed to other
// templates.
void LeaveOutOthers(Value& value, const std::string& file) {
  if (auto* list = value.AsList())
    for (Value& item : *list) LeaveOutOthers(item, file);
  Record* record = value.AsRecord();
  if (!record) return;
  // The names are collected first, because removing an entry during the loop would disturb the
  // iteration.
  std::vector<std::string> others;
  for (auto& [name, item] : *record) {
    const Type* type = Type::Find(name);
    if (ForPackages::MayHave(type)) continue;
    // A key that names no component that can be created is searched further down, so that
    // components nested in children or in parameters are found as well.
    if (type && type->create) others.push_back(name);
    else LeaveOutOthers(item, file);
  }
  for (const std::string& name : others) {
    Problem(file, fmt::format("packages have no {}", name));
    record->Remove(name);
  }
}

// Searches lists and records to any depth; a single text beyond the scenes' reach is enough for
// the whole value to count.
bool ReachesTooFar(const Value& value) {
  if (auto* list = value.AsList()) return std::ranges::any_of(*list, ReachesTooFar);
  if (auto* record = value.AsRecord())
    for (auto& [name, item] : *record)
      if (ReachesTooFar(item)) return true;
  return value.AsText() && IsBeyondScenes(*value.AsText());
}

// Every key that isn't listed here counts as a component. A new key for objects must be added to
// the list, or else Compile reports it as an unknown component.
bool IsComponentName(std::string_view key) {
  static constexpr std::string_view Own[] = {"use",    "name",     "with", "rect",  "at",     "scale",
                                             "turn",   "mirrored", "tag",  "layer", "active", "children",
                                             "change", "on",       "pad",  "alpha", "comment"};
  return std::find(std::begin(Own), std::end(Own), key) == std::end(Own);
}

// If several children have the same name, the first one is found.
Record* FindChild(Record& record, std::string_view name) {
  Value::List* children = record.Find("children") ? record.Find("children")->AsList() : nullptr;
  if (children)
    for (Value& child : *children)
      if (child["name"].AsText() && *child["name"].AsText() == name) return child.AsRecord();
  return nullptr;
}
// Follows a path such as "Panel/Title" one child at a time and gives null as soon as a step fails.
// The result points into `record`, so that changes through it take effect in place.
Record* FindBelow(Record& record, std::string_view path) {
  Record* at = &record;
  for (std::string_view name : Split(path, '/'))
    if (at) at = FindChild(*at, name);
  return at;
}

// Estimates the memory of a value with everything below it. The list ["ab", 1] counts as three
// times sizeof(Value), plus 2 for the text.
size_t SizeOf(const Value& value) {
  size_t size = sizeof(Value);
  if (auto* text = value.AsText()) size += text->size();
  if (auto* list = value.AsList())
    for (const Value& item : *list) size += SizeOf(item);
  if (auto* record = value.AsRecord())
    for (auto& [name, item] : *record) size += name.size() + SizeOf(item);
  return size;
}

// Replaces references to other templates by their contents and applies the changes for tablets. The result is
// a plain tree. Its size is limited, because a few templates that use each other twice could fill the memory,
// and a long chain of them the stack.
class Expansion {
 public:
  Expansion(Layout layout, std::string outermost) : layout(layout), outermost(std::move(outermost)) {}

  // Expands an object of a template. If the root object of template A is made from template B, A passes on
  // those of its parameters (`with`) that B declares, too.
  Record Expand(Record own, const std::string& file, int depth = 0, bool isRoot = true) {
    // `depth` grows with nested children as well as with nested templates, while `objects` counts
    // over the whole expansion. An object made from a template counts at least twice, once for
    // itself and once for the template's root.
    if (depth > Deepest || ++objects > MostObjects) Refuse();
    Record whole;
    // The used template is the base, and the object's own fields are laid over it below, so they
    // win.
    if (const Value* use = own.Find("use")) whole = Use(*use, own.Find("with"), file, depth, isRoot);
    // The outermost template has nobody who passes it parameters, so its placeholders are filled
    // with its own defaults. Templates further down were already filled by Use.
    if (const Value* with = own.Find("with"); depth == 0 && with && with->AsRecord())
      own = *Fill(own, Record(*with->AsRecord())).AsRecord();
    // Children must be expanded before Overlay moves them into the result, which isn't searched
    // for references again.
    ExpandChildren(own, file, depth + 1);
    Overlay(whole, own, file);
    // Overlay skips the key `pad`, so it is still complete here. It is applied last, so that its
    // fields replace the general ones.
    Value* pad = own.Find("pad");
    if (layout == Layout::Pad && pad && pad->AsRecord()) {
      ExpandChildren(*pad->AsRecord(), file, depth + 1);
      Overlay(whole, *pad->AsRecord(), file);
    }
    return whole;
  }

 private:
  // Expand, Use and ExpandChildren call each other, so this bounds the depth of the recursion.
  static constexpr int Deepest = 500;
  static constexpr size_t MostBytes = 64 << 20;

  // Charges memory or work to the limit. Nothing is ever given back, so `bytes` is a total over
  // the whole expansion and not the memory in use at the moment.
  void Take(size_t size) {
    bytes += size;
    if (bytes > MostBytes) Refuse();
  }

  // Replaces placeholders: "$name" by a value of any type, "${name}" within a text.
  Value Fill(const Value& value, const Record& with) {
    Take(sizeof(Value));
    if (auto* text = value.AsText()) return FillText(*text, with);
    if (auto* list = value.AsList()) {
      Value::List filled;
      for (const Value& item : *list) filled.push_back(Fill(item, with));
      return filled;
    }
    if (auto* record = value.AsRecord()) {
      std::vector<Record::Entry> filled;
      // Placeholders are replaced in the values; the field names stay as they are.
      for (auto& [name, item] : *record) filled.push_back({name, Fill(item, with)});
      return Record(std::move(filled));
    }
    return value;
  }
  Value FillText(const std::string& text, const Record& with) {
    // A text that is one whole placeholder takes over the parameter's type: with size = 12,
    // "$size" becomes the number 12, but "${size}" a text. All that follows the "$" is the name,
    // so "$size px" asks for a parameter "size px". An unknown name leaves the text unchanged.
    if (text.size() > 1 && text[0] == '$' && text[1] != '{') {
      const Value* found = with.Find(std::string_view(text).substr(1));
      // The parameter's full size is charged, because a large one can be inserted in many places.
      if (found) Take(SizeOf(*found));
      return found ? *found : Value(text);
    }
    std::string filled;
    size_t from = 0;
    // `from` is the start of the part not copied yet. With n = 3 and no m, "Level ${n} of ${m}"
    // first finds at = 6 and end = 9, so the name is the one character at 8. The result is "Level
    // 3 of ${m}". Inserted text isn't searched for placeholders again, and after a "${" without
    // "}" the rest is copied as it is.
    for (size_t at; (at = text.find("${", from)) != text.npos;) {
      size_t end = text.find('}', at);
      if (end == text.npos) break;
      const Value* found = with.Find(std::string_view(text).substr(at + 2, end - at - 2));
      filled += text.substr(from, at - from);
      filled += found ? PlainText(*found) : text.substr(at, end + 1 - at);
      Take(found ? SizeOf(*found) : 0);
      from = end + 1;
    }
    return filled.append(text, from);
  }

  // Returns the root of the used template as a plain record. After a problem the record is empty,
  // and the object goes on with its own fields alone.
  Record Use(const Value& use, const Value* given, const std::string& file, int depth, bool isRoot) {
    const std::string name = use.AsText() ? *use.AsText() : "";
    Asset<Template> used = use.AsText() ? FindTemplate(name) : nullptr;
    const Record* inner = used ? used->source.AsRecord() : nullptr;
    if (!inner) {
      Problem(file, fmt::format("there is no template \"{}\"", name));
      return {};
    }
    // The outermost template decides, not the one that contains the reference. Templates used
    // inside a permitted built-in one are therefore tested, too.
    if (IsOfPackage(outermost) && !ForPackages::MayUse(used->path)) {
      Problem(file, fmt::format("packages do not use {}", name));
      return {};
    }
    // Ends loops. If A uses B and B uses A, `open` holds B and A when B is asked for again.
    // Without this test the expansion would run into the depth limit, and the whole template would
    // be refused.
    if (std::ranges::count(open, used.get())) {
      Problem(file, fmt::format("\"{}\" uses itself", name));
      return {};
    }
    // Starts with the defaults that the template declares and replaces those that are given. With
    // the defaults {size: 10} and given {size: 12, color: 1}, size becomes 12 and color is
    // dropped.
    Record with;
    if (auto* defaults = inner->Find("with"); defaults && defaults->AsRecord()) with = *defaults->AsRecord();
    if (given && given->AsRecord())
      for (auto& [key, value] : *given->AsRecord()) {
        // A root passes on all of its own parameters, including those meant for itself, so unknown
        // ones are reported just for other objects.
        if (with.Find(key)) with[key] = value;
        else if (!isRoot) Problem(file, fmt::format("{} takes no \"{}\"", name, key));
      }
    Record filled = *Fill(*inner, with).AsRecord();
    // Replaces the defaults in the filled copy by the actual values. If this template's root is
    // itself made from another template, Expand hands on this record, which would otherwise still
    // hold the defaults.
    if (filled.Find("with")) filled["with"] = Fill(with, with);
    // If the expansion is refused in between, the entry isn't taken out again. That does no harm
    // as long as an Expansion is dropped after an exception, as Compiled does with its temporary
    // one.
    open.push_back(used);
    Record whole = Expand(std::move(filled), used->path, depth + 1);
    open.pop_back();
    return whole;
  }

  // Expands the child objects in a description: those in `children`, and those that `change` adds to objects
  // further down in the tree.
  void ExpandChildren(Record& record, const std::string& file, int depth) {
    // Children that aren't records stay in the list; Compile reports them.
    if (Value* children = record.Find("children"); children && children->AsList())
      for (Value& child : *children->AsList())
        if (child.AsRecord()) child = Expand(std::move(*child.AsRecord()), file, depth, false);
    // The entries of `change` describe objects that exist already, so they aren't expanded
    // themselves, just the children they bring along.
    if (Value* change = record.Find("change"); change && change->AsRecord())
      for (auto& [path, inner] : *change->AsRecord())
        if (inner.AsRecord()) ExpandChildren(*inner.AsRecord(), file, depth);
  }

  // Applies changes to an object's description: components and rectangles are merged field by field, children
  // are appended. `changes` is empty afterwards.
  void Overlay(Record& base, Record& changes, const std::string& file) {
    for (auto& [key, value] : changes) {
      // These keys steer the expansion and aren't part of the plain result. `change` is handled
      // below.
      if (key == "use" || key == "with" || key == "pad" || key == "change") continue;
      // Each new field counts towards the limit that keeps a template from taking too much time, because the
      // field's name is compared with all others.
      Take(base.size());
      Value& old = base[key];
      // The new children come after the old ones: [a, b] and [c] give [a, b, c]. Other lists are
      // replaced as a whole.
      if (key == "children" && old.AsList() && value.AsList()) {
        std::ranges::move(*value.AsList(), std::back_inserter(*old.AsList()));
      } else if (old.AsRecord() && value.AsRecord()) {
        // Merges one level deep. If {at: [5, 0]} is laid over a rect with `at` and `size`, the
        // size stays; a record inside a field is replaced as a whole.
        for (auto& [member, item] : *value.AsRecord()) {
          Take(old.AsRecord()->size());
          (*old.AsRecord())[member] = std::move(item);
        }
      } else {
        old = std::move(value);
      }
    }
    // Comes after the loop, so that a change can also reach children that were appended just now.
    Value* change = changes.Find("change");
    if (!change || !change->AsRecord()) return;
    for (auto& [path, inner] : *change->AsRecord()) {
      Record* at = FindBelow(base, path);
      if (!at || !inner.AsRecord()) {
        Problem(file, fmt::format("there is no \"{}\" to change", path));
        continue;
      }
      // The general changes go first, and those for tablets may then replace them.
      Overlay(*at, *inner.AsRecord(), file);
      if (Value* pad = inner.AsRecord()->Find("pad"); layout == Layout::Pad && pad && pad->AsRecord())
        Overlay(*at, *pad->AsRecord(), file);
    }
  }

  // Gives up the whole template, because a tree cut off in the middle would look like a complete
  // one. The scene loader catches this exception and lets the scene fail.
  [[noreturn]] void Refuse() const { throw std::length_error(outermost + " has too many objects or values"); }

  const Layout layout;
  // The path of the template that was asked for. It stays the same while nested templates are
  // expanded.
  const std::string outermost;
  // The templates that are being expanded; each one is used by the one before it.
  std::vector<const Template*> open;
  int objects = 0;
  size_t bytes = 0;
};

// Refers to the record without copying it, so a reader must not outlive the record.
struct RectReader {
  const Record& record;
  std::function<void(std::string)> problem;

  // The order matters: `size` and `pivot` are needed by the calculations after them, `fill`
  // replaces the anchors, the insets replace the anchors and position of their own axis, and `at`
  // is added to the outcome.
  RectPlace Read() const {
    RectPlace place;
    for (auto& [key, value] : record) {
      static constexpr std::string_view Known[] = {"at",    "size", "anchor", "pivot", "left",
                                                   "right", "top",  "bottom", "fill"};
      if (std::find(std::begin(Known), std::end(Known), key) == std::end(Known))
        problem(fmt::format("rect has no \"{}\"", key));
    }
    Get("size", place.size);
    Get("pivot", place.pivot);
    if (const Value* anchor = record.Find("anchor")) ReadAnchor(*anchor, place);
    float fill = 0;
    // Stretches the rectangle over the parent with an equal margin. For a fill of 10 the size is
    // -20 on both axes, relative to the parent; a pivot of (0, 0) gives the position (10, 10), a
    // central one (0, 0).
    if (Get("fill", fill)) {
      place.anchorMin = {0, 0};
      place.anchorMax = {1, 1};
      place.size = {-2 * fill, -2 * fill};
      place.position = (Vec2{0.5f, 0.5f} - place.pivot) * (2 * fill);
    }
    Inset("left", "right", place, &Vec2::x);
    Inset("bottom", "top", place, &Vec2::y);
    Vec2 at;
    if (Get("at", at)) place.position += at;
    return place;
  }

 private:
  template <class T>
  bool Get(std::string_view key, T& to) const {
    // Returns false for a missing value as well as for an unreadable one, but reports just the
    // latter.
    const Value* value = record.Find(key);
    if (!value) return false;
    if (Conversion<T>::From(*value, to, nullptr)) return true;
    problem(fmt::format("rect.{} must be {}", key, Conversion<T>::Name()));
    return false;
  }
  void ReadAnchor(const Value& value, RectPlace& place) const {
    // If the first of two items is a list, they are the lower and the upper anchor. Otherwise the
    // value is a single point that serves as both.
    if (value.AsList() && value.AsList()->size() == 2 && value[size_t(0)].AsList()) {
      if (Conversion<Vec2>::From(value[size_t(0)], place.anchorMin, nullptr) &&
          Conversion<Vec2>::From(value[size_t(1)], place.anchorMax, nullptr))
        return;
    } else if (Conversion<Vec2>::From(value, place.anchorMin, nullptr)) {
      place.anchorMax = place.anchorMin;
      return;
    }
    problem("rect.anchor must be [x, y] or [[x, y], [x, y]] with parts from 0 to 1");
  }
  // Reads the distances from two opposite edges of the parent. If both are given, they stretch the rectangle;
  // a single one positions it.
  void Inset(const char* lowKey, const char* highKey, RectPlace& place, float Vec2::* axis) const {
    float low = 0, high = 0;
    bool hasLow = Get(lowKey, low), hasHigh = Get(highKey, high);
    if (!hasLow && !hasHigh) return;
    // Left alone gives the anchors 0 and 0, right alone 1 and 1, and both together 0 and 1.
    place.anchorMin.*axis = hasLow ? 0 : 1;
    place.anchorMax.*axis = hasHigh ? 1 : 0;
    if (hasLow && hasHigh) place.size.*axis = -low - high;
    float length = place.size.*axis, pivot = place.pivot.*axis;
    // The position is that of the pivot, relative to the anchors. With a width of 100 and a pivot
    // of 0.5, left = 10 gives 10 + 50 = 60, and right = 10 gives -10 - 50 = -60. With left = 10
    // and right = 30 the size is -40 and the position 5 - 15 = -10.
    place.position.*axis = hasLow && hasHigh ? low * (1 - pivot) - high * pivot
                           : hasLow          ? low + length * pivot
                                             : -high - length * (1 - pivot);
  }
};

// Finds an object by name: first the object itself, then below it, then the same for each ancestor.
Object* FindFrom(Object* from, std::string_view path, const std::vector<Object*>& roots) {
  if (path == ".") return from;
  if (path.starts_with("/")) return FindObject(path.substr(1));
  // Each "../" climbs one level, and the rest of the path is searched from there. Climbing beyond
  // a root finds nothing.
  while (path.starts_with("../") || path == "..") {
    from = from->Parent();
    if (path == ".." || !from) return from;
    path.remove_prefix(3);
  }
  size_t slash = path.find('/');
  std::string_view first = path.substr(0, slash), rest = slash == path.npos ? "" : path.substr(slash + 1);
  // For "Panel/Title", `first` is "Panel" and `rest` is "Title": once a Panel is found, the rest
  // must be a path directly below it. If it isn't, the search goes on elsewhere.
  auto continued = [&](Object* at) { return !at || rest.empty() ? at : at->Child(rest); };
  // Searching outwards from the nearest object lets each of several copies of a template find its
  // own parts before those of its neighbours.
  for (Object* at = from; at; at = at->Parent()) {
    if (at->Name() == first)
      if (Object* found = continued(at)) return found;
    if (Object* found = at->Child(path)) return found;
    if (Object* found = continued(at->FindBelow(first))) return found;
  }
  // Covers the other trees that were created together with this one, which share no ancestor with
  // it.
  for (Object* root : roots) {
    if (root->Name() == first)
      if (Object* found = continued(root)) return found;
    if (Object* found = continued(root->FindBelow(first))) return found;
  }
  return nullptr;
}

}  // namespace

// One object of a compiled template. The same node serves for each creation, so creating objects
// must not change it.
struct Template::Node {
  using Report = std::function<void(std::string)>;
  void ReadPlace(const Record& record, const Report& problem);
  void AddPart(const Type& type, const Value& fields, const Report& problem);
  void AddWires(const Record& events, const Report& problem);

  struct Part {
    const Type* type = nullptr;
    // Holds an `enabled` given in the template, unless the component type has a field of that name
    // itself.
    bool enabled = true;
    Record fields;
  };
  // The target stays a text until the objects exist; Builder::Connect takes it apart.
  struct Wire {
    std::string event, target;
  };
  std::string name;
  std::string tag;
  bool active = true, isRect = false, mirrored = false;
  // A negative layer means that the template gives none, and Build then leaves the object's layer
  // alone.
  int layer = -1;
  float alpha = 1, turn = 0;
  Vec3 at, scale{1, 1, 1};
  RectPlace rect;
  std::vector<Part> parts;
  std::vector<Wire> wires;
  std::vector<std::shared_ptr<Node>> children;
  std::string file;
};

namespace {

// Gathers the work that Build postpones. The jobs point to fields inside the nodes, so the
// compiled template must stay alive until Finish is done.
class Builder : public Lookup {
 public:
  struct Job {
    Component* component;
    const Record* fields;
  };
  struct Connection {
    Object* object;
    std::string event, target;
  };
  std::vector<Object*> roots;
  std::vector<Job> jobs;
  std::vector<Connection> connections;
  const std::string file;

  explicit Builder(const std::string& file) : file(file) {}

  // Must run after the whole tree is built. A field that can't be set is reported, and the others
  // are still set.
  void Finish() {
    for (Job& job : jobs) {
      component = job.component;
      const Type* type = Type::Of(*component);
      for (auto& [name, value] : *job.fields) {
        field = name;
        if (SetField(*component, name, value, this)) continue;
        const Type::Field* known = type->FindField(name);
        // SetField doesn't say why it failed, so the cause is worked out from the kind of the
        // field: unknown field, reference not found, wrong type or missing file.
        if (!known) Report("there is no such field");
        else if (value.AsText() && known->kind().starts_with("a reference"))
          Report(fmt::format("\"{}\" was not found as {}", *value.AsText(), known->kind()));
        else if (!(value.AsText() && known->kind().starts_with("the path")))
          Report("must be " + known->kind());
        else Report(fmt::format("there is no \"{}\"", *value.AsText()));
      }
    }
    for (Connection& connection : connections) Connect(connection);
  }
  // Paths are relative to the object of the current `component`, which must be set before this is
  // called.
  Object* FindObject(std::string_view path) const override {
    Object* found = FindFrom(component->object, path, roots);
    // For a package's template, an object of another scene counts as not found.
    const bool isForeign = found && found->GetScene() != component->object->GetScene();
    return isForeign && IsOfPackage(file) ? nullptr : found;
  }
  void Report(std::string problem) const override {
    const Type* type = Type::Of(*component);
    Problem(file,
            fmt::format("{}: {}.{}: {}", component->object->Path(), type ? type->name : "", field, problem));
  }

 private:
  // Connects an event to a method, given as "Panel/Class.Method" or "Class.Method". A constant argument can
  // follow: "Class.Method(7)". It is any JSON value, or "@name" for an object.
  void Connect(const Connection& connection) {
    auto complain = [&](std::string text) {
      Problem(file, fmt::format("{}: on {}: {}", connection.object->Path(), connection.event, text));
    };
    // If several components of the object have the event, the first one is connected.
    Component* source = nullptr;
    for (auto& candidate : connection.object->Components())
      if (!source && FindEvent(*candidate, connection.event)) source = candidate.get();
    if (!source) return complain("no component has this event");
    // FindObject below starts its search from this component's object.
    component = source;
    std::string target = connection.target;
    Binding binding{.event = connection.event};
    // In "Class.Method(7)" the bracket is at 12 and the size is 15, so the constant is the single
    // character at 13. Empty brackets add no argument.
    if (size_t open = target.find('('); open != target.npos && target.back() == ')') {
      std::string constant = target.substr(open + 1, target.size() - open - 2);
      target.resize(open);
      if (constant.starts_with("@")) {
        Object* object = FindObject(constant.substr(1));
        if (!object) return complain(fmt::format("there is no object \"{}\"", constant.substr(1)));
        binding.argument.push_back(object);
      } else if (!constant.empty()) {
        auto value = ParseJson(constant);
        if (!value) return complain(fmt::format("cannot read the constant {}", constant));
        // AddPart tests just the fields of components. The constant was part of a plain text until
        // now, so it needs its own test.
        if (ReachesTooFar(*value)) return complain("the constant names a foreign file or address");
        binding.argument.push_back(*value);
      }
    }
    // The constant is already cut off, so dots and slashes in it don't matter.
    // "Panel/Box/Class.Method" is split at the last dot and the last slash before it, into
    // "Panel/Box", "Class" and "Method".
    size_t dot = target.rfind('.'), slash = target.rfind('/', dot);
    if (dot == target.npos) return complain(fmt::format("\"{}\" names no method", target));
    binding.method = target.substr(dot + 1);
    binding.component =
        slash == target.npos ? target.substr(0, dot) : target.substr(slash + 1, dot - slash - 1);
    binding.target = slash == target.npos ? HolderOf(connection.object, binding.component)
                                          : FindObject(target.substr(0, slash));
    if (!binding.target)
      return complain(
          fmt::format("\"{}\" was not found", target.substr(0, slash == target.npos ? dot : slash)));
    const Type* type = nullptr;
    for (auto& candidate : binding.target->Components())
      if (const Type* known = Type::Of(*candidate); known && known->Is(binding.component)) type = known;
    if (!type) return complain(fmt::format("{} has no {}", binding.target->Path(), binding.component));
    // Tested now, so that a wrong name is reported while the template is created.
    if (!type->HasMethod(binding.method))
      return complain(fmt::format("{} has no method {}", binding.component, binding.method));
    source->Bind(std::move(binding));
  }
  // Finds the object for a reference that names only a component: the nearest ancestor with such a component,
  // or else any object of the tree with one.
  Object* HolderOf(Object* from, std::string_view componentType) const {
    auto carries = [&](const Object& object) {
      for (auto& candidate : object.Components())
        if (const Type* known = Type::Of(*candidate); known && known->Is(componentType)) return true;
      return false;
    };
    for (Object* at = from; at; at = at->Parent())
      if (carries(*at)) return at;
    Object* found = nullptr;
    for (Object* root : roots)
      root->Visit([&](Object& object) {
        if (!found && carries(object)) found = &object;
      });
    return found;
  }

  // The component and field being worked on. Finish and Connect set them for FindObject and
  // Report, which aren't given them as arguments.
  Component* component = nullptr;
  std::string field;
};

}  // namespace

namespace {

// Returns the items of a list; any other value counts as its own only item.
std::span<const Value> ItemsOf(const Value& value) {
  // The span points into `value` and is valid as long as that is.
  return value.AsList() ? std::span<const Value>(*value.AsList()) : std::span(&value, 1);
}

}  // namespace

// Reads the object's own fields, such as its name and its place.
void Template::Node::ReadPlace(const Record& record, const Report& problem) {
  // A missing or unreadable value leaves the default of the node.
  auto get = [&](std::string_view key, auto& to) {
    using T = std::decay_t<decltype(to)>;
    const Value* value = record.Find(key);
    if (value && !Conversion<T>::From(*value, to, nullptr))
      problem(fmt::format("{} must be {}", key, Conversion<T>::Name()));
  };
  get("name", name);
  get("tag", tag);
  get("active", active);
  get("layer", layer);
  get("alpha", alpha);
  get("turn", turn);
  get("mirrored", mirrored);
  get("at", at);
  // Two numbers scale just the plane: [2, 3] becomes (2, 3, 1).
  if (const Value* both = record.Find("scale"); both && both->AsList() && both->AsList()->size() == 2) {
    Vec2 flat;
    get("scale", flat);
    scale = Vec3(flat, 1);
  } else {
    get("scale", scale);
  }
  if (const Value* given = record.Find("rect"); given && given->AsRecord()) {
    isRect = true;
    rect = RectReader{*given->AsRecord(), problem}.Read();
  } else if (given) {
    problem("rect must be a record");
  }
}

void Template::Node::AddPart(const Type& type, const Value& fields, const Report& problem) {
  if (!fields.AsRecord()) return problem(fmt::format("{} must be a record of fields", type.name));
  // One such text anywhere in the fields drops the whole component.
  if (ReachesTooFar(fields)) return problem(fmt::format("{} names a foreign file or address", type.name));
  Part part{&type, true, *fields.AsRecord()};
  // Taken out of the fields, because Finish would otherwise report it as an unknown field. Types
  // that declare `enabled` themselves keep it.
  if (const Value* enabled = part.fields.Find("enabled");
      enabled && enabled->AsBool() && !type.FindField("enabled")) {
    part.enabled = *enabled->AsBool();
    part.fields.Remove("enabled");
  }
  parts.push_back(std::move(part));
}

void Template::Node::AddWires(const Record& events, const Report& problem) {
  // One event can have several targets: a list of two texts gives two wires.
  for (auto& [event, targets] : events)
    for (const Value& target : ItemsOf(targets)) {
      if (target.AsText()) wires.push_back({event, *target.AsText()});
      else problem(fmt::format("on {} must be a text like \"Panel/Class.Method\"", event));
    }
}

std::shared_ptr<Template::Node> Template::Compile(const Record& record, const std::string& file) {
  auto node = std::make_shared<Node>();
  node->name = "Object";
  node->file = file;
  // Reads the name at the time of the report, so problems found after the name was read carry it,
  // and earlier ones say "Object".
  const Node::Report problem = [&](const std::string& text) {
    Problem(file, fmt::format("{}: {}", node->name, text));
  };
  node->ReadPlace(record, problem);
  for (auto& [key, value] : record) {
    if (!IsComponentName(key)) continue;
    // Names of types that can't be created are rejected like unknown ones. What packages may use
    // was settled in Decode, before built-in templates were merged in, since these may contain any
    // component.
    const Type* type = Type::Find(key);
    if (!type || !type->create) {
      problem(fmt::format("there is no component \"{}\"", key));
      continue;
    }
    for (const Value& fields : ItemsOf(value)) {
      if (std::ssize(node->parts) == MostComponents) {
        problem("it has too many components");
        break;
      }
      node->AddPart(*type, fields, problem);
    }
  }
  if (const Value* on = record.Find("on"); on && on->AsRecord()) node->AddWires(*on->AsRecord(), problem);
  if (const Value* children = record.Find("children"); children && children->AsList())
    for (const Value& child : *children->AsList()) {
      if (child.AsRecord()) node->children.push_back(Compile(*child.AsRecord(), file));
      else problem("each child must be a record");
    }
  return node;
}

const Template::Node& Template::Compiled(Layout layout) const {
  auto& node = compiled[static_cast<int>(layout)];
  if (!node) {
    // Works on a copy, because Expand moves values out of its record, and `source` is still needed
    // for the other layout and for templates that use this one.
    Record root = source.AsRecord() ? *source.AsRecord() : Record();
    if (const Value* objects = root.Find("objects")) {
      // Copied first, because adding "children" may move the record's entries and leave `objects`
      // pointing nowhere.
      Value list = *objects;
      root["children"] = std::move(list);
      root.Remove("objects");
    }
    if (!root.Find("name")) root["name"] = name;
    // If the expansion is refused, `node` stays empty and the next call tries again.
    node = Compile(Expansion(layout, path).Expand(std::move(root), path), path);
  }
  return *node;
}

Result<std::shared_ptr<Template>> Template::Decode(std::string bytes, const std::string& path) {
  auto parsed = ParseJson(bytes, true);
  if (!parsed) return Error{"无法打开", fmt::format("{}: {}", path, parsed.error().detail)};
  if (!parsed->AsRecord()) return Error{"无法打开", path + ": must be a record"};
  auto made = std::make_shared<Template>();
  made->path = path;
  made->source = std::move(*parsed);
  // Happens before anything is expanded, so it affects what the package wrote itself and not the
  // contents of built-in templates it uses.
  if (IsOfPackage(path)) LeaveOutOthers(made->source, path);
  return made;
}

namespace {
// Creates the object, then its components, then its children, in the order of the template. Fields
// and events are merely queued.
template <class Node>
Object* Build(const Node& node, Object* parent, Builder& builder) {
  Object* object = Object::Create(node.name, parent);
  if (!parent) builder.roots.push_back(object);
  if (node.isRect) object->SetRect(node.rect);
  // `at` is added to the position that SetRect gave; a rectangle without `at` keeps that position
  // untouched.
  if (node.at != Vec3() || !node.isRect) object->SetLocalPosition(object->LocalPosition() + node.at);
  object->SetLocalScale(node.scale);
  object->SetLocalRotation(node.turn);
  object->SetMirrored(node.mirrored);
  object->tag = node.tag;
  object->groupAlpha = node.alpha;
  if (node.layer >= 0) object->SetLayer(node.layer);
  if (!node.active) object->SetActive(false);
  for (auto& part : node.parts) {
    Component* component = object->Add(part.type->name);
    if (!part.enabled) component->SetEnabled(false);
    builder.jobs.push_back({component, &part.fields});
  }
  for (auto& wire : node.wires) builder.connections.push_back({object, wire.event, wire.target});
  for (auto& child : node.children) Build(*child, object, builder);
  return object;
}
}  // namespace

Object* Template::Create(Object* parent, std::string_view newName) const {
  Building building;
  Builder builder(path);
  Object* object = Build(Compiled(forcedLayout.value_or(PresentLayout())), parent, builder);
  // Build registers objects without a parent. One with a parent is added here, so that HolderOf
  // and FindFrom search the new tree as well.
  if (parent) builder.roots.push_back(object);
  builder.Finish();
  // Renamed after Finish, so that references to the root by the name in its template are still
  // found.
  object->SetName(newName.empty() ? name + "(Clone)" : std::string(newName));
  return object;
}
std::vector<Object*> Template::CreateAll() const {
  Building building;
  Builder builder(path);
  // Builds the children of the root node but not the root itself, which merely holds a scene's
  // list of objects. One builder serves them all, so they can refer to each other.
  for (auto& child : Compiled(forcedLayout.value_or(PresentLayout())).children)
    Build(*child, nullptr, builder);
  builder.Finish();
  return builder.roots;
}

// Returns an empty text if there is no such ending. The longer endings come first: "Card_Pad" also
// ends with "Pad" and would otherwise become "Card_".
static std::string_view WithoutPad(std::string_view path) {
  for (std::string_view ending : {"_pad", "_Pad", "Pad"})
    if (path.ends_with(ending)) return path.substr(0, path.size() - ending.size());
  return {};
}

// The exact name goes first, so that a template really called "NamePad" wins over "Name". Unlike
// Create, this doesn't force the tablet layout.
Asset<Template> FindTemplate(std::string_view path) {
  if (auto found = TryLoad<Template>(path)) return found;
  std::string_view plain = WithoutPad(path);
  return plain.empty() ? Load<Template>(path) : Load<Template>(plain);
}
bool TemplateExists(std::string_view path) {
  return TryLoad<Template>(path) || (!WithoutPad(path).empty() && TryLoad<Template>(WithoutPad(path)));
}

Object* Create(std::string_view path, Object* parent) {
  Asset<Template> found = TryLoad<Template>(path);
  if (found) return found->Create(parent);
  std::string_view plain = WithoutPad(path);
  if (plain.empty() || !(found = TryLoad<Template>(plain))) {
    LogError("there is no template {}", path);
    return nullptr;
  }
  // Done before the layout is forced, so that a refused expansion can't leave `forcedLayout` set
  // for later templates.
  found->Prepare(Layout::Pad);
  // The earlier value is kept, because this call may happen while another template is created with
  // a forced layout.
  auto before = std::exchange(forcedLayout, Layout::Pad);
  // The object is named after the path asked for: "UI/CardPad" gives "CardPad(Clone)", although
  // the template is "UI/Card".
  Object* object = found->Create(parent, std::string(path.substr(path.rfind('/') + 1)) + "(Clone)");
  forcedLayout = before;
  return object;
}

// An empty function brings back the reports to the log.
void SetProblemListener(std::function<void(std::string)> listener) { problemListener = std::move(listener); }

}  // namespace sprout
