#pragma once
// A game in which the child drags a star along the strokes of a character and so rubs off a cover. A star
// that is let go stays where it is and can be picked up again.
#include "engine/draw/Picture.h"
#include "writing/characters/StrokeFollower.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

// The star is the object `ob`. It needs a HitCircle and a name that ends with "Star".
class Movement : public PathGame {
 public:
  Asset<Picture> cookie;  // the picture of the cover; by default the painter's source picture
  int m_totalPath = 2;
  float reach = 0.2f;  // how close the finger must come to a node of the path

  int Step() const { return follower.Passed(); }  // number of nodes that were passed on the current path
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
  std::vector<Vec3> cacheTweenPath;  // the whole path; its TweenPath keeps only the nodes that are left
  std::optional<Vec2> m_prePos;      // the finger's last position while it is down
  int m_currentPath = 1;
  bool waitsForRelease = false;
};

// Moves the nodes of a path that lie close to a point exactly onto that point.
class TweenPathCutOff : public Component {
 public:
  void CutOff(TweenPath* path, Vec2 position) const;
};

}  // namespace sprout
