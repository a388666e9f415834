#pragma once
// Demonstrates in the pinyin dictionary how a letter is written. The template
// "Prefabs/DictionaryPrefabs/DrawWord" has this component and the child objects that it needs: "Paths",
// "PathLocation" and "Lines".
#include "engine/draw/Line.h"
#include "engine/files/Bundles.h"
#include "writing/tracing/LetterStrokes.h"

namespace sprout {

// Loads the stored strokes of a letter, and creates a TweenPath for each of them below its object.
class JsonManager : public Component {
 public:
  std::string wordName;
  Asset<TextFile> textAsset;
  WordInforMation wordInformation;

  // Creates one path for each stroke of a letter. Returns an empty list if the letter is unknown.
  std::vector<Ref<TweenPath>> CreateDrawPath(const std::string& word);
  std::vector<Ref<TweenPath>> CreatePath();
};

enum class DrawState { Wait, Draw, Finish };

class DrawWord : public Component {
 public:
  void ButtonClickEvent(const std::string& word);
  void ResetDrawWord();
  void StartDraw();  // draws the letter from its first stroke on, unless it is being drawn already
  // Moves the paths of the strokes to their place and scales them by `scaleNum`.
  void InitTweenPath(float scaleNum);
  // Stops drawing the current stroke, even if it is incomplete, and goes on to the next one.
  void EndDrawStrokesLine();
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
