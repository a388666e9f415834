#include "lessons/Install.h"

#include "engine/scene/PackageRights.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/LoadControllers.h"
#include "net/OwnAddress.h"

namespace sprout::lessons {
namespace {

// The components that lessons can use, in scenes, templates and scripts. Components for whole screens are
// left out, because they need other objects of their scenes and can do things that lessons must not do.
constexpr std::string_view Components[] = {
    // Components of the engine.
    "Animator", "Armature", "ArmatureSlot", "AudioSource", "Button", "Camera", "Canvas", "CanvasGroup",
    "CirclePicture", "Column", "DeepBox", "Grid", "HitBox", "HitCircle", "HitPolygon", "Image", "Line",
    "Mask", "MeshView", "OutsideLayout", "Particles", "ProgressBar", "ProgressRing", "Row", "ScrollView",
    "Slider", "Spotlight", "SpriteView", "Text", "TextInput", "Toggle", "ToggleGroup", "TouchArea", "Trail",
    "Video",

    // Components for the lessons of all sub-apps.
    "AnimatorLite", "AnimatorLiteEvent", "AnimatorLiteEventHandle", "AnimatorMini", "ButtonClickHandler",
    "ButtonCore", "ClipEvent", "ComponentShake", "ConditionLabel", "DbAutoPlay", "DbAutoPlayMove",
    "DragonBonesEvent", "EnterClipManager", "FadeEvent", "FontReplace", "GuideMaskClick",
    "LinkSpriteToMaterials", "MButton", "MoveTargetObject", "MoveTargetTouch", "ObjectShake", "RayerButton",
    "ShadowBake", "ShakeEffect", "SimpleAnimState", "SimpleOutAnimState", "SpotLeadUtil",
    "SpriteEventListener", "StateLabel", "TriggerButtonComponent", "TweenPath", "UniversalCollisionListener",
    "UniversalTriggerListener", "ZefScriptBehaviour",

    // Components for the tests of the mathematics sub-app.
    "DragListener", "LinePools", "MathGameManager", "MultiSelect", "TextureManager", "_2or3setPicture",
    "_3squareContentSerialized", "_dragContentSerialized", "_lineContentSerialized", "_multiselectSerialized",

    // Components for colouring games.
    "Drawable", "MainActivity",

    // Components that only level scripts create.
    "GameCard", "LessonWord", "LevelSpell", "PhysicsMove"};

// The built-in templates that lessons can use. An entry that ends with "/" is a folder.
constexpr std::string_view Templates[] = {"EnglishPrefabs/EnglishBook/",
                                          "EnglishPrefabs/Lesson/",
                                          "FishTank/",
                                          "Lessons/",
                                          "MathPrefabs/Lesson/",
                                          "MathTest/",
                                          "Painting/",
                                          "PinyinGames/",
                                          "Prefabs/Drills/Label",
                                          "Prefabs/Level/LevelSpell",
                                          "Prefabs/Train/",
                                          "Prefabs/ZazariZuvi/",
                                          "Radicals/",
                                          "TestLevels/",
                                          "Tracing/",
                                          "ui/BigButton",
                                          "ui/Button",
                                          "ui/Panel",
                                          "ui/RoundButton",
                                          "ui/Scenery",
                                          "ui/Star"};

// The functions, constants and classes that level scripts can use by name. None of them can log in or out,
// read the access data of an account, or connect to a foreign server.
constexpr std::string_view Names[] = {
    // Classes and functions of the engine.
    "Bus", "Chance", "Clock", "Pointer", "Preferences", "Scenes", "Shapes", "Time",

    // Groups of constants.
    "AppConst", "AppConstSpell", "ChannelFields", "EnglishAppConst", "EnglishUserDefaultKey",
    "KnowledgeAppConst", "KnowledgeUserDefaultKey", "MathAppConst", "MathUserDefaultKey", "MsgConst",
    "MsgConstSpell", "UserDefaultKey", "UserDefaultKeySpell",

    // Classes that give access to services of the application, such as downloads and coins.
    "ApplicationUtil", "AsyncImageBehaviour", "DownlaodFile", "GameManager", "GoldCollectAnimation",
    "GoldDal", "HapManage", "LevelGoldService", "LevelManager", "LevelSceneHelper", "Membership",
    "NetworkService", "RadicalListSet", "RadicalSceneHelper", "TrainLevelManager", "_DownloadHandler",

    // Helpers for animations, sounds, files and similar things.
    "ActionEvent", "AnimatorLitePluginUtil", "AsyncEvent", "AudioHelper", "AudioManager",
    "CollisionEventSystem", "CorotinueEvent", "DataConverter", "DragonBonesEventManager", "EnterClipManager",
    "FadeEventManager", "FileUtil", "GameCard", "JsonDataConverter", "MathTool", "MusicManager", "MyLayout",
    "ObliqueThrowPool", "PathHelper", "ResourcesUtil", "ScreenFixedUtil", "ShadowBake", "SpriteEventListener",
    "SpritesService", "TouchUtil", "TriggerEventSystem", "TweenPath", "TweenPlugin", "TweenUtil", "Workers",
    "ZefFactory"};

// The messages that level scripts can send on the message bus. The scripts of picture books use them to turn
// pages and to report the end of a book.
constexpr std::string_view Messages[] = {"AutoClip", "PlayerEnd"};

}  // namespace

void Install() {
  AllowInPackages({.components = Components,
                   .templates = Templates,
                   .names = Names,
                   .messages = Messages,
                   .isOwnAddress = IsOwnAddress});
  DropLevelScriptsWith(AppDomainBll::DestoryInstance);
}

}  // namespace sprout::lessons
