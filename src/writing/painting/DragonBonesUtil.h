#pragma once
// Builds a skeletal figure from the files that a scene names, and replaces the pictures of its parts.
#include "engine/files/Bundles.h"
#include "engine/skeleton/Armature.h"

namespace sprout {

class GenerateDragonBones : public Component {
 public:
  std::string armatureName = "empty";  // "empty" stands for the first armature of the file
  Asset<TextFile> skeleton, textureData;
  Asset<Picture> texture;
  std::string defaultAnimationState = "idle";
  int OrderInLayer = 0;
  bool isGenerateOnAwake = false, isPlayOnAwake = true, isLoop = false;
  float stopTime = 0;  // without isPlayOnAwake: where in the animation to start, as a share of its length
  std::vector<std::string> state;  // the names of the animations, if the first armature is used

  void Generate();                           // builds the figure, and replaces the one before
  void SetCallBack(Action value, bool add);  // sets or adds an action that runs after each Generate
  Armature* ArmatureComponent() const { return armatureComponent; }

  void Awake() override;
  void OnDestroy() override;

 private:
  Ref<Armature> armatureComponent;
  std::vector<Action> callback;
  std::string dataName;  // the figure's name in the store of skeletons
};

namespace DragonBonesUtil {

struct SubTextureModel {
  std::string name;
  int x = 0, y = 0, height = 0, width = 0;  // position in the atlas, from its upper left corner
};
const SubTextureModel* GetModel(const std::vector<SubTextureModel>& list, std::string_view slot);

// a copy of the picture that shares no pixels with it
std::shared_ptr<Picture> GetTexture2D(const Picture& texture2D);

// Gives the figure its own copy of its atlas and draws the picture into the lower left corner of the slot's
// region. Returns false if the atlas has no region for the slot.
bool ReplaceSlot(Object* dragonBones, const Picture& texture, const std::string& slot);
bool ReplaceSlot(const TextFile& textureJson, const Picture& texture, Object* slot);
bool ReplaceSlot(const GenerateDragonBones& generateDragonBones, const Picture& texture, Object* slot);

}  // namespace DragonBonesUtil
}  // namespace sprout
