#pragma once
// Demonstrates how a letter is written, in the pinyin dictionary. Its template
// "Prefabs/DictionaryPrefabs/DrawWord" has the child objects that it needs: "Paths", "PathLocation" and
// "Lines".
#include "engine/draw/Line.h"
#include "engine/files/Bundles.h"
#include "writing/tracing/LetterStrokes.h"

namespace sprout {

// Creates a TweenPath below its object for each stored stroke of a letter.
class JsonManager : public Component {
 public:
  std::string wordName;
  Asset<TextFile> textAsset;
  WordInforMation wordInformation;

  // Creates the paths of a letter; none for an unknown one.
  std::vector<Ref<TweenPath>> CreateDrawPath(const std::string& word);
  std::vector<Ref<TweenPath>> CreatePath();
};

enum class DrawState { Wait, Draw, Finish };

class DrawWord : public Component {
 public:
  void ButtonClickEvent(const std::string& word);
  void ResetDrawWord();
  void StartDraw();  // draws the letter from its first stroke; does nothing while it is drawing
  void InitTweenPath(float scaleNum);  // places the strokes' paths and scales them by `scaleNum`
  void EndDrawStrokesLine();           // ends the current stroke, even if it is incomplete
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
  float m_StorkesDeltaTime = 0;  // seconds left of the pause between two strokes
  size_t m_CurrentStorkesIndex = 0;
  DrawState m_DrawState = DrawState::Finish;
};

}  // namespace sprout
