#pragma once
// Builds a skeletal figure from the files that a scene names, and replaces the pictures of its parts.
#include "engine/files/Bundles.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class GenerateDragonBones : public Component {
 public:
  // Name of the skeleton to show; "empty" means the first one in the file.
  std::string armatureName = "empty";
  Asset<TextFile> skeleton, textureData;
  Asset<Picture> texture;
  std::string defaultAnimationState = "idle";
  int OrderInLayer = 0;
  bool isGenerateOnAwake = false, isPlayOnAwake = true, isLoop = false;
  // Where in its animation the cartoon figure stands still if isPlayOnAwake is false, as a share of the
  // animation's length.
  float stopTime = 0;
  // Names of the animations; filled only if the first skeleton of the file is used.
  std::vector<std::string> state;

  void Generate();  // builds the skeletal figure and removes the previous one
  // Makes `value` run after each Generate. With `add`, earlier actions are kept; without it, they are
  // replaced.
  void SetCallBack(Action value, bool add);
  Armature* ArmatureComponent() const { return armatureComponent; }

  void Awake() override;
  void OnDestroy() override;

 private:
  Ref<Armature> armatureComponent;
  std::vector<Action> callback;
  // The name under which the skeletal figure's data is stored until this component is destroyed.
  std::string dataName;
};

namespace DragonBonesUtil {

struct SubTextureModel {
  std::string name;
  // The region of one part in the atlas, in pixels from the upper left corner.
  int x = 0, y = 0, height = 0, width = 0;
};
const SubTextureModel* GetModel(const std::vector<SubTextureModel>& list, std::string_view slot);

// Returns a copy of the picture that shares no pixels with it.
std::shared_ptr<Picture> GetTexture2D(const Picture& texture2D);

// Replaces the picture of one part of a skeletal figure. The figure gets its own copy of its atlas, and
// `texture` is drawn into the lower left corner of the part's region. Returns false if the atlas has no
// region for that part.
bool ReplaceSlot(Object* dragonBones, const Picture& texture, const std::string& slot);
bool ReplaceSlot(const TextFile& textureJson, const Picture& texture, Object* slot);
bool ReplaceSlot(const GenerateDragonBones& generateDragonBones, const Picture& texture, Object* slot);

}  // namespace DragonBonesUtil
}  // namespace sprout
