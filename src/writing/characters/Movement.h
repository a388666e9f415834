#pragma once
// A game in which the child drags a star along the strokes of a character and so rubs off the layer above the
// character. A star that is let go stays where it is and can be picked up again.
#include "engine/draw/Picture.h"
#include "writing/characters/StrokeFollower.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

// The object `ob` is the star that the child drags. It needs a HitCircle and a name that ends with "Star".
class Movement : public PathGame {
 public:
  // The picture that the dragged star rubs off; by default the source picture of the scene's InkPainter.
  Asset<Picture> cookie;
  int m_totalPath = 2;
  float reach = 0.2f;  // how close to a node of the path the finger must come to pass it

  // Number of nodes that the dragged star has passed on the current path.
  int Step() const { return follower.Passed(); }
  int Strokes() const override { return m_totalPath; }
  int CurrentStroke() const override { return follower.IsAtEnd() ? 0 : m_currentPath; }
  void ResetGame();

  void Start() override;
  void Update() override;

 private:
  void InitGameStatus();
  void SetPath(const std::string& value, float speed);
  void Touched();
  void ShowRest();
  void PutCacheTweenPathBack();
  void EndPath();
  void UpdateStatus();

  StrokeFollower follower;
  // All nodes of the current path. Its TweenPath keeps only those that the dragged star hasn't passed.
  std::vector<Vec3> cacheTweenPath;
  std::optional<Vec2> m_prePos;  // the finger's last position; empty while no finger touches the screen
  int m_currentPath = 1;
  bool waitsForRelease = false;
};

// Moves all nodes of a path that are close to a given point exactly onto that point, so that the path runs
// through it.
class TweenPathCutOff : public Component {
 public:
  void CutOff(TweenPath* path, Vec2 position) const;
};

}  // namespace sprout
