#pragma once
// Components that hold the assets of a writing scene. Each has one list with an entry for every stroke or
// stage. An index beyond the end of a list gives an empty entry.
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

class AreaCache : public Component {  // the touch areas of the strokes
 public:
  std::vector<Ref<HitPolygon>> polygonCollider2Ds;
  HitPolygon* GetPolygonCollider2D(int index) const { return EntryOf(polygonCollider2Ds, index).get(); }
  HitPolygon* Item(int index) const { return GetPolygonCollider2D(index); }
};

// One recording for each stroke; their number also tells how many strokes there are.
class AudioCache : public Component {
 public:
  std::vector<Asset<Clip>> audioClips;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(audioClips, index); }
  Asset<Clip> Item(int index) const { return GetAudioClip(index); }
  int Count() const { return int(audioClips.size()); }
};

class AudioClipCache : public Component {  // the sound effects of the cartoon figure that rewards the child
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

// The recordings of a cartoon figure that explains the game. The figure also has a book, which is hidden at
// first.
class GuideEvents : public Component {
 public:
  std::vector<Asset<Clip>> audioClips;
  Ref<Object> book;
  Asset<Clip> GetAudioClip(int index) const { return EntryOf(audioClips, index); }
  Asset<Clip> Item(int index) const { return GetAudioClip(index); }
  void Start() override;
};

// The brush sizes; each picture that the pen collects selects the next one.
class PainterScaleCache : public Component {
 public:
  struct Config {
    int id = 1;
    float scale = 0.9f;
  };
  std::vector<Config> configs;
  Config Item(int index) const { return EntryOf(configs, index); }
};

class BuildItem : public Component {};  // A component that does nothing; scene files use it to tag objects.

class ImageCache : public Component {
 public:
  std::vector<Asset<Picture>> sprites;
  Asset<Picture> GetSprite(int index) const { return EntryOf(sprites, index); }
  Asset<Picture> Item(int index) const { return GetSprite(index); }
};

class TextureCache : public Component {  // the pictures of the strokes, each as large as the paper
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

// Selects the current stage of a writing or colouring scene that has several, each with its own picture and
// strokes. The stages are the children of this component's object.
class DBAccess : public Component {
 public:
  int step = 0;  // index of the current stage, from 0
  Ref<Object> currentDB;
  Ref<BoardSwitch> board;  // shows the picture of the current stage

  CheckDataCache* dataCache() const { return currentDB ? currentDB->Get<CheckDataCache>() : nullptr; }
  int Count() const { return dataCache() ? int(dataCache()->datas.size()) : 0; }
  // Goes on to the next stage. After the last one, sets `trunNext` to true, which tells the game that it is
  // complete.
  void UpdateDB(PainterProgressChecker* checker, bool& trunNext);
  void Rewind();  // returns to the stage with which the scene began

  void Awake() override;

 private:
  int firstStep = 0;
};

class BoardSwitch : public Component {  // shows one picture of an ImageCache at a time
 public:
  Ref<ImageCache> cache;
  void UpdateBoard(int value);
  void Start() override;
};

}  // namespace sprout
