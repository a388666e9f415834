/*
 * Turns the pose of a skeleton player into placed child objects and drawn triangles. Show creates
 * the player, and until it has succeeded there is nothing to play, measure or draw. AdvanceAll
 * then moves the players of the enabled armatures on, copies changed poses to the slot objects and
 * afterwards raises the events it collected. Drawing takes the pose straight from the player and
 * asks a slot object only for its active state, tint, picture and replaced mesh.
 */
#include "engine/skeleton/Armature.h"

#include <numbers>

#include "engine/core/Frame.h"
#include "engine/core/Log.h"
#include "engine/core/Type.h"
#include "engine/core/World.h"

namespace sprout {
namespace {

// The list is never deleted, so it is still valid if an armature is disabled while static objects
// are being destroyed. It can contain nulls until the next AdvanceAll.
std::vector<Armature*>& Running() {
  static auto& running = *new std::vector<Armature*>;
  return running;
}

Box BoxOf(std::span<const Vertex> vertices) {
  if (vertices.empty()) return {};
  Vec2 low = vertices[0].at, high = low;
  for (auto& vertex : vertices) {
    low = {std::min(low.x, vertex.at.x), std::min(low.y, vertex.at.y)};
    high = {std::max(high.x, vertex.at.x), std::max(high.y, vertex.at.y)};
  }
  return Box::Around(low, high);
}

// The bounding box around a box that a matrix has transformed.
Box Moved(const Matrix& matrix, const Box& box) {
  Vec2 corners[]{matrix * Vec2{box.x, box.y}, matrix * Vec2{box.Right(), box.y},
                 matrix * Vec2{box.Right(), box.Top()}, matrix * Vec2{box.x, box.Top()}};
  // All four corners count. A unit square turned by 45° has its first and third corner at (0, 0)
  // and (0, 1.41), a box without width; the other two at (±0.71, 0.71) supply it.
  return Box::Around(corners[0], corners[2]).Including(Box::Around(corners[1], corners[3]));
}

// The triangles that a slot shows at the moment.
struct Drawn {
  std::span<const Vertex> vertices;
  std::span<const uint16_t> triangles;
};
Drawn Now(const Skeleton& skeleton, const SkeletonPlayer& player, int slot) {
  // The buffer is shared by all calls, so a result with deformed points must be used before the
  // next call.
  static std::vector<Vertex> deformed;
  auto& shape = skeleton.ShapeOf(player.armature, slot, player.Pose().slots()[slot].display);
  auto points = player.Pose().Vertices(slot);
  // Deformed points are taken only if there is one for each vertex of the shape. They replace just
  // the positions; the rest of each vertex comes from the shape.
  if (points.empty() || points.size() != shape.vertices.size()) return {shape.vertices, shape.triangles};
  deformed = shape.vertices;
  for (size_t i = 0; i < deformed.size(); i++) deformed[i].at = points[i];
  return {deformed, shape.triangles};
}

}  // namespace

// Compares addresses, not contents. Whoever gives the slot its regular mesh must therefore record
// the new address in `given`, as Follow does.
bool ArmatureSlot::IsReplaced() const { return Vertices().data() != given; }

void ArmatureSlot::Replace(Asset<Picture> with) {
  // First shows the slot's own picture, because its size determines the size of the replacement.
  replacement = with;
  // These two lines make Follow load the picture again: the current mesh counts as not replaced,
  // and −1 differs from every display that Follow can choose, which is at least 0.
  given = Vertices().data();
  shown = -1;
  if (auto* armature = object->Parent() ? object->Parent()->Get<Armature>() : nullptr) Follow(*armature);
  if (!with) return;
  Box place = BoxOf(Vertices());
  // The smaller ratio keeps the picture's proportions and fits it into the slot. For a slot of
  // 100×50 and a picture of 200×200 the ratios are 0.5 and 0.25, so the picture is shown as 50×50
  // in the middle.
  float fit = std::min(place.width / with->size().x, place.height / with->size().y);
  Vec2 half = with->size() * (fit / 2), middle = place.Center();
  picture = with;
  // `given` keeps the address of the slot's own mesh here, because IsReplaced recognizes the
  // replacement by the difference.
  SetMesh({{middle - half, {0, 0}, {}},
           {middle + Vec2{half.x, -half.y}, {1, 0}, {}},
           {middle + half, {1, 1}, {}},
           {middle + Vec2{-half.x, half.y}, {0, 1}, {}}},
          {0, 1, 2, 0, 2, 3});
}

// Moves the slot's object to the slot's position. Also shows the slot's picture, unless somebody has replaced
// it.
void ArmatureSlot::Follow(const Armature& armature) {
  auto& pose = armature.player->Pose().slots()[slot];
  const Matrix& place = pose.place;
  // Splits the matrix into rotation and scale. With a = 0, b = 2, c = 1, d = 0 the turn is 90°,
  // the width 2 and the height 1; the determinant is −2, so the slot is mirrored and the scale
  // becomes (2, −1). A skew is lost here, but not in Paint, which uses the matrix itself.
  float turn = std::atan2(place.b, place.a) * 180 / std::numbers::pi_v<float>;
  float width = std::hypot(place.a, place.b), height = std::hypot(place.c, place.d);
  object->SetLocalPosition({place.tx, place.ty, object->LocalPosition().z});
  object->SetLocalRotation(turn);
  object->SetLocalScale({width, place.Determinant() < 0 ? -height : height, 1});
  // A hidden slot keeps its last picture. If it has not been visible yet, it gets its first one.
  int display = pose.display >= 0 ? pose.display : std::max(shown, 0);
  // The picture is assigned only when the display changes, so one that SetTexture has set stays in
  // between.
  if (display == shown || IsReplaced()) return;
  shown = display;
  auto& shape = armature.shown->ShapeOf(armature.player->armature, slot, display);
  picture = armature.Texture();
  SetMesh(shape.vertices, shape.triangles);
  given = Vertices().data();
}

ArmatureSlot* Armature::Slot(std::string_view name) {
  int index = player ? player->armature.FindSlot(name) : -1;
  if (index < 0) return nullptr;
  // Searches by slot number first, so a slot object is found even if it has been renamed.
  if (auto* known = SlotComponent(index)) return known;
  Object* child = object->Child(name);  // looking up the child creates it if it doesn't exist
  return child ? child->Get<ArmatureSlot>() : nullptr;
}

// References to destroyed components are passed over, so MakeChild can create an object for such a
// slot again.
ArmatureSlot* Armature::SlotComponent(int slot) const {
  for (auto& known : slots)
    if (known && known->slot == slot) return known;
  return nullptr;
}

Object* Armature::MakeChild(std::string_view name) {
  int index = player ? player->armature.FindSlot(name) : -1;
  if (index < 0 || SlotComponent(index)) return nullptr;
  Object* child = Object::Create(std::string(name), object);
  Adopt(*child, index);
  return child;
}

void Armature::Adopt(Object& child, int slot) {
  auto* component = child.GetOrAdd<ArmatureSlot>();
  // The slot's component stays disabled, because the armature draws its slots itself.
  component->SetEnabled(false);
  // These values must be set before Follow: `slot` selects the pose, and the other two make it
  // replace whatever mesh the child had before, for example that of an earlier armature.
  component->slot = slot;
  component->shown = -1;
  component->given = component->Vertices().data();
  component->Follow(*this);
  // A replacement from a scene file, or one made before another Show, is applied again to the new
  // slot.
  if (component->replacement) component->Replace(component->replacement);
  slots.push_back(component);
}

// Does nothing once there is a player, so PlayFrom can call it too and play before the object has
// awoken.
void Armature::Awake() {
  if (!player && skeleton) Show(skeleton, armature);
}
void Armature::OnEnable() { Running().push_back(this); }
void Armature::OnDisable() {
  // Sets the armature's entry in the list to null instead of removing it, because AdvanceAll may be iterating
  // over the list.
  std::replace(Running().begin(), Running().end(), this, static_cast<Armature*>(nullptr));
}

void Armature::Show(std::shared_ptr<Skeleton> wanted, const std::string& name) {
  auto* data = wanted ? wanted->data->Find(name) : nullptr;
  if (!data) {
    LogWarning("{}: the skeleton has no armature {}", object->Path(), name);
    return Dispose();
  }
  skeleton = shown = std::move(wanted);
  armature = data->name;
  player = std::make_unique<SkeletonPlayer>(*shown->data, *data);
  // Forgets only the references. The child objects stay, and those whose names are also slots of
  // the new armature are adopted again.
  slots.clear();
  for (Object* child : object->Children())
    if (int slot = data->FindSlot(child->Name()); slot >= 0) Adopt(*child, slot);
  ScreenChanged();
  // Checking first avoids the warning and the delayed `complete` that Play produces for an unknown
  // name.
  if (Has(animation)) Play(animation, times);
}

void Armature::Dispose() {
  // The list is emptied before the objects are destroyed, so this armature no longer refers to
  // them meanwhile.
  for (auto& slot : std::exchange(slots, {}))
    if (slot) Destroy(slot->object);
  // The player was built from the data of `shown`, so it goes before the skeleton is released.
  player = nullptr;
  skeleton = shown = nullptr;
  texture = nullptr;
  animation.clear();
  ScreenChanged();
}

void Armature::SetTexture(Asset<Picture> with) {
  auto before = Texture();
  texture = std::move(with);
  // Only slots that still show the old texture get the new one; other pictures, such as
  // replacements, stay. After a null texture, Texture returns the skeleton's picture.
  for (auto& slot : slots)
    if (slot && slot->picture.get().get() == before.get()) slot->picture = Texture();
  ScreenChanged();
}
Asset<Picture> Armature::Texture() const {
  if (texture) return texture;
  return shown ? shown->picture : Asset<Picture>();
}

ArmatureMotion Armature::PlayFrom(const std::string& name, float progress, int count) {
  Awake();
  auto* found = player ? player->armature.FindAnimation(name) : nullptr;
  if (!found) {
    LogOnce(LogKind::Warning, fmt::format("{} has no animation {}", object->Path(), name));
    NextFrameDo([this, name] { complete.Raise(name); }, this);
    return {name, 0, 0};
  }
  player->Play(*found, count, progress);
  animation = name;
  times = count;
  // Places the slot objects at once, so that they don't keep the old pose until the next
  // AdvanceAll.
  PlaceSlots();
  ScreenChanged();
  // The number of passes comes from the player, because `count` may be −1, which stands for the
  // number in the skeleton's file.
  return {name, player->armature.Seconds(*found), player->Times()};
}

void Armature::GoTo(const std::string& name, float progress) {
  // Without a player Has is false, so nothing happens; PlayFrom isn't reached and doesn't wake the
  // armature.
  if (!Has(name)) return;
  PlayFrom(name, progress, 1);
  player->Stop();
}
void Armature::Stop() {
  if (player) player->Stop();
}
void Armature::Stop(const std::string& name) {
  if (name == animation) Stop();
}

float Armature::Duration(const std::string& name) const {
  auto* found = player ? player->armature.FindAnimation(name) : nullptr;
  return found ? player->armature.Seconds(*found) : 0;
}
bool Armature::Has(const std::string& name) const { return player && player->armature.FindAnimation(name); }
std::vector<std::string> Armature::Animations() const {
  std::vector<std::string> names;
  if (player)
    for (auto& each : player->armature.animations) names.push_back(each.name);
  return names;
}

// Advances the animations of all armatures before any listener is called, because listeners may play, destroy
// or create armatures.
void Armature::AdvanceAll() {
  // Holds a reference that can become null and a copy of the name, because an earlier listener may
  // destroy the armature or release its skeleton.
  struct Heard {
    Ref<Armature> armature;
    SkeletonMoment::Kind kind;
    std::string name;
  };
  static auto &heard = *new std::vector<Heard>, &telling = *new std::vector<Heard>;
  static auto& moments = *new std::vector<SkeletonMoment>;
  // Removes the entries that OnDisable has set to null, so the loop below needn't check for them.
  std::erase(Running(), nullptr);
  float delta = Time::Delta();
  if (delta <= 0) return;
  for (Armature* each : Running()) {
    if (!each->player) continue;
    moments.clear();
    // `speed` scales the time: 0.02 seconds at speed 0.5 advance the animation by 0.01. Moments
    // are collected even if Advance returns false.
    if (each->player->Advance(delta * each->speed, moments)) {
      each->PlaceSlots();
      ScreenChanged();
    }
    for (auto& moment : moments) heard.push_back({each, moment.kind, *moment.name});
  }
  std::swap(heard, telling);
  for (auto& [armature, kind, name] : telling) {
    if (!armature) continue;
    switch (kind) {
      case SkeletonMoment::Kind::Start:
        armature->start.Raise(name);
        break;
      case SkeletonMoment::Kind::Event:
        armature->event.Raise(name);
        break;
      case SkeletonMoment::Kind::LoopComplete:
        armature->loopComplete.Raise(name);
        break;
      case SkeletonMoment::Kind::Complete:
        armature->complete.Raise(name);
        break;
    }
  }
  telling.clear();
}
static FrameWork armatures(Phase::Motion, 10, Armature::AdvanceAll);

void Armature::PlaceSlots() {
  for (auto& slot : slots)
    if (slot) slot->Follow(*this);
}

Box Armature::Bounds() const {
  Box all;
  if (!player) return all;
  auto pose = player->Pose().slots();
  for (size_t i = 0; i < pose.size(); i++) {
    int slot = static_cast<int>(i);
    auto* inner = player->Inner(slot);
    // A nested armature counts with its fixed bounds, not with its current pose.
    Box own = inner ? inner->armature.bounds : BoxOf(Now(*shown, *player, slot).vertices);
    if (own.width <= 0 && own.height <= 0) continue;
    Box moved = Moved(pose[i].place, own);
    // The first box is taken as it is, because joining it with the empty box could enlarge the
    // result.
    all = all == Box{} ? moved : all.Including(moved);
  }
  return all;
}

void Armature::Draw(Painter& painter) {
  if (player) Paint(painter, *player, painter.matrix, painter.tint);
}

// Matrix and tint are parameters because the painter's own values are overwritten for each slot;
// every slot has to start from those of its parent.
void Armature::Paint(Painter& painter, const SkeletonPlayer& from, Matrix matrix, Color tint) const {
  auto picture = Texture();
  for (int slot : from.Pose().order()) {
    auto& pose = from.Pose().slots()[slot];
    if (pose.display < 0 || pose.color.a <= 0) continue;
    // Slot objects belong to the outer player only. The slot numbers of a nested armature count
    // its own slots and would find the wrong objects.
    auto* own = &from == player.get() ? SlotComponent(slot) : nullptr;
    if (own && !own->object->IsActiveItself()) continue;
    Matrix place = matrix * pose.place;
    Color color = tint * pose.color;
    if (auto* inner = from.Inner(slot)) {
      Paint(painter, *inner, place, color);
      continue;
    }
    painter.matrix = place;
    painter.tint = own ? color * own->color.get() : color;
    // Set for every slot, since otherwise the blending of an additive slot would carry over to the
    // next one.
    painter.blend = from.armature.slots[slot].additive ? Blend::Add : Blend::Normal;
    if (own && own->IsReplaced()) {
      own->Draw(painter);
      continue;
    }
    const Picture* shows = own ? own->picture.get().get() : picture.get();
    auto now = Now(*shown, from, slot);
    if (shows && !now.triangles.empty()) painter.Triangles(shows, now.vertices, now.triangles);
  }
}

DESCRIBE(ArmatureMotion, Field(name), Field(duration), Field(times));
DESCRIBE(ArmatureSlot, Base(MeshView), Field(replacement), Method(Replace), Method(Restore));
// Methods with default arguments are listed once per number of arguments, because defaults aren't
// part of a function's type.
DESCRIBE(Armature, Base(Visual), Field(skeleton), Field(armature), Field(animation), Field(times),
         Field(speed), Field(start), Field(complete), Field(loopComplete), Field(event),
         Method(Play, ArmatureMotion(std::string), ArmatureMotion(std::string, int)),
         Method(PlayFrom, ArmatureMotion(std::string, float), ArmatureMotion(std::string, float, int)),
         Method(GoTo), Method(Stop, void(), void(std::string)), Method(Dispose), Method(IsPlaying),
         Method(LastAnimation), Method(CurrentAnimation), Method(Progress), Method(Duration), Method(Has),
         Method(Animations), Method(SetTexture), Method(Slot));

}  // namespace sprout
