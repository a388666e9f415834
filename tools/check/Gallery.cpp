/*
 * Draws scenes and templates into PNG files, with a separate process for each picture. DrawGallery
 * chooses the names and starts this same program again for each name and layout, passing the name,
 * size and file that DrawScreen takes. DrawScreen starts the application at that size, lets it run
 * for a moment, and saves what the screen shows. The exit status of a child process is all that
 * DrawGallery learns about its picture.
 */
#include "tools/check/Gallery.h"

#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>

#include "Application.h"
#include "engine/app/App.h"
#include "engine/core/Workers.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Canvas.h"
#include "engine/draw/Drawing.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "tools/check/Checker.h"

namespace sprout {
namespace {

constexpr const char* Layouts[][2] = {{"phone", "1559x720"}, {"pad", "1024x768"}};
constexpr int AtOnce = 4;

// Returns only in the parent, since the child either becomes the new program or exits. The strings
// are copies because execv takes pointers to writable characters.
pid_t StartDrawing(std::string name, std::string size, std::string file) {
  pid_t child = fork();
  if (child) return child;
  char* arguments[] = {const_cast<char*>("check"),
                       const_cast<char*>("--draw"),
                       name.data(),
                       size.data(),
                       file.data(),
                       nullptr};
  execv("/proc/self/exe", arguments);
  // Reached only if execv fails. The status isn't zero, so awaitOne counts a failure, and _exit
  // skips the exit handlers inherited from the parent.
  _exit(127);
}

// Finds scenes and templates by the end of their path: "LoginScene", "ui/Panel" and "Panel" all work.
std::vector<std::string> Matching(const std::vector<std::string>& all, const std::string& name) {
  std::vector<std::string> found;
  for (auto& screen : all)
    if (screen == name || screen.ends_with("/" + name)) found.push_back(screen);
  return found;
}

bool ShowTemplate(const std::string& name) {
  Object::Create("Main Camera")->Add<Camera>();
  Asset<Template> file = FindTemplate(name);
  if (!file) return false;
  // A template with its own Canvas becomes a root object; others are put under a new one.
  bool isCanvas = file->source["Canvas"].AsRecord();
  Object* parent = isCanvas ? nullptr : Object::Create("Canvas")->Add<Canvas>()->object;
  return file->Create(parent);
}

}  // namespace

int DrawScreen(const std::string& name, const std::string& size, const std::string& file) {
  bool isScene = name.starts_with("Scenes/");
  // The data folder is named after the picture, so that processes running at the same time don't
  // share one. "Scenes/LoginScene" gives the scene "LoginScene", and a template starts without a
  // scene.
  AppSettings settings{
      .data = file + ".data", .scene = isScene ? name.substr(7) : "", .visible = false, .seed = 1};
  sscanf(size.c_str(), "%dx%d", &settings.width, &settings.height);
  if (auto started = Application::Start(settings); !started) {
    std::fprintf(stderr, "%s\n", started.error().detail.c_str());
    return 1;
  }
  if (!isScene && !ShowTemplate(name)) return 1;
  // Some scenes soon load another one. Their picture is taken before that.
  while (isScene && Scenes::IsBusy()) App::StepFrame();
  for (int i = 0; i < 45 && !Scenes::IsBusy(); ++i) App::StepFrame();
  auto written = WriteFile(file, CaptureScreen()->EncodePng());
  Application::Stop();
  std::filesystem::remove_all(settings.data);
  return written ? 0 : 1;
}

int DrawGallery(const std::string& folder, std::vector<std::string> names) {
  std::vector<std::string> all = AllScreens(), wanted = names.empty() ? all : std::vector<std::string>();
  int failed = 0, running = 0;
  for (auto& name : names) {
    auto found = Matching(all, name);
    if (found.empty()) {
      std::printf("there is no scene or template %s\n", name.c_str());
      ++failed;
    }
    wanted.insert(wanted.end(), found.begin(), found.end());
  }
  // Waits for whichever child ends first. The status is also nonzero if a signal killed the child.
  auto awaitOne = [&] {
    int status = 0;
    wait(&status);
    --running;
    failed += status != 0;
  };
  std::string path = std::filesystem::absolute(folder);
  for (auto& name : wanted)
    for (auto& [layout, size] : Layouts) {
      std::string file = name;
      // Keeps all pictures in one folder: "Scenes/LoginScene" becomes
      // "Scenes.LoginScene-phone.png".
      std::ranges::replace(file, '/', '.');
      StartDrawing(name, size, fmt::format("{}/{}-{}.png", path, file, layout));
      if (++running == AtOnce) awaitOne();
    }
  while (running) awaitOne();
  std::printf("%zu scenes and templates drawn for phone and pad, %d pictures failed\n", wanted.size(),
              failed);
  return failed;
}

}  // namespace sprout
