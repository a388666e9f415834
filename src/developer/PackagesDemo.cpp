/*
 * Builds a large sample package on disk, then takes it through download, unzipping and a file
 * check, and finally loads the scene inside it. Making runs through Work; on success a cache time
 * request follows, then a new resource list, and then the label is refreshed. Download puts three
 * items that share one ModuleResInfo into a queue, and Open works on the unpacked bundle. The
 * steps meet through item 9001, which the written list names and Package and Bundle look up. Until
 * the list has that item, Download just shows a message.
 */
#include <random>

#include "engine/core/Workers.h"
#include "engine/files/Archive.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "engine/text/Text.h"
#include "platform/MsgConst.h"
#include "resources/lists/SingleResService.h"
#include "resources/loading/BundleRegistry.h"
#include "resources/queues/DownloadPanel.h"
#include "resources/queues/LevelQueue.h"
#include "ui/GameManager.h"

namespace sprout {
namespace {

constexpr int Item = 9001, ThemeCategory = 9001;
// A multiple of 8, because the loop below writes whole 8-byte numbers: 3,750,000 of them fill the
// string exactly. With another size, up to seven zero bytes would stay at the end.
constexpr size_t Size = 30'000'000;
constexpr const char* SceneName = "SamplePackageScene";  // not an asset

// Creates a sample package for the scene "PackagesScene", in the folder of the local server. The package
// contains a bundle with a scene, and random data that can't be compressed, so that it is large.
Result<void> MakePackage(const std::string& text) {
  const std::string content = Paths::Join(Folders::Data(), "server/content"), made = content + "/making";
  // Doubled braces come out as single ones, so the list becomes
  // [{"package_id":1,"item_id":9001,"ver":"1.0","file":"~/sample.zip"}].
  const std::string row = R"([{{"package_id":1,"{}":{},"ver":"1.0","file":"~/sample.zip"}}])";
  const std::string list = fmt::format(fmt::runtime(row), "item_id", Item),
                    themes = fmt::format(fmt::runtime(row), "category_id", ThemeCategory);
  std::string filler(Size, '\0');
  // The fixed seed gives the same filler on each run.
  std::mt19937_64 random(7);
  for (size_t i = 0; i + 8 <= Size; i += 8) {
    const uint64_t next = random();
    std::copy_n(reinterpret_cast<const char*>(&next), 8, &filler[i]);
  }
  // Each step runs only if those before it succeeded, so `done` keeps the first error. The order
  // matters: the scene text must exist before the inner bundle is packed, and the bundle, its copy
  // and the filler before the outer zip.
  auto done = WriteFile(fmt::format("{}/bundle/Scenes/{}.json", made, SceneName), text);
  if (done) done = Pack(made + "/bundle", made + "/package/resource_android/scene");
  if (done)
    done = CopyFile(made + "/package/resource_android/scene",
                    fmt::format("{}/package/resource_android/mainthemesources{}", made, ThemeCategory));
  if (done) done = WriteFile(made + "/package/resource_android/filler", filler);
  if (done) done = Pack(made + "/package", content + "/sample.zip");
  if (done) done = WriteFile(content + "/chinese/module/package.json", list);
  if (done) done = WriteFile(content + "/chinese/scene-new/category-package.json", themes);
  (void)Delete(made);
  // The working folder is deleted after a failure too, and the outcome of that is dropped so that
  // it can't hide an earlier error.
  return done;
}

std::string Megabytes(int64_t bytes) { return fmt::format("{:.1f} MB", double(bytes) / 1e6); }

}  // namespace

// The scene "PackagesScene", in which developers can try downloads. It downloads a package from the server,
// unpacks it and opens the scene in it.
class PackagesDemo : public Component {
 public:
  void Start() override {
    themes = Bus::Listen(MsgConst::DownloadThemeComplete, [this] { Say("主题好了"); });
    Show();
  }
  void Make() {
    state->text = "正在做样品…";
    // The template is loaded while the lambda is being built, before Work is called, so
    // MakePackage gets plain text and needs no assets.
    Work([text = Load<TextFile>("Templates/SamplePackage")->text] { return MakePackage(text); },
         [self = Ref(this)](Result<void> made) {
           if (!self) return;
           if (!made) return self->Say(made.error().message);
           CacheTimeService::getInstance().RequestCacheTime([self] {
             if (self) self->Ask();
           });
         });
  }
  void Download() {
    auto package = Package();
    if (!package) return Say("先做一个样品");
    // The unzip item below is given SavePath as its source, so the path is set before the items
    // are created.
    auto& packages = SingleResService::getInstance();
    package->SavePath = packages.GetDownloadSavePath(package->LevelFile);
    queue = std::make_shared<LevelQueue>();
    auto download = std::make_shared<DownloadQueueItem>(package, false);
    download->Msg = "样品";
    queue->AddItem(download);
    queue->AddItem(
        std::make_shared<UnZipResQueueItem>(package, false, package->SavePath, packages.GetItemPath(Item)));
    queue->AddItem(std::make_shared<FileExistQueueItem>(package, false, Bundle(), "样品"));
    queue->OnQueueComplete.Add([self = Ref(this)] {
      // Saved before the check of `self`, so the new state is kept even if the page has been
      // closed.
      SingleResService::getInstance().SaveConfig();
      if (self) self->Show();
    });
    queue->OnQueueQuit.Add([self = Ref(this)](std::string message) {
      SingleResService::getInstance().SaveConfig();
      if (self) self->Say(message.empty() ? "停了" : message);
    });
    queue->Start();
  }
  void Level() {
    auto* panel = sprout::Create("Prefabs/Download/CanvasDownload")->Get<DownloadPanel>();
    panel->SetProgress(0.6f);
  }
  void Theme() {
    Object* canvas = FindObject("Canvas");
    canvas->SetName("CanvasLogin");
    sprout::Create("Prefabs/Theme/DownloadTheme", canvas);
  }
  void Open() {
    // Listening starts before the task, so that the event can't be missed if the bundle loads at
    // once.
    loaded = Bus::Listen(MsgConst::LoadSceneBundleComplete, [](std::string) { Scenes::Load(SceneName); });
    GameManager::Instance().StartTask(SceneBundleManager::getInstance().LoadSceneBundle(Bundle()));
  }

 private:
  DESCRIBED;
  static std::shared_ptr<ModuleResInfo> Package() { return SingleResService::getInstance().GetResInfo(Item); }
  static std::string Bundle() {
    return SingleResService::getInstance().GetAssetBundleFilePath(Item, "scene");
  }
  void Ask() {
    SingleModuleDal::GetResList([self = Ref(this)](ApiModelListInfo<ModuleResInfo> list) {
      // If the request fails, the old list stays, and Show then reports from that.
      if (list) SingleResService::getInstance().UpdateList(list.Data);
      if (self) self->Show();
    });
  }
  void Say(std::string text) { state->text = std::move(text); }
  void Show() {
    auto package = Package();
    if (!package) return Say("还没有样品");
    if (package->IsUnZiped) return Say("可以打开了");
    const std::string path = SingleResService::getInstance().GetDownloadSavePath(package->LevelFile);
    // A negative size counts as 0. With 12,500,000 bytes in the partial file and a SizeByte of
    // 30,000,000, the label reads "12.5 MB / 30.0 MB".
    const int64_t here = std::max<int64_t>(FileSize(path + ".temp"), 0);
    Say(fmt::format("{} / {}", Megabytes(here), Megabytes(package->SizeByte)));
  }

  Ref<Text> state;
  std::shared_ptr<LevelQueue> queue;
  Subscription loaded, themes;
};
DESCRIBE(PackagesDemo, Field(state), Method(Make), Method(Download), Method(Open), Method(Level),
         Method(Theme));

}  // namespace sprout
