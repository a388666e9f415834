#pragma once
// Components that hold the assets of a writing scene: one list each, with an entry for every stroke or stage.
// Reading beyond the end of a list gives an empty entry.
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

class AreaCache : public Component {  // the touch area of each stroke
 public:
  std::vector<Ref<HitPolygon>> polygonCollider2Ds;
  HitPolygon* GetPolygonCollider2D(int index) const { return EntryOf(polygonCollider2Ds, index).get(); }
  HitPolygon* Item(int index) const { return GetPolygonCollider2D(index); }
};

class AudioCache : public Component {  // the voice of each stroke; the list's length is the number of strokes
 public:
  std::vector<Asset<Clip>> audioClips;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(audioClips, index); }
  Asset<Clip> Item(int index) const { return GetAudioClip(index); }
  int Count() const { return int(audioClips.size()); }
};

class AudioClipCache : public Component {  // sounds of the reward
 public:
  std::vector<Asset<Clip>> clips;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(clips, index); }
  Asset<Clip> Item(int index) const { return GetAudioClip(index); }
  int Count() const { return int(clips.size()); }
};

class HintAudioClip : public Component {  // the spoken instructions: "what to do", "once more", "now you"
 public:
  std::vector<Asset<Clip>> audioClips;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(audioClips, index); }
  Asset<Clip> Item(int index) const { return GetAudioClip(index); }
};

class GuideEvents : public Component {  // the voices of a guide, and its book, which is hidden at first
 public:
  std::vector<Asset<Clip>> audioClips;
  Ref<Object> book;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(audioClips, index); }
  Asset<Clip> Item(int index) const { return GetAudioClip(index); }
  void Start() override;
};

class PainterScaleCache : public Component {  // brush sizes, used one after the other
 public:
  struct Config {
    int id = 1;
    float scale = 0.9f;
  };
  std::vector<Config> configs;
  Config Item(int index) const { return EntryOf(configs, index); }
};

class BuildItem : public Component {};  // a tag without behaviour, set by scenes

class ImageCache : public Component {
 public:
  std::vector<Asset<Picture>> sprites;
  Asset<Picture> GetSprite(int index) const { return EntryOf(sprites, index); }
  Asset<Picture> Item(int index) const { return GetSprite(index); }
};

class TextureCache : public Component {  // a picture of each stroke, with the size of the paper
 public:
  std::vector<Asset<Picture>> sprites;
  Asset<Picture> GetSprite(int index) const { return EntryOf(sprites, index); }
  Asset<Picture> Item(int index) const { return GetSprite(index); }
};

class CheckDataCache : public Component {
 public:
  std::vector<std::shared_ptr<PainterCheckData>> datas;
  std::shared_ptr<PainterCheckData> GetPainterCheckData(int index) const { return EntryOf(datas, index); }
  std::shared_ptr<PainterCheckData> Item(int index) const { return GetPainterCheckData(index); }
};

class BoardSwitch;

// The stages of a writing or colouring scene are the children of this component's object. Each has its own
// check data.
class DBAccess : public Component {
 public:
  int step = 0;  // index of the current stage
  Ref<Object> currentDB;
  Ref<BoardSwitch> board;  // the component that shows the stages' pictures

  CheckDataCache* dataCache() const { return currentDB ? currentDB->Get<CheckDataCache>() : nullptr; }
  int Count() const { return dataCache() ? int(dataCache()->datas.size()) : 0; }
  // Goes on to the next stage; `trunNext` is true if there is none.
  void UpdateDB(PainterProgressChecker* checker, bool& trunNext);
  void Rewind();  // returns to the stage that the scene has set

  void Awake() override;

 private:
  int firstStep = 0;
};

class BoardSwitch : public Component {  // shows one picture of its cache at a time
 public:
  Ref<ImageCache> cache;
  void UpdateBoard(int value);
  void Start() override;
};

}  // namespace sprout
