/*
 * Lays collectable pictures on the parts of a cartoon figure and flies them to a container as the
 * pen reaches them. `Replace` creates, numbers and queues one stroke's pictures, and a touch or a
 * forced removal launches them through `DoMove`. At take-off the brush scale may change or the
 * stroke is marked as finished; on arrival the container fills and the picture is destroyed. The
 * manager selects the figure in use and must exist before pictures are made.
 */
#include "writing/characters/ItemReplace.h"

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "ui/animation/TweenPath.h"
#include "ui/pictures/LoadTexture.h"
#include "writing/characters/FingerGesture.h"
#include "writing/characters/GoodsSelection.h"
#include "writing/characters/LineStep.h"
#include "writing/characters/OtherSetting.h"
#include "writing/characters/SceneCaches.h"
#include "writing/characters/WriteController.h"
#include "writing/painter/InkPainter.h"

namespace sprout {

DESCRIBE(ItemPhysicalMove, Field(launchId), Field(isLaunched), Method(DoMove), Method(Disposed));
DESCRIBE(NameContent, Field(name), Field(sprite));
DESCRIBE(NameData, Field(contents));
DESCRIBE(ItemReplace, Field(cookie), Field(names), Field(lineStep), Field(Step), Method(Replace),
         Method(NextItem), Method(DisposeLostPool));
DESCRIBE(ItemReplaceManager, Field(itemReplaces), Field(CurrentIndex), Method(Current), Method(Next),
         Method(GetCurrentMaxCount));

namespace {

constexpr float FlightSpeed = 18, GoodsHeight = -3;

void BurstAt(Vec2 place) {
  auto* gesture = FindFirst<FingerGesture>();
  if (!gesture || !gesture->E_Star()) return;
  // A clone leaves the gesture's own star alone and lets several bursts play at once.
  Object* burst = Clone(gesture->E_Star());
  burst->SetPosition(place);
  burst->SetActive(true);
  auto* armature = burst->Get<Armature>();
  Destroy(burst, armature ? armature->Play("1", 1).duration : 0);
}

}  // namespace

// The picture flies off when the pen's tip touches it. The stroke's area and the pen's wide touch area
// overlap it earlier, so contacts with them are ignored.
void ItemPhysicalMove::OnContact(const Contact& contact) {
  // Contacts with other pictures are ignored too, so that pictures can't set each other off.
  if (isLaunched || dynamic_cast<HitPolygon*>(&contact.other) ||
      contact.other.object->Get<ItemPhysicalMove>())
    return;
  auto* writing = FindFirst<WriteController>();
  if (writing && writing->IsTouched() && contact.other.object != writing->ob.get()) DoMove(true);
}

void ItemPhysicalMove::DoMove(bool check) {
  // `Disposed` passes false, because its caller has already taken the picture out of its queue.
  if (check) Check();
  if (effect) effect();
  isLaunched = true;
  object->Get<HitCircle>()->SetEnabled(false);
  // `Destroy` comes last, because both callbacks are members of the component that goes with the
  // object.
  auto arrive = [this] {
    if (callback) callback();
    if (anim_effect) anim_effect();
    Destroy(object);
  };
  TweenPath* path = FindPath(launchId);
  auto* goods = FindFirst<GoodsSelection>();
  Object* slot = goods ? EntryOf(goods->objects, goods->step - 1).get() : nullptr;
  // Without a usable path or container the picture still counts: it arrives in the next frame.
  if (!path || path->nodes.size() < 3 || !slot) return void(NextFrameDo(arrive, this));
  // The flight starts where the picture lies. At speed 18, a path of 9 units takes half a second.
  path->nodes[0] = path->nodes[1] = Vec2(object->Position());
  path->nodes[2] = {slot->Position().x, GoodsHeight};
  MoveAlong(object, path->WorldPoints(), {.speed = FlightSpeed, .ease = Ease::Linear, .end = arrive});
}

void ItemPhysicalMove::Disposed() {
  if (!isLaunched) DoMove(false);
}

// Removes the first picture from the queue. If that isn't the touched one, the pen has missed it, and it
// moves to the skipped pictures.
void ItemPhysicalMove::Check() const {
  ItemReplace& pieces = *FindFirst<ItemReplaceManager>()->Current();
  bool empty = false;
  // Names are the numbers from `AddPiece`. With 1, 2 and 3 queued, a touch on 2 moves 1 to the
  // skipped pictures and leaves 2 at the front. A queue can thus hold launched pictures, which
  // `Disposed` passes over.
  Object* first = pieces.GetItemFromPool(empty);
  if (first && first->Name() != object->Name()) pieces.ReturnToLostPool(first);
}

std::span<const NameContent> ItemReplace::Contents() const {
  // Past the last stroke the list is empty, so `Replace` adds no pictures and `callback` isn't
  // called.
  if (m_step >= std::ssize(names)) return {};
  return names[size_t(m_step)].contents;
}

Object* ItemReplace::Part(const NameContent& content) const {
  return lineStep->dragonBonesArmature->object->Child(content.name);
}

Object* ItemReplace::node() const { return FindFirst<ItemReplaceManager>()->node; }

void ItemReplace::Replace(Action callback) {
  // The container is measured by the whole character: strokes with 2 and 3 pictures give 5, so
  // each picture adds a fifth.
  if (auto* goods = FindFirst<GoodsSelection>())
    goods->max_count = FindFirst<ItemReplaceManager>()->GetCurrentMaxCount();
  auto contents = Contents();
  for (size_t i = 0; i < contents.size(); ++i)
    AddPiece(contents[i], int(i) + 1, i + 1 == contents.size(), callback);
  // From here on `Contents()` means the following stroke, so `PutInPool` has to record this
  // stroke's parts before `Replace` runs.
  ++m_step;
}

void ItemReplace::AddPiece(const NameContent& content, int number, bool isLast, const Action& callback) {
  Object* part = Part(content);
  if (!part) return LogError("{}: the step figure has no part {}", object->Path(), content.name);
  LoadTexture::BindMeshRenderer2(part, cookie);

  Object* piece = Object::Create(std::to_string(number), node());
  piece->SetPosition(part->Position());
  auto* view = piece->Add<SpriteView>();
  view->picture = content.sprite;
  view->order = 4;
  piece->Add<HitCircle>()->radius = 0.06f;
  auto* flight = piece->Add<ItemPhysicalMove>();
  flight->launchId = fmt::format("line_{}", number);
  if (isLast) flight->callback = callback;
  flight->effect = [self = Ref(this), piece, isLast] {
    if (isLast) return self->DoneCurrent();
    self->SetScale();
    BurstAt(piece->Position());
  };
  // `Step` is copied when the picture is made, so a later change doesn't affect pictures already
  // laid.
  flight->anim_effect = [self = Ref(this), step = Step] {
    if (auto* goods = FindFirst<GoodsSelection>()) goods->Fill();
    self->GetAnimType(step);
  };
  ReturnToPool(piece);
}

void ItemReplace::SetScale() {
  auto* sizes = FindFirst<PainterScaleCache>();
  // With 4 entries, successive calls use entries 0, 1 and 2; after that the brush keeps its scale.
  if (sizes && m_scaleStep < std::ssize(sizes->configs) - 1)
    FindFirst<WriteController>()->painter->brushScale = sizes->Item(m_scaleStep++).scale;
}

void ItemReplace::DoneCurrent() const {
  FindFirst<WriteController>()->isFinish = true;
  if (writeContrllerDelgate) writeContrllerDelgate(false);
}

void ItemReplace::GetAnimType(int step) const {
  auto* setting = FindFirst<OtherSetting>();
  auto* effect = setting && setting->anim_Effect() ? setting->anim_Effect()->Get<Armature>() : nullptr;
  if (!effect) return;
  using enum AnimType;
  AnimType type = setting->animType;
  // These types have numbered animations: step 3 plays "3". Bath and chip replay "1", and other
  // types play nothing here.
  if (type == EatFoodAndChangeColor || type == new_BeatBalloon || type == new_Drink)
    effect->Play(std::to_string(step));
  if (type == new_Bath || type == new_EatChip) effect->Play("1");
}

void ItemReplace::PutInPool() {
  for (const NameContent& content : Contents()) {
    auto* mesh = Part(content) ? Part(content)->Get<MeshView>() : nullptr;
    if (mesh && mesh->picture.get()) PutInPool(mesh->object);
  }
}

void ItemReplace::PutInPool(Object* current) {
  if (auto* mesh = current->Get<MeshView>())
    meshInfos.push_back({mesh->Vertices(), mesh->Triangles(), mesh->picture.get()});
}

void ItemReplace::ReturnToPool(int index) {
  // `index` is used in both lists, so the recorded meshes must belong to the stroke that
  // `Contents()` gives now.
  if (index >= 0 && index < std::ssize(meshInfos) && index < std::ssize(Contents()))
    ReturnToPool(Part(Contents()[size_t(index)]), meshInfos[size_t(index)]);
}

void ItemReplace::ReturnToPool(Object* obj, const MeshInfo& meshInfo) const {
  auto* mesh = obj ? obj->Get<MeshView>() : nullptr;
  if (!mesh) return;
  mesh->SetMesh(meshInfo.vertices, meshInfo.triangles);
  mesh->picture = meshInfo.texture;
}

Object* ItemReplace::GetItemFromPool(bool& empty) {
  empty = pool.empty();
  if (empty) return nullptr;
  Object* first = pool.front();
  pool.pop_front();
  return first;
}

void ItemReplace::DisposeLostPool() {
  if (lost_pool.empty()) return;
  Queue first{lost_pool.front()};
  lost_pool.pop_front();
  Disposed(first);
}

void ItemReplace::Disposed(Queue& queue) {
  // The queue is emptied before the loop, so callbacks that change it can't disturb the iteration.
  for (auto& piece : std::exchange(queue, {}))
    if (piece) piece->Get<ItemPhysicalMove>()->Disposed();
}

void ItemReplace::Delete(Queue& queue) {
  // Bypasses `DoMove`, so no effect runs and no container fills.
  for (auto& piece : std::exchange(queue, {}))
    if (piece) Destroy(piece);
}

int ItemReplaceManager::GetCurrentMaxCount() const {
  int count = 0;
  for (const NameData& step : Current()->names) count += int(step.contents.size());
  return count;
}

void ItemReplaceManager::Next() {
  // Clears the recorded meshes of the figure being left, so it has to come before the index moves.
  // The last figure stays current.
  Current()->Disposed();
  if (CurrentIndex < std::ssize(itemReplaces) - 1) ++CurrentIndex;
}

}  // namespace sprout
