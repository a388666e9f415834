#include "lessons/Install.h"

#include "engine/scene/PackageLimits.h"
#include "lessons/script/AppDomainBll.h"
#include "navigation/loading/LoadControllers.h"

namespace sprout::lessons {
namespace {

// The components that scenes and templates of packages may name. Whole screens are not among them: those
// expect objects that only their own scenes have.
constexpr std::string_view PackageComponents[] = {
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
    "Drawable", "MainActivity"};

}  // namespace

void Install() {
  AllowInPackages(PackageComponents);
  DropLevelScriptsWith(AppDomainBll::DestoryInstance);
}

}  // namespace sprout::lessons
