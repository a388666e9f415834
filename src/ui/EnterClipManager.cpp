#include "ui/EnterClipManager.h"

namespace sprout {

static Ref<EnterClipManager> entrance;
EnterClipManager* EnterClipManager::ProxyFace() { return entrance; }
void EnterClipManager::Awake() { entrance = this; }
void EnterClipManager::OnDestroy() { entrance = nullptr; }

DESCRIBE(EnterClipManager, Function(ProxyFace), Field(clips));

}  // namespace sprout
