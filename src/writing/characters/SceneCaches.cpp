#include "writing/characters/SceneCaches.h"

#include "engine/draw/SpriteView.h"
#include "engine/files/Preferences.h"

namespace sprout {

DESCRIBE(AreaCache, Field(polygonCollider2Ds), Method(GetPolygonCollider2D));
DESCRIBE(AudioCache, Field(audioClips), Method(GetAudioClip), Method(Count));
DESCRIBE(AudioClipCache, Field(clips), Method(GetAudioClip), Method(Count));
DESCRIBE(HintAudioClip, Field(audioClips), Method(GetAudioClip));
DESCRIBE(ImageCache, Field(sprites), Method(GetSprite));
DESCRIBE(TextureCache, Field(sprites), Method(GetSprite));
DESCRIBE(CheckDataCache);
DESCRIBE(DBAccess, Field(step), Field(currentDB));
DESCRIBE(BoardSwitch, Field(cache), Method(UpdateBoard));

void DBAccess::Awake() { currentDB = object->Child(step); }

bool DBAccess::UpdateDB(PainterProgressChecker* checker) {
  if (step >= object->ChildCount() - 1) {
    constexpr auto Finished = "Default_ZEZidev_USER";
    if (!Preferences::Has(Finished)) Preferences::Set(Finished, "admin");
    return false;
  }
  currentDB = object->Child(++step);
  if (checker && dataCache()) {
    checker->checkData = dataCache()->GetPainterCheckData(0);
    checker->Reset();
  }
  return true;
}

void BoardSwitch::Start() {
  if (auto* view = object->Get<SpriteView>()) view->order = 0;
}

void BoardSwitch::UpdateBoard(int value) {
  if (auto* view = object->Get<SpriteView>(); view && cache) view->picture = cache->GetSprite(value);
}

}  // namespace sprout
