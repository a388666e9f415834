#pragma once
// Shows how a letter is written, for the pinyin dictionary. The template "Prefabs/DictionaryPrefabs/DrawWord"
// has the children that it needs: "Paths", "PathLocation" and "Lines".
#include "engine/draw/Line.h"
#include "engine/files/Bundles.h"
#include "writing/tracing/LetterStrokes.h"

namespace sprout {

// Turns the stored strokes of a letter into paths below its object.
class JsonManager : public Component {
 public:
  std::string wordName;
  Asset<TextFile> textAsset;
  WordInforMation wordInformation;

  std::vector<Ref<TweenPath>> CreateDrawPath(const std::string& word);  // none for an unknown one
  std::vector<Ref<TweenPath>> CreatePath();
};

enum class DrawState { Wait, Draw, Finish };

class DrawWord : public Component {
 public:
  void ButtonClickEvent(const std::string& word);
  void ResetDrawWord();
  void StartDraw();                    // from the first stroke, unless it is drawing
  void InitTweenPath(float scaleNum);  // lays the strokes out at this size
  void EndDrawStrokesLine();           // also before the stroke is whole
  static float GetScaleNum(const std::string& word);
  DrawState State() const { return m_DrawState; }

  void Awake() override;
  void OnDisable() override;
  void Update() override;

 private:
  Task StartDrawStrokesLine();

  Ref<JsonManager> m_JsonManager;
  Ref<Object> m_PathLocation;
  std::vector<Ref<TweenPath>> m_StrokesPaths;
  std::vector<Ref<Line>> m_StrokesLines;
  float m_StorkesDeltaTime = 0;  // what is left of the pause between two strokes
  size_t m_CurrentStorkesIndex = 0;
  DrawState m_DrawState = DrawState::Finish;
};

}  // namespace sprout
