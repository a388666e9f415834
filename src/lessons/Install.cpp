#include "lessons/Install.h"

#include "engine/scene/PackageRights.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/LoadControllers.h"
#include "net/OwnAddress.h"

namespace sprout::lessons {
namespace {

// The components that lessons can use: in their scenes, in the templates of these scenes, and in scripts.
// Whole screens are excluded, since they need objects of their own scenes and do things that scripts must not
// do.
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

    // Components for mathematics tests.
    "DragListener", "LinePools", "MathGameManager", "MultiSelect", "TextureManager", "_2or3setPicture",
    "_3squareContentSerialized", "_dragContentSerialized", "_lineContentSerialized", "_multiselectSerialized",

    // Components for colouring games.
    "Drawable", "MainActivity",

    // Components that only scripts add.
    "GameCard", "LessonWord", "LevelSpell", "PhysicsMove"};

// Folders and files of built-in templates that lessons can use.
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

// Functions, constants and classes that scripts can use by name, besides components. None of them can log in
// or out, reveal access data of an account, or connect to other hosts.
constexpr std::string_view Names[] = {
    // Names from the engine.
    "Bus", "Chance", "Clock", "Pointer", "Preferences", "Scenes", "Shapes", "Time",

    // Names of constants.
    "AppConst", "AppConstSpell", "ChannelFields", "EnglishAppConst", "EnglishUserDefaultKey",
    "KnowledgeAppConst", "KnowledgeUserDefaultKey", "MathAppConst", "MathUserDefaultKey", "MsgConst",
    "MsgConstSpell", "UserDefaultKey", "UserDefaultKeySpell",

    // Services of the application.
    "ApplicationUtil", "AsyncImageBehaviour", "DownlaodFile", "GameManager", "GoldCollectAnimation",
    "GoldDal", "HapManage", "LevelGoldService", "LevelManager", "LevelSceneHelper", "Membership",
    "NetworkService", "RadicalListSet", "RadicalSceneHelper", "TrainLevelManager", "_DownloadHandler",

    // Tools for animations, sounds, files and the like.
    "ActionEvent", "AnimatorLitePluginUtil", "AsyncEvent", "AudioHelper", "AudioManager",
    "CollisionEventSystem", "CorotinueEvent", "DataConverter", "DragonBonesEventManager", "EnterClipManager",
    "FadeEventManager", "FileUtil", "GameCard", "JsonDataConverter", "MathTool", "MusicManager", "MyLayout",
    "ObliqueThrowPool", "PathHelper", "ResourcesUtil", "ScreenFixedUtil", "ShadowBake", "SpriteEventListener",
    "SpritesService", "TouchUtil", "TriggerEventSystem", "TweenPath", "TweenPlugin", "TweenUtil", "Workers",
    "ZefFactory"};

// Bus messages that scripts can send: a picture book's script turns pages and reports its end.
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
