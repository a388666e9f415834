#include "lessons/Install.h"

#include "engine/scene/PackageRights.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/LoadControllers.h"
#include "net/OwnAddress.h"

namespace sprout::lessons {
namespace {

// The components of lessons: in their scenes, in the templates that those use, and for their scripts. Whole
// screens are not among them: those expect objects that only their own scenes have, and do what a script must
// not.
constexpr std::string_view Components[] = {
    // of the engine
    "Animator", "Armature", "ArmatureSlot", "AudioSource", "Button", "Camera", "Canvas", "CanvasGroup",
    "CirclePicture", "Column", "DeepBox", "Grid", "HitBox", "HitCircle", "HitPolygon", "Image", "Line",
    "Mask", "MeshView", "OutsideLayout", "Particles", "ProgressBar", "ProgressRing", "Row", "ScrollView",
    "Slider", "Spotlight", "SpriteView", "Text", "TextInput", "Toggle", "ToggleGroup", "TouchArea", "Trail",
    "Video",

    // for lessons of every sub-app
    "AnimatorLite", "AnimatorLiteEvent", "AnimatorLiteEventHandle", "AnimatorMini", "ButtonClickHandler",
    "ButtonCore", "ClipEvent", "ComponentShake", "ConditionLabel", "DbAutoPlay", "DbAutoPlayMove",
    "DragonBonesEvent", "EnterClipManager", "FadeEvent", "FontReplace", "GuideMaskClick",
    "LinkSpriteToMaterials", "MButton", "MoveTargetObject", "MoveTargetTouch", "ObjectShake", "RayerButton",
    "ShadowBake", "ShakeEffect", "SimpleAnimState", "SimpleOutAnimState", "SpotLeadUtil",
    "SpriteEventListener", "StateLabel", "TriggerButtonComponent", "TweenPath", "UniversalCollisionListener",
    "UniversalTriggerListener", "ZefScriptBehaviour",

    // of the mathematics tests
    "DragListener", "LinePools", "MathGameManager", "MultiSelect", "TextureManager", "_2or3setPicture",
    "_3squareContentSerialized", "_dragContentSerialized", "_lineContentSerialized", "_multiselectSerialized",

    // of the colouring games
    "Drawable", "MainActivity",

    // for scripts
    "GameCard", "LessonWord", "LevelSpell", "PhysicsMove"};

// Folders and files of the built-in templates that lessons are made of.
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

// What scripts call and read by name, besides components. None of it logs anybody in or out, tells what opens
// an account, or reaches hosts of others.
constexpr std::string_view Names[] = {
    // of the engine
    "Bus", "Chance", "Clock", "Pointer", "Preferences", "Scenes", "Shapes", "Time",

    // constants
    "AppConst", "AppConstSpell", "ChannelFields", "EnglishAppConst", "EnglishUserDefaultKey",
    "KnowledgeAppConst", "KnowledgeUserDefaultKey", "MathAppConst", "MathUserDefaultKey", "MsgConst",
    "MsgConstSpell", "UserDefaultKey", "UserDefaultKeySpell",

    // the application
    "ApplicationUtil", "AsyncImageBehaviour", "DownlaodFile", "GameManager", "GoldCollectAnimation",
    "GoldDal", "HapManage", "LevelGoldService", "LevelManager", "LevelSceneHelper", "Membership",
    "NetworkService", "RadicalListSet", "RadicalSceneHelper", "TrainLevelManager", "_DownloadHandler",

    // tools
    "ActionEvent", "AnimatorLitePluginUtil", "AsyncEvent", "AudioHelper", "AudioManager",
    "CollisionEventSystem", "CorotinueEvent", "DataConverter", "DragonBonesEventManager", "EnterClipManager",
    "FadeEventManager", "FileUtil", "GameCard", "JsonDataConverter", "MathTool", "MusicManager", "MyLayout",
    "ObliqueThrowPool", "PathHelper", "ResourcesUtil", "ScreenFixedUtil", "ShadowBake", "SpriteEventListener",
    "SpritesService", "TouchUtil", "TriggerEventSystem", "TweenPath", "TweenPlugin", "TweenUtil", "Workers",
    "ZefFactory"};

// A picture book's script turns the pages, and says when it is over.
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
