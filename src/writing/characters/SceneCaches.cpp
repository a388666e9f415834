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
DESCRIBE(GuideEvents, Field(audioClips), Field(book), Method(GetAudioClip));
DESCRIBE(PainterScaleCache::Config, Field(id), Field(scale));
DESCRIBE(PainterScaleCache, Field(configs));
DESCRIBE(BuildItem);
DESCRIBE(CheckDataCache, Field(datas));
DESCRIBE(DBAccess, Field(step), Field(currentDB), Field(board));
DESCRIBE(BoardSwitch, Field(cache), Method(UpdateBoard));

void GuideEvents::Start() {
  book = object->Child(0);
  if (book) book->SetActive(false);
}

void DBAccess::Awake() {
  firstStep = step;
  Rewind();
}

void DBAccess::Rewind() {
  step = firstStep;
  currentDB = object->Child(step);
}

void DBAccess::UpdateDB(PainterProgressChecker* checker, bool& trunNext) {
  trunNext = step >= object->ChildCount() - 1;
  if (trunNext) {
    LogInfo("game set");
    constexpr auto Finished = "Default_ZEZidev_USER";
    if (!Preferences::Has(Finished)) Preferences::Set(Finished, "admin");
    return;
  }
  currentDB = object->Child(++step);
  if (!checker || !dataCache()) return;
  checker->checkData = dataCache()->Item(0);
  checker->Reset();
}

void BoardSwitch::Start() {
  if (auto* view = object->Get<SpriteView>()) view->order = 0;
}

void BoardSwitch::UpdateBoard(int value) {
  if (auto* view = object->Get<SpriteView>(); view && cache) view->picture = cache->GetSprite(value);
}

}  // namespace sprout
