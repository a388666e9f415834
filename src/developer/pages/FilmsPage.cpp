// Rows of the developers' menu that open film players to which no button leads. They play the sample films
// from content/video/samples.lua.
#include "developer/MakersMenu.h"
#include "engine/core/Bus.h"
#include "engine/files/Files.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Template.h"
#include "lessons/LessonFlow.h"
#include "lessons/LevelSceneHelper.h"
#include "navigation/loading/LoadControllers.h"
#include "pinyin/PinyinState.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "pinyin/video/PinyinFilms.h"
#include "platform/MsgConst.h"
#include "ui/GameManager.h"
#include "ui/SwitchTo.h"
#include "video/overlays/OverlayVideo.h"
#include "video/panel/VideoPanel.h"

namespace sprout {
namespace {

// FirstFilm is relative to the built-in folder. PlaysLesson and ShowLockedPanel turn it into a
// full path with BuiltIn, while ShowSingle and ShowEmbedded hand it to their players as it is.
constexpr const char *Menu = "MakersScene", *FirstFilm = "Res/Levels/Item1/Video/lesson.mp4";

std::string BuiltIn(const std::string& path) { return Paths::Join(Folders::BuiltIn(), path); }

// Plays several films one after the other, as a lesson does. After the last one, the developers' menu opens
// again.
Action PlaysLesson(std::string scene, std::vector<std::string> paths, int chineseIndex = 0) {
  // The rows are built before the menu is shown, so this only copies the arguments. Paths are
  // resolved and controllers created at each press, which lets a row be used again and again.
  return [=] {
    // The name of the scene decides the sub-app: "EnglishVideoScene" gives English,
    // "MathVideoScene" gives Math, and any other name, such as "VideoScene", gives Chinese.
    SwitchTo(scene == "EnglishVideoScene" ? AppType::English
             : scene == "MathVideoScene"  ? AppType::Math
                                          : AppType::Chinese);
    // The reset comes before the assignments, because after them it could wipe the level and the
    // index again. The index stays 0 unless a row passes one, as the two tips do with 2 and 5.
    LevelSceneHelper::ResetValue();
    LevelSceneHelper::LevelId = 1;
    LevelSceneHelper::ChineseIndex = chineseIndex;
    auto films = std::make_shared<LoadVideoSceneCtrl>();
    // Both lists grow in the same step, so an index means the same film in either of them.
    for (const std::string& path : paths) {
      films->VideoList.push_back(BuiltIn(path));
      films->VideoNameList.push_back(Paths::Name(path));
    }
    films->LevelId = 1;
    films->VideoSceneName = scene;
    films->NoAddBackButton = scene != "EnglishVideoScene";
    films->ActionBack = OpensScene(Menu);
    // A second way back to the menu beside ActionBack: this controller is queued behind the films
    // and brings the menu when they are over. Its custom action removes the toolbar and the back
    // button, which belong to the lesson and not to the menu.
    auto back = std::make_shared<LoadBackSceneCtrl>();
    back->BackSceneName = Menu;
    back->ActionBackCustom = [](Object*) {
      LevelSceneHelper::CloseToolbar();
      GameManager::Instance().HideBtnBack();
    };
    films->LoadSceneType = back->LoadSceneType = LessonFlow::Current().Transition;
    LoadingCtrl& loading = LoadingCtrl::getInstance();
    // The order counts here. RemoveScene must come before the two additions, and the films must be
    // added before the way back, or the menu would be first in line.
    loading.RemoveScene();
    loading.AddScene(films);
    loading.AddScene(back);
    loading.GoLoading();
  };
}

// A pinyin lesson made of sample films. The player asks it for names with GetVideoList and for
// files with GetVideoPath. Coins and skipped films are only logged, so trying the lesson leaves
// the child's progress as it was.
class SampleLesson : public PinyinFilms {
  int LevelId() const override { return 1; }
  // After a trailer, the next scene opens without the device's loading screen. Another film comes last here,
  // so that developers can see this loading screen.
  std::vector<std::string> GetVideoList() const override {
    return {"open.mp4", "lesson_1.mp4", "lesson_2.mp4", "scene_1.mp4", "trailer.mp4", "close.mp4"};
  }
  // For example, "open.mp4" becomes "Samples/Pinyin/open.mp4" inside the built-in folder.
  std::string GetVideoPath(const std::string& name) const override {
    return BuiltIn("Samples/Pinyin/" + name);
  }
  void AttachLoader(Object& player) override {
    // Nothing is loaded for the sample. The message that all resources are complete is simply sent
    // one second later, so that whatever waits for it can go on.
    After(1, [] { Bus::Send(MsgConstSpell::LoadAllResourceComplete); }, &player);
  }
  void ChangeSceneForVideoScene(Object&) override {
    // Puts back the lesson that was current before the sample. Without this, the next pinyin
    // lesson would play the sample films too.
    Use(real);
    Scenes::Load(Menu);
  }
  void AddGoldCoin(int coins) override { LogInfo("The sample lesson gets {} coins", coins); }
  void AddSkipVideo(const std::string& name) override { LogInfo("The sample lesson skips {}", name); }

 public:
  // The pinyin lesson that this sample lesson replaces while a developer tries it.
  PinyinFilms* real = nullptr;
};

Action PlaysPinyin(std::string scene) {
  return [scene] {
    // Static, because PinyinFilms keeps using the pointer after this action has returned. Both
    // pinyin rows share this one object.
    static SampleLesson lesson;
    // If a developer leaves the sample early and presses a row again, the current lesson is still
    // the sample. Storing it then would make `real` point to the sample itself, and the real
    // lesson would be lost.
    if (PinyinFilms::Current() != &lesson) lesson.real = PinyinFilms::Current();
    PinyinFilms::Use(&lesson);
    GameManagerSpell::Provide();
    Scenes::Load(scene);
  };
}

Action PlaysSingle(ApplicationUtilSpell::SingleVideoTypeSpell type) {
  return [type] {
    // The scene is loaded by name alone, so the choice of film travels in this shared value and
    // must be set before the load.
    ApplicationUtilSpell::singleVideoType = type;
    Scenes::Load("SpellSingleVideoScene");
  };
}

void ShowSingle() { Create("Prefabs/Video/SingleVideo")->Get<SingleVideoBehaviour>()->videoPath = FirstFilm; }

void ShowEmbedded() {
  OpensTemplate("Prefabs/Video/EmbeddedVideo")();
  FindFirst<Video>()->path = FirstFilm;
}

void ShowLockedPanel() {
  OpensTemplate("Prefabs/Video/VideoPanel")();
  auto* panel = FindFirst<VideoPanel>();
  // The lock is set before the controls are shown, so that they can take it into account from the
  // start.
  panel->hasLock = true;
  panel->ShowControls(true);
  panel->Open(BuiltIn(FirstFilm));
}

// The row "Broken films" tries two kinds of failure in one run: a path named as missing, and a
// text file in place of a film.
const MakersPage page(
    "Films",
    {{"English lesson",
      PlaysLesson("EnglishVideoScene",
                  {"Samples/English/scene_1.mp4", "Samples/English/lesson.mp4", "Samples/English/scene_2.mp4",
                   "Samples/English/talk_1.mp4", "Samples/English/scene_3.mp4", "Samples/English/scene_4.mp4",
                   // A long film, so that the player's buttons disappear while it plays.
                   FirstFilm})},
     {"Math lesson", PlaysLesson("MathVideoScene", {"Samples/Math/lesson.mp4"})},
     {"Broken films", PlaysLesson("MathVideoScene", {"missing.mp4", "Samples/Pinyin/video.txt"}),
      OnlyHere::Sample},
     {"Pinyin lesson", PlaysPinyin("SpellVideoScene")},
     {"Pinyin by the engine", PlaysPinyin("SpellEngineVideoScene"), "SpellVideoScene does its job"},
     {"Pinyin opening", OpensScene("OpenVideoScene")},
     {"Pinyin writing", PlaysSingle(ApplicationUtilSpell::Write)},
     {"Pinyin tones", PlaysSingle(ApplicationUtilSpell::Dictionary1)},
     {"Pinyin b and d", PlaysSingle(ApplicationUtilSpell::Dictionary2)},
     {"Tip 1", PlaysLesson("VideoScene", {FirstFilm}, 2), "A level teaches one character, not several"},
     {"Tip 2", PlaysLesson("VideoScene", {FirstFilm}, 5), "A level teaches one character, not several"},
     {"End of a level", PlaysLesson("VideoScene", {"Samples/Literacy/end.mp4"})},
     {"Guide", OpensTemplate("Prefabs/Video/CommonStartViedo")},
     {"Centre guide", OpensTemplate("Prefabs/Video/MainPlayerVideo")},
     {"Intro", OpensTemplate("EnglishPrefabs/Login/OpenVideo")},
     {"Single", ShowSingle, "Each film over a screen has a player of its own"},
     {"Locked panel", ShowLockedPanel},
     {"Embedded", ShowEmbedded, "No screen holds a film"}});

}  // namespace
}  // namespace sprout
