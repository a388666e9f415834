/*
 * Builds a cartoon figure from a skeleton file, an atlas file and a texture, and swaps the
 * pictures of single parts. Generate registers the parsed data in the shared SkeletonStore under
 * the skeleton's name, builds the armature on this object, starts or poses its animation and then
 * runs the callbacks. The ReplaceSlot functions find the atlas in different ways and share Paste,
 * which writes into a copy of the armature's texture.
 */
#include "writing/painting/DragonBonesUtil.h"

#include "engine/core/Type.h"

namespace sprout {

DESCRIBE(GenerateDragonBones, Alias(ZEZidev.GenerateDragonBones), Field(armatureName), Field(skeleton),
         Field(texture), Field(textureData), Field(defaultAnimationState), Field(OrderInLayer),
         Field(isGenerateOnAwake), Field(isPlayOnAwake), Field(isLoop), Field(stopTime), Field(state),
         Method(Generate), Method(SetCallBack), Method(ArmatureComponent));

void GenerateDragonBones::Awake() {
  if (isGenerateOnAwake) Generate();
}

void GenerateDragonBones::Generate() {
  if (!skeleton || !textureData || !texture) return LogError("{} lacks a file of its figure", object->Path());
  armatureComponent = object->GetOrAdd<Armature>();
  armatureComponent->Dispose();
  auto data = SkeletonData::Parse(skeleton->text, skeleton->name, 0.01f);
  auto atlas = SkeletonAtlas::Parse(textureData->text, textureData->name);
  // If both files fail to parse, only the skeleton's error is logged.
  if (!data || !atlas) return LogError("{}", data ? atlas.error().detail : data.error().detail);
  auto& store = SkeletonStore::Shared();
  // Remembered so that OnDestroy can remove the data from the store. It is still empty if no
  // Generate got this far.
  dataName = (*data)->name;
  store.Add(dataName, *data);
  store.AddAtlas(dataName, *atlas, texture);

  // The name "empty" means that no armature was chosen. The name of the one that was built is then
  // written back, so a later Generate asks for it directly.
  bool takesFirst = armatureName == "empty";
  if (!store.Build(takesFirst ? "" : armatureName, dataName, object)) return;
  if (takesFirst) {
    armatureName = armatureComponent->armature;
    state = armatureComponent->Animations();
  }
  armatureComponent->order = OrderInLayer;
  // A count of 0 repeats the animation. Without isPlayOnAwake, stopTime selects the position in
  // the animation.
  if (isPlayOnAwake) armatureComponent->Play(defaultAnimationState, isLoop ? 0 : 1);
  else armatureComponent->PlayFrom(defaultAnimationState, stopTime);
  // Loops over a copy, because an action may call SetCallBack, which would change the list during
  // the loop.
  for (const Action& action : std::vector(callback)) action();
}

// Without `add`, the new action replaces all earlier ones, and an empty action just clears the
// list.
void GenerateDragonBones::SetCallBack(Action value, bool add) {
  if (!add) callback.clear();
  if (value) callback.push_back(std::move(value));
}

void GenerateDragonBones::OnDestroy() {
  if (!dataName.empty()) SkeletonStore::Shared().Remove(dataName);
}

namespace DragonBonesUtil {
namespace {

bool Paste(Armature& armature, const SkeletonAtlas& atlas, const Picture& texture, std::string_view slot) {
  std::vector<SubTextureModel> list;
  for (auto& [name, area, isRotated, size, kept] : atlas.regions)
    list.push_back({name, int(area.x), int(area.y), int(area.height), int(area.width)});
  const SubTextureModel* model = GetModel(list, slot);
  if (!model || !armature.Texture()) return false;
  auto pasted = GetTexture2D(*armature.Texture());
  // Crops the picture to the space that this part of the cartoon figure has in the atlas, so that it doesn't
  // cover neighbouring parts.
  Area part{0, 0, std::min(texture.width(), model->width), std::min(texture.height(), model->height)};
  // The atlas measures y from the top, but Write from the bottom. In a texture 512 pixels high, a
  // part at y 100 with height 50 starts at 512 - 50 - 100 = 362.
  pasted->Write({model->x, pasted->height() - model->height - model->y, part.width, part.height},
                texture.Read(part));
  armature.SetTexture(pasted);
  return true;
}

}  // namespace

// The result points into `list`, so it is valid only while that list exists unchanged.
const SubTextureModel* GetModel(const std::vector<SubTextureModel>& list, std::string_view slot) {
  auto found = std::ranges::find(list, slot, &SubTextureModel::name);
  return found == list.end() ? nullptr : &*found;
}

std::shared_ptr<Picture> GetTexture2D(const Picture& texture2D) {
  return Picture::FromPixels(texture2D.width(), texture2D.height(), texture2D.Read());
}

bool ReplaceSlot(Object* dragonBones, const Picture& texture, const std::string& slot) {
  Ref armature = dragonBones->Get<Armature>();
  return armature->skeleton && armature->skeleton->atlas &&
         Paste(*armature, *armature->skeleton->atlas, texture, slot);
}

// The slot object's name must equal the name of a region in the atlas. A file that can't be parsed
// gives false.
bool ReplaceSlot(const TextFile& textureJson, const Picture& texture, Object* slot) {
  auto atlas = SkeletonAtlas::Parse(textureJson.text, textureJson.name);
  return atlas && Paste(*Ref(slot->GetAbove<Armature>()), **atlas, texture, slot->Name());
}

bool ReplaceSlot(const GenerateDragonBones& generateDragonBones, const Picture& texture, Object* slot) {
  return generateDragonBones.textureData && ReplaceSlot(*generateDragonBones.textureData, texture, slot);
}

}  // namespace DragonBonesUtil
}  // namespace sprout
