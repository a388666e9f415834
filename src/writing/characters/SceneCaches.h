#pragma once
// What a writing scene brings along, one list a component, one entry a stroke or stage. An index beyond a
// list gives an empty entry.
#include <memory>
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/physics/HitShapes.h"
#include "engine/sound/Clip.h"
#include "writing/painter/PainterProgressChecker.h"

namespace sprout {

template <class T>
T EntryOf(const std::vector<T>& list, int index) {
  return index >= 0 && index < int(list.size()) ? list[size_t(index)] : T();
}

class AreaCache : public Component {  // where each stroke lies
 public:
  std::vector<Ref<HitPolygon>> polygonCollider2Ds;
  HitPolygon* GetPolygonCollider2D(int index) const { return EntryOf(polygonCollider2Ds, index).get(); }
};

class AudioCache : public Component {  // one voice for each stroke; their number is that of the strokes
 public:
  std::vector<Asset<Clip>> audioClips;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(audioClips, index); }
  int Count() const { return int(audioClips.size()); }
};

class AudioClipCache : public Component {  // sounds of the reward
 public:
  std::vector<Asset<Clip>> clips;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(clips, index); }
  int Count() const { return int(clips.size()); }
};

class HintAudioClip : public Component {  // what to do; once more; now you
 public:
  std::vector<Asset<Clip>> audioClips;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(audioClips, index); }
};

class ImageCache : public Component {
 public:
  std::vector<Asset<Picture>> sprites;
  Asset<Picture> GetSprite(int index) const { return EntryOf(sprites, index); }
};

class TextureCache : public Component {  // a picture of each stroke, as large as the paper
 public:
  std::vector<Asset<Picture>> sprites;
  Asset<Picture> GetSprite(int index) const { return EntryOf(sprites, index); }
};

class CheckDataCache : public Component {
 public:
  std::vector<std::shared_ptr<PainterCheckData>> datas;
  std::shared_ptr<PainterCheckData> GetPainterCheckData(int index) const { return EntryOf(datas, index); }
};

// Its children are stages, each with its own check data.
class DBAccess : public Component {
 public:
  int step = 0;  // the present stage
  Ref<Object> currentDB;

  CheckDataCache* dataCache() const { return currentDB ? currentDB->Get<CheckDataCache>() : nullptr; }
  int Count() const { return dataCache() ? int(dataCache()->datas.size()) : 0; }
  bool UpdateDB(PainterProgressChecker* checker);  // to the next stage; false when there is none

  void Awake() override;
};

class BoardSwitch : public Component {  // shows one of the pictures of its cache
 public:
  Ref<ImageCache> cache;
  void UpdateBoard(int value);
  void Start() override;
};

}  // namespace sprout
