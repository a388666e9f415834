/*
 * Steps the animators of active objects once per frame. Entering a state looks up the objects and
 * components that its tracks name and stores their keys in typed form, so that later frames only
 * have to find the keys around the current time and blend them. A step advances the time, poses
 * the objects, calls the events that the time has passed, and then looks for a transition. A
 * called method may itself start a state, so the code checks for this after such calls.
 */
#include "engine/motion/Animator.h"

#include "engine/core/Log.h"
#include "engine/core/World.h"

namespace sprout {

DESCRIBE(AnimatorChange, Field(to), Field(parameter), Field(is));
DESCRIBE(AnimatorState, Field(length), Field(loop), Field(next), Field(changes), Field(tracks),
         Field(events));
DESCRIBE(Animator, Field(speed), Field(start), Field(states), Field(ended), Method(Play), Method(SetTrigger),
         Method(Set));

namespace {

// Lists are blended entry by entry: halfway between [0, -40] and [0, 0] lies [0, -20]. `t` may lie
// outside 0 to 1, because some curves overshoot.
Value Between(const Value& a, const Value& b, float t) {
  auto x = a.AsNumber(), y = b.AsNumber();
  if (x && y) return *x + (*y - *x) * t;
  if (a.AsList() && b.AsList() && a.AsList()->size() == b.AsList()->size()) {
    Value::List list;
    for (size_t i = 0; i < a.AsList()->size(); ++i) list.push_back(Between(a[i], b[i], t));
    return list;
  }
  if (a.AsText() && b.AsText())
    if (auto from = ParseColor(*a.AsText()), to = ParseColor(*b.AsText()); from && to)
      return ColorText(Lerp(*from, *to, t));
  // Values that can't be blended, such as picture names or lists of different lengths, keep the
  // earlier key's value until the time of the next key.
  return a;
}

}  // namespace

void Animator::Awake() {
  // A std::map is sorted, so this is the first name in alphabetical order.
  if (start.empty() && !states.empty()) start = states.begin()->first;
}
// The animators on active objects, so that a frame doesn't have to search all objects.
static std::vector<Ref<Animator>>& Running() {
  static auto& running = *new std::vector<Ref<Animator>>;
  return running;
}

void Animator::OnEnable() {
  Running().push_back(this);
  // Only an animator without a state enters `start`. One that is enabled again goes on where it
  // stopped, because OnDisable keeps `current` and `time`.
  if (current.empty()) Enter(start, 0);
}

void Animator::Play(std::string state) { PlayAt(std::move(state), 0); }
void Animator::PlayAt(std::string state, float share) {
  if (!states.contains(state))
    return LogOnce(LogKind::Warning, fmt::format("{} has no state {}", object->Path(), state));
  Enter(state, share);
}

void Animator::Enter(const std::string& name, float share) {
  auto found = states.find(name);
  if (found == states.end()) return;
  const AnimatorState& state = found->second;
  current = name;
  time = share * state.length;
  tracks.clear();
  for (auto& [path, fields] : state.tracks) {
    Object* target = path == "." ? object : object->Child(path);
    if (!target) target = object->FindBelow(path);
    if (!target) {
      LogOnce(LogKind::Warning,
              fmt::format("{}: state {} moves \"{}\", which is missing", object->Path(), name, path));
      continue;
    }
    for (auto& [field, keys] : fields) {
      Track track{target, nullptr, field, {}};
      if (size_t dot = field.find('.'); dot != field.npos) {
        for (auto& component : target->Components())
          if (const Type* type = Type::Of(*component);
              type && type->Is(std::string_view(field).substr(0, dot)))
            track.component = component.get();
        track.field = field.substr(dot + 1);
      }
      if (const Value::List* list = keys.AsList())
        for (const Value& key : *list) {
          Ease ease = Ease::InOutQuad;
          Conversion<Ease>::From(key[size_t(2)], ease, nullptr);
          track.keys.push_back(
              {static_cast<float>(key[size_t(0)].AsNumber().value_or(0)), key[size_t(1)], ease});
        }
      // Pose reads the first key of each track without a check, so a track without keys must not
      // get into the list.
      if (!track.keys.empty()) tracks.push_back(std::move(track));
    }
  }
  Pose();
  // Begins below 0, so that events at time 0 are called as well. If the state starts at a later
  // point, the events up to that point are called now, all at once.
  RaiseEvents(-1, time);
}

void Animator::Pose() const {
  auto found = states.find(current);
  if (found == states.end()) return;
  float length = found->second.length;
  float at = found->second.loop && length > 0 ? std::fmod(time, length) : std::min(time, length);
  for (const Track& track : tracks) {
    Object* target = track.object;
    if (!target) continue;
    const Key* before = &track.keys.front();
    const Key* after = before;
    // Finds the last key that is not later than `at` and the one after it, so the keys must be in
    // ascending order. Before the first key and after the last one, both pointers are equal and
    // the value is used as it is. Between [1, 1.1] and [2, 1], a time of 1.5 gives 1.05 with
    // InOutQuad.
    for (const Key& key : track.keys) {
      after = &key;
      if (key.time > at) break;
      before = &key;
    }
    float way = after->time - before->time;
    Value value = before == after || way <= 0
                      ? before->value
                      : Between(before->value, after->value, Eased(after->ease, (at - before->time) / way));
    Vec2 pair;
    float number = static_cast<float>(value.AsNumber().value_or(0));
    bool isPair = Conversion<Vec2>::From(value, pair, nullptr);
    if (track.component) SetField(*track.component, track.field, value);
    else if (track.field == "at" && isPair) target->SetLocalPosition(Vec3(pair, target->LocalPosition().z));
    else if (track.field == "scale" && isPair) target->SetLocalScale(Vec3(pair, 1));
    else if (track.field == "turn") target->SetLocalRotation(number);
    else if (track.field == "alpha") target->groupAlpha = number;
    else if (track.field == "active") target->SetActive(value.AsBool() ? *value.AsBool() : number != 0);
  }
}

// The nearest component of the given type, on the object or below it.
static Component* FindTyped(const Object& object, std::string_view type) {
  for (auto* component : object.GetAllBelow<Component>(true))
    if (const Type* its = Type::Of(*component); its && its->Is(type)) return component;
  return nullptr;
}

// Calls the events later than `from` and up to `to`. As a step begins where the previous one
// ended, an event on the border is called once, not twice.
void Animator::RaiseEvents(float from, float to) {
  auto found = states.find(current);
  if (found == states.end()) return;
  // Copies the events, because a called method may start another state.
  std::vector<Value> events = found->second.events;
  for (const Value& event : events) {
    float at = static_cast<float>(event[size_t(0)].AsNumber().value_or(0));
    const std::string* call = event[size_t(1)].AsText();
    if (!call || at <= from || at > to) continue;
    size_t point = call->rfind('.');
    // If the event's name has no dot, all of it is the method's name: `rfind` returns npos, and npos + 1 is
    // 0.
    std::string_view method = std::string_view(*call).substr(point + 1);
    std::vector<Value> argument;
    if (!event[size_t(2)].IsNone()) argument.push_back(event[size_t(2)]);
    if (Component* target = point == call->npos ? nullptr : FindTyped(*object, call->substr(0, point)))
      CallMethod(*target, method, argument);
    else if (argument.empty()) CallOnObject(object, method);
    else CallOnObject(object, method, {argument[0]});
  }
}

void Animator::Step() {
  if (current.empty() || !IsRunning()) return;
  const AnimatorState& state = states[current];
  float before = time, step = Time::Delta() * speed;
  if (step > 0 && (state.loop || before < state.length || !tracks.empty() || !state.events.empty())) {
    time += step;
    // A state that is over has already been posed at its end. It isn't posed again, so that other
    // code can move the objects from then on.
    bool wasOver = !state.loop && before >= state.length;
    if (!wasOver) Pose();
    std::string playing = current;
    if (state.loop && state.length > 0) {
      // The time at which the current pass began. With a length of 2, a step from 3.9 to 4.1 has a
      // `pass` of 2: it calls the events after 1.9 up to 2, then those from the start up to 0.1.
      float pass = std::floor(before / state.length) * state.length;
      if (time >= pass + state.length) {
        RaiseEvents(before - pass, state.length);
        if (current == playing) RaiseEvents(-1, time - pass - state.length);
        ended.Raise(playing);
      } else {
        RaiseEvents(before - pass, time - pass);
      }
    } else if (!wasOver) {
      RaiseEvents(before, time);
      if (time >= state.length && current == playing) ended.Raise(playing);
    }
    // A called method has started another state, or the same one again, which sets the time back.
    // The new state's transitions are left to the next frame.
    if (current != playing || time < before) return;
  } else {
    time += step;
  }
  FollowChanges();
}

// The first change in the list that applies wins, and `next` counts only if none does.
void Animator::FollowChanges() {
  const AnimatorState& state = states[current];
  for (const AnimatorChange& change : state.changes) {
    if (change.parameter.empty()) {
      if (time >= state.length) return Enter(std::string(change.to), 0);
      continue;
    }
    auto parameter = parameters.find(change.parameter);
    if (parameter == parameters.end()) continue;
    if (change.is ? parameter->second != *change.is : !parameter->second.AsBool()) continue;
    if (!change.is) parameters.erase(parameter);  // resets the trigger, because it causes only one transition
    return Enter(std::string(change.to), 0);
  }
  if (!state.next.empty() && time >= state.length) Enter(std::string(state.next), 0);
}

float Animator::Share() const {
  float length = Length();
  return length > 0 ? time / length : 1;
}
float Animator::Length() const { return LengthOf(current); }
float Animator::LengthOf(const std::string& state) const {
  auto found = states.find(state);
  return found == states.end() ? 0 : found->second.length;
}
// Only stores the value; the next step looks at it. Parameters outlive a change of state, so a
// trigger waits until a state has a change that names it.
void Animator::Set(std::string parameter, Value value) {
  parameters[std::move(parameter)] = std::move(value);
}
void Animator::SetTrigger(std::string parameter) { parameters[std::move(parameter)] = true; }

void Animator::OnDisable() {
  std::erase_if(Running(), [this](const Ref<Animator>& one) { return !one || one.get() == this; });
}

static FrameWork animators(Phase::Motion, 10, [] {
  // Copies the list of animators, because a called method may enable or disable some.
  auto present = Running();
  for (const Ref<Animator>& animator : present)
    if (animator) animator->Step();
});

}  // namespace sprout
