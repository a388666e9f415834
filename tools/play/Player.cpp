#include "tools/play/Player.h"

#include <unistd.h>

#include <mutex>
#include <set>

#include "Application.h"
#include "engine/app/App.h"
#include "engine/core/Frame.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/Workers.h"
#include "engine/core/World.h"
#include "engine/device/SimulatedDevice.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Window.h"
#include "engine/files/Files.h"
#include "engine/files/Preferences.h"
#include "engine/files/ReadWatch.h"
#include "engine/files/SimulatedFullDisk.h"
#include "engine/physics/HitShapes.h"
#include "engine/scene/Scenes.h"
#include "engine/script/ScriptDomain.h"
#include "engine/sound/Microphone.h"
#include "engine/ui/HitTest.h"
#include "engine/ui/Pointer.h"
#include "engine/video/Video.h"
#include "engine/web/Web.h"
#include "server/Server.h"
#include "startup/BackEnds.h"

namespace sprout {

DESCRIBE_ENUM(ServerFailure, None, Late, CutOff, WrongBytes, ErrorPage, WrongSignature, ExpiredCertificate,
              OtherCertificate);

namespace {

using App::Step;
using Arguments = std::span<const Value>;
struct Failure {
  std::string text;
};

std::vector<std::string> lines;  // all lines that the application has written to its log
// The texts of errors that the script expects, and the errors that it didn't expect.
std::vector<std::string> expected, errors;
// Errors that contain one of these texts don't make the script fail.
std::vector<std::string> allowed;
std::set<std::string> filesRead;
std::mutex filesLock;

template <class Done>
bool RunUntil(double seconds, Done&& done) {
  for (double left = seconds; left > 0; left -= Step) {
    if (done()) return true;
    App::StepFrame();
    if (!errors.empty() || App::IsQuitting()) return done();
  }
  return done();
}

const std::string& TextAt(Arguments a, size_t i) {
  if (i >= a.size() || !a[i].AsText()) throw Failure{fmt::format("argument {} must be a text", i + 1)};
  return *a[i].AsText();
}
double Number(Arguments a, size_t i, double otherwise) {
  if (i >= a.size() || a[i].IsNone()) return otherwise;
  auto number = a[i].AsNumber();
  if (!number) throw Failure{fmt::format("argument {} must be a number", i + 1)};
  return *number;
}
Object& Find(const std::string& name) {
  Object* object = FindObject(name);
  if (!object) throw Failure{fmt::format("there is no {} in {}", name, Scenes::ActiveName())};
  return *object;
}

// Returns the name of the current scene. Some scenes have a separate version for tablets, whose name ends
// with "Pad"; this ending is removed.
std::string_view SceneName() {
  const std::string_view name = Scenes::ActiveName();
  return name.ends_with("Pad") ? name.substr(0, name.size() - 3) : name;
}

// Converts a position in the window. Scripts count from the top left corner, as in a picture, but the
// application from the bottom left one. The same calculation works in both directions.
Vec2 Turn(Vec2 point) { return {point.x, Window::Size().y - point.y}; }
Vec2 ToScreen(const Object& object, Vec2 world) {
  Canvas* canvas = Canvas::Of(object);
  if (canvas && canvas->Root()->kind == CanvasKind::Screen) return world;
  Camera* camera = canvas ? canvas->Root()->GetCamera() : Camera::Main();
  return camera ? camera->WorldToScreen(world) : world;
}
Vec2 PlaceOf(const Object& object) {
  return ToScreen(object, object.HasRect() ? object.WorldBounds().Center() : Vec2(object.Position()));
}

bool IsOnScreen(Vec2 point) {
  return point.x >= 0 && point.y >= 0 && point.x < Window::Size().x && point.y < Window::Size().y;
}

bool Listens(const Object& object) {
  return std::ranges::any_of(object.Components(), [](const auto& component) {
    return component->IsEnabled() &&
           (dynamic_cast<PointerTarget*>(component.get()) || dynamic_cast<HitShape*>(component.get()));
  });
}
bool IsWithin(const Object* part, const Object& whole) {
  while (part && part != &whole) part = part->Parent();
  return part;
}
// Returns true if a touch on this object would reach another one that covers it. An object that belongs to a
// button, such as its caption, doesn't count as covered by the button.
bool IsCovered(const Object& object) {
  const Object* hit = HitTest(PlaceOf(object));
  return hit && !IsWithin(hit, object) && (Listens(object) || !IsWithin(&object, *hit));
}

// Lists all objects that react to touches and aren't covered by another object.
Value Touchable(Arguments) {
  Value::List found;
  const auto consider = [&](Object& object) {
    if (!object.IsActive() || !Listens(object)) return;
    const Vec2 place = PlaceOf(object);
    if (!IsOnScreen(place) || !IsWithin(HitTest(place), object)) return;
    found.push_back(Value::List{double(place.x), double(Turn(place).y), object.Path()});
  };
  for (Scene* scene : World::Scenes())
    for (Object* root : scene->roots) root->Visit(consider);
  return found;
}

void Press(WindowEvent::Kind kind, Vec2 point) {
  Window::AddEvent({.kind = kind, .point = point});
  App::StepFrame();
}
Value Tap(Vec2 point) {
  Press(WindowEvent::PointerMove, point);
  Press(WindowEvent::PointerDown, point);
  for (int i = 0; i < 4; ++i) App::StepFrame();
  Press(WindowEvent::PointerUp, point);
  App::StepFrame();
  return {};
}

// Taps on an object. Before that, waits until the object exists and nothing covers it. If it stays covered or
// disappears again, the tap goes to the place where it was last. A second tap in the same frame doesn't wait,
// so that scripts can imitate an impatient child.
Value TapObject(Arguments a) {
  constexpr double Patience = 10;
  static int64_t lastTap = -1;
  const std::string& name = TextAt(a, 0);
  const bool isImpatient = Time::Frame() == lastTap;
  std::optional<Vec2> place;
  RunUntil(Patience, [&] {
    const Object* object = FindObject(name);
    if (!object) return place.has_value();
    const Vec2 at = PlaceOf(*object);
    if (!IsOnScreen(at)) return false;
    place = at;
    return isImpatient || !IsCovered(*object);
  });
  if (!place) {
    Find(name);
    throw Failure{name + " is not on the screen"};
  }
  Tap(*place);
  lastTap = Time::Frame();
  return {};
}

Value Drag(Arguments a) {
  std::vector<Vec2> points;
  if (a.empty() || !Conversion<std::vector<Vec2>>::From(a[0], points, nullptr) || points.size() < 2)
    throw Failure{"drag needs a list of at least two points"};
  double seconds = Number(a, 1, 0.5);
  std::vector<float> lengths{0};
  for (size_t i = 1; i < points.size(); ++i)
    lengths.push_back(lengths.back() + Distance(points[i - 1], points[i]));
  Press(WindowEvent::PointerMove, Turn(points[0]));
  Press(WindowEvent::PointerDown, Turn(points[0]));
  int frames = std::max(2, static_cast<int>(seconds / Step));
  size_t part = 1;
  for (int i = 1; i <= frames; ++i) {
    float way = lengths.back() * i / frames;
    while (part + 1 < points.size() && lengths[part] < way) ++part;
    float length = lengths[part] - lengths[part - 1];
    Press(WindowEvent::PointerMove,
          Turn(Lerp(points[part - 1], points[part], length ? (way - lengths[part - 1]) / length : 1)));
  }
  Press(WindowEvent::PointerUp, Turn(points.back()));
  App::StepFrame();
  return {};
}

// Returns the points of an object's path, such as a stroke that the child must trace. Scripts pass them to
// the command `drag`. For an object without a path, returns only its position.
Value Points(Arguments a) {
  Object& object = Find(TextAt(a, 0));
  for (auto& component : object.Components()) {
    auto answer = CallMethod(*component, "WorldPoints");
    std::vector<Vec2> points;
    if (!answer || !Conversion<std::vector<Vec2>>::From(*answer, points, nullptr)) continue;
    for (Vec2& point : points) point = Turn(ToScreen(object, point));
    return Conversion<std::vector<Vec2>>::To(points);
  }
  return Conversion<std::vector<Vec2>>::To({Turn(PlaceOf(object))});
}

// Reads a field of an object, or calls one of its methods and returns the result: ask("game", "IsGameOver").
Value Ask(Arguments a) {
  const std::string& member = TextAt(a, 1);
  for (auto& component : Find(TextAt(a, 0)).Components()) {
    if (auto answer = CallMethod(*component, member, a.subspan(2))) return *answer;
    if (auto* type = Type::Of(*component); type && type->FindField(member))
      return GetField(*component, member);
  }
  throw Failure{fmt::format("{} has no member {}", TextAt(a, 0), member)};
}

Value TextOf(Arguments a) {
  for (auto* component : Find(TextAt(a, 0)).GetAllBelow<Component>())
    if (Value text = GetField(*component, "text"); text.AsText()) return text;
  throw Failure{fmt::format("{} has no text", TextAt(a, 0))};
}

Value Pref(Arguments a) {
  const std::string& key = TextAt(a, 0);
  if (!Preferences::Has(key)) return {};
  if (std::string text = Preferences::GetText(key, "\x01"); text != "\x01") return text;
  if (int number = Preferences::GetInt(key, -77777); number != -77777) return number;
  return double(Preferences::GetFloat(key));
}
Value SetPref(Arguments a) {
  const std::string& key = TextAt(a, 0);
  if (a.size() > 1 && a[1].AsText()) Preferences::Set(key, *a[1].AsText());
  else if (a.size() > 1 && a[1].AsInt()) Preferences::Set(key, static_cast<int>(*a[1].AsInt()));
  else if (a.size() > 1 && a[1].AsNumber()) Preferences::Set(key, static_cast<float>(*a[1].AsNumber()));
  else Preferences::Remove(key);
  return {};
}

// Makes some requests to the local server fail. The arguments are the kind of failure, a part of the
// request's path, the number of requests, and for "Late" the delay in seconds: fail("Late", "login-by-guest",
// 1, 5).
Value Fail(Arguments a) {
  ServerFailure failure;
  if (!Conversion<ServerFailure>::From(TextAt(a, 0), failure, nullptr))
    throw Failure{TextAt(a, 0) + " is no kind of ServerFailure"};
  if (!OwnBackEnds()) throw Failure{"fail() needs the local server, but this build uses other servers"};
  OwnBackEnds()->Fail(failure, a.size() > 1 ? TextAt(a, 1) : "", static_cast<int>(Number(a, 2, 1)),
                      Number(a, 3, 3));
  return {};
}

// Returns the position and the length of the visible video in seconds; nothing if there is no video.
Value Film(Arguments) {
  for (const Video* video : FindAll<Video>())
    if (video->Shown() && video->IsOpen()) return Value::List{video->Position(), video->Duration()};
  return {};
}

// Simulates the microphone. With the path of a sound file, all following recordings contain this sound.
// Without an argument, they are silent. With `false`, the device has no microphone.
Value SetMicrophone(Arguments a) {
  if (a.empty() || !a[0].AsText()) {
    Microphone::Simulate(nullptr, a.empty());
    return {};
  }
  const std::string builtIn = FindBuiltIn(TextAt(a, 0), Clip::Endings);
  auto clip = Clip::Decode(ReadFile(builtIn.empty() ? TextAt(a, 0) : builtIn).ValueOr(""));
  if (!clip) throw Failure{"there is no sound " + TextAt(a, 0)};
  Microphone::Simulate(*clip);
  return {};
}

struct Command {
  const char* name;
  Value (*run)(Arguments a);
};
constexpr Command Commands[] = {
    {"wait",
     [](Arguments a) {
       RunUntil(Number(a, 0, 1), [] { return false; });
       return Value();
     }},
    {"waitFor",
     [](Arguments a) {
       const std::string& name = TextAt(a, 0);
       if (!RunUntil(Number(a, 1, 10), [&] { return FindObject(name) != nullptr; }) && errors.empty())
         throw Failure{fmt::format("{} did not appear in {}", name, Scenes::ActiveName())};
       return Value();
     }},
    {"waitScene",
     [](Arguments a) {
       const std::string& name = TextAt(a, 0);
       if (!RunUntil(Number(a, 1, 10), [&] { return SceneName() == name && !Scenes::IsBusy(); }) &&
           errors.empty())
         throw Failure{
             fmt::format("the scene {} did not open; the active scene is {}", name, Scenes::ActiveName())};
       return Value();
     }},
    {"tap", TapObject},
    {"touchable", Touchable},
    {"tapAt", [](Arguments a) { return Tap(Turn({float(Number(a, 0, 0)), float(Number(a, 1, 0))})); }},
    {"drag", Drag},
    {"points", Points},
    {"ask", Ask},
    {"enterText",
     [](Arguments a) {
       std::string text = TextAt(a, 0);
       if (text.starts_with('\b')) Window::AddEvent({.kind = WindowEvent::KeyDown, .text = "End"});
       for (; text.starts_with('\b'); text.erase(0, 1))
         Window::AddEvent({.kind = WindowEvent::KeyDown, .text = "Backspace"});
       Window::AddEvent({.kind = WindowEvent::TextTyped, .text = text});
       App::StepFrame();
       return Value();
     }},
    {"text", TextOf},
    {"exists", [](Arguments a) { return Value(FindObject(TextAt(a, 0)) != nullptr); }},
    {"scene", [](Arguments) { return Value(std::string(SceneName())); }},
    {"pref", Pref},
    {"setPref", SetPref},
    {"open",
     [](Arguments a) {
       std::string name = TextAt(a, 0);
       if (!Scenes::Exists(name)) throw Failure{"there is no scene " + name};
       SceneLoad load = Scenes::Load(name);
       RunUntil(10, [&] { return load.IsDone(); });
       App::StepFrame();
       return Value();
     }},
    {"network",
     [](Arguments a) {
       const bool isOn = !a.empty() && a[0] == Value(true);
       SetNetwork(isOn);
       auto* device = dynamic_cast<SimulatedDevice*>(&HostDevice::Get());
       if (device && a.size() > 1 && a[1] == Value(true))
         device->network = isOn ? Reachability::Wifi : Reachability::None;
       return Value();
     }},
    {"fullDisk",
     [](Arguments a) {
       simulatesFullDisk = !a.empty() && a[0] == Value(true);
       return Value();
     }},
    {"fail", Fail},
    {"film", Film},
    {"microphone", SetMicrophone},
    // The command focus(false) simulates that the user switches to another window, and focus(true) that the
    // user comes back.
    {"focus",
     [](Arguments a) {
       const bool isBack = !a.empty() && a[0].AsBool() && *a[0].AsBool();
       Window::AddEvent({.kind = isBack ? WindowEvent::FocusGained : WindowEvent::FocusLost});
       App::StepFrame();
       return Value();
     }},
    {"resize",  // changes the size of the window, as if the user had dragged its edge
     [](Arguments a) {
       Window::Resize(static_cast<int>(Number(a, 0, 1024)), static_cast<int>(Number(a, 1, 768)));
       App::StepFrame();
       return Value();
     }},
    {"host",
     [](Arguments a) {
       SendToObject(TextAt(a, 0), TextAt(a, 1), a.size() > 2 ? TextAt(a, 2) : "");
       App::StepFrame();
       return Value();
     }},
    {"expectError",
     [](Arguments a) {
       expected.push_back(TextAt(a, 0));
       return Value();
     }},
    {"allowErrors",  // from now on, errors that contain this text don't make the script fail
     [](Arguments a) {
       allowed.push_back(a.empty() ? "" : TextAt(a, 0));
       std::erase_if(errors, [](auto& error) { return error.find(allowed.back()) != error.npos; });
       return Value();
     }},
    // Creates an object from a template and gives it a name: create("ui/Star", "myStar"). The new object gets
    // the same parent as the object that the third argument names.
    {"create",
     [](Arguments a) {
       Object* made = Create(TextAt(a, 0), a.size() > 2 ? Find(TextAt(a, 2)).Parent() : nullptr);
       if (!made) throw Failure{"there is no template " + TextAt(a, 0)};
       made->SetName(TextAt(a, 1));
       App::StepFrame();
       return Value();
     }},
    // Runs a text as a Lua script inside the application and returns its result. It can do what the scripts
    // of lessons can. It can also read the progress in all sub-apps, and tell the application that parents
    // have changed the limit of play time.
    {"script",
     [](Arguments a) {
       const auto pass = [](std::string name) {
         return Bus::Listen("script " + name, [name] { Bus::Send(name); });
       };
       const Subscription limits[] = {pass("Main_LearningTimeChanged"), pass("Rest_Time_Limit_Change_Spell")};
       auto domain = ScriptDomain::Create();
       domain->Own(*World::Active());
       for (const char* progress :
            {"EnglishStudyProgressService", "MathStudyProgressService", "ProgressService", "Spell_Main"})
         domain->services.push_back(Type::Find(progress));
       auto answer = domain->Run(TextAt(a, 0), "script");
       if (!answer) throw Failure{answer.error().detail};
       return *answer;
     }},
    {"shot",
     [](Arguments a) {
       SteppedVideos::CatchUp();
       const bool isFull = simulatesFullDisk.exchange(false);
       const auto written = WriteFile(TextAt(a, 0), CaptureScreen()->EncodePng());
       simulatesFullDisk = isFull;
       if (!written) throw Failure{written.error().detail};
       return Value();
     }},
    {"log", [](Arguments) { return Conversion<std::vector<std::string>>::To(lines); }},
    {"filesRead",
     [](Arguments) {
       std::lock_guard guard(filesLock);
       return Value(Value::List(filesRead.begin(), filesRead.end()));
     }},
    {"process", [](Arguments) { return Value(int(getpid())); }},
    {"quit",
     [](Arguments) {
       App::Quit();
       App::StepFrame();
       return Value();
     }},
};

Record Answer(const std::string& line) {
  Record answer;
  auto request = ParseJson(line);
  if (!request) {
    answer["error"] = request.error().detail;
    return answer;
  }
  const std::string* name = (*request)["do"].AsText();
  const Value::List* with = (*request)["with"].AsList();
  const Command* command = std::find_if(std::begin(Commands), std::end(Commands),
                                        [&](auto& c) { return name && *name == c.name; });
  if (command == std::end(Commands)) {
    answer["error"] = "unknown command";
    return answer;
  }
  try {
    answer["value"] = command->run(with ? Arguments(*with) : Arguments());
  } catch (const Failure& failure) {
    answer["error"] = failure.text;
  }
  if (!errors.empty()) {
    answer["error"] = "the log says: " + errors.front();
    errors.clear();
  }
  return answer;
}

}  // namespace

int ServePlayer(const AppSettings& settings, int input, int output) {
  ownBackEndsMayFail = true;
  SteppedVideos::isOn = true;
  Microphone::Simulate(nullptr);
  // Draws only every 60th frame, to save time. Frames for screenshots are always drawn.
  paintEvery = 60;
  watchReading = [](const std::string& path) {
    std::lock_guard guard(filesLock);
    filesRead.insert(path);
  };
  WatchLog([](const LogLine& line) {
    lines.push_back(line.text);
    const auto says = [&](auto& text) { return line.text.find(text) != line.text.npos; };
    if (line.kind < LogKind::Error || std::ranges::any_of(allowed, says)) return;
    auto found = std::ranges::find_if(expected, says);
    if (found != expected.end()) expected.erase(found);
    else errors.push_back(line.trace.empty() ? line.text : line.text + " [" + line.trace + "]");
  });
  if (auto started = Application::Start(settings); !started) {
    WriteLog(LogKind::Error, started.error().detail);
    Application::Explain(settings, started.error());
  }
  FILE* in = fdopen(input, "r");
  char* line = nullptr;
  size_t room = 0;
  for (ssize_t length; !App::IsQuitting() && (length = getline(&line, &room, in)) > 0;) {
    std::string text = WriteJson(Answer({line, static_cast<size_t>(length)})) + "\n";
    if (write(output, text.data(), text.size()) != static_cast<ssize_t>(text.size())) break;
  }
  free(line);
  Application::Stop();
  return 0;
}

}  // namespace sprout
