// Measures the application's speed and memory use. Each line of the output has the name of a benchmark, the
// measured value, its unit and the target. Each benchmark runs in its own process. `bench WORD` runs only
// those whose name contains the word.
#include <time.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <thread>

#include "Application.h"
#include "engine/app/App.h"
#include "engine/app/Help.h"
#include "engine/core/Frame.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/Window.h"
#include "engine/files/Files.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/Clip.h"
#include "engine/video/Video.h"
#include "navigation/SubAppEntry.h"
#include "platform/PreferenceKeys.h"
#include "speech/SpeechScore.h"

namespace {
using namespace sprout;

double Clock(clockid_t clock) {
  timespec now;
  clock_gettime(clock, &now);
  return now.tv_sec + now.tv_nsec / 1e9;
}

// Runs the application with a temporary data folder, which is deleted at the end.
struct TestRun {
  // If `visible` is true and there is a display, the application's window appears on it.
  explicit TestRun(std::string scene, bool visible = false) {
    if (!mkdtemp(folder.data())) std::exit(1);
    if (auto started =
            Application::Start({.data = folder, .scene = std::move(scene), .visible = visible, .seed = 1});
        !started) {
      std::fprintf(stderr, "%s\n", started.error().detail.c_str());
      std::exit(1);
    }
  }
  ~TestRun() {
    Application::Stop();
    std::filesystem::remove_all(folder);
  }
  std::string folder = std::filesystem::temp_directory_path() / "sprout-bench-XXXXXX";
};

// Measures how long it takes to open an empty window. This is subtracted from the time until the
// application's first frame.
double FirstWindow(double start) {
  if (!Window::Open({.title = "bench", .visible = false})) std::exit(1);
  Window::PaintOn(nullptr, Color{1, 1, 1, 1});
  Window::Present();
  return Clock(CLOCK_MONOTONIC) - start;
}
double FirstFrame(double start) {
  TestRun run("SplashScene");
  while (!LastDrawing().shown || !LastDrawing().visuals) RunFrame(App::Step);
  return Clock(CLOCK_MONOTONIC) - start;
}

// Builds a scene with 500 objects: 20 figures with skeleton animations, 100 pictures, 30 texts of ten
// characters, buttons, and their parent objects.
std::string Crowd() {
  std::string all = R"({"objects": [{"name": "Main Camera", "tag": "MainCamera", "Camera": {}},
    {"name": "Canvas", "Canvas": {}, "children": [)";
  auto place = [](int i) {
    return fmt::format(R"("rect": {{"size": [90, 60], "at": [{}, {}]}})", i * 37 % 1400 - 700,
                       i * 53 % 620 - 310);
  };
  for (int i = 0; i < 100; ++i)
    all += fmt::format(R"({{"name": "picture{}", {}, "Image": {{"picture": "Sprites/Things/star"}}}},)", i,
                       place(i));
  for (int i = 0; i < 30; ++i)
    all += fmt::format(R"({{"name": "word{}", {}, "Text": {{"text": "一二三四五六七八九十", "size": {}}}}},)",
                       i, place(i + 300), 20 + i % 3 * 8);
  for (int i = 0; i < 50; ++i)
    all +=
        fmt::format(R"({{"name": "button{}", {}, "Button": {{}}, "CanvasGroup": {{}}}},)", i, place(i + 400));
  for (int i = 0; i < 298; ++i) all += fmt::format(R"({{"name": "place{}", {}}},)", i, place(i + 500));
  all += R"({"name": "figures"}]}]})";
  return all;
}

// Creates skeleton animations. Each has a chain of 30 rotating bones, and each bone has a picture.
void AddChains() {
  std::string bones, slots, skin, turns;
  for (int i = 0; i < 30; ++i) {
    const char* comma = i ? "," : "";
    bones += fmt::format(R"({}{{"name": "b{}"{}, "transform": {{"x": 6}}}})", comma, i,
                         i ? fmt::format(R"(, "parent": "b{}")", i - 1) : "");
    slots += fmt::format(R"({}{{"name": "s{}", "parent": "b{}"}})", comma, i, i);
    skin += fmt::format(R"({}{{"name": "s{}", "display": [{{"name": "part"}}]}})", comma, i);
    turns += fmt::format(
        R"({}{{"name": "b{}", "rotateFrame": [{{"duration": 20, "tweenEasing": 0, "rotate": {}}}, {{"duration": 20, "tweenEasing": 0, "rotate": {}}}, {{"duration": 0, "rotate": {}}}]}})",
        comma, i, i % 7, -i % 5, i % 7);
  }
  auto data = SkeletonData::Parse(
      fmt::format(
          R"({{"version": "5.5", "name": "chain", "frameRate": 24, "armature": [{{"name": "chain", "bone": [{}], "slot": [{}],
    "skin": [{{"slot": [{}]}}], "animation": [{{"name": "wave", "duration": 40, "playTimes": 0, "bone": [{}]}}]}}]}})",
          bones, slots, skin, turns),
      "chain");
  auto atlas = SkeletonAtlas::Parse(
      R"({"name": "chain", "width": 20, "height": 10, "SubTexture": [{"name": "part", "x": 0, "y": 0, "width": 20, "height": 10}]})",
      "chain");
  if (!data || !atlas) std::exit(1);
  SkeletonStore::Shared().Add("chain", *data);
  SkeletonStore::Shared().AddAtlas("chain", *atlas, Asset<Picture>(Picture::Blank(20, 10, {1, 0.5f, 0, 1})));
}

void ShowCrowd() {
  auto file = Template::Decode(Crowd(), Folders::BuiltIn() + "/crowd.json");
  if (!file) std::exit(1);
  (*file)->CreateAll();
}

double BusyFrame(double) {
  TestRun run("");
  ShowCrowd();
  AddChains();
  Object* figures = FindObject("Canvas/figures");
  for (int i = 0; i < 20; ++i) {
    Armature* chain = SkeletonStore::Shared().Build("chain", "chain");
    chain->object->SetParent(figures);
    chain->object->SetLocalPosition({i * 60.f - 600, i * 47 % 500 - 250.f});
    chain->object->SetLocalScale({100, 100, 1});
    chain->Play("wave", 0);
  }
  for (int i = 0; i < 100; ++i)
    MoveLocalTo(FindObject(fmt::format("Canvas/picture{}", i)), {0, 0}, {.time = 2, .loop = Loop::PingPong});
  constexpr int Frames = 300;
  double spent = 0;
  for (int i = -60; i < Frames; ++i) {
    double before = Clock(CLOCK_THREAD_CPUTIME_ID);
    RunFrame(App::Step);
    if (i >= 0) spent += Clock(CLOCK_THREAD_CPUTIME_ID) - before - LastDrawing().cardSeconds;
  }
  return spent / Frames * 1000;
}

// Measures how much processor time the running application uses with all its threads, in percent of one core.
double ShareOfCore(double length) {
  double spent = 0;
  std::jthread watch([&] {
    auto wait = [](double seconds) { std::this_thread::sleep_for(std::chrono::duration<double>(seconds)); };
    // Waits until the application has loaded everything, including the sounds.
    wait(4);
    double before = Clock(CLOCK_PROCESS_CPUTIME_ID);
    wait(length);
    spent = Clock(CLOCK_PROCESS_CPUTIME_ID) - before;
    App::Quit();
  });
  App::Run();
  watch.join();
  return spent / length * 100;
}

double Idle(double) {
  TestRun run("");
  ShowCrowd();
  return ShareOfCore(5);
}

// Lets `seconds` seconds of simulated time pass, as fast as possible. Ends the program if the scene `scene`
// isn't open then.
void Reach(std::string_view scene, double seconds) {
  SteppedVideos::isOn = true;
  paintEvery = 60;
  for (double left = seconds; left > 0; left -= App::Step) App::StepFrame();
  SteppedVideos::isOn = false;
  paintEvery = 1;
  if (Scenes::ActiveName() != scene) std::exit(1);
}

double WaitingAt(const std::string& scene) {
  TestRun run(scene, true);
  Reach(scene, 10);
  return ShareOfCore(60);
}

double WaitingIn(AppType app, std::string_view home, const char* level = nullptr,
                 const char* lesson = nullptr) {
  TestRun run("MainNewScene", true);
  Reach("MainNewScene", 2);
  // The literacy sub-app begins with a question to the parents. It is marked as answered, so that it doesn't
  // appear.
  UserDefaultKey::IsMainFirstSkip.Set(1);
  EnterSubApp(app);
  // Runs long enough for the introductory film to end.
  Reach(home, 50);
  if (level) {
    const Vec2 place = Camera::Main()->WorldToScreen(FindObject(level)->WorldBounds().Center());
    Window::AddEvent({WindowEvent::PointerDown, place});
    Window::AddEvent({WindowEvent::PointerUp, place});
    Reach(lesson, 15);
  }
  return ShareOfCore(60);
}

double Megabytes() {
  long all = 0, resident = 0;
  FILE* file = std::fopen("/proc/self/statm", "r");
  if (!file || std::fscanf(file, "%ld %ld", &all, &resident) != 2) std::exit(1);
  std::fclose(file);
  return double(resident) * double(sysconf(_SC_PAGESIZE)) / (1 << 20);
}
double EmptyWindow(double) {
  if (!Window::Open({.title = "bench", .visible = false})) std::exit(1);
  Painter painter;
  // Draws something, so that the graphics driver allocates all its memory.
  for (int i = 0; i < 10; ++i) {
    Window::PaintOn(nullptr, Color{1, 1, 1, 1});
    painter.Begin({}, Window::Size());
    painter.Rectangle({10, 10, 20, 20}, {});
    painter.Flush();
    Window::Present();
  }
  return Megabytes();
}
double Home(double) {
  TestRun run("MainNewScene");
  for (int i = 0; i < 240; ++i) App::StepFrame();
  return Megabytes();
}

double BuildScene(double) {
  TestRun run("");
  // Shows the scene once before measuring, so that its pictures and characters are already loaded.
  ShowCrowd();
  RunFrame(App::Step);
  std::string text = Crowd();
  double best = 1e9;
  for (int i = 0; i < 10; ++i) {
    World::Clear();
    // Parsing the file isn't measured, because the application does it on a worker thread.
    auto file = Template::Decode(text, Folders::BuiltIn() + "/crowd.json");
    if (!file) std::exit(1);
    (*file)->Prepare(PresentLayout());
    double before = Clock(CLOCK_THREAD_CPUTIME_ID);
    (*file)->CreateAll();
    best = std::min(best, Clock(CLOCK_THREAD_CPUTIME_ID) - before);
  }
  return best * 1000;
}

// Scores a recording against a sentence that wasn't spoken. This takes longest, because the scorer then also
// tries lower speeds.
double Scoring(double) {
  TestRun run("");
  const auto file = ReadFile(Folders::BuiltIn() + "/Audios/English/Main/finishFirst_en.ogg");
  const auto clip = file ? Clip::Decode(*file) : file.error();
  if (!clip) std::exit(1);
  const std::vector<int16_t> sentence = (*clip)->Samples();
  std::vector<int16_t> samples;
  while (samples.size() < 4u * (*clip)->Rate())
    samples.insert(samples.end(), sentence.begin(), sentence.end());
  samples.resize(4u * (*clip)->Rate());
  PrepareSpeechScore();
  const double before = Clock(CLOCK_THREAD_CPUTIME_ID);
  if (!SpeechScore(samples, (*clip)->Rate(), "What color do you like, red or blue?")) std::exit(1);
  return Clock(CLOCK_THREAD_CPUTIME_ID) - before;
}

struct Figure {
  const char* name;
  const char* unit;
  double reach;
  int tries;
  double (*measure)(double start);
  // Measures a value that is subtracted from the result, such as the time that an empty window takes. Null if
  // there is none.
  double (*without)(double start) = nullptr;
};
constexpr Figure Figures[] = {
    {"start until the first frame", "s", 0.08, 8, FirstFrame, FirstWindow},
    {"computing a busy frame", "ms", 1, 2, BusyFrame},
    {"unchanged screen", "% of a core", 1, 2, Idle},
    {"waiting at the login", "% of a core", 10, 1, [](double) { return WaitingAt("LoginScene"); }},
    {"waiting in the app centre", "% of a core", 10, 1, [](double) { return WaitingAt("MainNewScene"); }},
    {"waiting on the literacy map", "% of a core", 10, 1,
     [](double) { return WaitingIn(AppType::Chinese, "MainScene"); }},
    {"waiting in a lesson", "% of a core", 10, 1,
     [](double) { return WaitingIn(AppType::Chinese, "MainScene", "level1/plate", "recognizescene"); }},
    {"waiting in pinyin", "% of a core", 10, 1,
     [](double) { return WaitingIn(AppType::Spell, "SpellMainScene"); }},
    {"waiting in English", "% of a core", 10, 1,
     [](double) { return WaitingIn(AppType::English, "EnglishMainSceneNew"); }},
    {"waiting in mathematics", "% of a core", 10, 1,
     [](double) { return WaitingIn(AppType::Math, "MathMainScene"); }},
    {"waiting in the knowledge courses", "% of a core", 10, 1,
     [](double) { return WaitingIn(AppType::Knowledge, "BookList-ver2"); }},
    {"memory of the app centre", "MB", 60, 1, Home, EmptyWindow},
    {"building a scene of 500 objects", "ms", 10, 1, BuildScene},
    {"scoring four seconds of speech", "s", 2, 3, Scoring},
};

double Ask(size_t figure, const char* part) {
  std::string program = std::filesystem::read_symlink("/proc/self/exe");
  std::string command =
      fmt::format("'{}' --measure {} {} {} 2>/dev/null", program, figure, part, Clock(CLOCK_MONOTONIC));
  FILE* answer = popen(command.c_str(), "r");
  double value = -1;
  if (!answer || std::fscanf(answer, "%lf", &value) != 1 || pclose(answer)) return -1;
  return value;
}

}  // namespace

int main(int count, char** arguments) {
  if (AsksForHelp(count, arguments)) {
    std::puts("bench [WORD]    measures these values, or only those with the word in their name");
    for (const Figure& figure : Figures) std::printf("  %s\n", figure.name);
    return 0;
  }
  if (count == 5 && std::string_view(arguments[1]) == "--measure") {
    const Figure& figure = Figures[std::atoi(arguments[2])];
    double start = std::atof(arguments[4]);
    std::printf("%f\n", (std::string_view(arguments[3]) == "all" ? figure.measure : figure.without)(start));
    return 0;
  }
  bool found = false, missed = false;
  for (size_t i = 0; i < std::size(Figures); ++i) {
    const Figure& figure = Figures[i];
    if (count > 1 && !std::strstr(figure.name, arguments[1])) continue;
    found = true;
    // Uses the lowest value of several runs, because other programs on the machine can only make a result
    // worse.
    auto best = [&](const char* part) {
      double value = Ask(i, part);
      for (int more = 1; more < figure.tries; ++more) value = std::min(value, Ask(i, part));
      return value;
    };
    double value = best("all");
    if (value < 0) {
      std::printf("%s: the measurement has failed\n", figure.name);
      return 1;
    }
    if (figure.without) value -= best("without");
    std::printf("%-36s %8.2f %-12s limit %g%s\n", figure.name, value, figure.unit, figure.reach,
                value > figure.reach ? "  <- too much" : "");
    missed |= value > figure.reach;
  }
  if (!found)
    std::fprintf(stderr, "no value has \"%s\" in its name; --help lists all values\n", arguments[1]);
  return found && !missed ? 0 : 1;
}
