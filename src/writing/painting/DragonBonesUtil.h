#pragma once
// Builds a figure from the files that a scene names, and pastes pictures over the parts of figures.
#include "engine/files/Bundles.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class GenerateDragonBones : public Component {
 public:
  std::string armatureName = "empty";  // which stands for the first one
  Asset<TextFile> skeleton, textureData;
  Asset<Picture> texture;
  std::string defaultAnimationState = "idle";
  int OrderInLayer = 0;
  bool isGenerateOnAwake = false, isPlayOnAwake = true, isLoop = false;
  float stopTime = 0;              // without isPlayOnAwake: the share of the animation from which it goes on
  std::vector<std::string> state;  // the animations, when the first armature was taken

  void Generate();                           // again in place of what it showed
  void SetCallBack(Action value, bool add);  // after each Generate
  Armature* ArmatureComponent() const { return armatureComponent; }

  void Awake() override;
  void OnDestroy() override;

 private:
  Ref<Armature> armatureComponent;
  std::vector<Action> callback;
  std::string dataName;  // in the store of skeletons
};

namespace DragonBonesUtil {

struct SubTextureModel {
  std::string name;
  int x = 0, y = 0, height = 0, width = 0;  // from the atlas's upper left corner
};
const SubTextureModel* GetModel(const std::vector<SubTextureModel>& list, std::string_view slot);

std::shared_ptr<Picture> GetTexture2D(const Picture& texture2D);  // a copy with pixels of its own

// The figure gets a copy of its atlas, with the picture in the lower left corner of the slot's region. False
// when the atlas has no region of the slot's name.
bool ReplaceSlot(Object* dragonBones, const Picture& texture, const std::string& slot);
bool ReplaceSlot(const TextFile& textureJson, const Picture& texture, Object* slot);
bool ReplaceSlot(const GenerateDragonBones& generateDragonBones, const Picture& texture, Object* slot);

}  // namespace DragonBonesUtil
}  // namespace sprout
