// Places the cards of an English lesson on the screen. There are layouts for three, four and five cards.
#include "engine/core/World.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Template.h"
#include "engine/skeleton/Armature.h"
#include "english/click_card/GlobalManager.h"
#include "english/lessons/EnglishLessons.h"
#include "english/lessons/SkipControl.h"
#include "platform/ApplicationUtil.h"
#include "ui/EnterClipManager.h"
#include "ui/animation/ShadowBake.h"
#include "ui/buttons/TapButton.h"
#include "writing/painting/CourseFinger.h"

namespace sprout {
namespace ClickCard {

static GlobalManager& Course() { return *GlobalManager::_instance; }

// Shows the skeleton animation of the lesson on a card.
class BindDragonBones : public Component {
 public:
  Ref<Armature> anim;
  int animation_name = 1, sortLayer = 0;
  bool dispose_on_awake = false;

  void Start() override {
    const std::string texture_path = std::string(GlobalManager::data_path) + Course().GetTexture();
    std::string skeleton = texture_path;
    for (size_t at; (at = skeleton.find("texture")) != skeleton.npos;) skeleton.replace(at, 7, "skeleton");
    SkeletonStore& store = SkeletonStore::Shared();
    const bool isLoaded =
        store.LoadSkeleton(skeleton, texture_path) && store.LoadAtlas(texture_path, texture_path);
    if (isLoaded && store.Build(Course().GetArmature(), texture_path, anim->object)) {
      anim->order = sortLayer;
      anim->Play(std::to_string(animation_name));
    }
    if (dispose_on_awake) Destroy(this);
  }
};

class LayoutManager : public Component {
 public:
  std::vector<Ref<Object>> anim_obj;  // the objects of the lesson's cards
  bool stop_touched = false;          // true while a card is turning over and speaking; taps are then ignored

  // Methods that are called one after another, in this order, when the child taps a card.
  void GetAnimationName(std::string name) { current_animName = std::move(name); }
  void ForbiddenButton(Object* card) { current_btn = card->Get<RayerButton>(); }
  void Touch(int id);

  void ShowGuide();
  void Start() override;

 private:
  Task PlayAnim(std::string name);
  void EnableOthers(bool on);

  int current_clickId = 0;
  std::string current_animName;
  Ref<RayerButton> current_btn;
};

void LayoutManager::Start() {
  static const std::map<std::string, std::vector<Vec2>> Moves{
      {"Layout_1x3", {{-0.5f, 0}, {0, 0}, {0.5f, 0}}},
      {"Layout_1x4", {{0, 0.5f}, {0, 0.5f}, {0, -0.5f}, {0, -0.5f}}},
      {"Layout_1x5", {{-0.2f, 0.2f}, {0, 0.2f}, {0.2f, 0.2f}, {-0.2f, -0.2f}, {0.2f, -0.2f}}}};
  if (!ApplicationUtil::IsDeviceForPad()) return;
  object->SetLocalScale(0.8f);
  if (!Moves.contains(object->Name())) return;
  int index = 0;
  for (const Vec2 move : Moves.at(object->Name())) {
    Object* card = object->Child(index++);
    const Vec3 place = card->Position();
    card->SetPosition({place.x + move.x, place.y + move.y, place.z});
  }
}

void LayoutManager::ShowGuide() {
  Create("LeadCommon/lead_obj")->SetName("lead_obj");
  constexpr int Shape = static_cast<int>(ShadowBakeLigthType::rectangle2);
  // The screen gets dark except for the card that the child should tap. With this size, the lit area isn't
  // larger than the card.
  ShadowBake::_instance()->cookie[Shape].size = {0.25f, 0.28f};
  ShadowBake::_instance()->SpotWhat(anim_obj[0], Shape, 110, 15);
  ClipManager::_instance->player->Play(EnterClipManager::ProxyFace()->clips[0]);
  CourseFinger::ProxyFace->ShowFinger(anim_obj[0]->Position());
  EnableOthers(false);
}

void LayoutManager::EnableOthers(bool on) {
  for (size_t i = 1; i < anim_obj.size(); ++i) anim_obj[i]->Get<RayerButton>()->Interactable = on;
}

void LayoutManager::Touch(int id) {
  if (std::exchange(stop_touched, true)) return;
  current_btn->Interactable = false;
  current_clickId = id;
  StartTask(PlayAnim(current_animName));
  if (id != 0 || !ShadowBake::_instance()) return;
  EnableOthers(true);
  ShadowBake::_instance()->ReBake();
  if (CourseFinger::ProxyFace) CourseFinger::ProxyFace->Dispose();
}

Task LayoutManager::PlayAnim(std::string name) {
  const Ref card = anim_obj.at(current_clickId)->Get<Armature>();
  After(card->Play("2").duration, [card, name] { card->Play(name); }, card);
  co_await ClipManager::_instance->PlayAudio(current_clickId);
  stop_touched = false;
  if (++Course().step < Course().CardCount()) co_return;
  co_await Seconds{0.6};  // gives the child time to see the last card before the scene changes
  Course().GameSetToScene();
}

// Shows the layout for the lesson's number of cards.
class LayoutTypeManager : public Component {
 public:
  std::vector<Ref<Object>> Type;  // the three layouts: for three, four and five cards

  void Start() override {
    const int index = Course().CardCount() - 3;
    if (index < 0 || index >= std::ssize(Type))
      return (void)StartTask(PassOverDamaged(EnglishLevelResType::Card, [] { Course().GameSetToScene(); }));
    Type[index]->SetActive(true);
    After(0.2, [this, index] { CheckGuide(*Type[index]->Get<LayoutManager>()); }, this);
  }

 private:
  void CheckGuide(LayoutManager& layout) {
    HasSeenCourse.Set(HasSeenCourse.Get());
    if (Course().IsGuided() && !layout.stop_touched) layout.ShowGuide();
    else CourseFinger::ProxyFace->Dispose();
    Destroy(this);
  }
};

class SkipCourse : public SkipControl {
 public:
  void SkipButton() {
    if (MaySkipNow()) Course().GameSetToScene();
  }
};

}  // namespace ClickCard

DESCRIBE(ClickCard::BindDragonBones, Field(anim), Field(animation_name), Field(sortLayer),
         Field(dispose_on_awake));
DESCRIBE(ClickCard::LayoutManager, Field(anim_obj), Field(stop_touched), Method(GetAnimationName),
         Method(ForbiddenButton), Method(Touch));
DESCRIBE(ClickCard::LayoutTypeManager, Field(Type));
DESCRIBE(ClickCard::SkipCourse, Base(SkipControl), Method(SkipButton));

}  // namespace sprout
